using System.Collections;
using Qel.Consts;
using Qel.Helpers;

namespace Qel.Objects;

/// <summary>A skill's row with the hits of each of its sequences.</summary>
public class SkillTableData : IEnumerable<SkillHitTableChain>
{
    private readonly List<SkillHitTableChain> skillHitTableChains =
    [
        .. Enumerable.Range(0, SkillConst.MaxHitSequence).Select(static _ => new SkillHitTableChain()),
    ];

    /// <summary>Only there while <see cref="IsValid"/>.</summary>
    public SkillTable SkillTable { get; private set; } = null!;
    public bool IsValid => SkillTable is not null;
    public int Index => IsValid ? SkillTable.Index : 0;

    public SkillHitTableChain? this[int hitSequence] => GetSkillHitChain(hitSequence);

    public SkillHitTableChain? GetSkillHitChain(int hitSequence) =>
        IsValid && hitSequence is >= 0 and < SkillConst.MaxHitSequence ? skillHitTableChains[hitSequence] : null;

    public void InitData(SkillTable row)
    {
        SkillTable = row;
        if (row.AnimClip == "None") row.AnimClip = "none";
        for (int sequence = 0; sequence < skillHitTableChains.Count; sequence++)
            skillHitTableChains[sequence].InitData(SkillHelper.GetSkillHitTable(row.SkillHit[sequence]));
    }

    public void Clear()
    {
        SkillTable = null!;
        skillHitTableChains.ForEach(static chain => chain.Clear());
    }

    public List<SkillHitTableChain>.Enumerator GetEnumerator() => skillHitTableChains.GetEnumerator();
    IEnumerator<SkillHitTableChain> IEnumerable<SkillHitTableChain>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>A hit and those that follow from it.</summary>
public class SkillHitTableChain : IEnumerable<SkillHitTable>
{
    private readonly List<SkillHitTable> skillHitTables = [];

    public int Count => skillHitTables.Count;
    public bool IsValid => Count > 0;
    public SkillHitTable? First => this[0];

    public SkillHitTable? this[int index] => GetSkillHitTable(index);

    public SkillHitTable? GetSkillHitTable(int index) => index >= 0 && index < Count ? skillHitTables[index] : null;

    /// <summary>Hits that lead in a circle count once.</summary>
    public void InitData(SkillHitTable? first)
    {
        Clear();
        for (var hit = first; hit is not null && !skillHitTables.Contains(hit); hit = SkillHelper.GetSkillHitTable(hit.AddSkillHit))
            skillHitTables.Add(hit);
    }

    public void Clear() => skillHitTables.Clear();

    public List<SkillHitTable>.Enumerator GetEnumerator() => skillHitTables.GetEnumerator();
    IEnumerator<SkillHitTable> IEnumerable<SkillHitTable>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
