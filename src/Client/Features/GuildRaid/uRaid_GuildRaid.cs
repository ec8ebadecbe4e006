/*
 * Shows an empty panel for the guild raid, whose Init does nothing but call Pending.Note.
 */
using Host;
using static Kit;

[Pending("the guild raid's panel of the raid window")]
public class uRaid_GuildRaid : QelUIScenelet, ILook
{
    Box ILook.Look() => Panel(Space());

    public void Init() => Pending.Note();
}

[Pending("the parties of a running guild raid")]
public class uGuildRaid_Record : uFrameBase;
