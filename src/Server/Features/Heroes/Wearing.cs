/*
 * Moves equipment between the bag and a hero's places, and sets costumes. Wearer, InBag and
 * PlaceOf turn the ids of a request into things the player has, or refuse; PutOn, TakeOff and
 * Dress build on them. A piece is either in Equipment or in one place of Gears, and both moves
 * must keep it so. Costumes aren't moved: the hero just notes the item's id.
 */
namespace Server.Features;

/// <summary>What a hero wears: equipment from the bag, and costumes.</summary>
internal sealed class Wearing : Feature
{
    protected override void Open()
    {
        On<EquipItemEquipReq>(PutOn);
        On<EquipItemUnequipReq>(TakeOff);
        On<HeroSkinReq>(Dress);
        On<EquipUnSealingReq>((p, r) =>
        {
            var piece = InBag(p, r.SerialId);
            Require(piece.Seal, ResultCode.ProcessedAlready);
            piece.Seal = false;
            return new EquipUnSealingResp { SerialId = r.SerialId };
        });
    }

    /// <summary>
    /// Looks through the bag alone, so a piece that a hero wears can't be put on another or
    /// unsealed.
    /// </summary>
    private static EquipItem InBag(Player player, long serial) => player.Equipment.Find(piece => piece.Serial == serial) ?? throw Refuse(ResultCode.ErrEquipData);

    private static Hero Wearer(Player player, long heroId)
    {
        var hero = player.Hero(heroId) ?? throw Refuse(ResultCode.ErrHeroUnit);
        Require(!hero.Seal, ResultCode.ErrSealed);
        Require(UnitTable.GetData(hero.Unit).eBattleType.IsFighter());
        return hero;
    }

    /// <summary>
    /// The index in WearRules.Slots is also the index in Gears. IndexOf gives -1 for an unknown
    /// slot, which is refused here before it can be used as an index.
    /// </summary>
    private static int PlaceOf(short slot)
    {
        int place = Array.IndexOf(WearRules.Slots, (ItemSubType)slot);
        Require(place >= 0, ResultCode.ErrGearPos);
        return place;
    }

    private static EquipItemEquipResp PutOn(Player player, EquipItemEquipReq request)
    {
        var (hero, piece, place) = (Wearer(player, request.HeroId), InBag(player, request.Serial), PlaceOf(request.EquipType));
        var item = ItemTable.GetData(piece.Id);
        Require(item.SubType == request.EquipType, ResultCode.ErrGearPos);
        Require(!piece.Seal, ResultCode.ErrSealed);
        Require(ItemRules.EquipRowOf(item) is { } row && WearRules.Fits(row, UnitTable.GetData(hero.Unit)), ResultCode.InsufficientUnitBattleType);
        Require(hero.Evolve >= piece.Evolve, ResultCode.InsufficientHeroEvolve);

        // The old piece must be remembered before its place is overwritten; it goes back to the
        // bag and into the answer, and is null if the place was empty.
        var before = hero.Gears![place];
        player.Equipment.RemoveAll(other => other.Serial == piece.Serial);
        if (before is not null) player.Equipment.Add(before);
        hero.Gears[place] = piece;
        return new() { HeroId = hero.HeroId, EquipType = request.EquipType, Equipped = piece, Unequipped = before };
    }

    private static EquipItemUnequipResp TakeOff(Player player, EquipItemUnequipReq request)
    {
        var (hero, place) = (Wearer(player, request.HeroId), PlaceOf(request.EquipType));
        var piece = hero.Gears![place];
        // An empty place gives null, which equals no serial, so past this line the piece exists.
        Require(piece?.Serial == request.Serial, ResultCode.ErrEquipData);
        hero.Gears[place] = null!;
        player.Equipment.Add(piece!);
        return new() { HeroId = hero.HeroId, EquipType = request.EquipType, EquipItem = piece };
    }

    /// <summary>The request names the costume as an item, or 0 for the hero's own look.</summary>
    private static HeroSkinResp Dress(Player player, HeroSkinReq request)
    {
        var hero = Wearer(player, request.HeroId);
        var unit = UnitTable.GetData(hero.Unit);
        if (request.Skin != 0)
        {
            Require(ItemTable.table_.FindData(request.Skin)?.eItemType == ItemType.Skin, ResultCode.ErrItemType);
            // Owning the costume is enough: it isn't used up, and several heroes that it fits may
            // wear it.
            Require(player.Count(request.Skin) > 0, ResultCode.InsufficientItem);
            int madeFor = UnitSkinTable.GetData(ItemTable.GetData(request.Skin).TypeValue).Unit;
            // A costume made for the group's unit fits the other units of that group, except
            // awakened ones, which need one made for exactly them.
            Require(madeFor == unit.Index || (unit.eSubType != SubType.Awake && madeFor == unit.Group), ResultCode.InsufficientUnitOnly);
            Require(request.Skin != unit.EvolveSkin || hero.Evolve >= HeroRules.MaxEvolve, ResultCode.InsufficientHeroEvolve);
            Require(request.Skin != unit.RankSkin || hero.Rank >= HeroRules.MaxRank, ResultCode.InsufficientHeroRank);
        }
        hero.Skin = request.Skin;
        Profiles.ShowLook(player, hero);
        return new() { HeroId = hero.HeroId, Skin = request.Skin };
    }
}
