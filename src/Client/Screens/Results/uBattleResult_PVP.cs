/*
 * Shows how a duel between players has ended and leads on from it. OnShowUI hands ShowOutcome to
 * Present; ShowOutcome picks rank, contest or guild war by the type of the dungeon, counts a
 * failure and, while continuous battle is flagged, starts its task. The kinds of duel share
 * SetRewards and ShowChange. ShowOutcome first puts the score and reward panels into their state
 * for a ranked duel or hides them, and the other branches turn them on again as needed.
 */
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>How a duel has ended, and what it has done to the player's rank.</summary>
[Template("uis/kor/battle/pvp_result"), Window(eUIType.battle_PVPBattleResult)]
public partial class uBattleResult_PVP : VictorResult, ILook
{
    private const int ChangeText = 1090010;

    private const float MedalSize = 72;

    [Ui] private ResultParty heroes_;
    [Ui] private MvpPanel MVP_;
    [Ui] private Image myTier_;
    [Ui] private QelText pvpScore_, changeScore_, rewardName_;
    [Ui] private SceneObject result_, score_, reward_, btnContinuous_;
    [Ui] private ItemRow listRewardSlot_;

    private static DungeonType Content => Dungeon.instance.BattleDungeonType;

    Box ILook.Look() => Duel(
        Row(Column(
            Widget(out heroes_),
            Row(
                Trophy(out myTier_, Title(out pvpScore_).Left(), Title(out changeScore_).Left()).As(out score_),
                Prize(Rewards(out listRewardSlot_, MedalSize), Note(out rewardName_).Center()).As(out reward_)),
            Insignia())
            .On("window").Padded(20).As(out PopIn _).As(out result_), Widget(out MVP_).Hidden()).Center(),
        Row(Button(OnStatistic).WithIcon("list").Neutral(),
            Row(Button(OnDetail, Texts.BattlesSoFar).Neutral(), Button(OnResumAutoContinuousBattle)).Hug().As(out btnContinuous_),
            Space(), Button(OnGotoChapterScene, "Kit.Confirm").Main().Width(210)));

    public override void OnShowUI()
    {
        DoActivate(true);
        uPopupCommon.ClosePopupUI();
        // Without a closer the pattern fails, and the duel counts as lost.
        bool isWin = BattleSceneCloser.instance is { IsWin: true };
        var music = DesignConfig.AudioConfig.Config;
        BGMClipPlayer.Play((isWin ? music.BattleVictory_ : music.BattleDefeat_).soundName_);
        Present(isWin, hasVictor: isWin, () => ShowOutcome(isWin));
    }

    public override void OnClose()
    {
        // Until the outcome is presented, a request to close does nothing.
        if (IsPresented) OnGotoChapterScene();
    }

    public void OnGotoChapterScene()
    {
        if (Content == DungeonType.GuildWar) ReturnToWar();
        else uBattleEnd.OnGotoDuelEntry();
    }

    public void OnResumAutoContinuousBattle() => GoOnRepeating();

    public void OnDetail() =>
        uPopupCommon.OpenUI<uPvPContinuousBattleInfo>(
            PopupType.ContentsTitleVerify,
            Texts.BattlesSoFar,
            static summary => summary.Init()
        );

    public void OnStatistic() => UIManager.OpenUI<uBattleStatistic_Dual>(eUIType.battle_BattleStatistic_Dual, static window =>
    {
        // Contests and the guild war take their numbers from the finished battle. Other duels
        // compare the player's party with the selected opponent, and without one the window opens
        // unfilled.
        bool inRoom = IsContest || Content == DungeonType.GuildWar;
        if (window != null && inRoom) ShowContestStatistic(window);
        if (window == null || inRoom || OccupyPvP.instance.GetSelectedPlayer() is not { } opponent) return;
        // An empty hero slot of the opponent is passed on as id 0.
        window.Init_Occupy(
            Qel.Logics.User.instance.Profile,
            opponent,
            StatisticWindow.RecordsOf(Party.instance.GetPartyHeroes(Content)),
            StatisticWindow.RecordsOf(opponent.Heroes.Select(static hero => hero?.HeroId ?? 0))
        );
    });

