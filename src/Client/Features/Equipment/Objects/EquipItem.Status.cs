/*
 * Works out what the main value and the extra options of a piece are worth, from the rows and
 * levels that the other half of the class holds. A lookup by status is first turned into a slot by
 * GetStatusOptionIndex, and ItemHelper then computes the number from a row and a level. A slot or
 * status that the piece lacks gives None or 0 and does not throw.
 */
using Qel.Shared;
using EquipStatus = Qel.Shared.ItemHelper;

namespace Qel.Objects;

/// <summary>The main value and the extra options. An option is named by its slot or by its status.</summary>
public partial class EquipItem
{
    public static float GetOptionStatusValue(EquipOptionTable table, int evolve) => EquipStatus.GetOptionStatusValue(table, evolve);

    public StatusType GetBaseStatusType() => equipItemTable_?.eStatusType ?? StatusType.None;

    /// <summary>
    /// Upgrade is the previewed step, so this value moves while materials are being chosen.
    /// </summary>
    public float GetBaseStatusValue() => GetBaseStatusValueForUpgrade(Upgrade);

    public float GetBaseStatusValueForUpgrade(int upgrade) =>
        equipItemTable_ is null ? 0 : EquipStatus.GetBaseStatusValue(equipItemTable_, Math.Max(0, upgrade));

    public int GetExtraStatusCount() => extraOptionTables_.Count;

    public EquipOptionTable? GetOptionTable(int option) => extraOptionTables_.ElementAtOrDefault(option);

    public EquipOptionTable? GetOptionTable(StatusType statusType) => GetOptionTable(GetStatusOptionIndex(statusType));

    /// <summary>
    /// Gives -1 when no option has the status; GetOptionTable(-1) finds no row, so the value
    /// becomes 0.
    /// </summary>
    public int GetStatusOptionIndex(StatusType statusType) => extraOptionTables_.FindIndex(row => row.eStatusType == statusType);

    public StatusType GetExtraStatusType(int option) => GetOptionTable(option)?.eStatusType ?? StatusType.None;

    /// <summary>
    /// Slot 0 pairs with the first row of extraOptionTables_, and so on; slot 5 or -1 gives level
    /// 1.
    /// </summary>
    public int GetExtraStatusLevel(int option) => option switch
    {
        0 => RandomStatus1, 1 => RandomStatus2, 2 => RandomStatus3, 3 => RandomStatus4, 4 => RandomStatus5, _ => 1,
    };

    public int GetExtraStatusLevel(StatusType statusType) => GetExtraStatusLevel(GetStatusOptionIndex(statusType));

    public float GetExtraStatusValue(int option) => GetExtraStatusValue(option, GetExtraStatusLevel(option));

    public float GetExtraStatusValue(StatusType statusType) => GetExtraStatusValue(GetStatusOptionIndex(statusType));

    public float GetExtraStatusValue(int option, int prevOptionLevel) =>
        GetOptionTable(option) is { } row ? EquipStatus.GetExtraStatus(row, Evolve, prevOptionLevel) : 0;

    public float GetExtraStatusValueForNextLevel(int option, int nextLevel) => GetExtraStatusValue(option, Math.Max(1, nextLevel));
}
