using Host;

public partial class uGrid
{
    public int GetIndex(Transform trans) => ChildTransfomList.IndexOf(trans);
}
