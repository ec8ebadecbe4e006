public partial class uBreakInTime_StoryResult : ISample
{
    void ISample.Fill() => Show(BreakInTimeTable.table_.Values[0], true);
}
