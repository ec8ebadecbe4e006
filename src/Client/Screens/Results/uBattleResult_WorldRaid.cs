using System.Collections;
using Host;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;

/// <summary>What the three decks have dealt to the world boss, and what it brings.</summary>
[Template("uis/kor/battle/world_boss_result"), Window(eUIType.battle_Result_WorldRaid)]
public partial class uBattleResult_WorldRaid : VictorResult, ILook
{
    private const float ScoreFillMaxTime = 1.5f;

    [Ui] private uBattleResult_WorldRaidHeroList heroList_;
    [Ui] private uBattleResult_RewardList rewardList_;
    [Ui] private Transform transTargetMonster_;
    [Ui] private QelText textDungeonTitle_, textElapsedTime_, textTotalScore_, textAccumScore_;
    [Ui] private Image place_;

    private List<BattlePlayer> listPlayer_ = [];
    private long targetCurrentScore_, targetAccumScore_;

    Box ILook.Look() => Staged(WideSheet, Outcome("title", "title"),
        Column(
            Row(
                Card(out transTargetMonster_, 92),
                Column(Heading(out textDungeonTitle_), Label(out textElapsedTime_).Tint(Theme.Cream).Edged()).Tight().Left().Grow(),
                Column(
                        Row(Space(), Label("score").Edged()),
                        Title(out textTotalScore_).Sized(60f).Edged().Tint(Theme.Gold).Right().Height(62),
                        Row(Space(), Label("season").Edged(), Value(out textAccumScore_).Edged()).Tight()
                    )
                    .Flush()
                    .Width(300)
            ).Pad(12, 10).Before(out place_, dusk: 0.8f, duskShare: 0.75f),
            Row(Widget(out heroList_).Grow(), Panel(Note("rewards"), Widget(out rewardList_)).Tight().Width(312).Height(270))
        ).On("window").Padded(20).As(out PopIn _),
        Row(Button(OnStatistics).WithIcon("list").Neutral(), Space(), Button(OnClose).Main().Width(210)));

    protected override RaidBoss? Beaten => WorldRaid.instance.OpenDungeon is { } dungeon ? new(dungeon) : null;

    public void Init(List<BattlePlayer> listPlayer, Rewards? rewards)
    {
        var figures = BattleObjectEventManager.instance!;
        listPlayer_ = listPlayer;
        BGMClipPlayer.Play(DesignConfig.AudioConfig.Config.BattleVictory_.soundName_);
        targetCurrentScore_ = figures.GetUserStatisticDamage(Qel.Logics.User.MyId);
        targetAccumScore_ = WorldRaid.instance.MyInfo?.seasonScore_ ?? 0;
        UIManager.HideUI(eUIType.battle_mainUI);
        Present(isWin: true, BattleResultCameraController.HasVictor, () =>
        {
            ShowBoss();
            heroList_.Init(listPlayer, figures.GetWorldRaidStatisticDamage);
            rewardList_.Init(rewards);
            StartTask(CoScoreFill());
        });
    }

    public void OnStatistics() => UIManager.OpenUI<uBattleStatistic_Mono>(eUIType.battle_BattleStatistic, window =>
    {
        if (window != null) window.Init_WorldRaid(listPlayer_);
    });

    public override void OnClose()
    {
        if (IsPresented) Qel.Scene.SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.WorldRaidView, false);
    }

    private void ShowBoss()
    {
        textElapsedTime_.text = ResultTexts.ClearTime(WorldRaid.instance.GetClearTime());
        if (Beaten is not { } boss) return;
        BossColours.Show(place_, boss.Dungeon, middle: 0.6f);
        DuelCards.ShowLeaderImage(transTargetMonster_, boss.Unit.Skin);
        textDungeonTitle_.text = $"{boss.Title}\n{boss.Name}";
    }

    private IEnumerator CoScoreFill()
    {
        UIBlocking.On(false);
        try
        {
            for (float elapsed = 0; elapsed < ScoreFillMaxTime; elapsed += Clock.UnscaledDelta)
            {
                ShowScores(elapsed / ScoreFillMaxTime);
                yield return null;
            }
            ShowScores(1);
        }
        finally
        {
            UIBlocking.Off();
        }
    }

    private void ShowScores(double rate) =>
        (textTotalScore_.text, textAccumScore_.text) =
        (Utill.GetNumericString((long)(rate * targetCurrentScore_)), Utill.GetNumericString((long)(rate * targetAccumScore_)));
}

/// <summary>The decks by their damage, the strongest first.</summary>
public class uBattleResult_WorldRaidHeroList : QelScenelet, ILook
{
    [Ui] private List<uBattleResult_WorldRaidHeroListSlot> listSlot_;

    Box ILook.Look() => Column(Several(out listSlot_, GroupParty.DeckCount)).Tight();

    public void Init(List<BattlePlayer> players, Func<int, long> damageOf)
    {
        var teams = players
            .Select((player, index) => (Index: index, Player: player, Score: damageOf(index)))
            .OrderByDescending(static team => team.Score)
            .ToList();
        float total = Math.Max(1, teams.Sum(static team => team.Score));
        foreach (var (rank, slot) in listSlot_.Index())
        {
            slot.SceneObject.SetActive(rank < teams.Count);
            if (rank < teams.Count) slot.Init(teams[rank].Index, rank, teams[rank].Player, teams[rank].Score, teams[rank].Score / total);
        }
    }
}

[Template("uis/kor/battle/battleresult_world_boss_slot")]
public class uBattleResult_WorldRaidHeroListSlot : QelScenelet, ILook
{
    private const int FirstPartyText = Texts.FirstParty;

    [Ui] private RankMedals objRankIcon_;
    [Ui] private Transform transUserIcon_;
    [Ui] private QelText textTeamNum_, textScore_;
    [Ui] private UIProgressbar progressScore_;

    Box ILook.Look() => Strip(Widget(out objRankIcon_), Card(out transUserIcon_, 68),
        Column(Row(Value(out textTeamNum_).Grow(), Value(out textScore_).Tint(Theme.Gold)), Gauge(out progressScore_)).Tight()).Height(86);

    public void Init(int teamNum, int rank, BattlePlayer? player, long score, float percent)
    {
        objRankIcon_.Show(rank + 1);
        textTeamNum_.text = (FirstPartyText + teamNum).zorSystemString();
        textScore_.text = Utill.GetNumericString(score);
        progressScore_.Value = percent;
        var first = player?.Heroes.FirstOrDefault(static hero => hero is not null);
        DuelCards.In(transUserIcon_).SceneObject.SetActive(first is not null);
        if (first is not null) DuelCards.ShowLeaderImage(transUserIcon_, first.Skin);
    }
}
