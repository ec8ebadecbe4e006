using System.Collections;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;
using Arena = Qel.Logics.Arena;

namespace Journeys.Features;

internal sealed class GrandArena : JourneyFeature
{
    /// <summary>"arena 1" gives three decks: the first party in the first two, split, and a spirit; a lone beginner in the third.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["arena"] = static (player, _) =>
        {
            var (decks, strong) = (player.Own<ArenaTeam>().Decks, player.Members(player.Preset(0)));
            Hero[][] members = [[.. strong.Take(3)], [.. strong.Skip(3)], [player.Heroes[^1]]];
            foreach (var (deck, heroes) in decks.Zip(members))
                foreach (var hero in heroes) PartyRules.Place(deck.Heroes!, hero.HeroId, UnitTable.GetData(hero.Unit).eBattleType);
            decks[0].SpiritId = player.Spirits[0].SpiritId;
        },
    };

    public override void List(Belongings owned)
    {
        var (arena, team) = (Arena.instance, Arena.instance.MyArenaTeam);
        owned.Note("arena score", arena.Score);
        owned.Note("hidden", team.HiddenHeroes.Count);
        owned.Note("hidden by potion", arena.UsedItem ? team.PaidHiddenHeroes.Count : 0);
        foreach (var (i, deck) in team.Parties.Index())
        {
            owned[$"deck {i}"] = string.Join(',', deck.HeroPartyList());
            owned.Note($"deck size {i}", deck.HeroCount);
            if (deck.IsModified) owned.Unsaved.UnionWith([$"deck {i}", $"deck size {i}"]);
        }
    }

    public override void AddOrders(InputScript script, Installation game) => script.Add("unplug", static _ => Unplug());

    private static IEnumerable Unplug()
    {
        bool resumed = false;
        var last = QelRedirector.IsPlay(eRedirect.singleGame) ? eRedirect.singleGame : eRedirect.authNetwork;
        QelNotify.ServerReconnected.Regist(OnReconnected);
        NetDevice.instance!.SessionClient.Session!.Close();
        foreach (object? wait in ScriptOrders.Until(() => resumed, "The game doesn't come back.", 60)) yield return wait;
        QelNotify.ServerReconnected.UnRegist(OnReconnected);

        void OnReconnected(QelMessenger.IMessenger news) => resumed |= news is QelNotify.ServerReconnected { result: true } back && back.redirectType == last;
    }
}
