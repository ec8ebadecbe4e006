/*
 * Holds one round of a level: its waves of monsters and the places of the heroes. OnCreated
 * flattens the Wave and WaveMonster objects below it into two lists, and the counting methods and
 * GetSpawnList read the monsters from there by wave and step, both counted from 1. The entries
 * stay in the trigger's local space and become world places only in the copies handed out. Ids
 * depend on Index, so the marks must be numbered before monsters are spawned.
 */
using System.Numerics;
using Host;

namespace BattleSystem.Component;

/// <summary>One round: where the party stands, and which monsters come in which wave and step.</summary>
public partial class RoundTrigger : LevelComponentBase
{
    public const int ComponentId = ComponentIDs.RoundTrigger;
    public const string ComponentName = "RoundTrigger";
    public const float DefaultOffset = 4;

    [Set] private Vector3 heroCenterPosition_;
    [Set] private float SpawnDelayTime_ = 3;
    [Set] private int ShowWaveUI_;
    [Set] private Quaternion monsterRotation_ = Angles.ToRotation(0, 180, 0);
    [Set] private Quaternion heroRotation_ = Quaternion.Identity;
    private Vector3[] heroPositions_ = [];

    /// <summary>Seconds between two steps of a wave; with 0 a step waits until the one before is beaten.</summary>
    public float SpawnDelayTime { get => SpawnDelayTime_; set => SpawnDelayTime_ = value; }

    public List<MonsterSpawnInfo> MonsterSpawnInfos { get; set; } = [];
    public List<WaveInfo> WaveInfos { get; set; } = [];

    public override int GetId() => ComponentId;
    public override string GetName() => ComponentName;

    protected override void OnCreated()
    {
        foreach (var wave in GetComponentsInChildren<Wave>(includeInactive: true))
        {
            // The wave is added before its monsters are read, so WaveInfos.Count below is already
            // its number: 1 for the first.
            WaveInfos.Add(new() { WaveSpawnDelayTime_ = wave.nextAfter, KillMonsterTag = wave.nextOnDeathOf });
            MonsterSpawnInfos.AddRange(
                wave.GetComponentsInChildren<WaveMonster>(includeInactive: true)
                    .Select(monster => new MonsterSpawnInfo
                    {
                        WaveNumber = WaveInfos.Count,
                        MonsterKind = monster.kind,
                        SpawnCount = monster.count,
                        SpawnPosition = wave.Transform.LocalPosition + monster.Transform.LocalPosition,
                        SpawnRotation = monsterRotation_,
                        tag = monster.tag,
                        DelayTime = monster.delay,
                    })
            );
        }
        CheckDatas();
    }

    public override void OnCreate()
    {
        // The heroes' centre of a new mark lies 4 units behind it on its Z axis.
        heroCenterPosition_ = -Vector3.UnitZ * DefaultOffset;
        Reposition(0, 0, 0);
    }

    public void CheckDatas() => MonsterSpawnInfos = MonsterSpawnInfos.ConvertAll(static entry =>
        entry with { WaveNumber = Math.Max(entry.WaveNumber, 1), MonsterKind = CorrectMonsterKind(entry.MonsterKind) });

    /// <summary>Levels serve many dungeons; a monster that this one doesn't have must not be waited for.</summary>
    public void KeepOnly(Predicate<MonsterKind> exists) => MonsterSpawnInfos = MonsterSpawnInfos.ConvertAll(entry =>
        entry.IsValid() && !exists(entry.MonsterKind) ? entry with { MonsterKind = MonsterKind.None } : entry);

    /// <summary>
    /// Negative kinds become None, which never spawns; those above 20 become Random_Monster, so 21
    /// turns into 99.
    /// </summary>
    public static MonsterKind CorrectMonsterKind(MonsterKind kind) =>
        kind < 0 ? MonsterKind.None
        : kind > MonsterKind.Max ? MonsterKind.Random_Monster
        : kind;

    /// <summary>
    /// Waves count from 1, so the default of 0 matches none of them.
    /// </summary>
    public bool CheckShowWaveUI(int wave) => wave == ShowWaveUI_;

