/*
 * Holds the player's own grand arena decks and two lists of hero ids that opponents may not see,
 * one free and one paid. Set fills all of it from the server's answer. The setters then change the
 * lists in memory and raise an ArenaEvent, by which open hero cards learn to redraw. After the
 * decks change, PostSaveParty brings the lists back in line with them and asks for a save if that
 * altered anything.
 */
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Objects;

/// <summary>The decks for the grand arena, some of whose heroes may be hidden.</summary>
public class ArenaTeam : GroupParty
{
    public List<long> HiddenHeroes { get; private set; } = [];
    public List<long> PaidHiddenHeroes { get; private set; } = [];

    public bool HasPaidRoom => PaidHiddenHeroes.Count < ArenaConst.PaidHiddenHeroMax;

    public void Set(GrandArenaPartyListResp resp)
    {
        // The decks come from a pool, so they go back to it before the list lets go of them.
        Parties.ForEach(static deck => deck.PushSelf());
        Parties.Clear();
        foreach (var deck in resp.PartyList ?? [])
        {
            Parties.Add(Party.Pop());
            Parties[^1].Set(deck);
        }
        HiddenHeroes = Owned(resp.HiddenHeroes, "HiddenHeroes");
        PaidHiddenHeroes = Arena.instance.UsedItem ? Owned(resp.HiddenHeroesPaid, "HiddenHeroesPaid") : [];
    }

    /// <summary>At once; the decks change back if the server doesn't follow.</summary>
    public override void SetChangeParty(byte from, byte to)
    {
        base.SetChangeParty(from, to);
        // A swap undoes itself: exchanging 0 and 2 again restores the order. The callback uses the
        // base method because this override would send another request.
        Arena.instance.RequestGrandArenaPartyChange(from, to, null, () =>
        {
            base.SetChangeParty(from, to);
            ArenaEvent.Refresh();
        });
    }

    /// <summary>Who has left the decks is hidden no longer.</summary>
    public void PostSaveParty()
    {
        // ByDeck sorts as well as drops: [7, 3] becomes [3, 7] when 3 stands in the first deck and
        // 7 in the second. A changed order alone is therefore saved too.
        var (free, paid) = (HiddenHeroes, PaidHiddenHeroes);
        (HiddenHeroes, PaidHiddenHeroes) = (ByDeck(free), ByDeck(paid));
        if (!HiddenHeroes.SequenceEqual(free) || !PaidHiddenHeroes.SequenceEqual(paid))
            Arena.instance.RequestGrandArenaPartyHiddenSave(null);
    }

    public bool IsHiddenHero(long heroId) => PaidHiddenHeroes.Contains(heroId) || HiddenHeroes.Contains(heroId);

    public void SetHiddenHero(long heroId)
    {
        if (HiddenHeroes.Count >= ArenaConst.HiddenHeroMax || !Holds(heroId)) return;
        HiddenHeroes.Add(heroId);
        ArenaEvent.SetHiddenHero(heroId);
    }

    public void SetPaidHiddenHero(long heroId)
    {
        if (!HasPaidRoom || !Holds(heroId)) return;
        PaidHiddenHeroes.Add(heroId);
        // Here 0 stands for nobody: no hero left a paid place.
        ArenaEvent.ChargeHiddenHero(0, heroId);
    }

    /// <summary>A hero who has a paid place already trades it with the other.</summary>
    public void SetChangePaidHiddenHero(long heroId, int index)
    {
        if (index >= PaidHiddenHeroes.Count) return;
        long replaced = PaidHiddenHeroes[index];
        // With [5, 8, 9], putting 9 at index 0 first writes 5 at index 2 and then 9 at index 0,
        // which gives [9, 8, 5].
        if (PaidHiddenHeroes.IndexOf(heroId) is >= 0 and var before) PaidHiddenHeroes[before] = replaced;
        PaidHiddenHeroes[index] = heroId;
        ArenaEvent.ChargeHiddenHero(replaced, heroId);
    }

    public void SetRemoveHiddenHero(long heroId)
    {
        if (HiddenHeroes.Remove(heroId)) ArenaEvent.RemoveHiddenHero(heroId);
    }

    public void SetRemovePaidHiddenHero(long heroId)
    {
        if (PaidHiddenHeroes.Remove(heroId)) ArenaEvent.ChargeHiddenHero(heroId, 0);
    }

    private bool Holds(long heroId) => Parties.Exists(deck => deck.IsExistMember(heroId));

    private List<long> ByDeck(List<long> heroes) => [.. Parties.SelectMany(deck => heroes.Where(deck.IsExistMember))];

    /// <summary>
    /// Drops zeros silently, and ids that the player has no hero for with a logged error.
    /// </summary>
    private static List<long> Owned(List<long>? ids, string list) => (ids ?? []).FindAll(id =>
    {
        bool owned = id != 0 && Logics.Hero.instance.GetHero(id) is not null;
        if (!owned && id != 0) QelDebug.LogError($"Cannot find user's hero in {list} (HeroId: {id})");
        return owned;
    });
}
