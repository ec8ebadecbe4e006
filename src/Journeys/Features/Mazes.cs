using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Mazes : JourneyFeature
{
    /// <summary>"maze SPOT": the player stands on that spot of his run.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["maze"] = static (player, n) => (player.Own<MazeRun>().Position, player.Own<MazeRun>().Spot(n[0]).Clear) = (n[0], true),
    };
}
