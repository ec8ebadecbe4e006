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
    [Ui] private InfiniteScroll<uPVPRankingListSlot> list;

    private List<PvPGameRankingInfo> playerList = [];

    Box ILook.Look() => Column(Widget(out myRankingSlot), Divider(), ListOf(out list));

    public void Init()
    {
        Fill([]);
        SetMyInfo();
        ClientCoroutine.Start(ProtocolLobby.RequestPVPRankingList, 0, RequestCount, (Action<PvPRankingResp>)OnReceiveCPvPRankingList);
    }

    public void OnReceiveCPvPRankingList(PvPRankingResp answer)
    {
        if (this == null || !answer.Result) return;
        OccupyPvP.ReceiveMyPVPRank(answer);
        SetMyInfo();
        Fill([.. (answer.Ranking ?? []).OrderBy(static row => row.Ranking)]);
    }

    private void SetMyInfo()
    {
        var me = Qel.Logics.User.instance.Profile;
        var heroes = Party.instance.GetPartyHeroObjectListOfDungeonType(DungeonType.PVP);
        myRankingSlot.SetRankingInfo(new()
        {
            UserId = me.Id, Ranking = OccupyPvP.instance.PvPRank, NickName = me.Nickname, Level = me.Level, Image = me.Image,
            BattlePower = (int)(Party.instance.GetParty(DungeonType.PVP)?.BattlePoint ?? 0),
        });
        myRankingSlot.PartySlots.Show(heroes);
    }

    private void Fill(List<PvPGameRankingInfo> rows)
    {
        if (!list.IsReady) list.Setup((index, slot) => slot.SetRankingInfo(playerList[index]));
        playerList = rows;
        list.SetScrollSize(rows.Count, false);
    }
}

[Template("uis/kor/lobby/pvp_ranking_list_slot")]
public class uPVPRankingListSlot : QelUIScenelet, ILook
{
    [Ui] private QelText textRank, textName, textLevel, textBattlePower;
    [Ui] private Image imgRank;
    [Ui] private SceneObject ownMark;
    [Ui] private Transform portrait;
    [Ui] private PartyLine partySlots;

    public PartyLine PartySlots => partySlots;

    Box ILook.Look() => Strip(
        Heading(out textRank).Center().Width(100), Picture(out imgRank, "cup", 56), Card(out portrait, 68),
        Column(Value(out textName), Note(out textLevel)).Tight().Left().Grow(),
        Picture("sword", 24), Value(out textBattlePower).Width(110), PartyLine.Look(out partySlots, 68)).Framed(out ownMark).Height(88);

    public void SetRankingInfo(PvPGameRankingInfo row)
    {
        (textRank.text, textName.text) = (row.Ranking < 1 ? "-" : DuelTexts.Ordinal(row.Ranking), row.NickName.AsPlain());
        (textLevel.text, textBattlePower.text) = (DuelTexts.Level(row.Level), Utill.GetNumericString(row.BattlePower));
        ownMark.SetActive(row.UserId == Qel.Logics.User.MyId);
        DuelCards.ShowEmblem(this, imgRank, row.Ranking);
        DuelCards.ShowLeaderImage(portrait, row.Image);
        partySlots.Show([row.Hero1, row.Hero2, row.Hero3, row.Hero4, row.Hero5]);
    }
}
