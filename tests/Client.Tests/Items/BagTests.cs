/*
 * Checks the rules for what lies in the bag: sorting, stack dates, material warnings, automatic
 * equipping, the stored sort choice and the text of status values. The tests put items straight
 * into the shared bag of ItemWorld and ask the helpers about them. The last one drives the costume
 * wheel frame by frame and needs no items.
 */
using Qel.Shared;
using ItemHelper = Qel.Helpers.ItemHelper;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;
using Key = uItemSortPopup.eSortType;
using Kind = Qel.Objects.Item.ItemType;

namespace Client.Tests.Items;

public class BagTests : ItemWorld
{
    private const int MythicStaff = 21003;

    /// <summary>
    /// The tuples below give serial, upgrade and stars. By upgrade descending, piece 3 leads with
    /// 2, then piece 2 with 3 stars, then 4 before 1 as the later one. Ascending moves only piece 3
    /// to the end; the ties keep their order.
    /// </summary>
    [Theory]
    [InlineData(Key.upgrade, true, 0, "3241")]
    [InlineData(Key.upgrade, false, 0, "2413")]
    [InlineData(Key.upgrade, true, 1, "1324")]
    [InlineData(Key.evolve, true, 0, "2341")]
    [InlineData(Key.gain, false, 0, "1234")]
    public void New_pieces_come_first_and_the_direction_turns_only_the_chosen_key(Key key, bool isDescend, long fresh, string order)
    {
        // Serial, upgrade and stars; the date follows the serial. A fresh serial of 0 matches no
        // piece.
        foreach (var (serial, upgrade, stars) in new[] { (1, 0, 1), (2, 0, 3), (3, 2, 1), (4, 0, 1) })
            Bag.AddEquipItem(new EquipItem { Serial = serial, Id = 20101, Upgrade = upgrade, Evolve = stars, RegTime = DateTime.UnixEpoch.AddDays(serial) }, false, false);
        Assert.Equal(order, string.Concat(ItemHelper.Sort(Bag.GetEquipItemsAll()!, key, isDescend, [fresh]).Select(static piece => piece.Serial)));
    }

    [Fact]
    public void Stacks_keep_the_date_that_the_server_knows()
    {
        Bag.SetItems([new() { Id = Scroll, Count = 2, RegTime = DateTime.UnixEpoch }]);
        Bag.AddItem(Scroll, 1, false, false);
        // Adding one to the stack raises the count to 3 but must not replace the date from the
        // server with the present time.
        Assert.Equal((3, DateTime.UnixEpoch), (Bag.GetItem(Scroll)!.Count, Bag.GetItem(Scroll)!.RegTime));
    }

    [Fact]
    public void A_stack_is_no_piece_even_if_its_code_is_the_serial_of_one()
    {
        Own(MythicStaff, Scroll);
        // The same number is a code for Kind.Item and a serial for Kind.EquipItem, so only the
        // second may find the mythic staff.
        bool Warns(Kind type) => ItemHelper.CheckAllMaterialListInMyth([new ItemTypeInfo { Type = type, data = Scroll }]);
        Assert.Equal((false, true), (Warns(Kind.Item), Warns(Kind.EquipItem)));
    }

    /// <summary>Piece 3 is worn, the other two are in the bag, each with its stars, upgrade and option level.</summary>
    [Theory]
    [InlineData("1", "300", "300", "300")]
    [InlineData("2", "300", "301", "300")]
    [InlineData("2", "300", "310", "309")]
    [InlineData("1", "300", "290", "300")]
    [InlineData("", "300", "300", "310")]
    [InlineData("2", "900", "300", "200")]
    public void The_best_piece_that_fits_is_put_on_and_of_equal_ones_the_oldest(string chosen, params string[] pieces)
    {
        // The three digits are stars, upgrade and option level, compared in that order: 310 beats
        // 309, and 300 beats 290. A worn piece that is better leaves the choice empty, and 900
        // loses because it does not fit the hero.
        var records = pieces.Select(static (piece, i) => new EquipItem { Serial = i + 1, Id = Sword, Evolve = piece[0] - '0', Upgrade = piece[1] - '0', RandomStatus1 = piece[2] - '0' }).ToList();
        records[..2].ForEach(static piece => Bag.AddEquipItem(piece, false, false));
        var hero = HeroRules.NewHero(900, UnitTable.GetData(101), 4, false, default);
        // The third piece goes straight into the first gear slot and not into the bag, before the
        // hero object is made from the record.
        hero.Gears![0] = records[2];
        Assert.Equal(chosen, string.Concat(AutoEquip.Choose(Qel.Objects.Hero.MakeHero(hero)).Select(static piece => piece.Serial)));
    }

    /// <summary>
    /// The first number is the key and the second the direction. Empty text, a non-number and the
    /// undefined key 77 fall back to upgrade, descending.
    /// </summary>
    [Theory]
    [InlineData("4,0", Key.name, false)]
    [InlineData("", Key.upgrade, true)]
    [InlineData("x,0", Key.upgrade, true)]
    [InlineData("77,0", Key.upgrade, true)]
    public void A_damaged_choice_of_order_reads_as_the_usual_one(string stored, Key key, bool isDescend) =>
        Assert.Equal((key, isDescend), uInventory_ItemInfo.ReadSort(stored));

    /// <summary>
    /// Percentages are rounded to two decimals, while amounts lose their fraction: 1234.9 shows as
    /// 1,234. The flag turns an amount such as attack into a percentage.
    /// </summary>
    [Theory]
    [InlineData(12.346f, StatusType.CriticalProb, false, "12.35%")]
    [InlineData(1234.9f, StatusType.Attack, false, "1,234")]
    [InlineData(5f, StatusType.Attack, true, "5.00%")]
    public void Rates_are_percentages_and_amounts_whole_numbers(float value, StatusType type, bool isRate, string shown) =>
        Assert.Equal(shown, ItemHelper.GetValueTypeOfStatus(value, type, isRate));

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.7f)]
    public void The_wheel_stops_on_its_prize_however_long_the_frames_are(float seconds)
    {
        float angle = CostumeWheel.StartAngle;
        // The limit of 1000 frames ends the loop if the wheel never arrives. The exact comparison
        // afterwards shows that a long step is cut at the prize angle and does not run past it.
        for (int frame = 0; frame < 1000 && angle > 135; frame++) angle = CostumeWheel.Advance(angle, 135, seconds);
        Assert.Equal(135, angle);
    }
}
