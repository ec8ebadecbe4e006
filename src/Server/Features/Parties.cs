using Qel.Shared;
using Server.Lobby;
using Server.Players;

namespace Server.Features;

/// <summary>Stored parties. Only the player's own heroes get into one, each once.</summary>
internal sealed class Parties : IFeature
{
    private const int Slots = 9;

    public void Open(Desk desk)
    {
        desk.On<HeroPartyListReq>((p, _) => new HeroPartyListResp { Result = true, HeroPartyList = p.Parties, ContentsPartyList = p.ContentsParties });
        desk.On<HeroPartySaveReq, HeroPartySaveResp>(Save);
        desk.On<HeroPartyNameSaveReq, HeroPartyNameSaveResp>((p, r) =>
        {
            if (!UserSuppliedNames.IsValidSlotName(r.Name)) throw new RefusedException(ResultCode.InvalidParameter);
            Party(p, r.Type, r.Index).Name = r.Name;
            p.Changed = true;
        });
        desk.On<HeroPartyDismissReq, HeroPartyDismissResp>((p, r) => p.Changed |= p.Parties.RemoveAll(x => x.Type == r.Type && x.Index == r.Index) > 0);
    }

    private static void Save(Player player, HeroPartySaveReq request)
    {
        var heroes = request.Heroes ?? [];
        var placed = heroes.Where(h => h > 0).ToList();
        if (heroes.Count > Slots || placed.Distinct().Count() != placed.Count || placed.Any(h => player.Hero(h) is null))
            throw new RefusedException(ResultCode.InvalidParameter);
        if (request.SpiritId > 0 && player.Spirits.All(s => s.SpiritId != request.SpiritId)) throw new RefusedException(ResultCode.NoSpiritCard);
        var party = player.Parties.Find(x => x.Type == request.Type && x.Index == request.Index);
        if (party is null) player.Parties.Add(party = new HeroParty { Type = request.Type, Index = request.Index });
        (party.Heroes, party.SpiritId, party.Mastery) = (heroes, request.SpiritId, request.Mastery);
        player.Changed = true;
    }

    private static HeroParty Party(Player player, byte type, byte index) =>
        player.Parties.Find(x => x.Type == type && x.Index == index) ?? throw new RefusedException(ResultCode.NotFoundKey);
}
