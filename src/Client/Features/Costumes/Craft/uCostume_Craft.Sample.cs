using Qel.Shared;
using Item = Qel.Logics.Item;

public partial class uCostume_Craft : ISample
{
    void ISample.Fill()
    {
        Item.instance.AddItem(51013, 3, false, false);
        Init(WorkType.Compose);
    }
}
