/// <summary>What one step of a knightage feature costs.</summary>
[Table(44)]
public partial class KnightageCostTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial short ContentsType { get; set; }
    public partial short ContentsStep { get; set; }
    public partial int ItemIndex { get; set; }
    public partial int ItemCount { get; set; }

    /// <summary>
    /// The cast names the enum and its operand is the short column above, whose default 1 gives
    /// Array_Normal.
    /// </summary>
    public ContentsType eContentsType => (ContentsType)ContentsType;
}
