/*
 * Holds one possible yield of a random box as a pooled object. The three static makers differ only
 * in the values they fix and all end in Make, which takes an instance from the pool and fills it.
 * Only the probability can be changed from outside afterwards. Since instances are reused, a
 * reference kept after its return to the pool may come to describe another reward.
 */
using Qel.Shared;

namespace Qel.Objects;

/// <summary>One thing that a box can yield.</summary>
public class RandomBoxReward : QelDataPool<RandomBoxReward>
{
    public int RandomBoxGroupTableIndex { get; private set; }

    public TableType RewardType { get; private set; }

    /// <summary>A unit, an item code or a group that was not unfolded.</summary>
    public int TableIndex { get; private set; }

    public int Count { get; private set; }

    public bool Seal { get; private set; }

    /// <summary>The reward's share of the box; 1 is all.</summary>
    public float probability { get; private set; }

    public static RandomBoxReward MakeUnitReward(int groupRow, int unit, bool seal, float probability) =>
        Make(groupRow, TableType.UnitTable, unit, 1, seal, probability);

    public static RandomBoxReward MakeItemReward(int groupRow, int code, int count, bool seal, float probability) =>
        Make(groupRow, TableType.ItemTable, code, count, seal, probability);

    public static RandomBoxReward MakeRandomBoxGroup(int groupRow, int group, float probability) =>
        Make(groupRow, TableType.RandomBoxGroup, group, 1, false, probability);

    public void SetProbability(float value) => probability = value;

    protected override void OnReset() =>
        (RandomBoxGroupTableIndex, RewardType, TableIndex, Count, Seal, probability) = (-1, TableType.None, -1, -1, false, 0);

    private static RandomBoxReward Make(int groupRow, TableType type, int index, int count, bool seal, float probability)
    {
        // Pop can hand back an instance that was used before, so all six properties are assigned;
        // a new one must be set here and in OnReset.
        var made = Pop();
        (made.RandomBoxGroupTableIndex, made.RewardType, made.TableIndex) = (groupRow, type, index);
        (made.Count, made.Seal, made.probability) = (count, seal, probability);
        return made;
    }
}
