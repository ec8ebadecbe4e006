using Qel.Shared;

/// <summary>What a tooltip is to show. Handed on as a copy, so whoever asks may use his own again.</summary>
public struct TooltipPopupData
{
    /// <summary>Which of the fields names the thing.</summary>
    public enum DataSetType { None, UniqueId, TableIndex, Hero, HeroProfile, HeroBrief, EquipItem }

    public uTooltipPopup.eTooltipContentsType contensType_;
    public long uniqueId_;
    public int tableIndex_;
    public SkillTable? skillTable;
    public UnitTable? unitTable;
    public int level_;
    public int evolve_;
    public Qel.Objects.Hero? hero_;
    public HeroProfile? heroProfile_;
    public HeroBrief? heroBrief_;
    public Qel.Objects.EquipItem? equipItem_;
    public Qel.Objects.Buff? buff_;
    public DataSetType eDataSetType_;
    public bool isRaidBoss_;
    public bool isHeroDamageType_;
    public bool isMulti_;
    public bool enableSelectOption_;
    public string? title_;
    public string? desc_;

    /// <summary>Forgets the thing; the kind of tooltip, the table rows and the buff stay.</summary>
    public void Reset() => this = new()
    {
        contensType_ = contensType_, skillTable = skillTable, unitTable = unitTable, buff_ = buff_,
        tableIndex_ = -1, level_ = 1, evolve_ = -1,
    };
}
