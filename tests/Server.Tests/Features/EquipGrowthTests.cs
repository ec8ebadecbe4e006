/*
 * Tests how equipment grows: levelling with materials, reforging, transcending and combining two
 * pieces into one. Own places a piece in the bag in any wanted state by writing its fields
 * directly, and Piece finds it again by serial. The tests then send the request and compare the
 * reply, the piece and the gold left with fixed numbers or with the rule tables. The last test
 * needs no player at all and checks the tables against the rules of the combine screen.
 */
using Qel.Consts;

namespace Server.Tests.Features;

public class EquipGrowthTests : ServerWorld
{
    private const int Dagger = 20101, Sword = 20301, Mail = 20306, FineSword = 20801, Ore = 1301, Keepsake = 21101, Whetstone = 1401;
    private const int LowStone = 13131, TopStone = 13134, StoneForSword = 13133;

    /// <summary>
    /// One fixed sum of gold for each test, so that a cost can be read off as the difference from
    /// 9,000,000.
    /// </summary>
    public EquipGrowthTests() => Me.User.GameMoney = 9_000_000;

    /// <summary>
    /// The upgrade is written straight to the granted piece, past the rules and without cost. The
    /// optional action runs last, so it can override the upgrade, as GrowFully does.
    /// </summary>
    private long Own(int code, int upgrade = 0, Action<EquipItem>? more = null)
    {
        long serial = Me.Grant(code, 1, Reason.None).EquipItems![0].Serial;
        Piece(serial).Upgrade = upgrade;
        more?.Invoke(Piece(serial));
        return serial;
    }

    /// <summary>
    /// Looks only through the bag and throws if the serial is not there, as for a piece that has
    /// been worn or used up.
    /// </summary>
    private EquipItem Piece(long serial) => Me.Equipment.Single(piece => piece.Serial == serial);

    private static void GrowFully(EquipItem piece) =>
        (piece.WValue, piece.Upgrade, piece.RandomStatus1, piece.RandomStatus2, piece.RandomStatus3, piece.RandomStatus4, piece.RandomStatus5) = (6, 25, 15, 15, 15, 10, 10);

    [Fact]
    public void A_worn_piece_is_levelled_for_gold_by_the_stars_of_its_materials_and_no_further_than_its_cap()
    {
        long target = Own(Dagger), hero = Me.Heroes[0].HeroId;
        // GiveUp moves the piece out of the bag and into the hero's gear. From here on it is
        // reached through HeroId, and its state is read from the replies and not through Piece.
        Me.Heroes[0].Gears = Me.GiveUp([target]);
        var first = Ask<EquipItemExpResp>(new EquipItemExpReq { HeroId = hero, TargetSerial = target, MaterialItems = [Own(Dagger), Own(Sword)] });
        Assert.Equal((300, 2, 750, 9_000_000 - 750L), (first.Exp, first.Upgrade, first.Cost, Me.Count(ItemCode.Gold)));

        var last = Ask<EquipItemExpResp>(new EquipItemExpReq { HeroId = hero, TargetSerial = target, MaterialItems = [.. Enumerable.Range(0, 9).Select(_ => Own(Ore))] });
        // Nine pieces of ore are worth more than the way to the cap: the level stops at 10 and the
        // experience at the total for that level, with no surplus kept. One more piece is then
        // refused.
        Assert.Equal((10, EquipUpgradeRules.ExpBelow(EquipUpgradeType.HeroEquip_Upgrade, 10, 1, 1)), (last.Upgrade, last.Exp));
        Assert.Equal(ResultCode.MaxOver, Refused(new EquipItemExpReq { HeroId = hero, TargetSerial = target, MaterialItems = [Own(Ore)] }));
    }

