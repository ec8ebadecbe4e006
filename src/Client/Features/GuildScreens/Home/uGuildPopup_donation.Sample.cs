public partial class uGuildPopup_donation : ISample
{
    void ISample.Fill()
    {
        SampleGuild.Join();
        Init();
        // Init leaves the count at 0, so one step is added afterwards.
        goldObject_.PlusCount();
    }
}
