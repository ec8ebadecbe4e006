namespace BattleSystem;

// The fights of a death match.
public partial class BattleInfo
{
    public IReadOnlyDictionary<int, BattleStage> Stages => stageInfo;

    /// <summary>The next round is one fight of everybody.</summary>
    public void JoinStages()
    {
        var all = new BattleStage
        {
            allyPlayers = [.. stageInfo.Values.SelectMany(static stage => stage.allyPlayers)], spawnHeros = GetHeroSpwanCount(),
            enemyPlayers = [.. stageInfo.Values.SelectMany(static stage => stage.enemyPlayers)], spawnEnemy = GetEnemySpwanCount(),
        };
        stageInfo.Clear();
        stageInfo[CurrentStage = 0] = all;
        roundIdx++;
    }
}
