using System.Numerics;

namespace BattleSystem.Events;

// Units that come into a battle; the server gives them their numbers.

public sealed class BattleGameSpawnBattleHero() : Allocator<BattleGameSpawnBattleHero>(IDs.BattleGameSpawnBattleHero)
{
    public long heroID;
    public Vector3 pos;
    public long userId;
    public bool changeHero;

    protected override void OnReset() => (heroID, userId, changeHero) = (0, 0, false);
}

public sealed class BattleGameSpawnBattleMonster() : Allocator<BattleGameSpawnBattleMonster>(IDs.BattleGameSpawnBattleMonster)
{
    public int spawnGUID;
    public int step;
    public int monsterIndex;
}

public sealed class BattleGameSpawnBattlePVPHero() : Allocator<BattleGameSpawnBattlePVPHero>(IDs.BattleGameSpawnBattlePVPHero)
{
    public long heroID;
    public Vector3 pos;
    public long userId;

    protected override void OnReset() => heroID = userId = 0;
}

public sealed class BattleGameSpawnBattleSummoned() : Allocator<BattleGameSpawnBattleSummoned>(IDs.BattleGameSpawnBattleSummoned)
{
    public int casterGUI;
    public int skillTableIndex;
    public int skillHitTableIndex;

    /// <summary>One unit alone, whom the others in the room have already, and under this id.</summary>
    public bool isMissed;

    protected override void OnReset() => (casterGUI, skillTableIndex, skillHitTableIndex, isMissed) = (0, 0, 0, false);
}

public sealed class BattleGameSpawnBattleSpirit() : Allocator<BattleGameSpawnBattleSpirit>(IDs.BattleGameSpawnBattleSpirit)
{
    public long spiritID;
    public Vector3 pos;
    public long userId;

    protected override void OnReset() => spiritID = userId = 0;
}
