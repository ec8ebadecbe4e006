using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>Occupation in the entry window: the player's rank, what it will bring, and the way to his opponents.</summary>
[Template("uis/kor/lobby/battle_entry_occupypvp")]
[EntryPanel(DungeonType.PVP)]
public partial class uBattleEntry_OccupyPvP : QelUIScenelet, IEntryPanel, ILook
{
    private const int SettlingText = 1050132, EndsInText = 1050133;

    [Ui] private Image emblem_, place_;
    [Ui] private QelText rankingText_, informText_, ticket_;
    [Ui] private ItemRow rewards_;

    private static OccupyPvP PvP => OccupyPvP.instance;
    private static ContinuousBattle Run => ContinuousBattle.instance;

    Box ILook.Look() => EntryPanels.Sheet(
        EntryPanels.Standing(
            out place_,
            Picture(out emblem_, "cup", 128),
            Column(Note("rank"), Title(out rankingText_).Left()).Tight().Left().Grow()
        ),
        Row(Picture("hourglass", 22), Label(out informText_)).Tight().Center(),
        Paragraph("rules").Tint(Theme.Muted),
        Divider(),
        Row(Note("prize").Grow(), Rewards(out rewards_).Right()),
        Grid(2, Button(OnOccupyRecord).WithIcon("list").Neutral(), Button(OnOccupyRanking).WithIcon("cup").Neutral(),
            Button(OnReceiveReward).WithIcon("chest").Neutral(), Button(OnShop).WithIcon("coin").Neutral()),
        Row(Button(OnContinuousBattle, "StagePanel.repeat").Height(EntryPanels.ButtonHeight),
            EntryPanels.StartButton(OnGameStart, eResrouceType.OccupyPvPTicket, out ticket_)));

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        BattleOutlook.ShowTeam(DungeonTable.GetData(DuelRules.Stage), dungeonType);
        RefreshUI();
        RequestMatching(GoOnWithRun(() => WithRoomForMedals(WaitForNextOfRun, StopRun)));
        Promotion.PlacementShow("EnterScramble");
        PlayLog.Event("enter_jtj");
    }

    public void RefreshUI()
    {
        EntryPanels.ShowGround(place_, DungeonTable.GetData(DuelRules.Stage));
        DuelCards.ShowEmblem(this, emblem_, PvP.PvPRank);
        rewards_.ShowRewards(DuelRules.PrizeOf(PvP.PvPRank) is { } prize ? PrizeRules.RewardsOf(prize) : []);
        ticket_.text = "1";
        ShowTime();
    }

    public void OnGameStart()
    {
        if (!MayFight()) return;
        WithRoomForMedals(static () =>
            UIManager.OpenUI<uBattleEntry_SelectOccupyCompetitor>(
                eUIType.lobby_SelectOccupyCompetitor,
                static window =>
                {
                    if (window != null)
                        window.Init(static () => Party.instance.CheckPartyHeroIsDevStep(GameStart));
                }
            )
        );
    }

    public void OnContinuousBattle()
    {
        if (!MayFight()) return;
        EntryStart.OpenRepeatSettings(() => RequestMatching(static failed =>
        {
            if (!failed) WithRoomForMedals(static () => Run.StartPvPContinuousBattle(ContinuousGameStart, null));
        }));
    }

    public void OnOccupyRecord() => uPVPRecord.Open(uPVPRecord.Tab.Record);

    public void OnOccupyRanking() => uPVPRecord.Open(uPVPRecord.Tab.Ranking);

    public void OnReceiveReward() => uPVPReward.Open();

    public void OnShop() => ContentHelper.OpenContentsShop(ShopType.PVPShop);

    /// <param name="callback">Is told whether it has failed.</param>
    public void RequestMatching(Action<bool>? callback) => OccupyPvP.RequestPVPMatching(answer =>
    {
        if (this == null) return;
        bool failed = answer is not { Result: true };
        RefreshUI();
        callback?.Invoke(failed);
        if (failed) OccupyPvP.ShowExitPopup();
    });

    protected override void OnEnabled()
    {
        Listen<QelNotify.ReMatchOccupyPvP>(_ => RequestMatching(GoOnWithRun(ContinuousGameStart)));
        Listen<QelNotify.Lobby.OccupyPvPRenewalMatching>(_ => RefreshUI());
        Listen<QelNotify.Lobby.CheatPvpInfoUpdate>(cheat =>
        {
            if (cheat.type_ == TownContents.Occupy) RequestMatching(null);
        });
    }

    protected override void OnDisabled() => ListenNoMore();

    protected override void OnDestroyed()
    {
        Notification.instance.SetFlag(eNotificationType.OccupyPVP_RankingChange, false);
        base.OnDestroyed();
    }

    protected override void OnFrame() => ShowTime();

    private void ShowTime()
    {
        var left = PvP.GetRemainSeasonEndTime();
        rankingText_.text = PvP.IsCalculateTime() ? SettlingText.zorSystemString() : DuelTexts.Ordinal(PvP.PvPRank);
        informText_.text =
            left > TimeSpan.Zero ? ResultTexts.Format(EndsInText, TimeHelper.GetRemainText(left)) : OccupyPvP.GetTextInformSeasonTime();
    }

    private static bool MayFight()
    {
        string? obstacle = !PvP.IsPossiblePlay() ? OccupyPvP.GetTextInformSeasonTime()
            : User.instance.OccupyTicket < 1 ? Texts.NoEntries.zorSystemString()
            : Dungeon.FullStorageText() is { } full ? full.zorSystemString()
            : Dungeon.CheckHeroList(DungeonType.PVP) == Dungeon.EntryCheck.EmptyParty ? Texts.EmptyParty.zorSystemString() : null;
        if (obstacle is not null) Dialog.Note(obstacle);
        return obstacle is null;
    }

    private static void WithRoomForMedals(Action goOn, Action? declined = null) =>
        EntryStart.AskIfFull(eResrouceType.PVPCoin, ItemCode.KnightMedal, goOn, declined);

    /// <summary>What follows new opponents while a run of battles is going on.</summary>
    private static Action<bool>? GoOnWithRun(Action next) =>
        Flag.IsOn(eFlag.continuousBattle) ? failed => (failed ? StopRun : next)() : null;

    private void WaitForNextOfRun() => StartTask(Run.CoPvPContinuousBattleLobby(EntryStart.RepeatWait, ContinuousGameStart));

    private static void StopRun() => Run.CancelAutoContinuousBattle(true);

    private static void GameStart()
    {
        StopRun();
        Run.ClearInfo();
        Challenge();
    }

    private static void ContinuousGameStart()
    {
        if (PvP.GetPVPPlayerCount() == 0)
        {
            StopRun();
            return;
        }
        if (Run.Has(ContinuousBattle.Rule.LastOccupyOpponent)) PvP.SelectPVPLastPlayer();
        else PvP.SelectPVPPlayer(0);
        Challenge();
    }

    private static void Challenge()
    {
        PvP.PVPStart(Dungeon.instance.GetDungeonPartyIndex());
        QelTime.instance!.StartStageKeepTime();
    }
}
