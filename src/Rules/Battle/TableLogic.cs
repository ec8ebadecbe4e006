/*
 * Answers the status formulas' questions from the static design tables and keeps no state of its
 * own. StatusCalculator takes an ITableLogic in its constructor and falls back to the shared
 * Instance, so other lookups can be passed in.
 */
using Qel.Shared;

namespace Qel.Shared
{
    /// <summary>The lookups in design tables that the status formulas need.</summary>
    public interface ITableLogic
    {
        List<EquipOptionTable>? GetEquipOptionTables(IEquip equipItem);
        HeroPotentialityEffectTable? GetHeroPotentialityEffectTable(int skillIndex);
        EquipSetTable? GetEquipSetTable(short tier, OptionType optionType, ItemSubType equipType);
    }
}

public sealed class TableLogic : ITableLogic
{
    public static TableLogic Instance { get; } = new();

    /// <summary>The rows of the piece's extra options in the order of their slots. Null for what is no equipment.</summary>
    public List<EquipOptionTable>? GetEquipOptionTables(IEquip equipItem)
    {
        var item = ItemTable.table_.FindData(equipItem.Id);
        if (item?.eItemType != ItemType.Equipment || EquipItemTable.table_.FindData(item.TypeValue) is not { } equip) return null;
        int[] options = [equip.OptionGroup1, equip.OptionGroup2, equip.OptionGroup3, equip.OptionGroup4, equip.OptionGroup5];
        // Empty groups drop out and the rest close up: groups 7, 0, 9 give two rows at positions 0
        // and 1, and AddPiece passes these positions on as slots.
        return options.Where(option => option > 0).Select(EquipOptionTable.GetData).ToList();
    }

    public HeroPotentialityEffectTable? GetHeroPotentialityEffectTable(int skillIndex) =>
        HeroPotentialityEffectTable.table_.Values.FirstOrDefault(row => row.Effect == skillIndex);

    /// <summary>
    /// A row fits if tier and option type match and the kind is among its pieces; the first such
    /// row counts, and null means no set.
    /// </summary>
    public EquipSetTable? GetEquipSetTable(short tier, OptionType optionType, ItemSubType equipType) =>
        EquipSetTable.table_.Values.FirstOrDefault(row => row.ItemTier == tier && row.eOptionType == optionType && row.EquipType.Contains((short)equipType));
}
