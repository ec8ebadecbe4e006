using Host;

[Pending("the screen of choice tickets")]
public class uSelectTicket : UIBase
{
    public enum eSelectType { None, Hero, Equip, Item, Skin }

    public int selectTicket_;
    public int selectGroupIndex_;
    public int selectTargetIndex_;

    [Pending("the screen of choice tickets")]
    public void Init(ItemTable ticket, int count) => Pending.Note();
}
