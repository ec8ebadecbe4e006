/*
 * Handles the end of a guild war attack in the duel window. ShowOutcome calls
 * SetGuildWarBattleResult, which fills score, coins and insignia from the room's answer;
 * OnGotoChapterScene calls ReturnToWar on the way out. The insignia row is built hidden and
 * appears only if insignia were taken and the beaten member is found.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

// The guild war: the insignia that the attack has taken, and what the guild has scored by now.
public partial class uBattleResult_PVP
{
    private const int InsigniaText = 11381, GuildScoreText = 11481, MostInsignia = 2;

    /// <summary>Where the map of the war stands when the player is back.</summary>
    private const float EnemySide = -14.5f;

    [Ui] private SceneObject insignia_;
    [Ui] private List<uGuildWar_InsigniaIcon> insigniaIcons_;
    [Ui] private QelText insigniaName_;

    private Box Insignia() =>
        Row([Note(InsigniaText), Space(), .. Several(out insigniaIcons_, MostInsignia), Value(out insigniaName_)])
            .On("inset")
            .Padded()
            .As(out insignia_)
            .Hidden();

    /// <summary>
    /// The scene changes inside the callback, so that the round and the war time are read after the
    /// refresh and not before.
    /// </summary>
    private static void ReturnToWar() => GuildWar.RefreshGuildWarState(static _ =>
    {
        var scenes = Qel.Scene.SceneManager.instance!;
        if (GuildWar.IsMatchedRound && GuildWar.IsWarTime) scenes.ChangeScene(eScene.lobby, eMainViewType.GuildWarFieldView, EnemySide);
        else scenes.ChangeScene(eScene.lobby, eMainViewType.GuildView);
    });

    private void SetGuildWarBattleResult()
    {
        var answer = BattleSceneCloser.instance == null ? null : BattleSceneCloser.instance.EndResp as MultiplayResultResp;
        // An own result can only come from an answer that isn't null, which is what answer! relies
        // on below.
        if (GetMultiplayUserResult(answer) is not { } own) return;
        // Missing rewards count as 0 coins, and SetRewards then hides the row.
        SetRewards(answer!.Rewards, answer.Rewards?.GuildWarCoin ?? 0, ItemCode.GuildWarCoin);
        score_.SetActive(true);
        myTier_.ShowIf(false);
        pvpScore_.text = $"{GuildScoreText.zorSystemString()}\n<color=#F5CE65>{WarTexts.Points(own.Score)}</color>";
        ShowChange(own.ScoreDelta, $"({(own.ScoreDelta > 0 ? "+" : "")}{WarTexts.Points(own.ScoreDelta)})");
        // AvgTeamScoreA serves as the number of insignia taken: 1 shows the first icon, 2 shows
        // both, and a higher number still shows both.
        if (own.AvgTeamScoreA < 1 || GuildWar.FindMember(false, own.OppUserId) is not { } beaten) return;
        insignia_.SetActive(true);
        insigniaName_.text = WarRules.Post(beaten.Castle, beaten.position)?.InsigniaName.zorLevelString() ?? "";
        foreach (var (i, icon) in insigniaIcons_.Index())
            if (icon.ShowIf(i < own.AvgTeamScoreA)) icon.Init(beaten.militaryType, uGuildWar_InsigniaIcon.NoCount);
    }
}
