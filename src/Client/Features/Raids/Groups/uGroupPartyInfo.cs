using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;

/// <summary>The three decks of a team: the player's own, another's, or those of a past battle.</summary>
public class uGroupPartyInfo : QelScenelet, ILook
{
    [Ui] private List<uGroupPartySlot> partySlots;

    /// <summary>Nothing unless it shows the player's own.</summary>
    public GroupParty? GroupParty { get; private set; }

    Box ILook.Look() => Column(Several(out partySlots, Qel.Objects.GroupParty.DeckCount));

    public void Init(GroupParty team)
    {
        GroupParty = team;
        foreach (var (deck, row) in partySlots.Index()) row.SetParty(team.GetParty((byte)deck), deck);
    }

    public void Init(GrandArenaRankingInfo rankingInfo)
    {
        GroupParty = null;
        if (rankingInfo.PartyList is not { } parties) return;
        foreach (var (deck, row) in partySlots.Index()) row.SetParty(parties.ElementAtOrDefault(deck), deck);
    }

    /// <summary>Where there is room, each deck is led by its first hero.</summary>
    public void ShowLeaders(IEnumerable<IEnumerable<HeroBrief?>?> decks)
    {
        foreach (var (row, heroes) in partySlots.Zip(decks)) row.ShowLeader(heroes);
    }

    public void Init(WorldRaidGameLog log)
    {
        GroupParty = null;
        if (log.DeckInfoList is not { } parties) return;
        foreach (var (deck, row) in partySlots.Index()) row.SetParty(parties.ElementAtOrDefault(deck), deck);
    }
}
