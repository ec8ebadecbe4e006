/*
 * Runs the search for a raid party on top of RaidMatchingWindow, which works with the guild raid
 * through Logic. Guild events end the search by StopMatching; that and a missed room both reset
 * the dungeon type before the base class carries on.
 */
using Host;
using Qel.Logics;
using QelNotify;

/// <summary>Looks for a party among the guild's members; it gives up when the raid ends or the player is expelled.</summary>
[Template("uis/kor/lobby/guild_raid_matching"), Window(eUIType.lobby_GuildRaidMatching)]
public class uGuildRaid_Matching : RaidMatchingWindow, ILook
{
    protected override IRaidLogic Logic => GuildRaid.instance;

    Box ILook.Look() => Frame();

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
        Listen<GuildKick>(OnGuildKick);
    }

    protected override void StopMatching()
    {
        Dungeon.instance.InitDungeonType();
        base.StopMatching();
    }

    protected override void OnRoomMissed()
    {
        Dungeon.instance.InitDungeonType();
        base.OnRoomMissed();
    }

    private void OnGuildRaidEvent(GuildRaidEvent news)
    {
        // Other raid events, such as a start, leave the search running.
        if (news.eventType is not (GuildRaidEvent.EventType.GuildRaidDeActive or GuildRaidEvent.EventType.GuildRaidCalculate)) return;
        Dialog.Note(Texts.GuildRaidOver);
        StopMatching();
    }

    private void OnGuildKick(GuildKick _) => StopMatching();
}
