/// <summary>One step of a long-running goal.</summary>
[Table(14)]
public partial class AchievementTable
{
    public partial int Index { get; set; }
    [Default(41000)] public partial int AchievementTilte { get; set; }
    [Default(42000)] public partial int AchievementDes { get; set; }
    /// <summary>
    /// The default 11 is AchievementType.UserLevel.
    /// </summary>
    [Default(11)] public partial short AchievementType { get; set; }
    public partial sbyte AccumType { get; set; }
    [Default(9999)] public partial short AchievementGroup { get; set; }
    [Default(1)] public partial short NeedLevel { get; set; }
    [Default("achivement")] public partial string IconFolder { get; set; }
    [Default("btn_lobby_achieve")] public partial string Icon { get; set; }
    /// <summary>
    /// An sbyte would be too small, since the G_ goals run from 501 to 518.
    /// </summary>
    public partial short AchievementContents { get; set; }
    [Default(99)] public partial int DataValue1 { get; set; }
    public partial int DataValue2 { get; set; }
    [Default(1001)] public partial int RewardIndex { get; set; }
    [Default(100)] public partial int RewardNum { get; set; }
    public partial int Key { get; set; }
    public partial int NeedDungeon { get; set; }

    /// <summary>
    /// Gives the broad class of the goal, while eAchievementContents names what is counted. A
    /// number without a member, such as 7, passes the cast and then matches no named case, so a
    /// switch over the result needs a default branch.
    /// </summary>
    public AchievementType eAchievementType => (AchievementType)AchievementType;
    public AchievementContents eAchievementContents => (AchievementContents)AchievementContents;
}
