/*
 * Keeps a hero's gear in a list of fixed length, where a slot's place is its distance from
 * ItemSubType.Weapon. SetEquipItems fills the whole list from a record, while EquipItem and
 * UnequipItem change one slot, calculate the status anew and play a sound. Both ways meet in
 * SetEquipItem, which gets pieces by Pop and gives them back by Push.
 */
using Qel.Shared;

namespace Qel.Objects;

public partial class Hero
{
    /// <summary>By slot, from the weapon on.</summary>
    public List<IEquip?> Gears { get; } = [.. new IEquip?[GameConsts.MaxGearSlots]];

    public void EquipItem(ItemSubType slotType, Shared.EquipItem? item)
    {
        if (!IsSlot(slotType)) return;
        SetEquipItem(slotType, item);
        CalcHeroStatus();
        QelUISoundPlayer.PlaySound(eUISound.Hero_EquipItem, false);
    }

    public void UnequipItem(ItemSubType slotType)
    {
        if (!IsSlot(slotType)) return;
        EquipItem(slotType, null);
        QelUISoundPlayer.PlaySound(eUISound.Hero_UnequipItem, false);
    }

    public EquipItem? GetEquipItem(ItemSubType slotType) => IsSlot(slotType) ? Gears[PlaceOf(slotType)] as EquipItem : null;
    public EquipItem? GetEquipItem(long serial) => Gears.OfType<EquipItem>().FirstOrDefault(gear => gear.Serial == serial);
    public bool GetEquiped() => Gears.Exists(static gear => gear is not null);

    private void SetEquipItems(List<Shared.EquipItem>? records)
    {
        // Records that are missing, or a list that is null or too short, give null and so empty
        // the slot.
        for (int place = 0; place < Gears.Count; place++) SetEquipItem(ItemSubType.Weapon + place, records?.ElementAtOrDefault(place));
    }

    private void SetEquipItem(ItemSubType slotType, Shared.EquipItem? record)
    {
        // The piece in the slot is used again; a new one is popped only for an empty slot that has
        // a record.
        var piece = GetEquipItem(slotType) ?? (record is null ? null : Objects.EquipItem.Pop());
        if (piece is null) return;
        // A record that the piece refuses counts like none: the slot is emptied before the piece
        // is pushed back, so the hero doesn't keep one that has been given away.
        bool worn = record is not null && piece.SetEquipItem(record, HeroId);
        Gears[PlaceOf(slotType)] = worn ? piece : null;
        if (!worn) Objects.EquipItem.Push(piece);
    }

    private static int PlaceOf(ItemSubType slotType) => slotType - ItemSubType.Weapon;
    private static bool IsSlot(ItemSubType slotType) => PlaceOf(slotType) is >= 0 and < GameConsts.MaxGearSlots;
}
