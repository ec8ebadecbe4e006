using System.Collections;
using Host;
using Qel.Objects;
using Qel.Shared;

namespace SkillSystem;

/// <summary>One skill of one unit: its rows, level, cooldown and what is left of its uses. Enumerates its hit chains.</summary>
public partial class SkillData : IEnumerable<SkillHitTableChain>
{
    public const int HitSequenceCount = 5;

    /// <summary>The clip of a skill that needs no movement.</summary>
    public const string NoClip = "none";

    private readonly Timer timer_ = new();
    private readonly List<int> reservedTargets_ = new(4);
    private SkillTableData? skillTableData_;

    public SkillTable? SkillTable { get; private set; }
    public SkillFlag? SkillFlagA { get; private set; }
    public SkillFlag? SkillFlagB { get; private set; }
    public int SkillLevel { get; private set; }
    public int LeftCount { get; set; }
    public bool IsLimitCount { get; set; }
    public bool Enabled { get; set; } = true;

    /// <summary>How often its counting trigger has been met since it was last used.</summary>
    public int FlagCount { get; set; }

    /// <summary>Lets a conditional skill be chosen without its trigger.</summary>
    public bool IgnoreCondition { get; set; }

    /// <summary>For a change skill, the skill that it replaces.</summary>
    public int RootSkillIndex { get; set; } = -1;

    public bool IsFirstCoolTime { get; private set; }

    /// <summary>It was triggered and posted, and its action has not begun yet.</summary>
    public bool IsWaitExcute { get; set; }

    public int SkillIndex => SkillTable?.Index ?? 0;
    public bool IsValid => SkillIndex > 0;
    public eSkillGroup SkillGroup => (eSkillGroup)(SkillTable?.SkillGroup ?? 0);
    public bool HasTrigger => SkillFlagA is { Key: not SkillFlagKey.None };

    /// <summary>It fires beside whatever the unit does, without an action of its own.</summary>
    public bool IsImmediateGroup => SkillGroup is eSkillGroup.ImmediateSkill or eSkillGroup.ImmediateSkill_Raid;

    public int ReservedTargetCount => reservedTargets_.Count;
    public float CoolTimeRate => timer_.Rate;
    public float SkillCoolTime { get => timer_.Time; set => timer_.SetTimer(value); }
    public float LeftTime { get => timer_.LeftTime; set => timer_.LeftTime = value; }

    private bool HasCooldownSpread => SkillTable is { } row && (row.MobCooldownMin != 0 || row.MobCooldownMax != 0);

    public static SkillTableData? TableDataOf(int skillIndex) => skillIndex > 0 ? Qel.Logics.Skill.GetSkillTableData(skillIndex) : null;

    /// <summary>Every hit row of every chain of a skill.</summary>
    public static IEnumerable<SkillHitTable> HitsOf(SkillTableData? data)
    {
        for (int sequence = 0; sequence < HitSequenceCount; sequence++)
            if (data?.GetSkillHitChain(sequence) is { } chain)
                foreach (var hit in chain) yield return hit;
    }

    public static bool CheckImmediatelySkill(SkillData? skillData) =>
        skillData is { IsValid: true } && (skillData.SkillTable!.AnimClip == NoClip || skillData.SkillGroup == eSkillGroup.AutoSkill);

    public void InitSkillData(int skillIndex, int skillLevel) => InitSkillData(TableDataOf(skillIndex), skillLevel, true);

    public void InitSkillData(SkillTableData? skillTableData, int skillLevel, bool isEnable)
    {
        Clear();
        skillTableData_ = skillTableData;
        if (skillTableData?.SkillTable is not { } row) return;

        SkillTable = row;
        SkillFlagA = new(row.eSkillFlagKey, row.FlagKeyValue01, row.FlagKeyValue02);
        SkillFlagB = new(row.eSkillFlagKeyB, row.FlagKeyBValue01, row.FlagKeyBValue02);
        SkillLevel = skillLevel;
        timer_.SetTimer(row.Cooldown);
        timer_.Enabled = true;
        SetFirstCoolTime();
        FlagCount = 0;
        LeftCount = row.ActCount;
        IsLimitCount = row.ActCount > 0;
        Enabled = isEnable && skillLevel > 0;
    }

    public void Clear()
    {
        skillTableData_ = null;
        SkillTable = null;
        SkillFlagA = SkillFlagB = null;
        SkillLevel = LeftCount = 0;
        IsLimitCount = Enabled = IgnoreCondition = false;
        timer_.Clear();
        reservedTargets_.Clear();
    }

    public void SetFirstCoolTime()
    {
        IsFirstCoolTime = true;
        if (SkillTable is not { } row) return;
        if (HasCooldownSpread) timer_.Reset(row.Cooldown - row.FirstCoolDown + DrawSpread());
        else timer_.LeftTime = row.FirstCoolDown;
    }

    public void ResetCoolTime()
    {
        if (SkillTable != null) timer_.Reset(HasCooldownSpread ? DrawSpread() : 0);
    }

    public SkillHitTableChain? GetSkillHitChain(int hitSequence) => skillTableData_?.GetSkillHitChain(hitSequence);
    public SkillHitTable? GetFirstSkillHitTable(int hitSequence) => GetSkillHitChain(hitSequence)?.GetSkillHitTable(0);
    public IEnumerable<SkillHitTable> GetSkillHits() => HitsOf(skillTableData_);

    public void Update(float deltaTime) => timer_.Update(deltaTime);
    public bool IsReadySkill() => Enabled && timer_.IsReady && (!IsLimitCount || LeftCount > 0);

    public void OnFinishSkill()
    {
        IsFirstCoolTime = false;
        ResetCoolTime();
        if (IsLimitCount && LeftCount > 0) LeftCount--;
        ClearReservedTargets();
    }

    public void SetReady() => timer_.SetReady();

    public IReadOnlyList<int> GetReservedTargets() => reservedTargets_;
    public void ClearReservedTargets() => reservedTargets_.Clear();

    public void ReserveTarget(int actorGuid)
    {
        if (!reservedTargets_.Contains(actorGuid)) reservedTargets_.Add(actorGuid);
    }

    public IEnumerator<SkillHitTableChain> GetEnumerator()
    {
        for (int sequence = 0; sequence < HitSequenceCount; sequence++)
            if (GetSkillHitChain(sequence) is { } chain) yield return chain;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // Keeps monsters of one kind from using their skills in unison.
    private float DrawSpread() => Dice.Rules.Range(-SkillTable!.MobCooldownMax, SkillTable.MobCooldownMin);
}
