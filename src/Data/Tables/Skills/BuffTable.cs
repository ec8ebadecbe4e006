/// <summary>A booster of the account that lasts for some time or some stages.</summary>
[Table(74)]
public partial class BuffTable
{
    [Default(1)] public partial int Index { get; set; }
    [Default(1)] public partial int BuffName { get; set; }
    [Default("contents")] public partial string BuffIconFolder { get; set; }
    [Default("1")] public partial string BuffIconPrefebName { get; set; }
    [Default(1)] public partial sbyte BuffIconOrder { get; set; }
    /// <summary>
    /// The default 2 is CommonBuffPopup. 0 is MainBuffPopup, a real popup and not a missing value.
    /// </summary>
    [Default(2)] public partial short BuffPopupType { get; set; }
    [Default(1)] public partial int GroupID { get; set; }
    /// <summary>
    /// Has the same default 1 as StageLimit, so the defaults do not tell which of the two limits a
    /// buff goes by.
    /// </summary>
    [Default(1)] public partial int TimeLimit { get; set; }
    [Default(1)] public partial int StageLimit { get; set; }
    public partial short BuffItemTarget { get; set; }
    public partial int BitShiftDungeonType { get; set; }
    [Default(1)] public partial int ActiveLocationDesc { get; set; }
    public partial short BuffType { get; set; }
    [Default(-1)] public partial int BuffSubType { get; set; }
    [Default(1)] public partial short BuffRateValue { get; set; }

    public BuffPopupType eBuffPopupType => (BuffPopupType)BuffPopupType;
    public BuffItemTarget eBuffItemTarget => (BuffItemTarget)BuffItemTarget;
    /// <summary>
    /// Casts to BuffItemType, although the column is called BuffType, so look up its numbers there:
    /// 1 is Gold and 7 is Battle.
    /// </summary>
    public BuffItemType eBuffType => (BuffItemType)BuffType;
}
