/*
 * Holds the rows of the expansion table by type and derives from them how far the two inventories
 * have grown. InitExpansionTable has to run first; until then the last steps are 0 and
 * GetExpansionTable gives null. The counters themselves lie in Info, and raising one broadcasts
 * the type so that views can add slots.
 */
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The steps by which the inventories have grown.</summary>
public partial class User
{
    private readonly Dictionary<ExpansionType, List<ExpansionTable>> expansionTables_ = [];

    public short MaxInvenStep_ => LastStep(ExpansionType.Inven);
    public short MaxHeroInvenStep_ => LastStep(ExpansionType.Hero);
    /// <summary>
    /// Capped on reading: a counter of 12 with a last step of 10 gives 10, and before the table is
    /// set up it gives 0.
    /// </summary>
    public short InvenStep => Math.Min(Info.InvenStep, MaxInvenStep_);
    public short HeroInvenStep => Math.Min(Info.HeroInvenStep, MaxHeroInvenStep_);

    public void InitExpansionTable()
    {
        ForgetExpansions();
        // GroupBy keeps the table's order within a group. LastStep relies on that: the highest
        // step has to come last.
        foreach (var rows in ExpansionTable.table_.Values.Where(static row => row.Index >= 1).GroupBy(static row => row.eExpansionType))
            expansionTables_[rows.Key] = [.. rows];
    }

    /// <summary>The row of a step, or the last one for a step beyond it.</summary>
    public ExpansionTable? GetExpansionTable(ExpansionType type, short step) =>
        expansionTables_.TryGetValue(type, out var rows)
            ? rows.FindLast(row => row.Step == step) ?? rows.MaxBy(static row => row.Step)
            : null;

    /// <summary>
    /// Raises the stored counter without a limit; only the getters cap it.
    /// </summary>
    public void SetInvenAddStep()
    {
        Info.InvenStep++;
        Announce(ExpansionType.Inven);
    }

    public void SetHeroInvenAddStep()
    {
        Info.HeroInvenStep++;
        Announce(ExpansionType.Hero);
    }

    private void ForgetExpansions() => expansionTables_.Clear();

    /// <summary>
    /// A group has at least one row, so the last one exists whenever the type is found.
    /// </summary>
    private short LastStep(ExpansionType type) => expansionTables_.TryGetValue(type, out var rows) ? rows[^1].Step : (short)0;

    private static void Announce(ExpansionType type)
    {
        InvenAddSlotEvent.TempInstance.type = type;
        InvenAddSlotEvent.TempInstance.BroadCast();
    }
}
