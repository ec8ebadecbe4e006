public partial class uFriendly_EnterPopup : ISample
{
    /// <summary>
    /// OnShowUI takes its opponent from OccupyPvP, not from this object.
    /// </summary>
    object? ISample.Parameter() => SampleDuels.Enter();
}
