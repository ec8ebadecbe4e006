public partial class uPVPRecordListSlotMatch : ISample
{
    /// <summary>
    /// Goes through SetLoginfo, which also switches the line on.
    /// </summary>
    void ISample.Fill() => SetLoginfo(SampleDuels.Battle(2));
}
