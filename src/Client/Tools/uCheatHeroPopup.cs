/*
 * Gives the heroes' cheat window a type and two tab kinds.
 */
using Host;

[Pending("the cheat screen of heroes")]
public class uCheatHeroPopup : UIBase
{
    public enum eTabType { Have_Hero, Add_Hero }
}
