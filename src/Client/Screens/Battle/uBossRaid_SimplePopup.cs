using Host;

[Pending("the banner of a boss's skills")]
public class uBossRaid_SimplePopup : UIBase
{
    /// <summary>Opens the banner with a text of the levels; a number below 1 shows nothing.</summary>
    [Pending("the banner of a boss's skills")]
    public static void Announce(int stringIndex, float duration) => Pending.Note();
}
