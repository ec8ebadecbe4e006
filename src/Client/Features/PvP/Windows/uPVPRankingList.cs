/*
 * Shows the first hundred of the current mode's ladder, with the player's own row fixed above
 * them. Init draws an empty list and an own row from what the client already knows, then sends the
 * request that fits the mode. The answers end in Take, which sorts the rows, fills the list and
 * draws the own row again, now with the player's listed data if he is among them. The mode is read
 * from Dungeon each time, by the list and by its slots, so it has to be set before Init.
 */
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The top of the ladder, below the player's own row.</summary>
public class uPVPRankingList : uFrameBase, ILook
{
    private const int RequestCount = 100;

    [Ui] private uPVPRankingListSlot myRankingSlot;
    [Ui] private SceneObject objHeaderScore;
    [Ui] private InfiniteScroll<uPVPRankingListSlot> list;

    private List<PvPGameRankingInfo> playerList = [];

    private static DungeonType Mode => Dungeon.instance.BattleDungeonType;

    Box ILook.Look() => Column(
        WideAsEntries(
            Row(
                    Note("rank").Center().Width(uPVPRankingListSlot.RankWidth),
                    Note("player").Grow(),
                    Note(ContestTexts.ScoreText).Right().As(out objHeaderScore),
                    Note("party").Width(uPVPRecordList.PartyWidth)
                )
                .Pad(14, 0)
        ),
        WideAsEntries(Widget(out myRankingSlot)), Divider(), ListOf(out list)).Tight();

    public void Init()
    {
        Fill([]);
        SetMyInfo(null);
        RequestRankingList();
        // Occupation has no score; the slots hide theirs by the same test, which keeps header and
        // rows in step.
        objHeaderScore.SetActive(Mode != DungeonType.PVP);
    }

    /// <summary>
    /// The two methods named OnReceiveCPvPRankingList differ in the type of answer, and the
    /// request's callback type picks between them. Death match and grand arena share one request.
    /// </summary>
    public void RequestRankingList() => ClientCoroutine.Start(task => Mode switch
    {
        DungeonType.PVP => ProtocolLobby.RequestPVPRankingList(task, 0, RequestCount, OnReceiveCPvPRankingList),
        DungeonType.Competition => ProtocolLobby.RequestCompetitionPvPRankingReq(task, 0, RequestCount, OnReceiveCPvPRankingList),
        DungeonType.DeathMatch or DungeonType.GrandArena => ProtocolLobby.RequestDeathMatchRankingList(
            task,
            0,
            RequestCount,
            OnReceiveDMatchRankingList
        ),
        _ => null,
    });

    public void OnReceiveCPvPRankingList(PvPRankingResp answer)
    {
        OccupyPvP.ReceiveMyPVPRank(answer);
        Take(answer, answer.Ranking);
    }

    /// <summary>
    /// The rank is stored before Take, because SetMyInfo reads it from CompetitionPvP. A player
    /// outside the rows received keeps the rank known before.
    /// </summary>
    public void OnReceiveCPvPRankingList(PvPGameRankingResp answer)
    {
        // Others may have passed the player since his last game.
        if (answer.RankingList?.Find(static row => row.UserId == Qel.Logics.User.MyId) is { } own)
            CompetitionPvP.instance.CompetitionRank = own.Ranking;
        Take(answer, answer.RankingList);
    }

    public void OnReceiveDMatchRankingList(PvPGameRankingResp answer) => Take(answer, answer.RankingList);

    private void Take(Response answer, List<PvPGameRankingInfo>? rows)
    {
        // The answer can arrive after this component is destroyed, which the comparison with null
        // catches. A failed answer leaves the rows as they were.
        if (this == null || !answer.Result) return;
        Fill([.. (rows ?? []).OrderBy(static row => row.Ranking)]);
        SetMyInfo(playerList.Find(static row => row.UserId == Qel.Logics.User.MyId));
    }

