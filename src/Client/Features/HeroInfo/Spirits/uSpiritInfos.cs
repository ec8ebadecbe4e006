using Host;

[Pending("the details of a spirit")]
public class uSpiritInfos : UIBase
{
    [Pending("the details of a spirit")]
    public void Init(long spiritId) => Pending.Note();
}