    private void ShowOutcome(bool isWin)
    {
        var (pvp, run) = (OccupyPvP.instance, ContinuousBattle.instance);
        result_.SetActive(!MVP_.ShowIf(false));
        heroes_.Show(Content, hasLost: !isWin);
        // Has to come before the branches below: contests and the guild war switch the score on
        // themselves, while a friendly duel keeps both score and rewards hidden.
        score_.SetActive(Content == DungeonType.PVP);
        SetRewards(Content == DungeonType.PVP ? pvp.ResultPvpRewards : null, pvp.GainKnightMedalCount);
        // A smaller rank number is the better one, so the new rank is taken from the old: from 120
        // to 100 gives a change of +20.
        if (Content == DungeonType.PVP) ShowRank(pvp.PvPRank, pvp.PrevResultPvpRank - pvp.PvPRank);
        else if (IsContest) ShowContest();
        else if (Content == DungeonType.GuildWar) SetGuildWarBattleResult();
        CountFailure(isWin);
        if (Flag.IsOn(eFlag.continuousBattle)) StartTask(run.CoPvPContinuousBattle(isWin, EntryStart.RepeatWait));
        btnContinuous_.SetActive(run.IsStartContinuousBattle && Content is not (DungeonType.Friendly or DungeonType.GuildWar));
    }

    /// <summary>
    /// The row of medals and the popup of items are decided apart. Rewards with items but 0 medals
    /// hide the row and can still open the popup.
    /// </summary>
    private void SetRewards(Rewards? rewards, int medals, int coin = ItemCode.KnightMedal)
    {
        reward_.SetActive(rewards is not null && medals > 0);
        listRewardSlot_.ShowRewards((coin, medals));
        rewardName_.text = ItemTable.GetData(coin).ItemName.zorLevelString();
        // One item or one piece of equipment is enough for the popup; null rewards and empty lists
        // end here. Continuous battle skips it, so that no window stands in the way of the next
        // round.
        if (rewards is not ({ Items: [_, ..] } or { EquipItems: [_, ..] }) || Flag.IsOn(eFlag.continuousBattle)) return;
        UIManager.OpenUI(
            eUIType.battle_ResultRewardPopup,
            ResultRewardInfo.Of(new() { Items = rewards.Items, EquipItems = rewards.EquipItems }, [], null)
        );
    }

    private void ShowRank(int rank, int change)
    {
        myTier_.ShowEmblem(Icon, OccupyPvP.GetPvpPrizeTable(rank));
        pvpScore_.text = $"{DuelTexts.RankText.zorSystemString()} {DuelTexts.Ordinal(rank)}";
        ShowChange(change, ResultTexts.Format(ChangeText, (change > 0 ? "+" : "") + Utill.GetNumericString(change)));
    }

    /// <summary>
    /// Call it once for each result: the change is also reported to ContinuousBattle, even when it
    /// is 0 and its text stays hidden.
    /// </summary>
    private void ShowChange(int change, string words)
    {
        changeScore_.text = words;
        changeScore_.Color = change < 0 ? HudLooks.Danger : QelColor.UpDeltaColor;
        changeScore_.SceneObject.SetActive(change != 0);
        ContinuousBattle.instance.OnGainScore(change);
    }

    /// <summary>
    /// A win clears the count for this type of dungeon. A defeat raises it first and checks it
    /// afterwards, so that the check includes this defeat.
    /// </summary>
    private static void CountFailure(bool isWin)
    {
        if (isWin)
        {
            Promotion.instance.ClearDungeonFailedCount(Content);
            return;
        }
        Promotion.instance.IncreaseDungeonFailedCount(Content);
        Promotion.instance.CheckDungeonFailedCount(Content);
    }
}
