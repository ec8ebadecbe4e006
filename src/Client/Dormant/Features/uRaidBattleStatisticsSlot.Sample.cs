public partial class uRaidBattleStatisticsSlot : ISample
{
    /// <summary>
    /// Init drops the fraction, so this row shows 41.
    /// </summary>
    void ISample.Fill() => Init(new() { UserProfile = Qel.Logics.User.instance.Profile, BattlePower = 12_400 }, 41.5f, true);
}
