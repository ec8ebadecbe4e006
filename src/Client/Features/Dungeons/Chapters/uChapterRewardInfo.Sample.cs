public partial class uChapterRewardInfo : ISample
{
    /// <summary>
    /// World and chapter count from 1, the grade from 0.
    /// </summary>
    void ISample.Fill() => Init(1, 1, 0);
}

public partial class uChapterRewardInfo_StageSlot : ISample
{
    /// <summary>
    /// No drop counts as common here.
    /// </summary>
    void ISample.Fill() => Init(10101, []);
}
