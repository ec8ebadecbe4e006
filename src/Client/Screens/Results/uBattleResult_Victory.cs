/*
 * Runs the window of a won stage as one timed sequence. OnShowUI calls Init, which copies stars
 * and rewards into fields and starts UpdateVictoryScene. That shows stars and board, then the
 * popups for rewards, a new level and new contents, one after another, each awaited through
 * UntilClosed. The steps share gained, gainRank and resultRewardInfo, and the reward popup must
 * come before the reward strip, which reads what it has prepared. OnHideUI stops the tasks.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using Battle = Qel.Logics.Battle;
using UserLevelUp = Qel.Flags.Events.UserLevelUp;

/// <summary>A won stage: stars, experience, rewards, and the ways on. The player has received all of it by now.</summary>
[Template("uis/kor/battle/battleresult_stage_clear"), Window(eUIType.battle_Result_Victory)]
public partial class uBattleResult_Victory : uBattleResult
{
    private const float BoardTime = 0.8f, RewardDelay = 0.3f, StarTime = 0.225f;

    private int gainRank;
    /// <summary>
    /// Never null: Init falls back to empty rewards if none were saved.
    /// </summary>
    private Rewards gained = new();
    private ResultRewardInfo? resultRewardInfo;
    private uBuffList? buffList;

    /// <summary>Runs once, when every window of the sequence was closed.</summary>
    public Action? ContinousCheck { get; set; }
    /// <summary>
    /// Isn't cleared after its call, unlike ContinousCheck, so it runs again at the end of a later
    /// sequence unless it is replaced.
    /// </summary>
    public Action? DoneCallBack { get; set; }

    /// <summary>
    /// Its amounts of experience are the regular ones of the stage; what a hero or the player gains
    /// beyond them is shown apart as a bonus.
    /// </summary>
    private static DungeonDropTable Drops => DungeonDropTable.GetData(Stage.Droplink);

    public override IEnumerator OnCreateUI(object? param)
    {
        effectTag = GlintManager.eEffectTag.BattleVictory;
        buffList = UIManager.CreateUIObject<uBuffList>(buffListPos);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        ActiveEffect();
        Init();
        if (buffList != null) buffList.Show();
    }

    public override void OnHideUI()
    {
        // Without this a sequence cut short would go on to open its popups over whatever comes
        // next.
        StopAllTasks();
        if (buffList != null) buffList.Hide();
        base.OnHideUI();
    }

    public override void OnClose()
    {
        // Esc doesn't lead past what is still to come.
        if (!gridButtons.ActiveSelf) return;
        // Leaving by hand ends continuous battle; in the maze and the infinity stages the flag is
        // left as it is.
        if (Dungeon.instance.BattleDungeonType is not (DungeonType.Maze or DungeonType.Infinity))
            ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        base.OnClose();
    }

    public void OnStatistic() => uBattleStatistic_Mono.OpenForParty();

    /// <summary>
    /// Sets the stars at once, without the pauses of CoPlayVictoryStarDirection: a gainRank of 2
    /// lights indexes 0 and 1.
    /// </summary>
    public void PlayVictoryAnim()
    {
        foreach (var (index, star) in objectClearStars.Index()) star.SetActive(index < gainRank);
    }

    private void Init()
    {
        QelDebug.Log("<color=aqua>uBattleResult_Victory</color>.Init()");
        (gainRank, gained, resultRewardInfo) = (Battle.instance.Stars, BattleRewardsSave.instance.Rewards ?? new(), null);
        textTime.text = TimeHelper.GetBattleClockText(ResultTexts.ClearSeconds);
        rewards.Clear();
        // This also keeps OnClose from working until ShowButtons runs.
        HideButtons();
        ShowUserInfo(BattleRewardsSave.instance.UserStartLevel, BattleRewardsSave.instance.UserStartExp);
        StartTask(UpdateVictoryScene());
        // Comes after the stars were read from Battle; later steps use the copy in gainRank.
        Battle.instance.ClearRewards();
    }

    private IEnumerator UpdateVictoryScene()
    {
        BGMClipPlayer.Play(DesignConfig.AudioConfig.Config.BattleVictory_.soundName_);
        hotTimeChecker.Init();
        // These types have no rating by stars. The next two steps read the state set here, so they
        // skip the note and the animation as well.
        gainStarObj.SetActive(Dungeon.instance.BattleDungeonType is not
            (DungeonType.Weekly or DungeonType.Maze or DungeonType.BreakInTime or DungeonType.Subjugation or DungeonType.Infinity));
        lostStars.SetActive(gainStarObj.ActiveSelf && gainRank < DungeonRules.MostStars);
        if (gainStarObj.ActiveSelf) StartTask(CoPlayVictoryStarDirection());
        SetDungeonInfo();
        // Hides slots left from an earlier showing; ShowHeroSlots turns on those it needs.
        heroSlots.ForEach(static slot => slot.SceneObject.SetActive(false));
        yield return new WaitSeconds(BoardTime);
        StartTask(UpdateClearReward());
        yield return new WaitSeconds(RewardDelay);
        yield return UntilClosed(ShowRewardPopup);
        StartTask(UpdateRewardItems());
        ShowButtons();
        GoOnInTestPlay();
        ShowHeroSlots();
        yield return UntilClosed(ShowLevelUpPopup);
        yield return UntilClosed(ShowOpenContentsPopup);
        // Now that nothing lies over it any more.
        ActiveEffect();
        (var goOn, ContinousCheck) = (ContinousCheck, null);
        // The property was emptied before this call, so a callback that sets a new ContinousCheck
        // doesn't lose it.
        goOn?.Invoke();
        Done();
    }

    private IEnumerator CoPlayVictoryStarDirection()
    {
        objectClearStars.ForEach(static star => star.SetActive(false));
        foreach (var star in objectClearStars.Take(gainRank))
        {
            // Waits before each star but the first, so the third one comes 0.45 seconds after the
            // first.
            if (star != objectClearStars[0]) yield return new WaitSeconds(StarTime);
            star.SetActive(true);
            GlintManager.GetGlintOnSortingOrder(true, GlintManager.eEffectTag.BattleResultStar, SortingOrder, star.Transform, out _, true);
            QelUISoundPlayer.PlaySound(eUISound.ClearStar, false);
        }
    }

    private void SetDungeonInfo()
    {
        var stage = Stage;
        string name = stage.DungeonName.zorLevelString();
        Common.GetBreakInTimeDungeonInfo(stage.Index, out _, out int episode, out int part);
        (textDungeonNum.text, textDungeonName.text) = stage.eDungeonType switch
        {
            DungeonType.Weekly => ("", Graded(Common.GetDungeonGrade(stage.Index), ResultTexts.WeeklyTitle)),
            DungeonType.Maze => ("", ResultTexts.MazeSpot),
            DungeonType.Infinity => ("", name),
            DungeonType.BreakInTime => ("", $"{episode}-{part} {name}"),
            DungeonType.Subjugation => ("", Graded(stage.DungeonGrade - 1, name)),
            _ => (ResultTexts.StageNumber(stage.Index), Graded(Common.GetDungeonGrade(stage.Index), name)),
        };
        // Only the default case gives a stage number; for the other types the empty label is
        // hidden.
        textDungeonNum.SceneObject.SetActive(textDungeonNum.text.Length > 0);

        // Subjugation passes its own grade less one, so a DungeonGrade of 1 arrives here as 0.
        // Weekly stages and the default case use GetDungeonGrade as it is.
        static string Graded(int difficulty, string name) => $"{Dungeon.GetDifficultyString(difficulty, true)} {name}";
    }

    private void ShowRewardPopup(Action callbackClose)
    {
        // The callback goes into the info for the popup, and to Open in case no popup appears.
        // Either way the waiting sequence can go on.
        resultRewardInfo = ResultRewardInfo.Of(gained, BattleRewardsSave.instance.UnitCatalog, callbackClose);
        // This win is already in the record, so a Clearance of exactly 1 means the first one. A
        // stage without a first-win item adds nothing.
        if (Dungeon.instance.GetDungeonRecord(Stage.Index) is { Clearance: 1 } && Drops.FirstWinItemIndex > 0)
            resultRewardInfo.SetFirstReward(new(ItemTable.GetData(Drops.FirstWinItemIndex), Drops.FirstWinItemCount));
        Open(eUIType.battle_ResultRewardPopup, resultRewardInfo, callbackClose);
    }

    private IEnumerator UpdateRewardItems()
    {
        // Needs resultRewardInfo, which ShowRewardPopup sets in the sequence and Fill in the
        // sample.
        rewards.AddFirstReward(resultRewardInfo!, SortingOrder);
        foreach (var fill in RewardStrip.Entries(resultRewardInfo!)) fill(rewards.Add(rewardPopup: false));
        yield return null;
        yield return rewards.ScrollItemGrid(isComplete: true);
    }

    /// <summary>
    /// Each path has to end in the callback, or UntilClosed would wait for good. Without a level-up
    /// it is called at once, and the sequence goes on without a pause.
    /// </summary>
    private static void ShowLevelUpPopup(Action callback)
    {
        if (!UserLevelUp.Instance.IsOn())
        {
            callback();
            return;
        }
        // Read before the window opens, so that the lambda, which may run later, uses the level of
        // this event.
        int level = UserLevelUp.Instance.currentLevel;
        UIManager.OpenUI<uUserLevelUpEvent>(eUIType.common_UserLevelUpEvent, window =>
        {
            Promotion.PlacementShow($"Levelup_{level}");
            PlayLog.SetUserLevel(level);
            if (window != null) window.Init(level, callback);
            else callback();
        });
    }

    private static void ShowOpenContentsPopup(Action callback)
    {
        var flag = Qel.Flags.Events.OpenTownContent.Instance;
        // A flag whose index has no row in the table is treated like no flag at all.
        if (!flag.IsOn() || TownContentsTable.table_.FindData(flag.tableIndex) is not { } row)
        {
            callback();
            return;
        }
        var info = new ContentsOpenInfo();
        info.SetInfo(row, callback);
        Open(eUIType.common_ContentsOpenPopup, info, callback);
    }

    private void ShowButtons()
    {
        var stage = Stage;
        // In the infinity stages, getting the same stage back, or one without a table row, means
        // that none follows, and the button stays hidden. Types that the switch doesn't list offer
        // no next stage.
        var next = Dungeon.GetNextDungeon(stage);
        buttonNext.SetActive(stage.eDungeonType switch
        {
            DungeonType.Normal => ContentHelper.CanNextDungeon,
            DungeonType.BreakInTime => stage.Index < uBattleEnd.LastStageOfEpisode,
            DungeonType.Infinity => next != stage && DungeonTable.table_.FindData(next.Index) is not null,
            _ => false,
        });
        buttonRetry.SetActive(stage.eDungeonType is DungeonType.Normal or DungeonType.BreakInTime);
        gridButtons.SetActive(true);
    }

    private void HideButtons() => gridButtons.SetActive(false);

    private void Done()
    {
        TutorialEventNotify.TempInstance.notify_ = TutorialEventNotify.eNotify.VictoryActionFinish;
        TutorialEventNotify.TempInstance.BroadCast();
        DoneCallBack?.Invoke();
    }

    /// <summary>
    /// Covers only the case that no window came up. One that does open must report its own closing,
    /// through the callback in its param.
    /// </summary>
    private static void Open(eUIType window, object param, Action failed) => UIManager.OpenUI(window, param, (UIBase? opened) =>
    {
        if (opened == null) failed();
    });

    /// <summary>
    /// Turns a callback into a wait: show receives an action that sets the flag, and the loop looks
    /// at it once per frame. If show calls it at once, not a single frame is spent.
    /// </summary>
    private static IEnumerator UntilClosed(Action<Action> show)
    {
        bool closed = false;
        show(() => closed = true);
        while (!closed) yield return null;
    }
}
