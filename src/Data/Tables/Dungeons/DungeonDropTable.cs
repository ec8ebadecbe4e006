/// <summary>What a battle pays, and who fights in it.</summary>
[Table(39)]
public partial class DungeonDropTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial int GetUserExp { get; set; }
    [Default(1)] public partial int GetHeroExp { get; set; }
    [Default(-1)] public partial int GroupID { get; set; }
    /// <summary>
    /// Tells what TypeValue_Min and TypeValue_Max bound: ranks for 1, scores for 2. The default -1
    /// is None, and both bounds are then -1 by default too.
    /// </summary>
    [Default(-1)] public partial short DungeonDropType { get; set; }
    [Default(-1)] public partial int TypeValue_Min { get; set; }
    [Default(-1)] public partial int TypeValue_Max { get; set; }
    /// <summary>
    /// Five item slots follow, each with an item, a probability and a smallest and largest number,
    /// joined by their suffix. The default item differs: 1001 in slot 01, -1 in 02 and 03, 1 in 04
    /// and 05.
    /// </summary>
    [Default(1001)] public partial int WinItemIndex01 { get; set; }
    [Default(1)] public partial float ItemDropProb01 { get; set; }
    [Default(1)] public partial int ItemDropMin01 { get; set; }
    [Default(1)] public partial int ItemDropMax01 { get; set; }
    [Default(-1)] public partial int WinItemIndex02 { get; set; }
    [Default(1)] public partial float ItemDropProb02 { get; set; }
    [Default(1)] public partial int ItemDropMin02 { get; set; }
    [Default(1)] public partial int ItemDropMax02 { get; set; }
    [Default(-1)] public partial int WinItemIndex03 { get; set; }
    [Default(1)] public partial float ItemDropProb03 { get; set; }
    [Default(1)] public partial int ItemDropMin03 { get; set; }
    [Default(1)] public partial int ItemDropMax03 { get; set; }
    [Default(1)] public partial int WinItemIndex04 { get; set; }
    [Default(1)] public partial float ItemDropProb04 { get; set; }
    [Default(1)] public partial int ItemDropMin04 { get; set; }
    [Default(1)] public partial int ItemDropMax04 { get; set; }
    [Default(1)] public partial int WinItemIndex05 { get; set; }
    [Default(1)] public partial float ItemDropProb05 { get; set; }
    [Default(1)] public partial int ItemDropMin05 { get; set; }
    [Default(1)] public partial int ItemDropMax05 { get; set; }
    /// <summary>
    /// The first win has one fixed count and no probability, unlike the slots above.
    /// </summary>
    [Default(-1)] public partial int FirstWinItemIndex { get; set; }
    [Default(-1)] public partial int FirstWinItemCount { get; set; }
    /// <summary>
    /// Both bounds default to -1, so they have to be tested before an amount is drawn between them
    /// or added to a player's gold.
    /// </summary>
    [Default(-1)] public partial int GoldMin { get; set; }
    [Default(-1)] public partial int GoldMax { get; set; }
    /// <summary>
    /// These default to -1, whereas BattleLevelTable marks an empty place with 0, so a test for one
    /// table doesn't fit the other.
    /// </summary>
    [Default(-1)] public partial int UnitID01 { get; set; }
    [Default(-1)] public partial int UnitID02 { get; set; }
    [Default(-1)] public partial int UnitID03 { get; set; }
    [Default(-1)] public partial int UnitID04 { get; set; }
    [Default(-1)] public partial int UnitID05 { get; set; }
    [Default(-1)] public partial int UnitID06 { get; set; }
    [Default(-1)] public partial int UnitID07 { get; set; }
    [Default(-1)] public partial float UnitInfoProb { get; set; }
    [Default(-1)] public partial int EventItem { get; set; }
    [Default(-1)] public partial int EventItemMin { get; set; }
    [Default(-1)] public partial int EventItemMax { get; set; }
    /// <summary>
    /// The default is -1, not 1 as for the item slots: a random number from 0 upward is never below
    /// it.
    /// </summary>
    [Default(-1)] public partial float EventItemProb { get; set; }

    public DungeonDropType eDungeonDropType => (DungeonDropType)DungeonDropType;
}
