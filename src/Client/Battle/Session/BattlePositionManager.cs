using System.Numerics;
using BattleSystem;
using Host;
using QelNotify.Battle;

/// <summary>The marks that a place has for parties, rounds and monsters.</summary>
public partial class BattlePositionManager : QelSingleton<BattlePositionManager>
{
    [Set] private List<BattleObjectPositionInfo> heroSpawnPositions_ = [];
    [Set] private List<BattleRoundPositionInfo> roundPositionInfos_ = [];
    [Set] private List<Transform> monsterSpawnPosition_ = [];
    private int lastPositionindex_;

    private static int Round => BattleGame.Instance == null ? 0 : BattleGame.Instance.BattleInfo.roundIdx;

    /// <summary>When the party is known. It wants a mark for the start and one for a round.</summary>
    public virtual void StartUp()
    {
        var extent = LoadedMapPositionMaker.TempInstance;
        extent.startPositionX = heroSpawnPositions_[0].CenterPosition.Position.X;
        extent.endPositionX = roundPositionInfos_[^1].CenterPosition.Position.X;
        extent.BroadCast();
        SetFormation();
    }

    public BattleRoundPositionInfo? GetRoundInfo(int index) => RoundAt(index, "GetFieldInfo");

    /// <summary>Below 0: the same as last time.</summary>
    public Vector3 GetMonsterRoundPosition(int index)
    {
        if (index < 0)
            index = lastPositionindex_;
        if (index < monsterSpawnPosition_.Count)
            return monsterSpawnPosition_[lastPositionindex_ = index].Position;
        QelDebug.LogError(
            $"[QEL] : BattlePositionManager : GetMonsterRoundPosition : Invalid spawn index : {index} : count : {monsterSpawnPosition_.Count}"
        );
        return Vector3.Zero;
    }

    private BattleRoundPositionInfo? RoundAt(int index, string asker)
    {
        if (index >= 0 && index < roundPositionInfos_.Count) return roundPositionInfos_[index];
        QelDebug.LogError($"[QEL] : BattlePositionManager : {asker} : Invalid index : {index} : count : {roundPositionInfos_.Count}");
        return null;
    }
}
