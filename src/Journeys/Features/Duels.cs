/*
 * Prepares players for duels: the gift "rival" makes a sample player the only friend, and the
 * order "confiscate" takes an item away.
 */
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Duels : JourneyFeature
{
    /// <summary>
    /// The number counts from 1, so "rival 1" means Samples[0].
    /// </summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["rival"] = static (player, n) => player.Own<FriendBook>().Friends = [player.Realm.Players.Samples[n[0] - 1].Id],
    };

    public override void AddOrders(InputScript script, Installation game) => script.Add("confiscate", words =>
    {
        int item = (int)InputScript.Number(words[0]);
        // Pays exactly the amount held, so none is left.
        game.Change(player => player.Pay(item, (int)player.Count(item), Reason.None));
        return Array.Empty<object>();
    });
}
