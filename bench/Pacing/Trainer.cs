/*
 * Spends what the player owns on his party, through requests to the seat that each cost playing
 * time. Train first settles who is in the party, then takes the members from the weakest to the
 * strongest through ranks, levels, stars, skills and gear, and polishes the gear last. Heroes are
 * passed on by id and looked up again, because a record is out of date after a request. Steps that
 * may be refused go through Try and simply have no effect then, while those sent with Ask throw.
 */
using Qel.Shared;
using Server;
using Server.Features;

namespace Qel.Bench.Pacing;

/// <summary>Keeps the strongest hero of each class in the party and raises these five. The numbers beside the requests are seconds.</summary>
internal sealed class Trainer(Seat seat, Diary diary)
{
    private Player Me => seat.Me;

    private List<Hero> Party => Me.Members(Me.Preset(0));

    /// <summary>
    /// Counts the heroes as they are, gear included, unlike BarePower, by which they are ranked.
    /// </summary>
    public int Power => (int)Party.Sum(static hero => StatusCalculator.Of(hero)[StatusType.BattlePower]);

    /// <summary>What those who are at their highest level lack for the next star, the weakest's first.</summary>
    public List<int> Lacking => [.. Party.OrderBy(BarePower).SelectMany(NextStar).Where(cost => Me.Count(cost.Code) < cost.Count).Select(static cost => cost.Code)];

    public override string ToString() => string.Join(' ', Party.Select(static hero => $"{hero.Unit}:{hero.Evolve}*{hero.Level}"));

    public void Train()
    {
        ChooseParty();
        // The ids are listed before the first request, so the order stays that of the start even
        // when a raised hero overtakes another.
        foreach (long id in Party.OrderBy(BarePower).Select(static hero => hero.HeroId).ToList())
        {
            // The order matters: a star can be bought only at the level cap, which Feed may just
            // have reached, and a higher star lets Dress choose pieces of a higher one.
            RankUp(id);
            Feed(id);
            Evolve(id);
            RaiseSkills(id);
            foreach (var slot in WearRules.Slots) Dress(id, slot);
        }
        // Waits until all are dressed, because Polish uses up pieces from the same stock that
        // Dress chooses from.
        foreach (var hero in Party)
        foreach (var piece in hero.Gears!.OfType<EquipItem>()) Polish(hero.HeroId, piece);
    }

    /// <summary>
    /// Builds a bare copy from four values, so that gear does not favour those who already wear
    /// some when heroes are compared.
    /// </summary>
    private static float BarePower(Hero hero) =>
        StatusCalculator.Of(new Hero { Unit = hero.Unit, Level = hero.Level, Evolve = hero.Evolve, Rank = hero.Rank })[StatusType.BattlePower];

    /// <summary>
    /// Empty below the level cap, and also when there is no further growth row; callers take that
    /// as nothing to buy.
    /// </summary>
    private static List<Cost> NextStar(Hero hero) =>
        hero.IsAtLevelCap && HeroRules.GrowthRow(GrowthType.Evolution, hero.Row.eBattleType, hero.Evolve) is { } row ? Costs.Of(row) : [];

    /// <summary>Those whom no party needs; sealed heroes stay as they are.</summary>
    private IEnumerable<Hero> Spare => Me.Heroes.Where(hero => !hero.Seal && hero.HeroId != Me.Profile.HeroId && !Me.Preset(0).Heroes!.Contains(hero.HeroId));

    private void ChooseParty()
    {
        var slots = PartyRules.EmptySlots();
        foreach (var mates in Me.Heroes.Where(Presets.CanFight).GroupBy(static hero => hero.Row.eBattleType))
            PartyRules.Place(slots, mates.MaxBy(BarePower)!.HeroId, mates.Key);
        // Taken before the save, since Party reads preset 0, which the save overwrites. If nobody
        // leaves, the method ends without a request.
        var leaving = Party.FindAll(hero => !slots.Contains(hero.HeroId));
        if (leaving.Count == 0) return;
        for (byte preset = 0; preset < PartyRules.FreePresets; preset++) seat.Ask<HeroPartySaveResp>(new HeroPartySaveReq { Index = preset, Heroes = slots }, 10);
        foreach (var hero in leaving)
        foreach (var piece in hero.Gears!.OfType<EquipItem>())
            seat.Ask<EquipItemUnequipResp>(new EquipItemUnequipReq { HeroId = hero.HeroId, EquipType = (short)ItemTable.GetData(piece.Id).SubType, Serial = piece.Serial }, 2);
    }

    private void RankUp(long id)
    {
        var hero = Me.Hero(id)!;
        // Without a second hero of the same unit there is no rank to gain. Helpers may be fewer
        // than the rank asks for; the request is sent all the same, and a refusal costs no time.
        if (Spare.FirstOrDefault(other => other.Unit == hero.Unit) is not { } twin) return;
        var helpers = Spare.Where(other => other.HeroId != twin.HeroId && GrowthRules.HelpsToRank(hero.Row, other.Row)).Take(GrowthRules.HelpersForRank(hero.Rank));
        Raise(new HeroRankUpReq { HeroId = id, Materials = [twin.HeroId, .. helpers.Select(static helper => helper.HeroId)] }, 20);
    }

