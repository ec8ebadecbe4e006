public partial class SafeAreaController
{
    /// <summary>
    /// Plain assignment replaces the callbacks already in callBack_; += adds to them.
    /// </summary>
    public Action? OnChangedArea { get => callBack_; set => callBack_ = value; }
}
