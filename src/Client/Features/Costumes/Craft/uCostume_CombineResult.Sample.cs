public partial class uCostume_CombineResult : ISample
{
    /// <summary>
    /// The item index, boxed as an int as OnOpenUI expects it.
    /// </summary>
    object ISample.Parameter() => 51073;
}
