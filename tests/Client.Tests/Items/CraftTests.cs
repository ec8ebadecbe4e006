/*
 * Checks the helpers and the bag logic behind crafting: essence plans, crystal counts, server
 * answers, the choice of material and the upgrade gauge. Most tests first put materials into the
 * shared bag, then compare the outcome with numbers from the game's own tables.
 */
using Qel.Shared;
using ItemHelper = Qel.Helpers.ItemHelper;

namespace Client.Tests.Items;

public class CraftTests : ItemWorld
{
    private const int Dim = 1111, Fair = 1112, Red = 9986, Blue = 9998, Golden = 9993;

    [Fact]
    public void A_plan_of_essences_uses_what_is_owned_first_and_is_none_where_a_row_is_missing()
    {
        Bag.AddItems([new() { Id = Dim, Count = 14 }, new() { Id = Fair, Count = 1 }]);
        // Two of the third grade take 6 Fair. One is owned, so 5 must be made from 15 Dim, and 14
        // are one too few.
        Assert.False(ItemHelper.GetEssenceComposeMaterials(1, 3, 2, out _, out _));
        Bag.AddItem(Dim, 1, false, false);
        Assert.True(ItemHelper.GetEssenceComposeMaterials(1, 3, 2, out var plan, out int gold));
        // The plan begins with the wanted essence and goes down to the steps that feed it.
        Assert.Equal([(1113, 2), (Fair, 5)], plan.Select(static step => (step.ItemTable!.Index, step.Count)));
        Assert.Equal(2 * 1200 + 5 * 300, gold);
        Assert.False(ItemHelper.GetEssenceComposeMaterials(99, 3, 2, out _, out _));
        // A count this large must end in a refusal and not in an overflow that looks affordable.
        Assert.False(ItemHelper.GetEssenceComposeMaterials(1, 5, int.MaxValue, out _, out _));
    }

    [Fact]
    public void Crystals_are_counted_in_whole_crafts_and_a_craft_that_yields_none_makes_none()
    {
        Bag.AddItems([new() { Id = Red, Count = 10 }, new() { Id = Blue, Count = 9 }, new() { Id = Golden, Count = 2 }]);
        // One craft yields 5, so 10 need two crafts and 11 already a third.
        Assert.Equal([1, 2, 3], ((int[])[1, 10, 11]).Select(static need => ItemHelper.GetCrystalComposeCount(CombineType.CrystalDecompose, Red, need)));
        // Composing yields no Red, and the answer is 0 instead of a division by zero.
        Assert.Equal(0, ItemHelper.GetCrystalComposeCount(CombineType.CrystalCompose, Red, 1));
        Assert.Equal([true, false, true, false, false],
            (((int, int)[])[(Golden, 1), (Golden, 2), (Red, 10), (Red, 11), (Dim, 1)]).Select(static ask => ItemHelper.CheckEnoughMaterialCount(ask.Item1, ask.Item2)));
    }

    [Fact]
    public void An_essence_answer_that_cost_no_gold_is_applied()
    {
        Bag.AddItem(Dim, 3, false, false);
        // The answer carries no gold entry. The stack of 3 is used up and must vanish from the
        // list, not stay with a count of 0.
        Bag.ResponseEssenceComposeChain(new() { SrcItem = [new() { ItemId = Dim, Count = 3 }], DstItemId = Fair, DstItemCount = 1 });
        Assert.True(Bag.GetItemListAll() is [{ Id: Fair, Count: 1 }]);
    }

    [Fact]
    public void What_is_fed_by_itself_begins_with_the_cheapest_and_ends_with_what_was_upgraded()
    {
        const int Ore = 1301, Dagger = 20101;
        Bag.AddEquipItem(new EquipItem { Id = Sword, Serial = 5, Evolve = 1, Upgrade = 1 }, false, false);
        // Ore comes first despite its 6 stars, then the dagger before the sword of equal stars.
        // Piece 5 has the fewest stars but was upgraded, so it comes last.
        Qel.Objects.EquipItem[] pieces = [Own(Sword, 1, 5), Own(Sword, 2, 3), Own(Dagger, 3, 3), Own(Ore, 4, 6), Bag.GetEquipItem(5)!];
        Assert.Equal([4, 3, 2, 1, 5], uEquipment_MaterialEquipInventory.CheapestFirst(pieces).Select(static piece => piece.Serial));
    }

    /// <summary>
    /// With 50 points the first grade is full and 10 of 100 are gathered in the second, which is
    /// 0.1. A gain of 60 makes 70 of 100, or 0.7. A huge gain stops at 8.99, just below a whole
    /// grade.
    /// </summary>
    [Theory]
    [InlineData(60, 0.1f, 0.7f)]
    [InlineData(90, 0.1f, 1f)]
    [InlineData(999_999, 0.1f, 8.99f)]
    public void The_gauge_counts_grades_from_the_present_one_and_stops_short_of_the_cap(int gain, float now, float end)
    {
        // The first two grades of this piece need 40 and 100.
        ItemHelper.CalculateItemUpgradeProgress(EquipUpgradeType.HeroEquip_Upgrade, 1, 1, 1, 0, 50, gain, out float from, out float to);
        Assert.Equal(now, from, 0.001f);
        Assert.Equal(end, to, 0.001f);
    }
}
