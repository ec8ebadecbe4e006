using System.Numerics;
using Host;

namespace BattleSystem.Component;

/// <summary>Which monster of a dungeon's level row is meant; the first and the sixth are bosses.</summary>
public enum MonsterKind
{
    None,
    Monster_1, Monster_2, Monster_3, Monster_4, Monster_5, Monster_6, Monster_7, Monster_8, Monster_9, Monster_10,
    Monster_11, Monster_12, Monster_13, Monster_14, Monster_15, Monster_16, Monster_17, Monster_18, Monster_19, Monster_20,
    Max = Monster_20,
    Random_Monster = 99,
}

public partial class RoundTrigger
{
    /// <summary>A place from which a wave sends one monster in each of its first <see cref="SpawnCount"/> steps.</summary>
    public struct MonsterSpawnInfo
    {
        public int Guid;
        public int WaveNumber;
        public MonsterKind MonsterKind;
        public int SpawnCount;
        public Vector3 SpawnPosition;
        public string? tag;

        /// <summary>On top of looking away from the heroes.</summary>
        public Quaternion SpawnRotation;
        public float DelayTime;
        public QelAI.AISequence? AISequence;

        public readonly bool IsValid() => MonsterKind != MonsterKind.None && SpawnCount > 0;
    }

    /// <summary>What calls the next wave before this one is beaten.</summary>
    public class WaveInfo
    {
        /// <summary>Seconds; 0 for never.</summary>
        public float WaveSpawnDelayTime_;

        /// <summary>The death of a monster with this tag. An empty one matches every monster without a tag.</summary>
        public string? KillMonsterTag;
    }
}

/// <summary>A wave as a level's text writes it: an object below its round, with a <see cref="WaveMonster"/> below it for each
/// place.</summary>
public class Wave : Host.Component
{
    [Set] public float nextAfter;
    [Set] public string nextOnDeathOf = "";
}

public class WaveMonster : Host.Component
{
    [Set] public MonsterKind kind = MonsterKind.Random_Monster;
    [Set] public int count = 1;
    [Set] public string tag = "";
    [Set] public float delay;
}
