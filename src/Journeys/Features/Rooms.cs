/*
 * Leaves gaps in a player's hero presets and waits until a named member of a battle deals damage.
 * The gifts edit the server's Player, while the order reads the battle in the running game.
 */
using System.Collections;
using Host.Desktop;
using Server;

namespace Journeys.Features;

internal sealed class Rooms : JourneyFeature
{
    /// <summary>"reserve": the second preset is the first without its last hero. "lone": the first keeps only one.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["reserve"] = static (player, _) =>
        {
            // The spread builds a new list, so emptying a slot below leaves the first preset
            // whole.
            var slots = player.Parties[1].Heroes = [.. player.Parties[0].Heroes!];
            // An empty slot holds 0: [5, 0, 7, 0] becomes [5, 0, 0, 0]. At least one hero must be
            // there, as the index is -1 otherwise.
            slots[slots.FindLastIndex(static hero => hero != 0)] = 0;
        },
        ["lone"] = static (player, _) =>
        {
            // From [5, 7, 0] this keeps 7, and the next line makes it [0, 7, 0], with the hero in
            // his old slot.
            long kept = player.Parties[0].Heroes!.FindLast(static hero => hero != 0);
            player.Parties[0].Heroes = player.Parties[0].Heroes!.ConvertAll(hero => hero == kept ? hero : 0);
        },
    };

    public override void AddOrders(InputScript script, Installation game) => script.Add("strikes", static words => Strikes(words[0]));

    private static IEnumerable Strikes(string name)
    {
        var member = Qel.Logics.Battle.instance.Players.Find(player => player.UserProfile.Nickname == name) ?? throw new ScriptException($"{name} isn't in the battle.");
        long Dealt() => BattleObjectEventManager.instance!.GetUserStatisticDamage(member.UserID);
        // No iterator, so this is read as soon as the order is called, and only damage dealt after
        // that ends the wait.
        long before = Dealt();
        return ScriptOrders.Until(() => Dealt() > before, $"The heroes of {name} deal no damage");
    }
}
