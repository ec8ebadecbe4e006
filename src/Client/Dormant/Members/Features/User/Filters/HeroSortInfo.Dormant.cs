public partial class HeroSortInfo
{
    public static void DeleteSortKey()
    {
        // Field and direction are saved under separate keys, so both must go.
        QelPlayerPrefs.DeleteKey(sortKey_);
        QelPlayerPrefs.DeleteKey(sortDescendKey_);
    }
}
