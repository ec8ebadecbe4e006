using Qel.Shared;

namespace Qel.Logics;

/// <summary>Shows offers where the player comes by, and more of them the more often he loses.</summary>
public class Promotion : BaseLogic<Promotion>
{
    private const int ManyFailures = 3;

    private readonly Dictionary<DungeonType, int> dicDungeonFailedCount = [];

    /// <param name="Placement">Shown at each defeat.</param>
    /// <param name="Event">Told at each defeat.</param>
    /// <param name="Repeated">Shown after several defeats.</param>
    private sealed record Failure(string Placement, string Event, string Repeated);

    private static readonly Dictionary<DungeonType, Failure> failures = new()
    {
        [DungeonType.Normal] = new("", "", "FailCampaign3times"),
        [DungeonType.Weekly] = new("FailEssenceField", "FailEssenceField", "FailEssenceField3times"),
        [DungeonType.Hero] = new("FailAltar", "FailAltar", "FailAltar3times"),
        [DungeonType.Occupy] = new("FailScramble", "FailScramble", ""),
        [DungeonType.Raid] = new("FailRaid", "FailRaid", "FailRaid3times"),
        [DungeonType.Raid_Solo] = new("FailRaid", "FailRaid", ""),
        [DungeonType.Maze] = new("FailDavorav", "FailDavorav", "FailDavorav3times"),
        [DungeonType.BreakInTime] = new("FailStorymode", "FailStorymode", "FailDimensionalRift3times"),
        [DungeonType.Competition] = new("FailCompetition", "FailCompetition", ""),
        [DungeonType.Guild_Raid] = new("FailGuildRaid", "", "FailGuildRaid3times"),
        [DungeonType.GuildWar] = new("", "FailGuildWar", ""),
    };

    public override void OnCleanUp() => dicDungeonFailedCount.Clear();

    public void IncreaseDungeonFailedCount(DungeonType type) => dicDungeonFailedCount[type] = GetDungeonFailedCount(type) + 1;

    public int GetDungeonFailedCount(DungeonType type) => dicDungeonFailedCount.GetValueOrDefault(type);

    public void ClearDungeonFailedCount(DungeonType type)
    {
        if (dicDungeonFailedCount.ContainsKey(type)) dicDungeonFailedCount[type] = 0;
    }

    /// <summary>After a lost battle.</summary>
    public void CheckDungeonFailedCount(DungeonType type)
    {
        var failure = failures.GetValueOrDefault(type);
        if (failure is { Placement.Length: > 0 }) PlacementShow(failure.Placement);
        if (failure is { Event.Length: > 0 }) PlayLog.Event(failure.Event);
        if (GetDungeonFailedCount(type) < ManyFailures) return;
        dicDungeonFailedCount[type] = 0;
        if (failure is { Repeated.Length: > 0 }) PlacementShow(failure.Repeated);
    }

    public static void PlacementShow(string name) => Telmo.OfferKit.Placement.Show(name);

    public static bool IsAvailableOfferwall() => false;
    public static bool ShowEndingBanner() => false;
}