    [Fact]
    public void What_the_screens_would_not_offer_is_refused_and_costs_nothing()
    {
        long sword = Own(Sword), twin = Own(Sword), fine = Own(FineSword, 10), capped = Own(Sword, 10), low = Own(LowStone), top = Own(TopStone);
        Me.Grant(Whetstone, 50, Reason.None);
        EquipItemExpReq Feed(long target, params long[] materials) => new() { TargetSerial = target, MaterialItems = [.. materials] };
        EquipItemReforgeReq Reforge(long target, long material, sbyte option) => new() { TargetSerial = target, MaterialItem = material, OptionIndex = option };
        EquipItemTranscendenceReq Transcend(long target, long material) => new() { TargetSerial = target, MaterialItem = material };
        EquipItemCombineReq Combine(CombineType type, long one, long other) => new() { CombineType = (short)type, EquipItemId1 = one, EquipItemId2 = other };
        // The groups follow the local functions above. Feeding fails without material, with the
        // target itself, with one serial twice, with a piece of another kind, or with a locked
        // material or sealed target. Reforging a sword fails for options 0 and 3, with the wrong
        // stone, or once the option has reached 10. Transcending needs two pieces of the same
        // code, both levelled to 10, and is closed to the plain sword. Combining fails for a piece
        // with itself, for unequal or unlevelled pairs, and for a type that is not about
        // equipment.
        Request[] requests =
        [
            Feed(sword), Feed(sword, sword), Feed(sword, twin, twin), Feed(sword, Own(Mail)), Feed(sword, Own(Sword, 0, static piece => piece.Lock = true)),
            Feed(Own(Sword, 0, static piece => piece.Seal = true), twin),
            Reforge(sword, twin, 0), Reforge(sword, twin, 3), Reforge(sword, low, 1), Reforge(Own(Sword, 0, static piece => piece.RandomStatus1 = 10), twin, 1),
            Transcend(capped, Own(Sword, 10)), Transcend(fine, Own(FineSword, 9)), Transcend(Own(FineSword, 9), fine), Transcend(fine, Own(FineSword + 1, 10)),
            Combine(CombineType.EquipEvolve, capped, capped), Combine(CombineType.EquipEvolve, capped, twin), Combine(CombineType.EquipStar, capped, fine),
            Combine(CombineType.EquipReforgeEvolve, capped, Own(Sword, 10)), Combine(CombineType.EquipReforgeEvolve, top, low),
            Combine(CombineType.EquipReforgeStar, low, top), Combine(CombineType.EquipStar, low, Own(LowStone)),
            Combine(CombineType.EquipEvolve, Own(Sword, 10, Finish), Own(Sword, 10, Finish)), Combine(CombineType.EquipStar, fine, Own(FineSword, 10)),
            Combine(CombineType.EquipStar, Own(Keepsake, 10), Own(Keepsake, 10)),
            Combine(CombineType.M_EquipUpgrade, fine, Own(FineSword)), Combine(CombineType.HeroTier, capped, Own(Sword, 10)),
        ];
        static void Finish(EquipItem piece) => piece.Evolve = ItemConst.MaxEvolve;
        // Counted only after the array is built, because the Own calls inside it run at once and
        // add pieces of their own.
        int pieces = Me.Equipment.Count;
        Assert.All(requests, request => Refused(request));
        Assert.Equal((pieces, 9_000_000L), (Me.Equipment.Count, Me.Count(ItemCode.Gold)));
    }

    [Fact]
    public void A_reforge_adds_a_level_and_a_transcend_a_step_for_the_rows_of_the_state_before()
    {
        long sword = Own(Sword), fine = Own(FineSword, 10);
        var reforged = Ask<EquipItemReforgeResp>(new EquipItemReforgeReq { TargetSerial = sword, MaterialItem = Own(StoneForSword), OptionIndex = 2 });
        // An untouched piece starts with its options at 1. Reforging option 2 raises that one to 2
        // and leaves the first at 1.
        Assert.Equal((2, 1, 2), (reforged.Level, Piece(sword).RandomStatus1, Piece(sword).RandomStatus2));
        Assert.Equal(HeroRules.GrowthRow(GrowthType.Reforge, BattleType.None, 2, 3)!.ItemCount1, reforged.Cost);

        Me.Grant(Whetstone, 3, Reason.None);
        var transcended = Ask<EquipItemTranscendenceResp>(new EquipItemTranscendenceReq { TargetSerial = fine, MaterialItem = Own(FineSword, 10) });
        // Two of the three whetstones are used for the first step, along with 50,000 gold and the
        // second piece.
        Assert.Equal((1, 1, 50_000, 1L), (transcended.Transcendence, Piece(fine).WValue, transcended.Cost, Me.Count(Whetstone)));
    }

