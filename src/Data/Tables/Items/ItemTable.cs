/// <summary>Anything that can be owned, spent, won or worn; all other tables name items by this key.</summary>
[Table(25)]
public partial class ItemTable
{
    [Default(1000)] public partial int Index { get; set; }
    [Default(3000)] public partial int ItemName { get; set; }
    [Default(8000)] public partial int ItemDesc { get; set; }
    public partial short ItemType { get; set; }
    /// <summary>
    /// Needs a short, because ItemSubType goes up to 9999, far past what an sbyte holds.
    /// </summary>
    public partial short SubType { get; set; }
    [Default(1)] public partial int TypeValue { get; set; }
    [Default(1)] public partial sbyte StackType { get; set; }
    [Default(1)] public partial int ItemLevel { get; set; }
    [Default("item")] public partial string IconFolder { get; set; }
    /// <summary>
    /// This is text, although the default consists of digits, so compare it as a string.
    /// </summary>
    [Default("1000")] public partial string Icon { get; set; }
    [Default(1)] public partial int SellGold { get; set; }
    [Default(-1)] public partial int GetLocation01 { get; set; }
    [Default(-1)] public partial int GetLocation02 { get; set; }
    [Default(-1)] public partial int GetLocation03 { get; set; }
    /// <summary>
    /// The fourth location has no partner among the GetLocationLink columns, which stop at 03.
    /// </summary>
    [Default(-1)] public partial int GetLocation04 { get; set; }
    [Default(-1)] public partial int GetDescText { get; set; }
    [Default(-1)] public partial short GetGacha { get; set; }
    [Default(1)] public partial short BundleType { get; set; }
    public partial string Pictogram { get; set; }
    [Default(1)] public partial int ItemKeyValue { get; set; }
    [Default(1)] public partial float MarketPrice { get; set; }
    public partial bool Seal { get; set; }
    public partial bool MultiUse { get; set; }
    [Default(1)] public partial sbyte ItemStar { get; set; }
    [Default(1)] public partial sbyte ItemTier { get; set; }
    [Default(-1)] public partial int GetLocationLink01 { get; set; }
    [Default(-1)] public partial int GetLocationLink02 { get; set; }
    [Default(-1)] public partial int GetLocationLink03 { get; set; }

    public ItemType eItemType => (ItemType)ItemType;
    /// <summary>
    /// The item type cannot be worked out from this by dividing by 1000: RouletteReSet is 7000, yet
    /// ItemType 7 is HeroInven. Read both columns.
    /// </summary>
    public ItemSubType eSubType => (ItemSubType)SubType;

    /// <summary>
    /// Hands out the same array after the first read, so a caller that writes to it changes what
    /// later readers see. Columns left at -1 stay in the list, which keeps GetLocationLink[0] on
    /// GetLocationLink01 and the length at 3.
    /// </summary>
    public int[] GetLocationLink => field ??= [GetLocationLink01, GetLocationLink02, GetLocationLink03];
}