    /// <summary>
    /// The highest wave number in use, not the number of different waves: with entries in waves 1
    /// and 3 this is 3. It is 0 without valid entries.
    /// </summary>
    public int GetWaveCount() => Valid().Select(static entry => entry.WaveNumber).DefaultIfEmpty().Max();
    public int GetStepCount(int wave) => Valid(wave).Select(static entry => entry.SpawnCount).DefaultIfEmpty().Max();
    public int GetSpawnCountAll() => Valid().Sum(static entry => entry.SpawnCount);
    public int GetSpawnCount(int wave) => Valid(wave).Sum(static entry => entry.SpawnCount);
    /// <summary>
    /// An entry takes part in a step while its SpawnCount reaches that far. With counts 3 and 1 in
    /// a wave, steps 1, 2 and 3 send 2, 1 and 1 monsters, 4 in all.
    /// </summary>
    public int GetSpawnCount(int wave, int step) => Valid(wave).Count(entry => entry.SpawnCount >= step);

    /// <summary>
    /// Round 2, wave 1, third entry gives 2,010,300. The parts stay apart only while wave and count
    /// are below 100.
    /// </summary>
    public int GetSpawnGUID(int wave, int count) => Index * 1_000_000 + wave * 10_000 + count * 100;

    /// <summary>The monsters of one step, placed in the world. From now on <see cref="GetSpawnInfo"/> knows their ids.</summary>
    public List<MonsterSpawnInfo>? GetSpawnList(int wave, int step)
    {
        if (wave < 1) return null;
        var found = new List<MonsterSpawnInfo>();
        for (int i = 0; i < MonsterSpawnInfos.Count; i++)
        {
            var entry = MonsterSpawnInfos[i];
            if (!entry.IsValid() || entry.WaveNumber != wave || entry.SpawnCount < step) continue;
            // The id comes from the place in the whole list, not within the wave, and is the same
            // in each step that the entry takes part in.
            entry.Guid = GetSpawnGUID(wave, i + 1);
            // The entry is a struct, so the changed copy must be written back for GetSpawnInfo to
            // find its id. It goes back in local space; only the returned copy is in the world.
            MonsterSpawnInfos[i] = entry;
            found.Add(InWorld(entry));
        }
        return found;
    }

    /// <summary>
    /// An id that no entry carries gives the default, whose IsValid is false.
    /// </summary>
    public MonsterSpawnInfo GetSpawnInfo(int guid) =>
        MonsterSpawnInfos.FindIndex(entry => entry.Guid == guid) is >= 0 and int i ? InWorld(MonsterSpawnInfos[i]) : default;

    /// <summary>One place for each slot of the player's formation, the spirit's last.</summary>
    public List<Vector3> GetHeroPositions(long userId)
    {
        // A user without player info is placed as a party with a single hero in front.
        var (front, middle, back) = Qel.Logics.Battle.instance.GetPlayerInfo(userId) is { } player ? Formations.LinesOf(player) : (1, 0, 0);
        Reposition(front, middle, back);
        return
        [
            .. heroPositions_.Select(slot => Formations.OnGround(InWorld(heroCenterPosition_ + Vector3.Transform(slot, heroRotation_)))),
        ];
    }

    public void Reposition(int front, int middle, int back) => heroPositions_ = Formations.Slots(front, middle, back);

    /// <summary>
    /// KeepOnly sets missing monsters to None instead of removing them, so list positions, and with
    /// them the ids, don't shift. This filter keeps such entries out of the counts.
    /// </summary>
    private IEnumerable<MonsterSpawnInfo> Valid() => MonsterSpawnInfos.Where(static entry => entry.IsValid());

    private IEnumerable<MonsterSpawnInfo> Valid(int wave) => Valid().Where(entry => entry.WaveNumber == wave);

    private Vector3 InWorld(Vector3 point) => Transform.Position + Transform.Direction(point);

    private MonsterSpawnInfo InWorld(MonsterSpawnInfo entry)
    {
        var place = InWorld(entry.SpawnPosition);
        // The right-hand rotation applies first, so the entry's own turn is relative to the line
        // from the heroes to the monster. The default half turn makes it face them.
        return entry with
        {
            SpawnPosition = place,
            SpawnRotation = Angles.LookRotation(place - InWorld(heroCenterPosition_)) * entry.SpawnRotation,
            MonsterKind = CorrectMonsterKind(entry.MonsterKind),
        };
    }
}
