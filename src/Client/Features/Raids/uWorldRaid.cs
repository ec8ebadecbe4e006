/*
 * Names the world raid's tabs, None being the default value.
 */
using Host;

[Pending("the world raid screen")]
public class uWorldRaid : UIBase
{
    public enum TabType { None, Individual, Season }
}
