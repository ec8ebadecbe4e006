/*
 * Lists, saves, names and sells a player's presets, and records which one a party type uses.
 * Lookups and choices go through the extensions in Presets, which refuse an index that isn't
 * there, and a line-up must pass CheckParty before it is written. Buying checks the limit, the
 * step, the table row and the level before it takes payment and adds the preset.
 */
namespace Server.Features;

/// <summary>The presets. All contents share them and know each by its place; each party type remembers which one it uses.</summary>
internal sealed class Parties : Feature
{
    protected override void Open()
    {
        On<HeroPartyListReq>(static (p, _) => new HeroPartyListResp
        {
            HeroPartyList = p.Parties,
            // The client can't choose for a type that it hasn't heard of.
            ContentsPartyList = [.. Enumerable.Range(0, PartyType.Max).Select(type => new PartyContentsIndex { PType = (byte)type, PIndex = p.PartyFor((byte)type).Index })],
        });
        On<HeroPartySaveReq, HeroPartySaveResp>(Save);
        On<HeroPartyNameSaveReq, HeroPartyNameSaveResp>(static (p, r) =>
        {
            Require(UserSuppliedNames.IsValidSlotName(r.Name), ResultCode.InvalidParameter);
            p.Preset(r.Index).Name = r.Name;
        });
        On<BattleArraySelectReq>(static (p, r) => new BattleArraySelectResp { PartyType = r.PartyType, PartyIndex = p.ChooseParty(r.PartyType, r.PartyIndex).Index });
        On<HeroPartyDisplayReq, HeroPartyDisplayResp>(static (p, r) => p.ChooseParty(PartyType.Common, r.Index));
        On<PartySetAddReq>(Buy);
    }

    private static void Save(Player player, HeroPartySaveReq request)
    {
        var party = player.Preset(request.Index);
        player.CheckParty(request.Heroes ?? [], request.SpiritId, request.Mastery);
        // Filled up with empty slots and cut to Slots, so the stored length doesn't depend on the
        // client: with nine slots, five entries get four empty ones.
        party.Heroes = [.. request.Heroes!.Concat(PartyRules.EmptySlots()).Take(PartyRules.Slots)];
        (party.SpiritId, party.Mastery) = (request.SpiritId, request.Mastery);
    }

    private static PartySetAddResp Buy(Player player, PartySetAddReq request)
    {
        int count = player.Parties.Count, step = PartyRules.PriceStep(count);
        Require(count < PartyRules.MaxPresets, ResultCode.MaxOver);
        // The client names the step after the one that sets the price: when PriceStep gives 2 it
        // must send 3, and pays by the row of step 2.
        Require(request.PartySetStep == step + 1, ResultCode.InvalidParameter);
        var price = ExpansionTable.table_.Values.FirstOrDefault(row => row.eExpansionType == ExpansionType.TeamSet && row.Step == step) ?? throw Refuse(ResultCode.MaxOver);
        // Addslot serves here as the lowest profile level that may buy the step.
        Require(player.Profile.Level >= price.Addslot, ResultCode.InsufficientUserLevel);
        player.Pay(price.ItemIndex, price.ItemCount, Reason.PartySetAdd);
        // A leader who can't fight leaves his place to somebody who can.
        var first = player.Heroes.OrderBy(hero => hero.HeroId != player.Profile.HeroId).Where(Presets.CanFight).Take(1);
        // False sorts before true, so the leader is tried first and the rest keep their order. If
        // nobody can fight, the preset starts out empty.
        player.AddPreset(first);
        return new() { PartySetStep = request.PartySetStep, Cost = price.ItemCount };
    }
}
