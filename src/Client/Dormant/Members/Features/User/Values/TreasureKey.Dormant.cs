public static partial class TreasureExtended
{
    /// <summary>
    /// Only the row's treasure type decides the key.
    /// </summary>
    public static TreasureKey GetTreasureDefultKey(this TreasureTable table) => TreasureKey.GetTreaseureKey(table.eTreasureType);
}
