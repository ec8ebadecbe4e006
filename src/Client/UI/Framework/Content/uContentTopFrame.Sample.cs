public partial class uContentTopFrame : ISample
{
    void ISample.Fill() => SetContent(1300144.zorSystemString(), SortingOrder, () => UIManager.CloseUI(this), 0);
}
