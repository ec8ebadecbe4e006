using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Wars : JourneyFeature
{
    /// <summary>
    /// "war": the player has entered the coming battle of his guild, which registers by itself; a spare hero defends, and his party attacks.
    /// "vicemaster": his guild has one. "truce": sample players leave the running battle to him.
    /// </summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["vicemaster"] = static (player, _) => player.RequireGuild().Appoint(player.RequireGuild().Members[^1], GuildType.ViceMaster),
        ["truce"] = static (player, _) =>
        {
            new WarCycle(player.Realm).CatchUp();
            player.Realm.Store.Get<WarCalendar>().NextAttacks.Clear();
            foreach (var defender in Army.Of(player).Opponent!.Entrants) defender.Take(defender.Castle, defender.Position);
        },
        ["war"] = static (player, _) =>
        {
            var (own, party, army) = (player.Own<GuildWarPlayer>(), player.Parties[0], Army.Of(player));
            var spare = player.Heroes.First(hero => Presets.CanFight(hero) && !player.Members(party).Exists(member => member.Unit == hero.Unit));
            own.Defence = new() { Type = PartyType.GuildWar, Heroes = PartyRules.EmptySlots() };
            PartyRules.Place(own.Defence.Heroes, spare.HeroId, UnitTable.GetData(spare.Unit).eBattleType);
            for (byte i = 0; i < WarRules.AttackParties; i++) own.AttackParties[i] = new() { Type = PartyType.GuildWar, Index = i, Heroes = [.. party.Heroes!] };
            army.Enter(player);
            army.State.AlwaysRegisters = true;
        },
    };
}
