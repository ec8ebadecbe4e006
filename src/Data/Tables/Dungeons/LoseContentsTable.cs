/// <summary>A content suggested to a player who lost.</summary>
[Table(9)]
public partial class LoseContentsTable
{
    public partial int Index { get; set; }
    public partial short LoseContents { get; set; }
    [Default(7001)] public partial int ContentsName { get; set; }
    [Default(7021)] public partial int ContentsDesc { get; set; }
    /// <summary>
    /// Both bounds default to 99, so a row that sets neither has a range of that one value.
    /// </summary>
    [Default(99)] public partial short OpenMin { get; set; }
    [Default(99)] public partial short OpenMax { get; set; }
    [Default("losecontents")] public partial string IconFolder { get; set; }
    [Default("1001")] public partial string Icon { get; set; }

    /// <summary>
    /// A stored 0 is Equipment, a real content, so there is no number for "none".
    /// </summary>
    public LoseContents eLoseContents => (LoseContents)LoseContents;
}
