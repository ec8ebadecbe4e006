/// <summary>A castle of the guild war.</summary>
[Table(70)]
public partial class GuildWarBuildTable
{
    [Default(-1)] public partial int Index { get; set; }
    [Default("0")] public partial string Castle { get; set; }
    public partial short CastleType { get; set; }
    public partial int GroupID { get; set; }
    public partial int CastleName { get; set; }
    public partial int CastleDesc { get; set; }
    public partial int DestroyScore { get; set; }
    public partial string CastleIcon_Comp { get; set; }
    [Default("0")] public partial string CastleIcon_Dest { get; set; }
    [Default("0")] public partial string CastleIcon_Coll { get; set; }
    public partial int BattleDungeon { get; set; }

    public CastleType eCastleType => (CastleType)CastleType;
}
