public partial class uRaidList_BossInfo : ISample
{
    /// <summary>
    /// Shows an ordinary raid, with no backdrop behind it.
    /// </summary>
    void ISample.Fill() => Init(false, false);
}
