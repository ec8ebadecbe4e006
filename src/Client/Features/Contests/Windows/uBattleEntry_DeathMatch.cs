using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The death match in the entry window: the player's standing, what it will bring, and the search for both teams.</summary>
[Template("uis/kor/lobby/battle_entry_deathmatch")]
[EntryPanel(DungeonType.DeathMatch)]
public partial class uBattleEntry_DeathMatch : ContestPanel, ILook
{
    [Ui] private SceneObject rewardObject_;
    [Ui] private ItemRow rewardSlot_;
    [Ui] private QelText tickets_;

    private static DeathMatch Match => DeathMatch.instance;

    Box ILook.Look() => EntryPanels.Sheet(
        Standing(),
        Rules(),
        Row(Note("prize").Grow(), Rewards(out rewardSlot_, 60).Hug()).As(out rewardObject_),
        Fact("tickets", out tickets_),
        Label(out remainTimeText_),
        Grid(2, Button(OnLogBtnClick).WithIcon("list").Neutral(), Button(OnRankBtnClick).WithIcon("cup").Neutral(),
            Button(OnReceiveReward).WithIcon("chest").Neutral(), Button(OnShop).WithIcon("coin").Neutral()),
        Row(StartWhenOpen(OnBattleStartBtnClick, eResrouceType.DeathMatchTicket)));

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        base.Init(dungeonType, dungeonIndex);
        var grade = DeathMatch.GetPvPPrizeTableOfGrade(Match.DeathMatchScore);
        rewardObject_.SetActive(SetUserInfo(grade, Match.DeathMatchScore, Match.DeathMatchRank, Match.Won, Match.Lost));
        if (grade is not null) rewardSlot_.ShowRewards((grade.WeeklyReward1, grade.WeeklyRewardNum1));
        ShowChances();
    }

    public void OnBattleStartBtnClick()
    {
        // The next season may have begun meanwhile.
        if (Match.IsSeasonOver) ClientCoroutine.Start(ProtocolLobby.RequestDeathMatchRecord, (Action<bool>)(_ =>
        {
            if (this == null) return;
            Init(dungeonType_, dungeonIndex_);
            LookForTeams();
        }));
        else LookForTeams();
    }

    private void LookForTeams()
    {
        if (Match.CheckAdjustTime() || !ContentHelper.CheckOpenTimeContents(TownContents.DeathMatch, true)) return;
        if (User.instance.DeathMatchTicket < 1) Dialog.Note(Texts.NoEntries);
        else if (Dungeon.CheckHeroList(DungeonType.DeathMatch) == Dungeon.EntryCheck.EmptyParty)
            Dialog.Note(Texts.EmptyParty);
        else UIManager.OpenUI<uDeathMatch_lobby_Matching>(eUIType.lobby_DeathMatchPopup, static window =>
        {
            if (window != null) window.Begin();
        });
    }

    public void OnReceiveReward() => OpenPrizes();

    public void OnShop() => ContentHelper.OpenContentsShop(ShopType.DeathMatchShop);

    public void OnLogBtnClick() => Dialog.Note(Texts.NotWrittenYet);

    public void OnRankBtnClick() => Dialog.Note(Texts.NotWrittenYet);

    protected override void OnEnabled()
    {
        Listen<QelNotify.UserPartyMatchResult>(OnUserPartyMatchResult);
        Listen<QelNotify.MultiPlayGameStart>(OnMultiPlayGameStart);
        Listen<QelNotify.TimeEvent>(_ => ShowChances());
    }

    protected override void OnDisabled() => ListenNoMore();

    // The bar above doesn't show the tickets here.
    private void ShowChances()
    {
        tickets_.text = $"{User.instance.DeathMatchTicket}/{Qel.Consts.ItemConst.DMatchTicketRechargeMax}";
        SetRemainDailyTime(TownContents.DeathMatch);
        ShowCost(User.instance.DeathMatchTicket);
    }

    private void OnUserPartyMatchResult(QelNotify.UserPartyMatchResult _)
    {
        if (UIManager.GetUI<uDeathMatch_lobby_Matching>(eUIType.lobby_DeathMatchPopup) is { IsOpen: true } window)
            window.SetMatchResult(Qel.Logics.Battle.instance.Players);
    }

    private void OnMultiPlayGameStart(QelNotify.MultiPlayGameStart _) => DeathMatch.LoadDeathMatchMap();
}
