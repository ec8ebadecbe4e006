public partial class uFrameListBase<T>
{
    /// <summary>For panels that have as many columns as fit; called in place of the base's creation step.</summary>
    protected virtual void Awake_GridCount()
    {
        Connect();
        scroll_.SetGridConstraintCount();
        MakeList();
    }
}
