using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The grand arena in the entry window: how the player stands this season, and the way to his opponents.</summary>
[Template("uis/kor/lobby/battle_entry_arena")]
[EntryPanel(DungeonType.GrandArena)]
public partial class uBattleEntry_Arena : uFrameBase, IEntryPanel, ILook
{
    private const sbyte FightLowest = 1, FightHighest = 2;

    [Ui] private Image rankIcon_, place_;
    [Ui] private QelText scoreText_, rankText_, rankNumText_, winCountText_, seasonInformText_, ticket_;

    private static Arena Arena => Arena.instance;
    private static ContinuousBattle Run => ContinuousBattle.instance;

    Box ILook.Look() => EntryPanels.Sheet(
        EntryPanels.Standing(
            out place_,
            Picture(out rankIcon_, "cup", 128),
            Column(
                    Title(out rankText_).Left(),
                    Row(Note(Texts.Score), Heading(out scoreText_)).Tight(),
                    Label(out rankNumText_),
                    Note(out winCountText_)
                )
                .Flush()
                .Left()
                .Grow()
        ),
        Row(Picture("hourglass", 22), Label(out seasonInformText_)).Tight().Center(),
        Paragraph("rules").Tint(Theme.Muted),
        Grid(2, Button(OnGrandArenaRecord).WithIcon("list").Neutral(), Button(OnRankBtnClick).WithIcon("cup").Neutral(),
            Button(OnReceiveReward).WithIcon("chest").Neutral(), Button(OnShop).WithIcon("coin").Neutral()),
        Row(Button(OnContinuousBattle, "StagePanel.repeat").Height(EntryPanels.ButtonHeight),
            EntryPanels.StartButton(OnBattleStartBtnClick, eResrouceType.GrandArenaTicket, out ticket_)));

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        ShowStanding();
        Promotion.PlacementShow("EnterGrandArena");
        if (Flag.IsOn(eFlag.continuousBattle))
            WithRoomForCoins(() => StartTask(Run.CoPvPContinuousBattleLobby(EntryStart.RepeatWait, PlayContinuousBattle)), StopRun);
    }

    public void OnBattleStartBtnClick()
    {
        if (Arena.CurrentMode == Arena.Mode.ChangePartyIndexMode) Dialog.Note(Texts.OrderFirst);
        else if (Arena.CheckBattlePossible())
            WithRoomForCoins(static () =>
                UIManager.OpenUI<uBattleEntry_SelectArenaCompetitor>(
                    eUIType.lobby_SelectArenaCompetitor,
                    static window =>
                    {
                        if (window != null)
                            window.Init(GameStart);
                    }
                )
            );
    }

    public void OnContinuousBattle()
    {
        if (!Arena.CheckBattlePossible()) return;
        EntryStart.OpenRepeatSettings(static () =>
        {
            uPopupCommon.ClosePopupUI();
            WithRoomForCoins(static () => Run.StartPvPContinuousBattle(PlayContinuousBattle, null));
        });
    }

    public void OnGrandArenaRecord() => OpenRecord(uArenaRecord.Tab.Record);

    public void OnRankBtnClick() => OpenRecord(uArenaRecord.Tab.Ranking);

    public void OnReceiveReward()
    {
        if (Arena.CheckContentEnable(true, true, true)) uPVPReward.Open();
    }

    public void OnShop() => ContentHelper.OpenContentsShop(ShopType.GrandArenaShop);

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void ShowStanding()
    {
        EntryPanels.ShowGround(place_, DungeonTable.GetData(GlobalVariable.grandArenaDungeonIndex_));
        var grade = ContentHelper.GetPvpPrizeTable(PvPContentsType.GrandArena);
        if (grade is null)
            QelDebug.LogError($"Cannot find PvPPrizeTable data (Type: GrandArena, score: {Arena.Score}, rank: {Arena.Ranking})");
        rankIcon_.ShowEmblem(QelIcon, grade);
        rankText_.text = grade?.GradeName.zorLevelString() ?? "";
        scoreText_.text = Utill.GetNumericString(Arena.Score);
        ticket_.text = "1";
        rankNumText_.text =
            Arena.Won + Arena.Lost > 0 ? ResultTexts.Format(PrizeLooks.RankText, Arena.Ranking) : Texts.NoRankYet.zorSystemString();
        winCountText_.text = ResultTexts.Format(Texts.WonAndLost, Arena.Won, Arena.Lost);
        ShowTime();
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval == 1) ShowTime();
    }

    private void ShowTime() => seasonInformText_.text = Arena.IsSeasonTime()
        ? $"{Texts.ThisSeason.zorSystemString()} {TimeHelper.GetLeftText(Arena.GetRemainSeasonEndTime())}"
        : Arena.SettlingText.zorSystemString();

    private static void OpenRecord(uArenaRecord.Tab tab)
    {
        if (!Arena.CheckContentEnable(true, true, true)) return;
        if (Arena.CheckAdjustTime()) Dialog.Note(Arena.SettlingText);
        else UIManager.OpenUI<uArenaRecord>(eUIType.lobby_Grandarena_Rankrecord_Info, window =>
        {
            if (window != null) window.Init(tab);
        });
    }

    private static void WithRoomForCoins(Action goOn, Action? declined = null) =>
        EntryStart.AskIfFull(eResrouceType.GrandArenaCoin, ItemCode.GrandArenaCoin, goOn, declined);

    private static void StopRun() => Run.CancelAutoContinuousBattle(true);

    private static void GameStart()
    {
        StopRun();
        Run.ClearInfo();
        Arena.BattleStart();
    }

    private static void PlayContinuousBattle() => Arena.RequestGrandArenaMatch(static _ =>
    {
        if (Arena.MatchingList is []) StopRun();
        else Arena.ContinuousBattleStart(SelectContinuousBattlePlayer());
    });

    private static sbyte SelectContinuousBattlePlayer()
    {
        bool lowest = Run.Has(ContinuousBattle.Rule.LastArenaOpponent);
        if (lowest) Arena.SetSelectLastMatch();
        else Arena.SetSelectMatchIndex(0);
        return lowest ? FightLowest : FightHighest;
    }
}
