/*
 * Checks the summons: which banners are on offer, what their stage shows, when one is free, and
 * what the player pays. Row fills the treasure table, and InitData of the shared DrawingManager
 * then groups the rows, so rows have to be there before it runs. Prizes need a second index, built
 * by InitRandomBoxGroupTables. The tests about free summons, payment and mileage work on state
 * that the server's answers or the settings bring in.
 */
using Host;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Player;

public class DrawingTests : PlayerWorld
{
    private static DrawingManager Summons => DrawingManager.instance!;

    /// <summary>
    /// A date of -1 leaves that side open. Every row allows one free summon, which the test of the
    /// next day relies on.
    /// </summary>
    private static void Row(int index, int banner, TreasureType type = TreasureType.Hero, ProbabilityValue chances = ProbabilityValue.Default,
        string begin = "-1", string end = "-1", LiveCheck live = LiveCheck.Live, int price = 9996) => TreasureTable.table_.AddData(index, new()
    {
        Index = index, TreasureName = banner, TreasureType = (short)type, ProbabilityValue = (short)chances, SummonSheduleBegin = begin, SummonSheduleEnd = end,
        LiveCheck = (short)live, FreeType = 1, FreeMax = 1, CostType = price,
    });

    [Fact]
    public void Banners_are_those_on_offer_now_whatever_their_chances()
    {
        Row(1, 100);
        Row(2, 100);
        Row(3, 200, chances: ProbabilityValue.ProbabilityUp);
        // The clock stands at noon: row 4 begins a second too late, and row 5 ends at this very
        // moment, which already counts as over.
        Row(4, 300, begin: "2024-05-15 12:00:01");
        Row(5, 400, end: "2024-05-15 12:00:00");
        Row(6, 500, live: LiveCheck.Close);
        Row(7, 600, TreasureType.Equip, begin: "2024-05-15 11:59:00", end: "2024-05-16");
        Summons.InitData();
        var usual = TreasureKey.GetTreaseureKey(TreasureType.Hero);
        // Rows 1 and 2 share banner 100, which is listed once.
        Assert.Equal([100, 200], Summons.GetTreasureGroups(usual)!);
        // A key made from the row with raised chances leads to the same banners as the usual key.
        Assert.Equal([100, 200], Summons.GetTreasureGroups(TreasureKey.MakeTreasureKey(TreasureTable.GetData(3)))!);
        Assert.Equal([600], Summons.GetTreasureGroups(TreasureKey.GetTreaseureKey(TreasureType.Equip))!);
        // A position outside the list is drawn to its nearest end: -3 gives the first banner,
        // whose first row is 1, and 5 gives the last, row 3.
        Assert.Equal((1, 3, 0), (Qel.Helpers.ContentHelper.GetTreasureTable(usual, -3)?.Index, Qel.Helpers.ContentHelper.GetTreasureTable(usual, 5)?.Index,
            Qel.Helpers.ContentHelper.GetBannerGroupIndex(usual, 100)));
    }

    [Fact]
    public void The_set_stages_follow_the_banner_and_stay_for_one_with_raised_chances()
    {
        var place = new SceneObject("place");
        // The place stays inactive while the view is built, so that it does not wake up before its
        // fields are filled.
        place.SetActive(false);
        var view = place.AddComponent<SGachaView>();
        // Each public field for a scene object gets an empty one with the field's name, in place
        // of a prefab.
        foreach (var field in typeof(SGachaView).GetFields().Where(static field => field.FieldType == typeof(SceneObject)))
            field.SetValue(view, new SceneObject(field.Name));
        place.SetActive(true);
        Assert.False(view.heroGachaObject_.ActiveSelf);
        Row(1, 100, TreasureType.SealHero);
        Row(2, 200, TreasureType.Equip);
        Row(3, 300, TreasureType.ProbUpHero);
        Summons.InitData();

        Choose(TreasureType.SealHero);
        Assert.Equal((true, false, true), (view.heroGachaObject_.ActiveSelf, view.heroGachaHero_.ActiveSelf, view.heroGachaHero_Seal_.ActiveSelf));
        Choose(TreasureType.Equip);
        Choose(TreasureType.ProbUpHero);
        // The kind with raised chances has no set of its own, so the equipment stage chosen before
        // it stays.
        Assert.Equal((false, true), (view.heroGachaObject_.ActiveSelf, view.equipItemGachaObject_.ActiveSelf));
        Assert.Equal((true, false), (view.equipItemGachaHero_.ActiveSelf, view.equipItemGachaHero_Seal_.ActiveSelf));

        static void Choose(TreasureType kind)
        {
            // The choice comes before the broadcast, because the view looks at the selected kind
            // when it is notified.
            Summons.SelectDrawingType(kind);
            GachaNotify.BroadCast(GachaNotify.eNotify.SelectBanner, static _ => { });
        }
    }

