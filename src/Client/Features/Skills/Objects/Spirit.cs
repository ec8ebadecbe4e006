using System.Diagnostics.CodeAnalysis;
using Qel.Consts;
using Qel.Events.Spirit;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>A spirit: its record, which it holds itself and not as a copy, with its design rows.</summary>
public partial class Spirit
{
    private Spirit(Shared.Spirit record) => UpdateSharedSpirit(record);

    public Shared.Spirit SharedSpirit { get; private set; } = null!;
    public UnitTable UnitTable { get; private set; } = null!;
    public UnitSkinTable UnitSkinTable { get; private set; } = null!;
    public StatusCalculator StatusCalculator { get; } = new(TableLogic.Instance);

    public long SpiritId => SharedSpirit.SpiritId;
    public int SpiritUnit => SharedSpirit.Unit;
    public int Evolve => SharedSpirit.Evolve;
    public int Level => SharedSpirit.Level;
    public int Rank => SharedSpirit.Rank;
    public bool Lock => SharedSpirit.Lock;
    public Shared.Skills Skills => SharedSpirit.Skills!;
    public int Tier => UnitTable.Tier;
    public int Skin => UnitSkinTable.Index;

    [return: NotNullIfNotNull(nameof(record))]
    public static Spirit? MakeSpirit(Shared.Spirit? record) => record is null ? null : new(record);
    public static Spirit? MakeSpirit(SpiritProfile? profile) => MakeSpirit(MakeSharedSpirit(profile));

    public static Shared.Spirit? MakeSharedSpirit(long spiritId, UnitTable? unitTable) =>
        unitTable is null ? null : SpiritRules.NewSpirit(spiritId, unitTable, TimeHelper.GetUtcNow());

    public static Shared.Spirit? MakeSharedSpirit(SpiritProfile? profile) =>
        profile is null
            ? null
            : new()
            {
                SpiritId = profile.SpiritId,
                Unit = profile.Unit,
                Evolve = (short)profile.Evolve,
                Level = (short)profile.Level,
                Rank = (short)profile.Rank,
                RegTime = TimeHelper.GetUtcNow(),
                Skills = profile.Skills,
            };

    public void UpdateSharedSpirit(Shared.Spirit? record)
    {
        if (record is null) return;
        SharedSpirit = record;
        UnitTable = UnitTable.GetData(record.Unit);
        UnitSkinTable = UnitSkinTable.GetData(UnitTable.Skin);
        record.Skills = SpiritRules.SkillsAt(UnitTable, record.Level);
        CalcSpiritStatus();
    }

    public void CalcSpiritStatus() => StatusCalculator.CalcSpiritStatus(SharedSpirit);

    public void OnRankUp(int rank)
    {
        SharedSpirit.Rank = (short)rank;
        UpdateSharedSpirit(SharedSpirit);
        SpiritEvent.OnRankUpSpirit(SpiritId);
    }

    public void OnLock(bool isLock)
    {
        SharedSpirit.Lock = isLock;
        SpiritEvent.OnLockSpirit(SpiritId, isLock);
    }

    public int GetNameIndex() => UnitTable.Name;
    public int GetTitleIndex() => UnitSkinTable.Title;
    public string GetName() => GetNameIndex().zorLevelString();
    public string GetTitle() => GetTitleIndex().zorLevelString();

    public float GetStatusValue(StatusType type) => StatusCalculator.GetStatusValue(type);
    public float GetBattlePoint() => GetStatusValue(StatusType.BattlePower);
    public bool IsMaxLevel() => Level >= SpiritConst.MaxLevel;

    public Shared.Skill? GetSkill(int skillId) => Array.Find(ShownSkills, skill => skill?.Id == skillId);

    private Shared.Skill?[] ShownSkills => [Skills.Rank, Skills.Active, Skills.Active2];
}
