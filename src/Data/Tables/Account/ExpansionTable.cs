/// <summary>One step by which a storage grows, and its price.</summary>
[Table(51)]
public partial class ExpansionTable
{
    public partial int Index { get; set; }
    public partial short ExpansionType { get; set; }
    public partial short Step { get; set; }
    public partial int Addslot { get; set; }
    public partial int ItemIndex { get; set; }
    public partial int ItemCount { get; set; }

    public ExpansionType eExpansionType => (ExpansionType)ExpansionType;
}
