public partial class BattleStatistic
{
    /// <summary>
    /// Reads OwnerID at each call, so nothing is stored twice.
    /// </summary>
    public long GetOwner() => OwnerID;
}
