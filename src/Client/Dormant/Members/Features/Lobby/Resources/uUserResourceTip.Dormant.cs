public partial class uUserResourceTip
{
    /// <summary>
    /// A timer that is set is what marks an energy tip.
    /// </summary>
    public bool IsEnergyTip => timer_ != null;
}
