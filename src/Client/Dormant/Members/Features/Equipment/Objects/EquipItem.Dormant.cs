/*
 * Copies equipment pieces by way of their shared record and answers small questions about evolve,
 * extra options and slot. CloneTo calls SetEquipItem on the target, which asks the source for a
 * fresh record through GetSharedEquip, puts the shown experience and time into it and loads that.
 */
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Objects;

public partial class EquipItem
{
    public bool IsMaxEvolve() => Evolve >= ItemConst.MaxEvolve;
    public bool CheckExistExtraStatus() => extraOptionTables_.Count > 0;

    /// <summary>Plus a sub type: the text that names it.</summary>
    private const int SubTypeTexts = 31200;

    /// <summary>
    /// Counts from the weapon slot, so a weapon gives 0.
    /// </summary>
    public int SlotIndex => EquipSlotType - ItemSubType.Weapon;

    /// <summary>What the other one previews counts as confirmed here.</summary>
    public bool SetEquipItem(EquipItem? other, long heroId)
    {
        // The cast picks the overload that takes a shared record; passing other itself would call
        // this method again without end.
        if (other is null) return SetEquipItem((Shared.EquipItem?)null, heroId);
        // The fresh record carries RealExp and the current time, so both are replaced by what the
        // other piece shows.
        var record = other.GetSharedEquip();
        (record.Exp, record.RegTime) = (other.Exp, other.RegTime);
        bool filled = SetEquipItem(record, heroId);
        SetExp(record.Exp);
        return filled;
    }

    /// <summary>
    /// Loads the copy under hero id 0, whichever hero wears this piece.
    /// </summary>
    public void CloneTo(EquipItem target) => target.SetEquipItem(this, 0);

    /// <summary>
    /// Exp takes RealExp, not the shown Exp, and RegTime is the moment of the call.
    /// </summary>
    public Shared.EquipItem GetSharedEquip() => new()
    {
        Id = Id, Serial = Serial, Level = Level, Exp = RealExp, Upgrade = Upgrade, WValue = Transcend, Evolve = Evolve,
        RandomStatus1 = RandomStatus1, RandomStatus2 = RandomStatus2, RandomStatus3 = RandomStatus3, RandomStatus4 = RandomStatus4,
        RandomStatus5 = RandomStatus5, Lock = Lock, Seal = Seal, RegTime = TimeHelper.GetLocalNow(),
    };

    /// <summary>
    /// Sub type 3 reads text 31203; a piece without a table row gives an empty text.
    /// </summary>
    public string GetTextOfItemSubType() =>
        itemTable_ is null ? "" : StringTable.GetData(eZorStringType.Level, SubTypeTexts + itemTable_.SubType);

    public string GetTextOfEquipItemType() => "";
}
