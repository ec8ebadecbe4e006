/*
 * Gathers the actions and texts that the guild raid's screens share, so that they apply the same
 * checks. Everything is read afresh from GuildRaid.instance and nothing is kept here, so a
 * countdown moves only when its caller asks for the text again.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Qel.Logics.GuildRaid.GuildRaidStatus;

/// <summary>What the buttons of the guild raid's screens do, and what those screens write alike.</summary>
internal static class GuildRaidActions
{
    public const int RewardWaits = 1300261, RaidBreak = 1300262;

    private const int OnlyMasters = 1300245, EndsIn = 1300277, BeginsIn = 1300275;

    private static GuildRaid Logic => GuildRaid.instance;

    public static void Create()
    {
        var cost = GuildRaidRules.CostOf(Logic.Boss.Dungeon);
        // The first obstacle found decides the message: office, then cost, then a raid that is
        // already active; 0 means none. RewardINum01 is compared with the guild's items and
        // RewardINum02 with its gold. A null cost makes both comparisons false, so it doesn't stop
        // anyone.
        int obstacle = Guild.instance is not { IsMaster: true, MyGuildRecord: { } guild } ? OnlyMasters
            : guild.GuildItem < cost?.RewardINum01 || guild.GuildGold < cost?.RewardINum02 ? GuildRaid.TooPoorText
            : Logic.IsActive ? GuildRaid.NotNowText : 0;
        if (obstacle > 0) Dialog.Note(obstacle);
        else if (TownWays.IsSwitchedOn(TownContents.GuildRaid)) UIManager.OpenUI(eUIType.lobby_GuildRaidCreatePopup);
    }

    public static void Invite()
    {
        if (Logic.CheckValidMatching()) Logic.WithoutParty(() => RoomCreation.Start(Logic));
    }

    public static void Match()
    {
        if (Logic.CheckValidMatching()) Logic.WithoutParty(static () => UIManager.OpenUI(eUIType.lobby_GuildRaidMatching));
    }

    public static void ShowContributions() => UIManager.OpenUI(eUIType.lobby_GuildRaidContributionPopup);

    public static string Countdown(int text, DateTime until) =>
        $"{text.zorSystemString()} {TimeHelper.GetLeftText(until)}";

    /// <summary>
    /// The arms for GuildRaid_Calculate depend on their order: first unsettled results, then a
    /// waiting reward, and only then the countdown to the next raid.
    /// </summary>
    public static string PhaseLine() => Logic.eGuildRaidStatus switch
    {
        GuildRaid_Prepare => string.Format(BeginsIn.zorSystemString(), TimeHelper.GetRemainText(Logic.GuildRaidStartTime)),
        GuildRaid_Progress => Countdown(EndsIn, Logic.GuildRaidEndTime),
        GuildRaid_Calculate when !Logic.IsSettled => GuildRaid.SettlingText.zorSystemString(),
        GuildRaid_Calculate => Logic.IsRewardable ? RewardWaits.zorSystemString() : Countdown(RaidBreak, Logic.NextGuildRaidActiveTime),
        _ => "",
    };
}
