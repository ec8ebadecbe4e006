/*
 * Names the kinds into which the ticket list sorts rewards.
 */
using Host;

[Pending("the screen of choice tickets")]
public class uSelectTicket : UIBase
{
    public enum eSelectType { None, Hero, Equip, Item, Skin }
}