    [Fact]
    public void The_picture_of_a_summon_shows_the_best_of_each_role()
    {
        Row(1, 100);
        // The prizes hang on a chain: the treasure links to box 7, the box names group 7, and the
        // group's rows name the units.
        TreasureTable.GetData(1).LinkIndex = 7;
        RandomBoxTable.table_.AddData(7, new() { Index = 7, GroupID = 7 });
        foreach (var (unit, tier, role) in ((int, sbyte, short)[])[(11, 2, 1), (12, 3, 1), (13, 4, 2)])
        {
            UnitTable.table_.AddData(unit, new() { Index = unit, Tier = tier, BattleType = role, DevStep = (short)DevStep.Showcase });
            RandomBoxGroupTable.table_.AddData(unit,
                new() { Index = unit, GroupID = 7, TableType = (short)TableType.UnitTable, TableIndex = unit, Probability = 1 });
        }
        Qel.Logics.Item.instance.InitRandomBoxGroupTables();
        Summons.InitData();
        // Units 11 and 12 share role 1, and tier 3 beats tier 2. Unit 13 is alone in role 2.
        Assert.Equal([12, 13], SummonPrizes.HeroesOf(TreasureType.Hero).Select(static hero => hero.Index));
    }

    [Fact]
    public void Each_treasure_on_the_stage_has_a_model()
    {
        LoadTables();
        Qel.Logics.Item.instance.InitRandomBoxGroupTables();
        Summons.InitData();
        var shown = Enum.GetValues<TreasureType>()
            .Where(static kind => kind != TreasureType.None && !kind.GivesHeroes() && Summons.GetDataList(kind) is not null)
            .SelectMany(SummonPrizes.PiecesOf)
            .Select(static piece => piece.Icon)
            .ToHashSet();
        // Assert.All passes on an empty set, so the count makes sure that there is something to
        // check.
        Assert.True(shown.Count >= 10);
        Assert.All(shown, static icon => Assert.NotNull(Art.Scenery.Things.Build(icon)));
    }

    [Theory, InlineData("cart_gem_red"), InlineData("chest_coin"), InlineData("kettle_bolt"), InlineData("basket_biscuit")]
    public void Goods_that_are_shown_large_have_a_model(string wares) => Assert.NotNull(Art.Scenery.Offers.BuildAlone(wares));

    [Fact]
    public void A_free_summon_comes_back_with_the_next_day()
    {
        // The setting counts minutes from midnight, so 13 * 60 puts the change of day at 13:00, an
        // hour from now.
        Set((1455, 13 * 60));
        Row(1, 100);
        Assert.False(Summons.IsFreeNow(1)); // nothing is known yet
        // An empty list still counts as an answer: nothing has been bought, so the free summon is
        // there.
        Summons.AddTresureList([]);
        Assert.True(Summons.IsFreeNow(1));
        Summons.CheckedTresureBuyCount(1, free: true);
        Summons.CheckedTresureBuyCount(1, free: false);
        // Free and paid summons both add to the count, but the free one is what uses up the offer.
        Assert.Equal((false, 2), (Summons.IsFreeNow(1), Summons.GetBuyCount(1)));
        // A range is used because the clock may have moved a little since noon.
        Assert.InRange(Summons.GetFreeRemainTime(1).TotalMinutes, 59, 60);
        SetTime(Noon.AddHours(2));
        Assert.True(Summons.GetFreeRemainTime(1) < TimeSpan.Zero);
    }

    [Fact]
    public void The_player_pays_when_the_result_has_been_shown()
    {
        Row(1, 100);
        var user = LogIn(new() { Dia = 500, GreenDia = 50 });
        var result = new TreasurePurchaseResp { Cost = 300, CostType2 = 9990, Cost2 = 20 };
        Drawing_TreasureResp.OnReceive(1, result);
        Assert.Equal(500, user.Dia);
        // The balance changes at this step and not on receipt. Each cost goes to its own currency:
        // 500 - 300 = 200 and 50 - 20 = 30.
        Drawing_TreasureResp.OnPostProcess(1, result);
        Assert.Equal((200, 30), (user.Dia, user.GreenDia));
    }

    [Fact]
    public void Mileage_is_told_from_step_to_step()
    {
        Set((2001, 10), (2002, 30), (2003, 60));
        Summons.InitData();
        // The settings are totals, while a step is told as the distance to the one before: 30 - 10
        // = 20 and 60 - 30 = 30. Step 0 has none and gives -1.
        Assert.Equal((-1, 20, 30, 60), (Summons.GetNeedMileage(0), Summons.GetNeedMileage(1), Summons.GetNeedMileage(2), Summons.GetTotalNeedMileage()));
    }
}
