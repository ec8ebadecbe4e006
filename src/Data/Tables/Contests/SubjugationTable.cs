/// <summary>A subjugation boss, the hero classes it asks for and a dungeon for each difficulty.</summary>
[Table(68)]
public partial class SubjugationTable
{
    public partial int Index { get; set; }
    [Default(-1)] public partial int DungeonMainTitle { get; set; }
    [Default(-1)] public partial int DungeonSubTitle { get; set; }
    /// <summary>
    /// The five conditions are stored as plain numbers; the properties at the end of the class give
    /// the same values as BattleType, one for each column.
    /// </summary>
    public partial short Condition1 { get; set; }
    public partial short Condition2 { get; set; }
    public partial short Condition3 { get; set; }
    public partial short Condition4 { get; set; }
    public partial short Condition5 { get; set; }
    [Default(1)] public partial int StarCondition { get; set; }
    /// <summary>
    /// The ten difficulties can be read only column by column, as this class builds no array of
    /// them. Code that starts from a difficulty number has to pick the column itself: the first is
    /// DungeonIndex01, not 00.
    /// </summary>
    public partial int DungeonIndex01 { get; set; }
    public partial int DungeonIndex02 { get; set; }
    public partial int DungeonIndex03 { get; set; }
    public partial int DungeonIndex04 { get; set; }
    public partial int DungeonIndex05 { get; set; }
    public partial int DungeonIndex06 { get; set; }
    public partial int DungeonIndex07 { get; set; }
    public partial int DungeonIndex08 { get; set; }
    public partial int DungeonIndex09 { get; set; }
    public partial int DungeonIndex10 { get; set; }
    [Default("subjugation")] public partial string IconFolder { get; set; }
    /// <summary>
    /// A string although its default looks like a number, so it must be compared as text.
    /// </summary>
    [Default("1000")] public partial string Icon_Gate { get; set; }

    /// <summary>
    /// These casts are computed at each read, so they follow a later change of the column, and they
    /// let through numbers that BattleType doesn't name.
    /// </summary>
    public BattleType eCondition1 => (BattleType)Condition1;
    public BattleType eCondition2 => (BattleType)Condition2;
    public BattleType eCondition3 => (BattleType)Condition3;
    public BattleType eCondition4 => (BattleType)Condition4;
    public BattleType eCondition5 => (BattleType)Condition5;
}
