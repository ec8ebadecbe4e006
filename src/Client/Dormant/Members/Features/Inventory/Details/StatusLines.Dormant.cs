public partial class uItemStatus_Slot
{
    /// <summary>
    /// Looks the piece up under hero id 0.
    /// </summary>
    public virtual void InitBaseStat(long serial) => ShowMain(Find(0, serial), 0);

    public virtual void InitOptionStat(long serial, long heroId, int optionIndex)
    {
        // When no piece is found, the type and value set before stay in place.
        if (Find(heroId, serial) is { } piece)
            (statusType_, value_) = (piece.GetExtraStatusType(optionIndex), piece.GetExtraStatusValue(optionIndex));
    }
}
