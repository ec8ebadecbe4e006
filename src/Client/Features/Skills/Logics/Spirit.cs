/*
 * Keeps the player's spirits in two collections of the repository: a dictionary by id and a list
 * sorted by unit. AddSpirit and DeleteSpirit change both together and raise their event
 * afterwards, so listeners find them in step. SetSpirits brings them in line with a whole server
 * list by way of these methods and UpdateSpirit.
 */
using Qel.Consts;
using Qel.Events.Spirit;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's spirits.</summary>
public partial class Spirit : BaseLogic<Spirit>
{
    /// <summary>
    /// Rows are reached by evolve first and level second; those with an Index below 1 are left out.
    /// </summary>
    private static readonly TableIndex<
        SpiritSkillCostTable,
        Dictionary<int, Dictionary<int, SpiritSkillCostTable>>
    > spiritSkillCostTables_ = SpiritSkillCostTable.table_.Index(static rows =>
        rows.Where(static row => row.Index >= 1).Steps(static row => (int)row.Evolve, static row => row.Level)
    );

    /// <summary>An empty one while no host of the logics exists.</summary>
    public Repositories.Spirit SpiritRepository => QelLogic.Repository<Repositories.Spirit>() ?? (field ??= new());

    public Dictionary<long, Objects.Spirit> Spirits => SpiritRepository.Sprits;
    public List<Objects.Spirit> SortedSpirits => SpiritRepository.SortedSpirits;

    /// <summary>A list of the caller's own, in the order of the units.</summary>
    public List<Objects.Spirit> SpiritList => [.. SortedSpirits];

    public Dictionary<int, List<UnitSkinTable>> UnitSkinTables => Hero.instance.UnitSkinTables;
    public Dictionary<int, Dictionary<int, SpiritSkillCostTable>> SpiritSkillCostTables => spiritSkillCostTables_.Value;

    /// <summary>
    /// Clears the collections directly, so no delete events are raised.
    /// </summary>
    public override void OnCleanUp()
    {
        Spirits.Clear();
        SortedSpirits.Clear();
        MaterialRegistList.Clear();
    }

    public Objects.Spirit? GetSpirit(long spiritId) => Spirits.GetValueOrDefault(spiritId);
    public static int SortSpiritUnit(Objects.Spirit a, Objects.Spirit b) => a.SpiritUnit.CompareTo(b.SpiritUnit);

    public bool AddSpirit(long spiritId, int unit) => AddSpirit(spiritId, UnitTable.table_.FindData(unit));
    public bool AddSpirit(long spiritId, UnitTable? unitTable) => AddSpirit(Objects.Spirit.MakeSharedSpirit(spiritId, unitTable));

    public bool AddSpirit(Shared.Spirit? record)
    {
        // False also means that the id is already known, which SetSpirits relies on to choose an
        // update instead.
        if (record is null || Spirits.ContainsKey(record.SpiritId)) return false;
        var spirit = Spirits[record.SpiritId] = Objects.Spirit.MakeSpirit(record);
        // Goes in behind the last spirit whose unit is not higher, which keeps the order without a
        // full sort. With units 10, 20, 20, 30, a new 20 lands at index 3; if all are higher,
        // FindLastIndex gives -1 and it lands at 0.
        SortedSpirits.Insert(SortedSpirits.FindLastIndex(other => SortSpiritUnit(other, spirit) <= 0) + 1, spirit);
        SpiritEvent.OnAddSpirit(spirit.SpiritId);
        Notification.instance.AddNewUnitList(spirit.UnitTable.eType, spirit.SpiritId);
        return true;
    }

    public void DeleteSpirit(long spiritId)
    {
        if (!Spirits.Remove(spiritId, out var spirit)) return;
        SortedSpirits.Remove(spirit);
        SpiritEvent.OnDeleteSpirit(spiritId);
    }

    public bool UpdateSpirit(Shared.Spirit? record)
    {
        if (record is null) return false;
        if (GetSpirit(record.SpiritId) is not { } spirit)
        {
            QelDebug.LogError($"[QEL] : SpiritSystem : UpdateSpirit : Not found spirit : {record.Unit}");
            return false;
        }
        spirit.UpdateSharedSpirit(record);
        SpiritEvent.OnUpdateSpirit(spirit.SpiritId);
        return true;
    }

    /// <summary>Takes over the server's whole list; spirits that are here already stay the same objects.</summary>
    public void SetSpirits(List<Shared.Spirit> records)
    {
        // ToList settles which ids are gone before DeleteSpirit starts to change Spirits.
        foreach (long gone in Spirits.Keys.Except(records.Select(static record => record.SpiritId)).ToList()) DeleteSpirit(gone);
        foreach (var record in records)
            if (!AddSpirit(record)) UpdateSpirit(record);
    }

    public SpiritSkillCostTable? GetSpiritSkillCostTable(int evolve, int level)
    {
        // A missing step is logged and returned as null, so callers must handle null.
        var row = SpiritSkillCostTables.At(evolve, level);
        if (row is null) QelDebug.Log($"spirit evolve : {evolve}, level : {level}");
        return row;
    }

    /// <summary>The player has the essence for the spirit's active skill.</summary>
    public bool CheckSkillUsePossible(long spiritId)
    {
        if (GetSpirit(spiritId) is not { } spirit) return false;
        var essences = Item.instance.GetItemListByItemSubType(ItemSubType.SpiritEssence);
        // Stacks are added up as long because an int Sum throws on overflow. Stacks of 30 and 25
        // meet a cost of 50; with no stack at all the answer is false, whatever the cost.
        return essences.Count > 0
            && essences.Sum(static held => (long)held.Count) >= (GetSpiritSkillCostTable(spirit.Evolve, spirit.Level)?.Essence ?? 0);
    }
}
