public partial class uInventory_BuffPopup : ISample
{
    void ISample.Fill() => Init(8301, 101);
}

public partial class uInventory_BuffResult : ISample
{
    object ISample.Parameter() => new Param(8301);
}
