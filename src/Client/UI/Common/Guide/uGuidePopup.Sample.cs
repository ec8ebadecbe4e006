public partial class uGuidePopup : ISample
{
    /// <summary>
    /// The int is what OnOpenUI expects, so this row's page opens.
    /// </summary>
    object? ISample.Parameter() => 8100;
}
