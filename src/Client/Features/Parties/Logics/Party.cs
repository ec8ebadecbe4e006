using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("parties")]
public class Party : BaseLogic<Party>
{
    [Pending("parties")]
    public List<long> GetPartyHeroes(DungeonType dungeonType)
    {
        Pending.Note();
        return [];
    }

    [Pending("parties")]
    public void SetPartyList(List<HeroParty>? list) => Pending.Note();

    [Pending("parties")]
    public void SetContentsPartyIndex(List<PartyContentsIndex>? list) => Pending.Note();
}
