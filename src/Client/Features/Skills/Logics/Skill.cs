/*
 * Builds lookups from the skill tables and lists what a skill needs loaded. OnInit fills one data
 * object per skill, then maps the hits in its chains to their added results. AddSummonListForLoad
 * walks the same chains through these lookups, so OnInit must have run before it finds anything.
 */
using Qel.Helpers;
using Qel.Objects;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The design of all skills, linked up once so that battles only look things up.</summary>
public class Skill : BaseLogic<Skill>
{
    private readonly Dictionary<int, SkillTableData> skillTableDatas = [];
    /// <summary>
    /// The key is the Index of the hit, not of the result: if hit 501 names result 77, the row of
    /// 77 is found under 501.
    /// </summary>
    private readonly Dictionary<int, SkillResultTable> skillResultTables = [];
    private readonly Dictionary<int, HeroPotentialityEffectTable> heroPotentialDatas = [];

    /// <summary>Data that was handed out before stays the same object and shows the new rows.</summary>
    public override void OnInit()
    {
        // Empty places in these tables are codes without a row.
        SkillTable.table_.OnNotFoundDelegate = null;
        SkillHitTable.table_.OnNotFoundDelegate = null;
        SkillResultTable.table_.OnNotFoundDelegate = null;

        // Empties the data objects but leaves them in the dictionary, where the loop below finds
        // and refills them.
        OnCleanUp();
        foreach (var row in SkillTable.table_.Values.Where(static row => row.Index >= 1))
        {
            if (!skillTableDatas.TryGetValue(row.Index, out var data)) skillTableDatas[row.Index] = data = new();
            data.InitData(row);
            foreach (var hit in HitsOf(data))
                if (SkillHelper.GetSkillResultTable(hit.AddSkillResult1) is { } result) skillResultTables[hit.Index] = result;
        }
        heroPotentialDatas.Clear();
        // If several rows share an Effect, the first one stays.
        foreach (var row in HeroPotentialityEffectTable.table_.Values) heroPotentialDatas.TryAdd(row.Effect, row);
    }

    public override void OnCleanUp()
    {
        // The keys remain, so until the next OnInit a lookup gives a cleared object for a known
        // skill, not null.
        foreach (var data in skillTableDatas.Values) data.Clear();
        skillResultTables.Clear();
    }

    public static SkillTableData? GetSkillTableData(int skillIndex) => instance.skillTableDatas.GetValueOrDefault(skillIndex);
    public static SkillResultTable? GetAddSkillResultTable(int skillHitIndex) =>
        instance.skillResultTables.GetValueOrDefault(skillHitIndex);
    public HeroPotentialityEffectTable? GetHeroPotentialTable(int skillIndex) => heroPotentialDatas.GetValueOrDefault(skillIndex);

    /// <summary>Adds the units that a unit's skills summon, and the models that they turn somebody into.</summary>
    public static void AddSummonListForLoad(UnitTable? unit, QelResources.Batch? batch, List<int>? units)
    {
        if (unit is not { Index: > 0 }) return;
        foreach (int skill in ZORBattleObject.SkillsOf(unit)) AddSummonListForLoad(skill, batch, units);
    }

    public static void AddSummonListForLoad(int skillIndex, QelResources.Batch? batch, List<int>? units)
    {
        // Both targets are required, even though a single hit adds to only one of them.
        if (batch is null || units is null || GetSkillTableData(skillIndex) is not { } data) return;
        foreach (var hit in HitsOf(data))
        {
            // Units are added without a check for duplicates, so two hits that summon unit 40 list
            // it twice.
            if (hit is { eSkillType: SkillType.Summons, AddResultValue01: > 0 })
                units.Add(hit.AddResultValue01);
            else if (
                hit.eSkillType == SkillType.Metamorphoses
                && GetAddSkillResultTable(hit.Index)?.Model is { } model
                && !string.IsNullOrWhiteSpace(model)
            )
                batch.AddAsset(ResourcesManager.GetCharacterResourcePath(model), false);
        }
    }

    /// <summary>
    /// Flattens the chains of a skill into one run of hits.
    /// </summary>
    private static IEnumerable<SkillHitTable> HitsOf(SkillTableData data) => data.SelectMany(static chain => chain);
}
