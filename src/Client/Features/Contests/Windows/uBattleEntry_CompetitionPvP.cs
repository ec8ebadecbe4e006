using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The competition in the entry window: the player's standing, how long it is open, and the search for an opponent.</summary>
[Template("uis/kor/lobby/battle_entry_competitionpvp")]
[EntryPanel(DungeonType.Competition)]
public partial class uBattleEntry_CompetitionPvP : ContestPanel, ILook
{
    private const int NoTicketText = 5318;

    [Ui] private QelText seasonInformText_;

    private static CompetitionPvP PvP => CompetitionPvP.instance;
    private static ContinuousBattle Run => ContinuousBattle.instance;

    Box ILook.Look() => EntryPanels.Sheet(
        Standing(),
        Rules(),
        Divider(),
        Row(Picture("hourglass", 22), Label(out seasonInformText_)).Tight().Center(),
        Label(out remainTimeText_).Center(),
        Grid(2, Button(OnCompetitionRecord).WithIcon("list").Neutral(), Button(OnCompetitionRankInfo).WithIcon("cup").Neutral(),
            Button(OnReceiveReward).WithIcon("chest").Neutral(), Button(OnShop).WithIcon("coin").Neutral()),
        Row(Button(OnContinuousBattle, "StagePanel.repeat").Height(EntryPanels.ButtonHeight),
            StartWhenOpen(OnStart, eResrouceType.CompetitionTicket)));

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        base.Init(dungeonType, dungeonIndex);
        if (!ShowStanding()) return;
        ShowTimes();
        Promotion.PlacementShow("EnterCompetition");
        PlayLog.Event("enter_gjj");
        if (!Flag.IsOn(eFlag.continuousBattle)) return;
        if (Run.CheckPvPContinuousBattle(true)) StopRun();
        else WithRoomForMedals(StartMatching, StopRun);
    }

    public override void Refresh() => ShowStanding();

    public new void OnStart() => InThisSeason(() =>
    {
        StopRun();
        Run.ClearInfo();
        WithRoomForMedals(() => Party.instance.CheckPartyHeroIsDevStep(StartMatching));
    });

    public void OnContinuousBattle() => InThisSeason(() =>
    {
        EntryStart.OpenRepeatSettings(() => WithRoomForMedals(() =>
        {
            Run.StartPvPContinuousBattle(StartMatching, static () => QelNotify.Lobby.CancelContinuousBattleLobby.TempInstance.BroadCast());
            uPopupCommon.ClosePopupUI();
        }));
    });

    public void StartMatching()
    {
        Dungeon.instance.SetDungeonReady(DungeonTable.GetData(GlobalVariable.competitionPvPDungeonIndex_), false);
        Party.instance.RequestPartySave(
            Dungeon.instance.GetDungeonPartyIndex(),
            dungeonType_,
            static () =>
                ClientCoroutine.Start(static task =>
                    Multiplay.NewNetworkServer
                        ? Multiplay.RequestMatchingConfig(task, PartyBattleType.CompetitionPVP, CompetitionPvP.PlayersOfSide, OnRegistered)
                        : CompetitionPvP.RequestUserPartyMatch(task, OnRegistered)
                )
        );
    }

    public void OnCompetitionRecord() => UnlessSettling(static () => uPVPRecord.Open(uPVPRecord.Tab.Record));

    public void OnCompetitionRankInfo() => UnlessSettling(static () => uPVPRecord.Open(uPVPRecord.Tab.Ranking));

    public void OnReceiveReward() => UnlessSettling(OpenPrizes);

    public void OnShop() => ContentHelper.OpenContentsShop(ShopType.PVPShop);

    protected override void OnEnabled()
    {
        Listen<QelNotify.UserPartyMatchResult>(OnUserPartyMatchResult);
        Listen<QelNotify.MultiPlayGameStart>(OnMultiPlayGameStart);
        Listen<QelNotify.Lobby.CheatPvpInfoUpdate>(OnCheatPvpInfoUpdate);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
    }

    protected override void OnDisabled() => ListenNoMore();

    private static void OnRegistered(bool registered)
    {
        if (!registered) return;
        UIManager.OpenUI<uPVP_lobby_Matching>(eUIType.lobby_PVPMatching, static window =>
        {
            if (window != null) window.Init();
        });
    }

    private void OnUserPartyMatchResult(QelNotify.UserPartyMatchResult _)
    {
        if (UIManager.GetUI<uPVP_lobby_Matching>(eUIType.lobby_PVPMatching) is { IsOpen: true } window)
            window.SetResult(Qel.Logics.Battle.instance.Players);
    }

    private void OnMultiPlayGameStart(QelNotify.MultiPlayGameStart _) => CompetitionPvP.LoadDungeon();

    private void OnCheatPvpInfoUpdate(QelNotify.Lobby.CheatPvpInfoUpdate cheat)
    {
        if (cheat.type_ == TownContents.Competition) Refresh();
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval == 1) ShowTimes();
    }

    private bool ShowStanding() =>
        SetUserInfo(
            CompetitionPvP.GetPvPPrizeTableOfGrade(PvP.CompetitionScore),
            PvP.CompetitionScore,
            PvP.CompetitionRank,
            PvP.Won,
            PvP.Lost
        );

    // Tickets come back with time, too.
    private void ShowTimes()
    {
        SetRemainDailyTime(TownContents.Competition, PvP.IsPvPSeasonCalcTime());
        SetRemainSeasonTime();
        ShowCost(User.instance.CompetitionTicket);
    }

    private void SetRemainSeasonTime() => seasonInformText_.text = PvP.CheckPvPSeasonTime() && !PvP.IsPvPSeasonCalcTime()
        ? $"{Texts.ThisSeason.zorSystemString()} {TimeHelper.GetLeftText(PvP.GetRemainSeasonEndTime())}"
        : Texts.SeasonCounted.zorSystemString();

    /// <summary>Who has stayed here while a season was counted gets the next one first.</summary>
    private void InThisSeason(Action fight)
    {
        if (PvP.CheckPvPSeasonTime() || PvP.IsPvPSeasonCalcTime()) Fight();
        else PvP.InitCompetitionPvP(open =>
        {
            if (this == null) return;
            Refresh();
            ShowTimes();
            if (open) Fight();
            else Dialog.Note(Texts.SeasonCounted);
        });

        void Fight()
        {
            if (MayFight()) fight();
        }
    }

    private static bool MayFight()
    {
        if (IsSettling() || !ContentHelper.CheckOpenTimeContents(TownContents.Competition, true)) return false;
        int? obstacle = User.instance.CompetitionTicket < 1 ? NoTicketText
            : Dungeon.FullStorageText() ?? (Party.instance.GetPartyIsEmpty(DungeonType.Competition) ? Texts.EmptyParty : null);
        if (obstacle is { } text) Dialog.Note(text);
        return obstacle is null;
    }

    /// <summary>Tells the player when it is so.</summary>
    private static bool IsSettling()
    {
        if (PvP.IsPvPSeasonCalcTime()) Dialog.Note(Texts.SeasonCounted);
        return PvP.IsPvPSeasonCalcTime();
    }

    private static void UnlessSettling(Action open)
    {
        if (!IsSettling()) open();
    }

    private static void WithRoomForMedals(Action goOn, Action? declined = null) =>
        EntryStart.AskIfFull(eResrouceType.PVPCoin, ItemCode.KnightMedal, goOn, declined);

    private static void StopRun() => Run.CancelAutoContinuousBattle(true);
}
