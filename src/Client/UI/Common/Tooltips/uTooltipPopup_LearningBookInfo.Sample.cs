public partial class uTooltipPopup_LearningBookInfo : ISample
{
    void ISample.Fill() => Init(207);
}
