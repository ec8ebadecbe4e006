/*
 * Edits the trigger's spawn entries and lists the monsters of one step. The editing methods work
 * directly on MonsterSpawnInfos, while the selection is a separate list of numbers. The enumerator
 * keeps the entries of a wave whose SpawnCount reaches the step, so a count of 2 appears in steps
 * 1 and 2 but not in 3, and a step below 1 yields nothing. It numbers copies, so the stored
 * entries keep their own Guid.
 */
using System.Numerics;
using Host;

namespace BattleSystem.Component;

public partial class RoundTrigger
{
    private readonly List<int> selectedInfos_ = [];
    public Vector3 HeroCenterPosition { get => heroCenterPosition_; set => heroCenterPosition_ = value; }

    /// <summary>The wave that is announced.</summary>
    public int ShowWaveUI { get => ShowWaveUI_; set => ShowWaveUI_ = value; }

    /// <summary>For tools: the entries that are being edited.</summary>
    public List<int> SelectedInfos
    {
        get => selectedInfos_;
        set
        {
            // Copied before the clear, because a caller may hand back the very list the getter
            // gave out; clearing first would lose its entries.
            int[] chosen = [.. value];
            selectedInfos_.Clear();
            selectedInfos_.AddRange(chosen);
        }
    }

    public void AddSpawnInfo()
    {
        // The height of the random point is dropped, so the new entry stays at Y 0, scattered
        // around DefaultOffset on Z.
        var scatter = Dice.InsideSphere();
        MonsterSpawnInfos.Add(new()
        {
            WaveNumber = 1,
            MonsterKind = MonsterKind.Random_Monster,
            SpawnCount = 1,
            SpawnPosition = new(scatter.X, 0, DefaultOffset + scatter.Z),
            SpawnRotation = monsterRotation_,
            tag = "",
        });
    }

    /// <summary>
    /// On an empty list this passes -1, which the range check below ignores.
    /// </summary>
    public void RemoveSpawnInfo() => RemoveSpawnInfo(MonsterSpawnInfos.Count - 1);

    public void RemoveSpawnInfo(int index)
    {
        if (index >= 0 && index < MonsterSpawnInfos.Count) MonsterSpawnInfos.RemoveAt(index);
    }

    public int GetCountOfSpawnInfos() => MonsterSpawnInfos.Count;
    /// <summary>
    /// An index outside the list gives the default value instead of an exception.
    /// </summary>
    public MonsterSpawnInfo GetSpawnInfos(int index) => MonsterSpawnInfos.ElementAtOrDefault(index);

    /// <summary>The monsters of one step, numbered by step and turn; it leaves the round as it is.</summary>
    public IEnumerator<MonsterSpawnInfo> GetEnumeratorSpawnInfo(int wave, int step) =>
        Valid(wave)
            .Where(entry => step >= 1 && entry.SpawnCount >= step)
            .Select((entry, i) => InWorld(entry) with { Guid = GetSpawnGUID(wave, step) + i + 1 })
            .GetEnumerator();
}
