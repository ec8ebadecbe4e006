/*
 * Sets both parts of the key in place; as it is a struct, other copies keep their values.
 */
namespace QelNotify;

public partial record struct HeroTierKey
{
    public void SetKey(sbyte tier, short subtype)
    {
        heroTier_ = tier;
        heroSubType_ = subtype;
    }
}
