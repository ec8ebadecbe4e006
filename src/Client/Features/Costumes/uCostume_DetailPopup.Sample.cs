public partial class uCostume_DetailPopup : ISample
{
    /// <summary>
    /// A skin index, which OnOpenUI takes as an int.
    /// </summary>
    object ISample.Parameter() => 12083;
}
