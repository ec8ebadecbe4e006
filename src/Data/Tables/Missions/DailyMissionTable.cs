/// <summary>A daily mission.</summary>
[Table(41)]
public partial class DailyMissionTable
{
    [Default(1000)] public partial int Index { get; set; }
    [Default(4500)] public partial int MissionName { get; set; }
    public partial short NeedLevel { get; set; }
    public partial short DayCondition { get; set; }
    [Default("dailymission")] public partial string IconFolder { get; set; }
    [Default("1001")] public partial string Icon { get; set; }
    public partial short MissionContents { get; set; }
    [Default(999)] public partial short NeedNum { get; set; }
    [Default(9999)] public partial int RewardIndex { get; set; }
    [Default(10000)] public partial int RewardNum { get; set; }
    [Default(1)] public partial int Key { get; set; }

    /// <summary>
    /// 0 is AllDay, a real choice, so zero does not mean that the condition is missing.
    /// </summary>
    public DayCondition eDayCondition => (DayCondition)DayCondition;
    /// <summary>
    /// 0 is NormalDunClear here, unlike in AchievementContents, where 0 is None. A test for zero
    /// would drop a valid mission.
    /// </summary>
    public MissionContents eMissionContents => (MissionContents)MissionContents;
}
