public partial class uPackage_Detail_Popup : ISample
{
    /// <summary>
    /// A plain product index, the form that OnOpenUI accepts.
    /// </summary>
    object ISample.Parameter() => 19;
}
