/*
 * Shows one of the player's decks beside the opponent's deck of the same number, and lets him swap
 * it with another before the match. OnShowUI takes the opponent from Arena, and
 * SetChangePartyIndex fills names, buttons and the opponent's deck for presetIndex_. A swap
 * changes MyArenaTeam and is announced through BattleEntry; a message of that kind makes the
 * window fill itself again.
 */
using Host;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>The last look at the decks before a match, each beside the one that it will meet.</summary>
[Template("uis/kor/lobby/lobby_battleentry_formation_arena"), Window(eUIType.lobby_BattleEntry_Formation_Arena, UILoadInfo.ParamFlag.main)]
public partial class uBattleEntry_ArenaFormation : uBattleEntry_Formation, ILook
{
    private const int ChangeWithText = 1300386, OpponentsText = 50_008_000;
    private const float SwapWidth = 184, StartWidth = 480;

    [Ui] private QelText changeFirstText_, changeSecondText_;
    [Ui] private OpponentDeck targetSlot_;
    private GrandArenaRankingInfo? info_;

    /// <summary>
    /// In rising order: of three decks with 1 shown, this gives 0 and 2. The two swap buttons read
    /// entries 0 and 1, so there must be at least three decks.
    /// </summary>
    private List<int> OtherDecks => [.. Enumerable.Range(0, GroupParty.DeckCount).Where(deck => deck != presetIndex_)];

    Box ILook.Look() => Editor(
        [
            Button(OnChangePartyFirst, out changeFirstText_).WithIcon("swap").Neutral().Width(SwapWidth, 280),
            Button(OnChangePartySecond, out changeSecondText_).WithIcon("swap").Neutral().Width(SwapWidth, 280),
        ],
        Column(Widget(out targetSlot_), Row(Button(OnBattleStart).Main().Large().Height(50).Width(StartWidth)).Center()).Gap(8));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Meet(Arena.instance.CurrentMatchingInfo);
    }

    private void Meet(GrandArenaRankingInfo? opponent)
    {
        info_ = opponent;
        SetChangePartyIndex();
    }

    protected override void OnBattleEntry(BattleEntry message)
    {
        // Read before the base handles the message, so the decision rests on what came in; the
        // refill waits until the base is done.
        bool otherDeck = message.Notify == BattleEntry.eNotify.SelectPartySet;
        base.OnBattleEntry(message);
        if (otherDeck) SetChangePartyIndex();
    }

    public void SetChangePartyIndex()
    {
        string owner = info_ is null ? "" : string.Format(null, OpponentsText.zorSystemString(), info_.NickName.AsPlain());
        targetSlot_.SetNames(owner, NameOf(presetIndex_));
        changeFirstText_.text = string.Format(null, ChangeWithText.zorSystemString(), NameOf(OtherDecks[0]));
        changeSecondText_.text = string.Format(null, ChangeWithText.zorSystemString(), NameOf(OtherDecks[1]));
        // Deck 1 meets the opponent's deck 1. Without an opponent, a list or an entry at that
        // place, null is passed for the party.
        targetSlot_.SetParty(info_?.PartyList?.ElementAtOrDefault(presetIndex_), info_?.HiddenHeroes, info_?.HiddenHeroesPaid);

        static string NameOf(int deck) => (uBattleEntry_PartySelectorSlot.FirstDeckText + deck).zorSystemString();
    }

    public void OnChangePartyFirst() => SwapWith(OtherDecks[0]);
    public void OnChangePartySecond() => SwapWith(OtherDecks[1]);
    public void OnBattleStart() => Arena.instance.BattleStart();

    private void SwapWith(int deck)
    {
        // The swap comes before the announcement, so that whoever redraws finds the new order.
        // presetIndex_ stays the same, as the other deck now stands in its place.
        Arena.instance.MyArenaTeam.SetChangeParty((byte)presetIndex_, (byte)deck);
        BattleEntry.OnSelectPartySet(presetIndex_);
    }
}
