/// <summary>A banner of the town or of the cash shop.</summary>
[Table(66)]
public partial class BannerTable
{
    public partial int Index { get; set; }
    public partial short BannerType { get; set; }
    [Default(-1)] public partial int Order { get; set; }
    [Default("0")] public partial string PrefabName { get; set; }
    public partial short Contents { get; set; }
    public partial int ContentsValue { get; set; }
    [Default("0")] public partial string StartTime { get; set; }
    [Default("0")] public partial string EndTime { get; set; }
    [Default(2)] public partial short LiveCheck { get; set; }

    public BannerType eBannerType => (BannerType)BannerType;
    public TownContents eContents => (TownContents)Contents;
    public LiveCheck eLiveCheck => (LiveCheck)LiveCheck;
}
