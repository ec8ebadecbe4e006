using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Shops : JourneyFeature
{
    /// <summary>"offer STAGE": the offers that a victory there opens.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["offer"] = static (player, n) => Offers.AfterVictory(player, n[0]),
    };
}
