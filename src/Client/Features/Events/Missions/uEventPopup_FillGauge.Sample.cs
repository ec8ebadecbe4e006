/*
 * Looks up the sample event by Dressing, so it follows the subclass.
 */
using Event = Qel.Logics.Event;

public partial class uEventPopup_FillGauge
{
    protected override int SampleEvent => Event.GetMissionEventMainIndex(Dressing);
}
