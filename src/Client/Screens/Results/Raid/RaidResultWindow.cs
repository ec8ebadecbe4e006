using System.Collections;
using Host;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;

/// <summary>What a member has dealt, and his place by it.</summary>
/// <param name="RankIndex">From 0; -1 for none.</param>
public record struct RaidStatistic(BattlePlayer Player, long DamageValue, float DamagePercent, int RankIndex)
{
    /// <summary>The best first; equal damage shares a place. Whoever wasn't paid has none, and after a win comes last.</summary>
    public static List<RaidStatistic> Of(List<BattlePlayer> players, Func<long, long> damageOf, Func<long, bool> wasPaid, bool isVictory)
    {
        long total = players.Sum(player => damageOf(player.UserID));
        List<RaidStatistic> lines = [];
        int rank = 0;
        foreach (var player in players.OrderByDescending(player => isVictory && !wasPaid(player.UserID) ? 0 : damageOf(player.UserID)))
        {
            long damage = damageOf(player.UserID);
            if (lines is [.., var above] && above.DamageValue != damage) rank = lines.Count;
            lines.Add(new(player, damage, total == 0 ? 0 : (float)damage / total, wasPaid(player.UserID) && players.Count > 1 ? rank : -1));
        }
        return lines;
    }
}

/// <summary>What the results of raid and guild raid share: outcome, boss and time above the members' lines.</summary>
public abstract class RaidResultWindow : VictorResult
{
    [Ui] private PlayerFace transTargetMonster_;
    [Ui] private QelText textDungeonDiff_, textDungeonTitle_, textBoss_, textElapsedTime_;
    [Ui] private Image place_;

    private List<BattlePlayer> listPlayer_ = [];

    protected abstract IRaidLogic Logic { get; }

    /// <summary>Where the player goes after the result.</summary>
    protected abstract eMainViewType View { get; }

    /// <summary>Otherwise the fight is neither won nor lost, and its members keep their order.</summary>
    protected virtual bool IsJudged => true;

    protected override RaidBoss? Beaten => Logic.SelectedTable is { } row ? RaidBoss.Of(row, (int)Logic.RaidDifficulty) : null;

    public override IEnumerator OnCreateUI(object? param)
    {
        UIManager.CloseUI(eUIType.battle_Pause);
        yield break;
    }

    /// <param name="rewards">The player's own.</param>
    public void Init(List<BattlePlayer> listPlayer, bool isVictory, Rewards? rewards)
    {
        var music = DesignConfig.AudioConfig.Config;
        BGMClipPlayer.Play((isVictory ? music.BattleVictory_ : music.BattleDefeat_).soundName_);
        var figures = BattleObjectEventManager.instance;
        var lines = RaidStatistic.Of(listPlayer, user => figures == null ? 0 : figures.GetUserStatisticDamage(user),
            static user => BattleRewardsSave.instance.GetMultiplayGameRewardInfo(user) is not null, isVictory);
        if (!IsJudged) lines = [.. lines.OrderBy(line => listPlayer.IndexOf(line.Player))];
        bool isGood = isVictory || !IsJudged;
        Present(isGood, isGood && BattleResultCameraController.HasVictor, () => Show(lines, isVictory, rewards));
        if (!IsJudged) return;
        if (isVictory) Promotion.instance.ClearDungeonFailedCount(Logic.Content);
        else
        {
            Promotion.instance.IncreaseDungeonFailedCount(Logic.Content);
            Promotion.instance.CheckDungeonFailedCount(Logic.Content);
        }
    }

    public void OnStatistics() => UIManager.OpenUI<uBattleStatistic_Mono>(eUIType.battle_BattleStatistic, window =>
    {
        if (window != null) window.Init_Raid(listPlayer_);
    });

    public override void OnClose()
    {
        if (!IsPresented) return;
        if (Multiplay.NewNetworkServer && NetDevice.instance!.MultiplayClient.Connected) Multiplay.CloseRoomLink();
        Qel.Scene.SceneManager.instance!.ChangeScene(eScene.lobby, View, false);
    }

    /// <param name="outcome">Over the sheet.</param>
    protected Box Sheet(Box outcome, params ReadOnlySpan<Box?> members) => Staged(WideSheet, outcome,
        Column(
            Row(Widget(out transTargetMonster_),
                Column(Row(Heading(out textDungeonTitle_), Note(out textDungeonDiff_)), Label(out textBoss_)).Tight().Left().Grow(),
                Row(Picture("hourglass", 26), Label(out textElapsedTime_)).On("pill").Padded().Hug())
                .Pad(14, 10)
                .Before(out place_, dusk: 0.8f, duskShare: 0.75f),
            Column(members)
        ).On("window").Padded(20).As(out PopIn _),
        Row(Button(OnStatistics, "uBattleResult_HeroDungeon.OnStatistics").WithIcon("list").Neutral(), Space(),
            Button(OnClose, "RaidResult.close").Main().Width(250)));

    protected void Show(List<RaidStatistic> lines, bool isVictory, Rewards? rewards)
    {
        listPlayer_ = lines.ConvertAll(static line => line.Player);
        SetDungeonInfo();
        textElapsedTime_.text = ResultTexts.ClearTime(ResultTexts.ClearSeconds);
        ShowMembers(lines, isVictory, rewards);
    }

    protected abstract void ShowMembers(List<RaidStatistic> lines, bool isVictory, Rewards? rewards);

    private void SetDungeonInfo()
    {
        if (Beaten is not { } boss) return;
        transTargetMonster_.Show(boss.Unit.Skin);
        BossColours.Show(place_, boss.Dungeon, middle: 0.7f);
        // What lies beside the sheet wears its colour too.
        SceneObject.GetOrAddComponent<ThemeColour>().Colour = BossColours.Of(boss.Dungeon);
        textDungeonDiff_.text = $"[{RaidBoss.DifficultyName(boss.Dungeon.DungeonGrade - 1)}]";
        (textDungeonTitle_.text, textBoss_.text) = (boss.Name, boss.Title);
    }
}
