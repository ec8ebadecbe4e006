/*
 * Lists the season's ranking with one deck per player, and the player's own row above it. Show
 * empties the list and asks the server; the answer fills the own row and then the list. The tabs
 * don't rebuild the rows: OnChangePartyIndex stores the deck and raises an ArenaEvent, on which
 * each enabled row exchanges its heroes and power. Rows that the scroll fills later take the
 * stored index, so both ways must agree on it.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The best hundred below the player's own row, each with the deck that the tabs choose.</summary>
public class uArenaRankingList : uFrameBase, ILook
{
    private const float PartyColumns = 416;
    /// <summary>
    /// The first of three consecutive text numbers, one for each tab.
    /// </summary>
    private const int FirstDeckText = uBattleEntry_PartySelectorSlot.FirstDeckText;

    [Ui] private List<Toggle> partyIndexs_;
    [Ui] private uArenaRankingListSlot mySlot_;
    [Ui] private InfiniteScroll<uArenaRankingListSlot> list;

    /// <summary>
    /// Kept when the list is hidden and shown again, so the player finds the deck chosen before.
    /// </summary>
    private byte partyIndex_;
    private List<GrandArenaRankingInfo> rankingList_ = [];

    Box ILook.Look() => Column(
        Row(Space(), Tabs(out partyIndexs_, OnChangePartyIndex, [FirstDeckText, FirstDeckText + 1, FirstDeckText + 2]).Width(480)),
        WideAsEntries(
            Row(
                    Note("uPVPRankingList.rank").Center().Width(uPVPRankingListSlot.RankWidth),
                    Note("uPVPRankingList.player").Grow(),
                    Note(ContestTexts.ScoreText).Right().Width(uArenaRankingListSlot.ScoreWidth),
                    Note("uPVPRankingList.party").Width(PartyColumns)
                )
                .Pad(14, 0)
        ),
        WideAsEntries(Widget(out mySlot_)), Divider(), ListOf(out list)).Tight();

    public override void Show()
    {
        base.Show();
        // Marks the stored tab without raising the event, as the rows are about to be filled with
        // that index anyway.
        partyIndexs_[partyIndex_].SetSilently(true);
        // The own row waits for the answer, and Init_MyInfo switches it on again.
        mySlot_.ShowIf(false);
        rankingList_ = [];
        Refresh();
        Arena.instance.RequestGrandArenaRankingList(answer =>
        {
            // The window may be gone by the time the answer arrives.
            if (this == null) return;
            rankingList_ = answer.RankingList ?? [];
            // Finds nothing when the player isn't among those listed; the own row then falls back
            // on his profile.
            mySlot_.Init_MyInfo(partyIndex_, rankingList_.FindLast(static row => row.UserId == User.MyId));
            Refresh();
        });
    }

    public override void Refresh()
    {
        // Set up once only. The callback reads the fields when it runs, so a new list or another
        // tab needs no second setup.
        if (!list.IsReady) list.Setup((index, slot) => slot.Init(partyIndex_, rankingList_[index]));
        list.SetScrollSize(rankingList_.Count, false);
    }

    /// <summary>
    /// The index is stored before the event goes out, so a row filled during or after it sees the
    /// same deck.
    /// </summary>
    public void OnChangePartyIndex(int deck) => ArenaEvent.ChangePartyIndex(partyIndex_ = (byte)deck);
}

/// <summary>
/// A row of the ranking, used for listed players and for the player's own entry. Which one it is
/// hangs on info_, which must be set before SetHeroes runs.
/// </summary>
[Template("uis/kor/lobby/arenarankinglistslot")]
public class uArenaRankingListSlot : QelUIScenelet, ILook
{
    internal const float ScoreWidth = 74;

    [Ui] private RankMedals objRank123_;
    [Ui] private QelText textRank_, textScore_, textLevel, textName_, textBattlePower_;
    [Ui] private Image imgRank_;
    [Ui] private SceneObject ownMark_;
    [Ui] private List<uArenaPartyHeroSlot> partySlots_;

    /// <summary>The listed player; none in the own row.</summary>
    private GrandArenaRankingInfo? info_;

    Box ILook.Look() =>
        Parchment.Line(
                Row(Widget(out objRank123_), Heading(out textRank_)).Center().Width(uPVPRankingListSlot.RankWidth - 64),
                Picture(out imgRank_, "cup", 54),
                Column(
                        Value(out textName_),
                        Row(Note(out textLevel).Hug(), Picture("sword", 20), Label(out textBattlePower_)).Tight()
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                Value(out textScore_).Right().Width(ScoreWidth),
                uArenaPartyHeroSlot.Line(out partySlots_)
            )
            .Height(96)
            .WithOwnLight(out ownMark_)
            .Gilded(objRank123_);

    public void Init(byte partyIndex, GrandArenaRankingInfo info)
    {
        info_ = info;
        // The medal's Show tells whether the rank has one, and the row leaves out the written rank
        // if so.
        Show(info, objRank123_.Show(info.Ranking));
        SetHeroes(partyIndex);
    }

    /// <param name="listed">The player's entry, if he is among the best.</param>
    public void Init_MyInfo(byte partyIndex, GrandArenaRankingInfo? listed = null)
    {
        var (me, arena) = (User.instance.Profile, Arena.instance);
        // Cleared even if the player is listed: the entry gives score and rank, but the heroes and
        // power come from his present team, without masks hiding them.
        info_ = null;
        // Show of the list switched this row off, and it hears no tab changes until it is enabled.
        SceneObject.SetActive(true);
        Show(
            listed
                ?? new()
                {
                    UserId = me.Id,
                    NickName = me.Nickname,
                    Level = me.Level,
                    SeasonScore = arena.Score,
                    Ranking = arena.Ranking,
                },
            objRank123_.Show(0)
        );
        SetHeroes(partyIndex);
    }

    protected override void OnEnabled() => Listen<ArenaEvent>(OnArenaEvent);

    protected override void OnDisabled() => ListenNoMore();

    /// <summary>
    /// The event carries the new index, so the row needs no reference to the list that holds it.
    /// </summary>
    private void OnArenaEvent(ArenaEvent message)
    {
        if (message.eventType == ArenaEvent.EventType.ChangePartyIndex) SetHeroes(message.Index);
    }

    private void Show(GrandArenaRankingInfo row, bool hasMedal)
    {
        // Rows are reused while scrolling, so the text is switched both ways: off with a medal, on
        // again without.
        if (textRank_.ShowIf(!hasMedal)) textRank_.text = DuelTexts.Ordinal(row.Ranking);
        textName_.text = row.NickName.AsPlain();
        textLevel.text = DuelTexts.Level(row.Level);
        textScore_.text = Utill.GetNumericString(row.SeasonScore);
        imgRank_.ShowEmblem(QelIcon, ContentHelper.GetPVPPrizeTable_OnlyGrade(PvPContentsType.GrandArena, row.SeasonScore));
        // Goes by the user id, so the player's entry within the list is marked as well as the row
        // above.
        ownMark_.SetActive(row.UserId == User.MyId);
    }

    private void SetHeroes(byte partyIndex)
    {
        // The own party is looked up even for other players' rows, and must exist for each index
        // that the tabs offer.
        var (own, other) = (Arena.instance.MyArenaTeam.GetParty(partyIndex)!, info_?.PartyList?.ElementAtOrDefault(partyIndex));
        if (info_ is null) uArenaPartyHeroSlot.ShowOwn(partySlots_, own.HeroList());
        else uArenaPartyHeroSlot.ShowOthers(partySlots_, other, info_.HiddenHeroes, info_.HiddenHeroesPaid);
        // A listed player without a deck at this index shows five empty places and a power of 0.
        textBattlePower_.text = Utill.GetNumericString(info_ is null ? (int)own.BattlePoint : other?.BattlePower ?? 0);
    }
}
