using Host;

[Pending("the costume shop")]
public class uCostumeShop : UIBase
{
    [Pending("the costume shop")]
    public void Init() => Pending.Note();
}
