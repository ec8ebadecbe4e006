namespace Server.Features;

/// <summary>
/// Stored parties. All contents share them and know each by its place, so the type of a request only says for which one it
/// was changed. Only the player's own heroes get into a party, each once.
/// </summary>
internal sealed class Parties : Feature
{
    private const int Slots = 9;

    protected override void Open()
    {
        On<HeroPartyListReq>((p, _) => new HeroPartyListResp { HeroPartyList = p.Parties, ContentsPartyList = p.ContentsParties });
        On<HeroPartySaveReq, HeroPartySaveResp>(Save);
        On<HeroPartyNameSaveReq, HeroPartyNameSaveResp>((p, r) =>
        {
            if (!UserSuppliedNames.IsValidSlotName(r.Name)) throw Refuse(ResultCode.InvalidParameter);
            Party(p, r.Index).Name = r.Name;
        });
    }

    private static void Save(Player player, HeroPartySaveReq request)
    {
        var heroes = request.Heroes ?? [];
        var placed = heroes.Where(h => h > 0).ToList();
        if (heroes.Count > Slots || placed.Distinct().Count() != placed.Count || placed.Any(h => player.Hero(h) is null))
            throw Refuse(ResultCode.InvalidParameter);
        if (request.SpiritId > 0 && player.Spirits.All(s => s.SpiritId != request.SpiritId)) throw Refuse(ResultCode.NoSpiritCard);
        var party = Party(player, request.Index);
        party.Heroes = [.. heroes, .. Enumerable.Repeat(0L, Slots - heroes.Count)];
        (party.SpiritId, party.Mastery) = (request.SpiritId, request.Mastery);
    }

    private static HeroParty Party(Player player, byte index) =>
        player.Parties.ElementAtOrDefault(index) ?? throw Refuse(ResultCode.NotFoundKey);
}
