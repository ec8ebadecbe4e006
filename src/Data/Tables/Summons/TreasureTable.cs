/// <summary>A way to summon: its price, sale window and the box behind it.</summary>
[Table(17)]
public partial class TreasureTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// The default of 1 is TreasureType.Hero, not None, so a row that leaves the type out counts as
    /// a hero summon.
    /// </summary>
    [Default(1)] public partial short TreasureType { get; set; }
    [Default(14000)] public partial int TreasureName { get; set; }
    [Default(14000)] public partial int TreasureSubName { get; set; }
    [Default(99)] public partial int EventTitle { get; set; }
    [Default("treasure")] public partial string IconFolder { get; set; }
    [Default("1001")] public partial string Icon { get; set; }
    public partial sbyte FreeType { get; set; }
    /// <summary>
    /// Here and in FreeMax the default is -1, which keeps an unset column apart from a real 0.
    /// </summary>
    [Default(-1)] public partial short FreeTime { get; set; }
    [Default(-1)] public partial short FreeMax { get; set; }
    [Default(9990)] public partial int CostType { get; set; }
    [Default(270)] public partial int NeedCost { get; set; }
    [Default(100)] public partial int RewardValue { get; set; }
    [Default(-1)] public partial int LinkIndex { get; set; }
    /// <summary>
    /// The sale window is kept as text, and this table does not parse it.
    /// </summary>
    [Default("2018-07-31 06:00:00")] public partial string SummonSheduleBegin { get; set; }
    /// <summary>
    /// The default "-1" is not a date in the format of SummonSheduleBegin, so it has to be tested
    /// for before the text is parsed.
    /// </summary>
    [Default("-1")] public partial string SummonSheduleEnd { get; set; }
    [Default(2)] public partial short LiveCheck { get; set; }
    [Default(1)] public partial int Key { get; set; }
    public partial int RewardMileage { get; set; }
    public partial int MileageNum { get; set; }
    /// <summary>
    /// The default of 1 is ProbabilityValue.Default; 2 is ProbabilityUp.
    /// </summary>
    [Default(1)] public partial short ProbabilityValue { get; set; }

    public TreasureType eTreasureType => (TreasureType)TreasureType;
    public LiveCheck eLiveCheck => (LiveCheck)LiveCheck;
    public ProbabilityValue eProbabilityValue => (ProbabilityValue)ProbabilityValue;
}
