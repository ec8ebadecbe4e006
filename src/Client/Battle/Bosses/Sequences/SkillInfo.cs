using Qel.Shared;

namespace QelAI.Skill;

public enum SkillIndicatorType { HitArea, Projectile }

/// <summary>Which of its ranges one use of a skill covers. The last two pick a range at each hit, and show none before.</summary>
public enum SkillRangeSelection { All, Sequential, Random, Random_Multi, Random_Not_Overlap }

/// <summary>A skill of a boss, with the pieces of ground on which it can land.</summary>
public sealed class SkillInfo(int guid, int skillIndex)
{
    // Ranges that the hits of this use haven't had yet.
    private readonly List<int> areaList_ = [];

    public int Guid => guid;
    public int SkillIndex => skillIndex;
    public SkillIndicatorType IndicatorType { get; set; }
    public SkillRangeSelection RangeSelection { get; set; }
    public List<SkillRange> SkillRanges { get; } = [];
    public List<SkillRange> SelectedSkillRanges { get; } = [];

    /// <summary>Whose turn it is among ranges that take turns.</summary>
    public int Turn { get; set; }

    public bool IsShowSkillRange { get; set; } = true;

    /// <summary>The skill finds its targets itself; otherwise they are whoever stands in the ranges.</summary>
    public bool IsSelfTarget { get; set; } = true;

    /// <summary>Seconds for which a banner tells of the skill.</summary>
    public float DurationShowDesc { get; set; } = 5;

    public SkillTable? GetSkillTable() => skillIndex < 2 ? null : SkillTable.table_.FindData(skillIndex);

    public void Reset()
    {
        foreach (var range in SkillRanges) range.Show(true);
        SelectedSkillRanges.Clear();
    }

    public void DeactiveSkillRanges()
    {
        foreach (var range in SkillRanges) range.Active(false);
    }

    public void InitSkillRangeArea()
    {
        areaList_.Clear();
        for (int i = 0; RangeSelection == SkillRangeSelection.Random_Not_Overlap && i < SkillRanges.Count; i++) areaList_.Add(i);
    }

    public void SelectSkillRanges(Random_VB random)
    {
        SelectedSkillRanges.Clear();
        if (IndicatorType == SkillIndicatorType.Projectile || SkillRanges.Count == 0) return;
        switch (RangeSelection)
        {
            case SkillRangeSelection.All: SelectedSkillRanges.AddRange(SkillRanges); break;
            case SkillRangeSelection.Sequential: SelectedSkillRanges.Add(SkillRanges[(int)((uint)Turn++ % SkillRanges.Count)]); break;
            case SkillRangeSelection.Random:
                SelectedSkillRanges.Add(SkillRanges[Math.Min(random.Range(SkillRanges.Count), SkillRanges.Count - 1)]);
                break;
        }
    }

    /// <summary>No range comes twice before all have come. The last one comes last.</summary>
    public int GetRandomSkillRangeHitArea(Random_VB random)
    {
        if (areaList_.Count == 0) InitSkillRangeArea();
        int place = Math.Clamp(random.Range(areaList_.Count - 1), 0, areaList_.Count - 1), index = areaList_[place];
        areaList_.RemoveAt(place);
        return index;
    }
}

/// <summary>The attacks that a boss makes in turn while nothing else is due.</summary>
public sealed class SkillSequence
{
    /// <param name="DelayTime">Seconds that he waits before it.</param>
    public readonly record struct SkillSequenceInfo(int SkillInfo_Guid, float DelayTime);

    public List<SkillSequenceInfo> skillSequenceInfos { get; } = [];
}
