/*
 * Passes formation changes and hero removal on to the party at partyIndex, skipping an index
 * without one. Subclasses can override both.
 */
namespace Qel.Objects;

public partial class GroupParty
{
    public virtual bool ChangeFormation(long heroId, int slot, byte partyIndex)
    {
        GetParty(partyIndex)?.ChangeFormation(heroId, slot);
        return true;
    }

    public virtual void RemoveHero(long heroId, byte partyIndex) => GetParty(partyIndex)?.RemoveHero(heroId);
}
