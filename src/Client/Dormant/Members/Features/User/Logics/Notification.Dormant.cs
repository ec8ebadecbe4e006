/*
 * Answers lookups about a hero's newly added costumes and learning steps without changing their
 * sources.
 */
namespace Qel.Logics;

public partial class Notification
{
    /// <summary>
    /// A hero without an entry yields null, and null == true is false.
    /// </summary>
    public bool CheckAddNewHeroCostume(int heroUnit, int skin) => addNewHeroCostume_.GetValueOrDefault(heroUnit)?.Contains(skin) == true;

    /// <summary>One step of a learning book.</summary>
    public static UnitInfoTable? GetUnitInfoTable(int heroInfo, int step) =>
        UnitInfoTable.table_.Values.FirstOrDefault(row => row.UnitGroup == heroInfo && row.InfoStep == step);
}
