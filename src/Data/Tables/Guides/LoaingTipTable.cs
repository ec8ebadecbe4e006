/// <summary>One tip of the loading screen and the places it fits.</summary>
[Table(50)]
public partial class LoaingTipTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial short LoadingType { get; set; }
    [Default(-1)] public partial int TypeValue { get; set; }
    [Default("loadingtip")] public partial string ImageFolder { get; set; }
    [Default("-1")] public partial string ImageName { get; set; }
    public partial short Location01 { get; set; }
    public partial short Location02 { get; set; }
    public partial short Location03 { get; set; }
    public partial short Location04 { get; set; }
    public partial short Location05 { get; set; }
    [Default(-1)] public partial int LoadingText01 { get; set; }
    [Default(-1)] public partial int LoadingText02 { get; set; }
    [Default("-1")] public partial string StartColorCode { get; set; }
    [Default("-1")] public partial string EndColorCode { get; set; }
    [Default(-1)] public partial int ImageTitle { get; set; }
    [Default(-1)] public partial int ImageSubTitle { get; set; }
    [Default("-1")] public partial string ImageDescColorCode { get; set; }
    [Default(-1)] public partial int ImageDesc { get; set; }
    public partial bool ReversalValue { get; set; }

    public LoadingType eLoadingType => (LoadingType)LoadingType;
    public TownContents eLocation01 => (TownContents)Location01;
    public TownContents eLocation02 => (TownContents)Location02;
    public TownContents eLocation03 => (TownContents)Location03;
    public TownContents eLocation04 => (TownContents)Location04;
    public TownContents eLocation05 => (TownContents)Location05;

    public short[] Location => field ??= [Location01, Location02, Location03, Location04, Location05];
}
