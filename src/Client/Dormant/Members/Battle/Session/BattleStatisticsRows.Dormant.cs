public partial class BattleStatisticsRow
{
    /// <summary>
    /// Empties the collection in place, so the same object is filled again afterwards.
    /// </summary>
    public void ClearTypeMax() => dicTypeMax.Clear();
}
