public partial class uTooltipPopup_NormalItemInfo : ISample
{
    void ISample.Fill()
    {
        Init(9996);
        OnClick_Open();
    }
}
