/// <summary>A skill that the player can choose for one line of the formation.</summary>
[Table(45)]
public partial class BattleArrayTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial short BattleArrayLine { get; set; }
    [Default(1)] public partial int Skill { get; set; }

    public BattleArrayLine eBattleArrayLine => (BattleArrayLine)BattleArrayLine;
}