    /// <param name="listed">The player's row of the list, which then says with whom he fights.</param>
    private void SetMyInfo(PvPGameRankingInfo? listed)
    {
        var (me, pvp, match) = (Qel.Logics.User.instance.Profile, CompetitionPvP.instance, DeathMatch.instance);
        // The last party counts only once a game has been played, judged by wins and losses; until
        // then the list is empty and the choice below falls to the present party. The last case
        // serves death match and grand arena alike.
        var (rank, score, lastHeroes) = Mode switch
        {
            DungeonType.PVP => (OccupyPvP.instance.PvPRank, 0, []),
            DungeonType.Competition => (pvp.CompetitionRank, pvp.CompetitionScore, pvp.Won + pvp.Lost > 0 ? pvp.LastHeroList : []),
            _ => (match.DeathMatchRank, match.DeathMatchScore, match.StraightWins + match.Lost > 0 ? match.LastHeroList : []),
        };
        // This row carries no heroes, so SetRankingInfo hides the party's cards. The party
        // therefore has to be shown after it, not before.
        myRankingSlot.SetRankingInfo(new()
        {
            UserId = me.Id, Ranking = rank, SeasonScore = score, NickName = me.Nickname, Level = me.Level, Image = me.Image,
            BattlePower = listed?.BattlePower ?? (int)(Party.instance.GetParty(Mode)?.BattlePoint ?? 0),
        }, isUpperSlot: true);
        // The listed party goes first, then that of the last game, then the one now set up for the
        // mode.
        if (listed is not null) myRankingSlot.PartySlots.Show([listed.Hero1, listed.Hero2, listed.Hero3, listed.Hero4, listed.Hero5]);
        else if (lastHeroes.Count > 0) myRankingSlot.PartySlots.Show(lastHeroes);
        else myRankingSlot.PartySlots.Show(Party.instance.GetPartyHeroObjectListOfDungeonType(Mode));
    }

    private void Fill(List<PvPGameRankingInfo> rows)
    {
        // Set up once only: the callback reads the field playerList, not rows, so it serves later
        // lists as well.
        if (!list.IsReady) list.Setup((index, slot) => slot.SetRankingInfo(playerList[index], isUpperSlot: false));
        // Replaced before the size is set, since the callback indexes playerList without a check
        // and must find the new rows.
        playerList = rows;
        list.SetScrollSize(rows.Count, false);
    }
}

[Template("uis/kor/lobby/pvp_ranking_list_slot")]
public class uPVPRankingListSlot : QelUIScenelet, ILook
{
    /// <summary>
    /// Width of the header's rank column. In a line, 64 of it is left for the cup beside the rank,
    /// so the rank itself gets 80.
    /// </summary>
    internal const float RankWidth = 144;

    [Ui] private QelText textRank, textName, textLevel, textBattlePower, textScore;
    [Ui] private RankMedals objRank123;
    [Ui] private Image imgRank;
    [Ui] private SceneObject ownMark;
    [Ui] private Transform portrait;
    [Ui] private PartyLine partySlots;

    public PartyLine PartySlots => partySlots;

    Box ILook.Look() =>
        Parchment.Line(
                Row(Heading(out textRank), Widget(out objRank123)).Center().Width(RankWidth - 64),
                Picture(out imgRank, "cup", 54),
                Card(out portrait, 68),
                Column(
                        Value(out textName),
                        Row(Note(out textLevel).Hug(), Picture("sword", 20), Label(out textBattlePower)).Tight()
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                Heading(out textScore).Right().Width(110),
                PartyLine.Look(out partySlots, 64)
            )
            .Height(86)
            .WithOwnLight(out ownMark)
            .Gilded(objRank123);

    public void SetRankingInfo(PvPGameRankingInfo row, bool isUpperSlot)
    {
        SetRankText(row.Ranking, withMedal: !isUpperSlot);
        SetGradeIcon(row.SeasonScore, row.Ranking);
        textScore.SceneObject.SetActive(Dungeon.instance.BattleDungeonType != DungeonType.PVP);
        (textName.text, textScore.text) = (row.NickName.AsPlain(), ContestTexts.Points(row.SeasonScore));
        (textLevel.text, textBattlePower.text) = (DuelTexts.Level(row.Level), Utill.GetNumericString(row.BattlePower));
        // Goes by the user, so the player's row is lit both above the list and within it.
        ownMark.SetActive(row.UserId == Qel.Logics.User.MyId);
        DuelCards.ShowLeaderImage(portrait, row.Image);
        partySlots.Show([row.Hero1, row.Hero2, row.Hero3, row.Hero4, row.Hero5]);
    }

    private void SetRankText(int rank, bool withMedal)
    {
        // The number is hidden where a medal takes its place. The upper slot passes 0 and so shows
        // its rank as text, even for rank 1.
        textRank.SceneObject.SetActive(!objRank123.Show(withMedal ? rank : 0));
        textRank.text = rank < 1 ? "-" : DuelTexts.Ordinal(rank);
    }

    /// <summary>Occupation has no score, and goes by the rank.</summary>
    private void SetGradeIcon(long pvpScore, int rank)
    {
        // The same picture serves both kinds: occupation looks up the prize row of the rank, while
        // other modes derive a grade from the score.
        var mode = Dungeon.instance.BattleDungeonType;
        if (mode == DungeonType.PVP) DuelCards.ShowEmblem(this, imgRank, rank);
        else imgRank.ShowEmblem(QelIcon, ContestRules.GradeOf(Qel.Helpers.ContentHelper.GetPvpType(mode), pvpScore));
    }
}
