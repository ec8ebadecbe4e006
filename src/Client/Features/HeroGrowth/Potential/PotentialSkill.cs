using Host;
using Qel;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A potential skill as it is for one hero.</summary>
public sealed record PotentialSkill(long HeroId, HeroPotentialityEffectTable Row, SkillTable Skill)
{
    private const float DefaultValue = 100;

    public bool IsLearned => HeroLogic.instance.IsGetPotentialSkill(HeroId, Row.Index);
    public bool IsRegistered => HeroLogic.instance.IsRegistSkill(HeroId, Row.Index);

    /// <summary>1 while it isn't learned.</summary>
    public int Level => HeroLogic.instance.GetPotentialSkillLevel(HeroId, Row.Index);

    public string Name => Skill.SkillName.zorString(eZorStringType.Level);
    public string StatName => Hit is { } hit ? Utill.GetOptionString(hit, AttackType.Attack) : "";

    /// <summary>As in "Attack 4.5%".</summary>
    public string Effect => $"{StatName} {ValueAt(Level)}";

    private SkillHitTable? Hit => SkillHitTable.table_.FindData(Skill.SkillHit01);

    public string ValueAt(int level) => Hit is { } hit ? Utill.GetValueStringText(hit, level, DefaultValue) : "";

    public static PotentialSkill? Of(long heroId, int tableIndex)
    {
        if (HeroPotentialityEffectTable.table_.FindData(tableIndex) is not { } row) return null;
        if (SkillTable.table_.FindData(row.Effect) is { } skill) return new(heroId, row, skill);
        QelDebug.LogError($"SkillTable is null! [ skillIndex : {row.Effect} ]");
        return null;
    }

    public static PotentialSkill? InSlot(long heroId, int slot) =>
        Of(heroId, PotentialRules.RowOf(HeroLogic.instance.GetPotentialSlotRegistIndex(heroId, slot))?.Index ?? 0);
}
