public partial class uSimpleDropDownList : ISample
{
    void ISample.Fill()
    {
        ClearDropDownItem();
        AddDropDownItem(1014.zorLoginString(), null);
        InitDropDownItem();
    }
}
