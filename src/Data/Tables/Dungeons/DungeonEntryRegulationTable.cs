/// <summary>The party that a floor of the infinity tower asks for; the key is the floor's dungeon.</summary>
[Table(75)]
public partial class DungeonEntryRegulationTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// The defaults allow 3 in each line, so a row that sets none of the three gives 3, 3, 3 in
    /// LineLimit.
    /// </summary>
    [Default(3)] public partial sbyte LineLimit1 { get; set; }
    [Default(3)] public partial sbyte LineLimit2 { get; set; }
    [Default(3)] public partial sbyte LineLimit3 { get; set; }
    public partial short PlayBattleType1 { get; set; }
    public partial short PlayBattleType2 { get; set; }
    public partial short PlayBattleType3 { get; set; }
    public partial short PlayBattleType4 { get; set; }
    public partial short PlayBattleType5 { get; set; }
    [Default(10000000)] public partial int LimitBattlePoint { get; set; }
    public partial short SexType { get; set; }
    [Default(7)] public partial sbyte TierRestriction { get; set; }
    public partial bool SkillRestriction { get; set; }

    public BattleType ePlayBattleType1 => (BattleType)PlayBattleType1;
    public BattleType ePlayBattleType2 => (BattleType)PlayBattleType2;
    public BattleType ePlayBattleType3 => (BattleType)PlayBattleType3;
    public BattleType ePlayBattleType4 => (BattleType)PlayBattleType4;
    public BattleType ePlayBattleType5 => (BattleType)PlayBattleType5;
    public SexType eSexType => (SexType)SexType;

    /// <summary>
    /// Both arrays are built at their first read and then kept, so the columns must be filled
    /// before that. Positions count from 0: LineLimit[0] is LineLimit1. Callers share the array and
    /// must not change it.
    /// </summary>
    public sbyte[] LineLimit => field ??= [LineLimit1, LineLimit2, LineLimit3];
    /// <summary>
    /// Holds the raw numbers; for BattleType values, cast an element or use the ePlayBattleType
    /// properties, which are computed anew at each read.
    /// </summary>
    public short[] PlayBattleType => field ??= [PlayBattleType1, PlayBattleType2, PlayBattleType3, PlayBattleType4, PlayBattleType5];
}
