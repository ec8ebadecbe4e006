/*
 * Adds to the calculator whatever a unit wears. Pieces narrows the worn list to real equipment
 * with its table rows, and AddPiece books each piece's main value and its options into separate
 * sums. CalcItemStatus runs on top of these and pays the bonus of complete sets, while
 * CalcSkinStatus does the same for a costume; both bonuses go through AddSkillBonus. The static
 * methods answer for equipment alone, without a unit.
 */
namespace Qel.Shared;

/// <remarks>What equipment, complete sets and costumes add.</remarks>
public partial class StatusCalculator
{
    public void CalcItemStatus(IReadOnlyList<IEquip?>? equips)
    {
        // For each set begun, the kinds of equipment still to be found; None entries only fill the
        // row and aren't demanded.
        List<(EquipSetTable Set, HashSet<short> Missing)> sets = [];
        foreach (var (piece, item, row) in Pieces(equips))
        {
            if (item.TypeValue < 1) continue;
            AddPiece(piece, row);
            if (tableLogic_.GetEquipSetTable(row.ItemTier, row.eOptionType, item.eSubType) is not { SkillIndex: >= 0 } set) continue;
            if (!sets.Exists(begun => begun.Set.Index == set.Index)) sets.Add((set, [.. set.EquipType.Where(type => type != (short)ItemSubType.None)]));
            // Find returns a copy of the tuple, but its HashSet is the listed one, so the removal
            // lasts.
            sets.Find(begun => begun.Set.Index == set.Index).Missing.Remove(row.EquipType);
        }
        // Bonuses wait until each piece is booked, because the calculator itself is handed to the
        // skill formula as wearer.
        foreach (var (set, missing) in sets)
            if (missing.Count == 0) AddSkillBonus(set.SkillIndex, this);
    }

    public void CalcSkinStatus(int skin) => AddCostume(skin, this);

    public static float GetEquipItemMainStatusValue(StatusType type, IReadOnlyList<IEquip?>? equips, ITableLogic? tableLogic)
    {
        float sum = 0;
        foreach (var (piece, _, row) in Pieces(equips))
            if (row.eStatusType == type) sum += ItemHelper.GetBaseStatusValue(piece, row);
        return sum;
    }

    public static float GetEquipItemMainStatusValue(StatusType type, IEquip? equip, ITableLogic? tableLogic) =>
        GetEquipItemMainStatusValue(type, [equip], tableLogic);

    /// <summary>
    /// Sums raw options: for attack, HP and defence that is a percentage, not yet applied to any
    /// base.
    /// </summary>
    public static float GetEquipItemOptionStatusValue(StatusType type, IReadOnlyList<IEquip?>? equips, ITableLogic? tableLogic)
    {
        var sums = new StatusCalculator(tableLogic);
        foreach (var (piece, _, row) in Pieces(equips)) sums.AddPiece(piece, row);
        // StatusValue holds only kinds below BattlePower, and its getter would throw for an index
        // beyond them.
        return type < StatusType.BattlePower ? sums.Option(type) : 0;
    }

    public static float GetEquipItemOptionStatusValue(StatusType type, IEquip? equip, ITableLogic? tableLogic) =>
        GetEquipItemOptionStatusValue(type, [equip], tableLogic);

    private static IEnumerable<(IEquip Piece, ItemTable Item, EquipItemTable Row)> Pieces(IReadOnlyList<IEquip?>? equips)
    {
        foreach (var piece in equips ?? [])
            if (piece != null && ItemTable.table_.FindData(piece.Id) is { eItemType: ItemType.Equipment } item
                && EquipItemTable.table_.FindData(item.TypeValue) is { } row)
                yield return (piece, item, row);
    }

    private void AddPiece(IEquip piece, EquipItemTable row)
    {
        AddEquipMainStatusValues(row.eStatusType, ItemHelper.GetBaseStatusValue(piece, row));
        foreach (var (slot, option) in (tableLogic_.GetEquipOptionTables(piece) ?? []).Index())
            AddEquipOptionStatusValue(option.eStatusType, ItemHelper.GetExtraStatus(piece, slot, option));
    }

    private void AddCostume(int skin, IStatus wearer)
    {
        if (skin >= 1 && ItemTable.table_.FindData(skin) is { eItemType: ItemType.Skin } item
            && UnitSkinTable.table_.FindData(item.TypeValue) is { CostumeSkill: >= 1 } costume)
            AddSkillBonus(costume.CostumeSkill, wearer);
    }

    /// <summary>
    /// Books every hit of the skill, at skill level 1, as a main value, so it is added flat even
    /// for attack. Keys of 0 or less and missing rows are skipped.
    /// </summary>
    private void AddSkillBonus(int skill, IStatus wearer)
    {
        foreach (int key in SkillTable.table_.FindData(skill)?.SkillHit ?? [])
            if (key > 0 && SkillHitTable.table_.FindData(key) is { } hit)
                AddEquipMainStatusValues(hit.eStatusType, SkillCalculator.GetSkillHitBaseValue(hit, 1, 1, 0, wearer, wearer));
    }
}
