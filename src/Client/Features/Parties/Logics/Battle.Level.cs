using BattleSystem.Actions.Actor;
using BattleSystem.Component;
using BattleSystem.Util;
using Host;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

// The level of the running battle: its rounds, its marks and its monsters.
public partial class Battle
{
    private const string LevelHolder = "SceneBundle";

    private LevelEventData? levelEventData_;

    public LevelEventData? GetLevelEventData()
    {
        if (levelEventData_ == null) levelEventData_ = LevelEventData.FindLevelEventData();
        return levelEventData_;
    }

    /// <summary>Loads the dungeon's level, unless one is there, and gives it what it didn't bring. False when there is none.</summary>
    public bool LoadLevelEventData(int dungeonIndex)
    {
        if (GetLevelEventData() == null)
        {
            string path = BattleHelper.GetEventDataPath(dungeonIndex, Dungeon.instance.IsScenario);
            QelDebug.Log(
                $"Battle.LoadLevelEventData (dungeonIndex: <color=aqua>{dungeonIndex}</color>, pathName: <color=orange>{path}</color>)"
            );
            levelEventData_ = Make<LevelEventData>(path);
            if (levelEventData_ == null)
            {
                QelDebug.LogError($"LoadEventData Fail ... pathName: <color=orange>{path}</color>)");
                return false;
            }
            levelEventData_.RefreshData();
        }
        var level = levelEventData_!;
        if (level.HeroPositionInfo == null) level.SetHeroPositionInfo(Make<BattleObjectPositionInfo>(BattleHelper.GetPositionPresetPath()));
        if (level.BattleFormation == null)
            level.SetBattleFormation(new SceneObject(nameof(BattleFormation)).AddComponent<BattleFormation>());
        var monsters = BattleHelper.GetBattleLevelTable(dungeonIndex);
        foreach (var round in Marks<RoundTrigger>(ComponentIDs.RoundTrigger))
            round.KeepOnly(kind =>
                BattleHelper.GetMonsterIndex(monsters, kind) is > 0 and int unit && UnitTable.GetData(unit).Index == unit
            );
        return true;
    }

    public string GetEventDataPath() => BattleHelper.GetEventDataPath(Dungeon.instance.BattleDungeonIndex, Dungeon.instance.IsScenario);

    public BattleLevelTable? GetBattleLevelTable() => BattleHelper.GetBattleLevelTable(Dungeon.instance.BattleDungeonIndex);

    public int GetRoundCount() => CountOf(ComponentIDs.RoundTrigger);

    public RoundTrigger? GetRoundTrigger(int index) => Mark<RoundTrigger>(ComponentIDs.RoundTrigger, index);

    public RaidTrigger? GetRaidTrigger() => Mark<RaidTrigger>(ComponentIDs.RaidTrigger, 0);

    /// <summary>The nearest one that the level has.</summary>
    public StartPosition? GetStartPosition(int index) =>
        Mark<StartPosition>(ComponentIDs.StartPosition, Math.Max(Math.Min(index, CountOf(ComponentIDs.StartPosition) - 1), 0));

    /// <summary>
    /// The first round has a place for each player. Later ones have, for each side, a row for an odd number of
    /// parties and one for an even number.
    /// </summary>
    public StartPosition? GetDeathMatchStartPosition(int roundIndex, bool isATeam, int index, int maxIndex)
    {
        const int Players = GlobalVariable.maxDeathMatchPlayerCount_, Side = Players / 2;
        index += Players * roundIndex;
        if (roundIndex >= 1) index += (Side - 1) * (roundIndex - 1) + (maxIndex % 2 == Side % 2 ? 0 : Side);
        if (!isATeam) index += roundIndex < 1 ? Side : 2 * Side - 1;
        return GetStartPosition(index);
    }

    public StartPosition? GetGrandArenaStartPosition(int roundIndex, bool isATeam) => GetStartPosition(roundIndex * 2 + (isATeam ? 0 : 1));

    /// <summary>The points on the way into a round.</summary>
    public List<MoveInfo> GetRoundPath(int index) => GetRoundTrigger(index) == null ? [] :
    [
        .. Marks<RoundPath>(ComponentIDs.RoundPath).Where(point => point.ToRound == index + 1)
            .Select(static point => new MoveInfo { moveType = MoveInfo.Walk, destPos = point.Transform.Position }),
    ];

    /// <summary>How many of each unit the battle will send; none without a level.</summary>
    public Dictionary<int, int>? GetPreLoadMonsters()
    {
        if (GetBattleLevelTable() is not { } monsters || GetLevelEventData() == null) return null;
        if (Content is DungeonType.Raid or DungeonType.Intro_Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid)
            return new() { [monsters.MonIdx1] = 1 };
        var counts = new Dictionary<int, int>();
        foreach (var entry in Marks<RoundTrigger>(ComponentIDs.RoundTrigger).SelectMany(static round => round.MonsterSpawnInfos))
        {
            if (entry.IsValid() && BattleHelper.GetMonsterIndex(monsters, entry.MonsterKind) is > 0 and int unit)
                counts[unit] = counts.GetValueOrDefault(unit) + entry.SpawnCount;
        }
        return counts;
    }

    private static DungeonType Content => DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).eDungeonType;

    private static T? Make<T>(string path) where T : class =>
        QelResources.At(LevelHolder).LoadAsset(path).obj is SceneObject template ? template.Copy().GetComponent<T>() : null;

    private int CountOf(int componentId) => GetLevelEventData() is { } level ? level.GetCountOfComponentsById(componentId) : 0;

    private T? Mark<T>(int componentId, int index) where T : class =>
        GetLevelEventData() is { } level ? level.GetComponentsById(componentId).ElementAtOrDefault(index) as T : null;

    private IEnumerable<T> Marks<T>(int componentId) =>
        GetLevelEventData() is { } level ? level.GetComponentsById(componentId).OfType<T>() : [];
}
