using Qel.Shared;
using Server.Lobby;
using Server.Players;

namespace Server.Features;

/// <summary>
/// Stored parties. All contents share them and know each by its place, so the type of a request only says for which one it
/// was changed. Only the player's own heroes get into a party, each once.
/// </summary>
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
            Party(p, r.Index).Name = r.Name;
            p.Changed = true;
        });
    }

    private static void Save(Player player, HeroPartySaveReq request)
    {
        var heroes = request.Heroes ?? [];
        var placed = heroes.Where(h => h > 0).ToList();
        if (heroes.Count > Slots || placed.Distinct().Count() != placed.Count || placed.Any(h => player.Hero(h) is null))
            throw new RefusedException(ResultCode.InvalidParameter);
        if (request.SpiritId > 0 && player.Spirits.All(s => s.SpiritId != request.SpiritId)) throw new RefusedException(ResultCode.NoSpiritCard);
        var party = Party(player, request.Index);
        party.Heroes = [.. heroes, .. Enumerable.Repeat(0L, Slots - heroes.Count)];
        (party.SpiritId, party.Mastery) = (request.SpiritId, request.Mastery);
        player.Changed = true;
    }

    private static HeroParty Party(Player player, byte index) =>
        player.Parties.ElementAtOrDefault(index) ?? throw new RefusedException(ResultCode.NotFoundKey);
}
