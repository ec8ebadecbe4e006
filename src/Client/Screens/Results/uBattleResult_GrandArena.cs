/*
 * Shows the result of a grand arena round or, once Arena.IsBattleEnded is true, of the whole
 * match. OnShowUI reads the winner and passes ShowOutcome to Present, and ShowOutcome fills in
 * party, rewards, round marks and title. Between rounds CoAutoNextRound counts down and closes the
 * window, and OnCloseUI then runs the callback stored by Init. After the last round the score, the
 * buttons and the music appear instead, and the player leaves through OnGotoChapterScene.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>How a round of the grand arena has ended, with a countdown to the next; after the last, how the match has.</summary>
[Template("uis/kor/battle/battleresult_grandarena"), Window(eUIType.battle_Result_GrandArena)]
public partial class uBattleResult_GrandArena : VictorResult, ILook
{
    private const int RoundWonText = 1300391, RoundLostText = 1300392, NextRoundText = 1300393, MatchWonText = 1300394;
    private const int MatchLostText = 1300395;
    private const float NextRoundTime = 5;

    [Ui] private ResultParty heroes_;
    [Ui] private Image myTier_;
    [Ui] private QelText pvpScore_, trophy_title_, notifyAutoNext_;
    [Ui] private ItemRow gridRewards_arena;
    [Ui] private List<Image> rounds_;
    [Ui] private SceneObject reward_arena_items_, rankScoreInfos_, btnConfirm_, btnStatistic_, btnContinuous_;

    /// <summary>
    /// Read once in OnShowUI and shared by the later steps. It means this round between rounds, and
    /// picks the match title after the last.
    /// </summary>
    private bool isWin_;
    private Action? onCloseCallback_;

    private static Arena Arena => Arena.instance;

    /// <summary>
    /// Creates one mark per possible round; SetGrandArenaResult later hides those of rounds without
    /// a winner.
    /// </summary>
    Box ILook.Look() => Duel(
        Row(Column(
            Row([
                    Heading(out trophy_title_),
                    .. Several(out rounds_, Arena.MaxRoundCount, static (out round, _) => Picture(out round, "cup", 44)),
                ])
                .Center()
                .Height(48),
            Widget(out heroes_),
            Row(
                Trophy(out myTier_, Title(out pvpScore_).Left()).As(out rankScoreInfos_),
                Prize(Rewards(out gridRewards_arena, PrizeSize)).As(out reward_arena_items_)),
            Label(out notifyAutoNext_).Center()).On("window").Padded(20).As(out PopIn _)).Center(),
        Row(Button(OnStatistic, "uBattleResult_PVP.OnStatistic").WithIcon("list").Neutral().As(out btnStatistic_),
            Row(
                    Button(OnDetail, Texts.BattlesSoFar).Neutral(),
                    Button(OnResumAutoContinuousBattle, "uBattleResult_PVP.OnResumAutoContinuousBattle")
                )
                .Hug()
                .As(out btnContinuous_),
            Space(), Button(OnGotoChapterScene, "Kit.Confirm").Main().Width(210).As(out btnConfirm_)));

    /// <summary>
    /// Just stores the action. A later call replaces an action that hasn't run yet, and null means
    /// that closing leads to nothing further.
    /// </summary>
    public void Init(Action? onCloseCallback) => onCloseCallback_ = onCloseCallback;

    public override void OnShowUI()
    {
        DoActivate(true);
        uPopupCommon.ClosePopupUI();
        // The property pattern also fails on a null instance, so a missing closer counts as a
        // loss.
        isWin_ = BattleSceneCloser.instance is { IsWin: true };
        // The variable content is bound when the type is some other one, and serves the log
        // message. Such a window gets no outcome.
        if (Dungeon.instance.BattleDungeonType is not DungeonType.GrandArena and var content)
        {
            QelDebug.LogError($"Invalid dungeon type. It must be GrandArena. (Current: {content})");
            return;
        }
        // A victor is announced just for a won match; winning a round in between passes false.
        Present(isWin_, hasVictor: isWin_ && Arena.IsBattleEnded, ShowOutcome);
    }

    private void ShowOutcome()
    {
        heroes_.Show(DungeonType.GrandArena);
        SetRewards_GrandArena();
        SetGrandArenaResult(Arena.IsBattleEnded);
        // Between rounds it ends here: music and automatic repetition belong to the end of the
        // match.
        if (!Arena.IsBattleEnded) return;
        var music = DesignConfig.AudioConfig.Config;
        BGMClipPlayer.Play((isWin_ ? music.BattleVictory_ : music.BattleDefeat_).soundName_);
        if (Flag.IsOn(eFlag.continuousBattle)) StartTask(ContinuousBattle.instance.CoPvPContinuousBattle(isWin_, EntryStart.RepeatWait));
    }

    public override void OnCloseUI()
    {
        base.OnCloseUI();
        // The field is emptied before the call, so the action runs once per Init, and a new action
        // stored while it runs isn't wiped out.
        var waiting = onCloseCallback_;
        onCloseCallback_ = null;
        waiting?.Invoke();
    }

    /// <summary>
    /// Closing by hand does nothing between rounds or before the result has been presented. Between
    /// rounds the countdown closes the window through UIManager instead.
    /// </summary>
    public override void OnClose()
    {
        if (Arena.IsBattleEnded && IsPresented) OnGotoChapterScene();
    }

    /// <summary>
    /// The way to the next round is the countdown, so a call here is merely logged.
    /// </summary>
    public override void OnNext() => QelDebug.LogError("GrandArena need not OnNext function.");

    public void OnGotoChapterScene() => uBattleEnd.OnGotoDuelEntry();

    public void OnResumAutoContinuousBattle() => GoOnRepeating();

    public void OnDetail() =>
        uPopupCommon.OpenUI<uPvPContinuousBattleInfo>(
            PopupType.ContentsTitleVerify,
            Texts.BattlesSoFar,
            static summary => summary.Init()
        );

    public void OnStatistic() => UIManager.OpenUI<uBattleStatistic_Mono>(eUIType.battle_BattleStatistic, static window =>
    {
        if (window != null) window.Init_Arena();
    });

    /// <summary>
    /// Without result rewards the panel is hidden and nothing else happens.
    /// </summary>
    private void SetRewards_GrandArena()
    {
        reward_arena_items_.SetActive(Arena.ResultRewards is not null);
        if (Arena.ResultRewards is not { } rewards) return;
        // Missing items count as an empty list, and the arena coins join as the last entry. The
        // filter then drops zero counts: no items and 20 coins give one entry, no items and 0
        // coins give none.
        gridRewards_arena.ShowRewards((rewards.Items ?? []).Select(static item => (item.Id, item.Count))
            .Append((ItemCode.GrandArenaCoin, Arena.GainArenaCoin)).Where(static reward => reward.Item2 > 0));
        // The list patterns need at least one element, so null and empty lists don't open the
        // popup. While battles repeat it stays closed too.
        if (rewards is ({ Items: [_, ..] } or { EquipItems: [_, ..] }) && !Flag.IsOn(eFlag.continuousBattle))
            UIManager.OpenUI(
                eUIType.battle_ResultRewardPopup,
                ResultRewardInfo.Of(new() { Items = rewards.Items, EquipItems = rewards.EquipItems }, [], null)
            );
    }

    /// <summary>
    /// Sets the round marks in either case, then splits: a countdown title between rounds, or the
    /// match title with score and emblem at the end.
    /// </summary>
    private void SetGrandArenaResult(bool hasEnded)
    {
        // A round whose winner is still None gets no mark. The others show a cup or a cross by
        // GetRoundWin, so the row grows with the match.
        foreach (var (round, mark) in rounds_.Index())
            if (mark.ShowIf(Arena.PlayersWinList[round] != Arena.Team.None))
                mark.Sprite = Theme.Icon(Arena.GetRoundWin(round, true) ? "cup" : "close");
        foreach (var piece in (SceneObject[])[rankScoreInfos_, btnConfirm_, btnStatistic_]) piece.SetActive(hasEnded);
        btnContinuous_.SetActive(hasEnded && ContinuousBattle.instance.IsStartContinuousBattle);
        if (notifyAutoNext_.ShowIf(!hasEnded))
        {
            // CurrentRound is raised by one for display: 0 is written as 1.
            trophy_title_.text = ResultTexts.Format(isWin_ ? RoundWonText : RoundLostText, Arena.CurrentRound + 1);
            StartTask(CoAutoNextRound(NextRoundTime));
            return;
        }
        trophy_title_.SetSystemString(isWin_ ? MatchWonText : MatchLostText);
        // Passes on the difference, not the total: from 1500 to 1486 it is -14.
        ContinuousBattle.instance.OnGainScore(Arena.Score - Arena.PrevScore);
        ShowRankingImage(Arena.Score, Arena.Score - Arena.PrevScore);
    }

    private void ShowRankingImage(int score, int change)
    {
        myTier_.ShowEmblem(Icon, ContentHelper.GetPvpPrizeTable(PvPContentsType.GrandArena));
        // The format puts a sign before both directions: 12 becomes (+12) and -14 becomes (-14).
        // No change leaves the second line out.
        string moved =
            change == 0 ? "" : $"\n{(change < 0 ? QelColor.DownDeltaColor : QelColor.UpDeltaColor).ToHtmlString()}({change:+0;-0})</color>";
        pvpScore_.text =
            $"{Texts.Score.zorSystemString()} <color=#F5CE65>{ContestTexts.Points(score)}</color>{moved}";
    }

    /// <summary>
    /// Rewrites the text each frame and closes the window once the time falls below zero. The cast
    /// cuts off fractions, so 4.9 seconds read as 4 and the last second reads as 0.
    /// </summary>
    private IEnumerator CoAutoNextRound(float remainTime)
    {
        for (; remainTime >= 0; remainTime -= QelTime.DeltaTime)
        {
            notifyAutoNext_.text = ResultTexts.Format(NextRoundText, (int)remainTime);
            yield return null;
        }
        UIManager.CloseUI(this);
    }
}
