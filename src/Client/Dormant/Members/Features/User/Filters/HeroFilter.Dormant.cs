public partial class HeroFilter
{
    /// <summary>
    /// The save key of the hero viewer's filter; DeleteFilterKey has to list it too, or the saved
    /// filter would outlast a reset.
    /// </summary>
    public const string HeroViewerFilterKey = "HeroViewer";
    /// <summary>
    /// Each property is a view of one place in filter_, so a change through GetFilterKeyList shows
    /// here as well.
    /// </summary>
    public int BattleTypeFilter { get => filter_[battleTypeID]; set => filter_[battleTypeID] = value; }
    public int EvolveFilter { get => filter_[evolveID]; set => filter_[evolveID] = value; }
    public int TierFilter { get => filter_[tierID]; set => filter_[tierID] = value; }
    public int RankFilter { get => filter_[rankID]; set => filter_[rankID] = value; }
    public void SetHeroFilter(HeroFilter other) => Copy(other);

    public static void DeleteFilterKey()
    {
        // Deletes saved filters only. A new filter key must be added to this list to be cleared
        // with the rest.
        foreach (string key in (ReadOnlySpan<string>)[HeroDetailFilterKey, HeroViewerFilterKey, TeamEditFilterKey,
            HeroLevelUpMaterialFilterKey, HeroDisassembleMaterialFilterKey_]) DeleteSaveInfo(key);
    }
}