    /// <summary>With his share of the sprites and of the heroes who are no rarer than the commonest of the party and twin to none of it.</summary>
    private void Feed(long id)
    {
        var (party, type) = (Party, Me.Hero(id)!.Row.eBattleType);
        var food = Spare.Where(hero => hero.Row.eBattleType.IsLevelUpMaterial() || hero.Row.eBattleType.IsFighter()
            && hero.Row.Tier <= party.Min(static member => member.Row.Tier) && !party.Exists(member => member.Unit == hero.Unit));
        // Rounded up, and worked out anew for each hero from what is left: 11 pieces of food among
        // five give the first 3, and the 8 that remain give the next 2. With no food it is 0, and
        // no request is sent.
        int share = (food.Count() + party.Count - 1) / party.Count;
        // True sorts last, so descending order puts food of the hero's own type first.
        List<long> materials = [.. food.OrderByDescending(hero => GrowthRules.IsSameBattleType(type, hero.Row.eBattleType))
            .Take(Math.Min(share, GrowthRules.MostLevelUpMaterials)).Select(static hero => hero.HeroId)];
        if (materials.Count > 0) Raise(new HeroExpReq { HeroId = id, Materials = materials }, 20);
    }

    private void Evolve(long id)
    {
        var price = NextStar(Me.Hero(id)!);
        // Buying may fail. The evolve request is sent regardless, and its answer decides whether
        // the price was met.
        foreach (var cost in price) Procure(cost);
        if (price.Count > 0) Raise(new HeroEvolveReq { HeroId = id }, 20);
    }

    /// <summary>Composes it from smaller essences, or trades hero coins for it.</summary>
    private void Procure(Cost cost)
    {
        int lacking = (int)(cost.Count - Me.Count(cost.Code));
        if (lacking <= 0 || cost.Code == ItemCode.Gold) return;
        if (ContentsShopTable.table_.Values.FirstOrDefault(row => row.ItemIndex == cost.Code && row.BuyCost == ItemCode.HeroCoin) is { } goods)
            seat.Try(new ShopProductBuyReq { ShopType = (sbyte)goods.ShopType, ShopId = goods.Index, ProductId = cost.Code, BuyCount = 1 }, 15);
        else seat.Try(new ItemAssemblyReq { IsChaning = true, CombineType = (short)CombineType.EssenceCompose, CombineCount = lacking, TargetId = cost.Code }, 15);
    }

    private void RaiseSkills(long id)
    {
        // Asks for one level more of each skill the hero knows, so a skill rises by at most one
        // level in a call of Train.
        foreach (var (_, skill) in SkillPlaces.Of(Me.Hero(id)!.Row))
            if (skill > 0 && Me.Hero(id)!.Skills.GetSkill(skill) is { } known) Raise(new HeroSkillUpReq { HeroId = id, SkillId = skill, SkillLevel = known.Level + 1 }, 5);
    }

    private void Dress(long id, ItemSubType slot)
    {
        var hero = Me.Hero(id)!;
        // Gears has the same order as WearRules.Slots; an empty place is null, and then any
        // fitting piece is put on.
        var worn = hero.Gears![Array.IndexOf(WearRules.Slots, slot)];
        var best = Me.Equipment.Where(piece => !piece.Seal && piece.Evolve <= hero.Evolve && FactsOf(piece) is var facts && facts.Kind == slot && WearRules.Fits(facts.Row, hero.Row))
            .MaxBy(Worth);
        // Only a strictly better piece is worth the six seconds; equal ones would be swapped to
        // and fro.
        if (best is not null && (worn is null || Worth(best) > Worth(worn)))
            seat.Ask<EquipItemEquipResp>(new EquipItemEquipReq { HeroId = id, EquipType = (short)slot, Serial = best.Serial }, 6);
    }

    /// <summary>With the pieces of its kind that are no better.</summary>
    private void Polish(long id, EquipItem worn)
    {
        const int MostAtOnce = 5;
        List<long> scrap = [.. Me.Equipment.Where(piece => !piece.Seal && Worth(piece) <= Worth(worn) && EquipGrowthRules.Feeds(FactsOf(worn), FactsOf(piece)))
            .Take(MostAtOnce).Select(static piece => piece.Serial)];
        if (scrap.Count > 0) seat.Try(new EquipItemExpReq { HeroId = id, TargetSerial = worn.Serial, MaterialItems = scrap }, 12);
    }

    private static PieceFacts FactsOf(EquipItem piece) => PieceFacts.Of(piece)!.Value;

    /// <summary>
    /// Stars and tier weigh the same: two stars on tier 3 equal one star on tier 4.
    /// </summary>
    private static int Worth(EquipItem piece) => piece.Evolve + FactsOf(piece).Tier;

    /// <summary>
    /// The diary hears only of steps that were accepted.
    /// </summary>
    private void Raise(Request step, double seconds)
    {
        if (seat.Try(step, seconds)) diary.Raised();
    }
}
