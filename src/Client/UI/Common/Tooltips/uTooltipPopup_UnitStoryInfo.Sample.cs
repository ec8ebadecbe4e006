public partial class uTooltipPopup_UnitStoryInfo : ISample
{
    void ISample.Fill() => Init(305);
}
