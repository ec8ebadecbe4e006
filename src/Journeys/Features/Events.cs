using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Events : JourneyFeature
{
    /// <summary>"event KIND COUNT" and "deed CONTENTS COUNT".</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["event"] = static (player, n) => EventCounts.Add(player, n[1], (EventData)n[0]),
        ["deed"] = static (player, n) => player.Count((AchievementContents)n[0], n[1]),
    };
}
