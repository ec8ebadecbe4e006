/// <summary>An entry of the popup that publishes the odds.</summary>
[Table(72)]
public partial class ProbabilityTable
{
    public partial int Index { get; set; }
    public partial int CategoryTitle { get; set; }
    public partial int CategoryGroup { get; set; }
    public partial int TabNum { get; set; }
    /// <summary>
    /// Text, unlike LinkTable, so it has no cast; its default spells the None of the enum with the
    /// same name.
    /// </summary>
    [Default("None")] public partial string ListGroupType { get; set; }
    /// <summary>
    /// Three pairs of title and group follow, where the default of -1 marks an unused one.
    /// </summary>
    [Default(-1)] public partial int SecondGroupTitle1 { get; set; }
    [Default(-1)] public partial int SecondGroup1 { get; set; }
    [Default(-1)] public partial int SecondGroupTitle2 { get; set; }
    [Default(-1)] public partial int SecondGroup2 { get; set; }
    [Default(-1)] public partial int SecondGroupTitle3 { get; set; }
    [Default(-1)] public partial int SecondGroup3 { get; set; }
    /// <summary>
    /// The default of 1 is LinkTable.Default, while 0 would be None.
    /// </summary>
    [Default(1)] public partial short LinkTable { get; set; }
    public partial int TableIndex { get; set; }

    public LinkTable eLinkTable => (LinkTable)LinkTable;
}