    /// <summary>
    /// The rows show what each type raises. For the sword, EquipEvolve gives 4 stars at tier 3,
    /// while EquipStar keeps 3 stars and gives tier 4; both cost 27,000. The result has to be of
    /// the same kind as the two pieces, which are both used up.
    /// </summary>
    [Theory]
    [InlineData(CombineType.EquipEvolve, Sword, 4, 3, 27_000)]
    [InlineData(CombineType.EquipStar, Sword, 3, 4, 27_000)]
    [InlineData(CombineType.EquipEvolve, Keepsake, 6, 5, 75_000)]
    [InlineData(CombineType.EquipReforgeStar, LowStone, 3, 2, 6000)]
    [InlineData(CombineType.EquipReforgeEvolve, TopStone, 4, 4, 6000)]
    [InlineData(CombineType.M_EquipUpgrade, FineSword, 6, 7, 1_200_000)]
    public void A_combine_gives_the_stars_of_its_preview(CombineType type, int code, int stars, int tier, int gold)
    {
        // Stones are combined as they are, while gear must be at its highest upgrade first.
        int upgrade = code is LowStone or TopStone ? 0 : ItemConst.MaxUpgrade;
        // For M_EquipUpgrade only the first piece is grown fully; the second is consumed at the
        // ordinary maximum.
        long one = Own(code, upgrade, type == CombineType.M_EquipUpgrade ? GrowFully : null), other = Own(code, upgrade);
        var made = Ask<EquipItemCombineResp>(new EquipItemCombineReq { CombineType = (short)type, EquipItemId1 = one, EquipItemId2 = other }).Rewards!.EquipItems!.Single();
        var facts = PieceFacts.Of(made)!.Value;
        Assert.Equal((stars, tier, ItemTable.GetData(code).eSubType, 9_000_000L - gold), (facts.Evolve, facts.Tier, facts.Kind, Me.Count(ItemCode.Gold)));
        Assert.DoesNotContain(Me.Equipment, piece => piece.Serial == one || piece.Serial == other);
    }

    [Fact]
    public void Every_pair_that_the_combine_screen_accepts_has_a_recipe_and_a_price()
    {
        foreach (var row in EquipItemTable.table_.Values.Where(static row => row.Index > 0))
            foreach (var mode in (CombineType[])[CombineType.EquipEvolve, CombineType.EquipStar])
            {
                // Each table row is turned into a fully levelled piece and paired with itself, the
                // simplest pair the screen could accept.
                var piece = PieceFacts.Of(new() { Id = row.Index, Evolve = row.ItemGrade, Upgrade = ItemConst.MaxUpgrade })!.Value;
                // Passes over what the screen would not take: kinds without a slot, pieces that
                // are no candidates, and pairs that fail as target or material. A check result of
                // 0 means accepted.
                if (!ItemRules.IsSlot(ItemRules.SlotOf(piece.Kind)) || !EquipCombineRules.IsCandidate(mode, null, piece)
                    || EquipCombineRules.CheckTarget(mode, piece) != 0 || EquipCombineRules.CheckMaterial(mode, piece, piece) != 0) continue;
                var type = EquipCombineRules.TypeFor(mode, piece);
                // A pair that gets this far needs both a recipe and a cost row for its stars; the
                // message names the type and row that lack one.
                Assert.True(EquipCombineRules.Recipe(type, piece) is not null && EquipCombineRules.CostRow(type, piece.Evolve) is not null, $"{type} of {row.Index}");
            }
    }
}
