/// <summary>A position in a castle of the guild war.</summary>
[Table(71)]
public partial class GuildWarBattleTable
{
    public partial int Index { get; set; }
    [Default("None")] public partial string Castle { get; set; }
    [Default("None")] public partial string Military { get; set; }
    public partial int GroupID { get; set; }
    public partial short MilitaryType { get; set; }
    public partial int MilitaryName { get; set; }
    public partial short MilitaryDeploymentType { get; set; }
    public partial int MilitaryDeploymentValue { get; set; }
    public partial sbyte MilitaryAttackTicket { get; set; }
    public partial sbyte AutoDispose { get; set; }
    public partial short InsigniaType { get; set; }
    public partial int InsigniaName { get; set; }
    [Default("0")] public partial string InsigniaIcon { get; set; }
    public partial sbyte InsigniaCount { get; set; }
    public partial int InsigniaDesc { get; set; }

    public MilitaryType eMilitaryType => (MilitaryType)MilitaryType;
    public MilitaryDeploymentType eMilitaryDeploymentType => (MilitaryDeploymentType)MilitaryDeploymentType;
    public InsigniaType eInsigniaType => (InsigniaType)InsigniaType;
}
