/// <summary>A part from which guild emblems are made.</summary>
[Table(5)]
public partial class GuildEmblemTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial short FlagType { get; set; }
    [Default("1001")] public partial string Icon { get; set; }

    public EmblemType eFlagType => (EmblemType)FlagType;
}
