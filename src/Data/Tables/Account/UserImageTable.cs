/// <summary>A profile image.</summary>
[Table(37)]
public partial class UserImageTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial sbyte BasicImage { get; set; }
    /// <summary>
    /// The two defaults together give a row without a picture of its own the icon "1001" in the
    /// folder "userimage".
    /// </summary>
    [Default("userimage")] public partial string IconFolder { get; set; }
    [Default("1001")] public partial string Icon { get; set; }
    [Default(1000)] public partial int ItemLink { get; set; }
    public partial short Key { get; set; }
}
