/// <summary>When a shop is open, and with which goods.</summary>
[Table(53)]
public partial class ShopManageTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial short ShopType { get; set; }
    public partial int ShopName { get; set; }
    public partial int ShopDes { get; set; }
    public partial sbyte ShopNum { get; set; }
    /// <summary>
    /// Text with the default "0", so it has to be parsed before it can be compared with a time.
    /// </summary>
    [Default("0")] public partial string ShopScheduleBegin { get; set; }
    [Default("0")] public partial string ShopScheduleEnd { get; set; }
    /// <summary>
    /// Starts out as LiveCheck.Close, which is 2; a shop needs an explicit 1 to be Live.
    /// </summary>
    [Default(2)] public partial short LiveCheck { get; set; }
    public partial int LinkShopIdx { get; set; }

    public ShopType eShopType => (ShopType)ShopType;
    public LiveCheck eLiveCheck => (LiveCheck)LiveCheck;
}
