public partial class uItemDetails_abilitySlot
{
    /// <summary>
    /// The base status is shown as the option at index Ability.Main.
    /// </summary>
    public void InitBaseStatus(long heroId, long serial) => InitExtraStatus(heroId, serial, Ability.Main);
}

public partial class uItemEquip_abilitySlot
{
    public void InitBaseStatus(long heroId, long serial) => InitExtraStatus(heroId, serial, Ability.Main);
    /// <summary>
    /// The default second argument means there is nothing to compare with.
    /// </summary>
    public void InitExtraStatus(long heroId, long serial, int optionIndex) => Show(Ability.Of(heroId, serial, optionIndex), default);

    /// <summary>
    /// Both pieces are read for the same hero, each at its main status.
    /// </summary>
    public void InitBasicCompare(long heroId, long serial, long destSerial) =>
        Show(Ability.Of(heroId, serial, Ability.Main), Ability.Of(heroId, destSerial, Ability.Main));

    public void InitOptionCompare(long heroId, long serial, int optionIndex, long destSerial)
    {
        var own = Ability.Of(heroId, serial, optionIndex);
        // Matches by status type, not by position: if this option's type sits at index 3 on the
        // other piece, index 3 is compared. When the other piece is missing or lacks that type,
        // the default leaves the line without a comparison.
        Show(
            own,
            uItemStatus_Slot.Find(heroId, destSerial)?.GetStatusOptionIndex(own.Type) is >= 0 and { } same
                ? Ability.Of(heroId, destSerial, same)
                : default
        );
    }
}
