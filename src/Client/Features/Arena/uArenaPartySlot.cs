/*
 * Draws an empty panel of fixed height; SetParty only calls Pending.Note and reads none of its
 * arguments.
 */
using Host;
using Qel.Shared;

[Pending("a deck in the grand arena")]
public class uArenaPartySlot : QelScenelet, ILook
{
    Box ILook.Look() => Kit.Panel().Height(76);

    [Pending("a deck in the grand arena")]
    public void SetParty(GrandArenaPartyInfo? party, List<long>? hiddenHeroes, List<long>? hiddenHeroesPaid) => Pending.Note();
}
