/*
 * Pairs drawn things with the way they are presented: one default and separate lists for heroes,
 * equipment and mythic heroes, each entry joining a GachaItem to a GachaDirecting.
 */
namespace DesignConfig;

/// <summary>How the summon presentation treats what is drawn.</summary>
public sealed class GachaConfig : ConfigAsset<GachaConfig>
{
    public GachaDirecting defaultGachaDirecting = new();
    /// <summary>
    /// Empty until JSON adds entries, as are the two lists below, which leaves only
    /// defaultGachaDirecting.
    /// </summary>
    public List<GachaItemDirecting> gachaHeroDirecting = [];
    public List<GachaItemDirecting> gachaEquipDirecting = [];
    public List<GachaItemDirecting> gachaMythicHeroDirecting = [];

    public sealed class GachaItem
    {
        public int Tier;
        public int Grade;
        public bool IsAwake;
        public bool IsPrivate;
        public bool IsOnly;
    }

    public sealed class GachaDirecting
    {
        public eGachaCardColor CutsceneCardColor;
        public eGachaCardColor SpreadCardBackColor;
        public bool IsGoldEffect;
        public bool IsSelectEffect;
    }

    public sealed class GachaItemDirecting
    {
        /// <summary>
        /// Null when an entry in JSON leaves it out, and the same goes for Directing, so readers
        /// have to check both.
        /// </summary>
        public GachaItem? Item;
        public GachaDirecting? Directing;
    }
}
