/*
 * Calls Grant, Pay and GiveUp on the player directly and checks where things end up, what the
 * returned rewards and pushes report, and that a refusal leaves nothing half done. Requests are
 * used only to look into the mailbox. RefusalOf runs an act that must fail inside Realm.Change and
 * returns its code.
 */
namespace Server.Tests.Features;

public class WealthTests : ServerWorld
{
    private const int Scroll = 1001, Sword = 20301, Costume = 41013, Spirit = 3001;

    /// <summary>
    /// Saves first, because tests set values directly on Me, such as a lock, and rely on them after
    /// the refusal. An act that succeeds fails the assertion.
    /// </summary>
    private int RefusalOf(Action act)
    {
        Save();
        return Assert.Throws<RefusedException>(() => Realm.Change(act)).Code;
    }

    [Fact]
    public void A_grant_puts_each_thing_in_its_place_and_names_it_in_its_own_field()
    {
        var (gold, energy) = (Me.User.GameMoney, Me.User.Energy);
        var rewards = Me.Grant(
            [new(ItemCode.Gold, 70), new(ItemCode.Energy, 9), new(Scroll, 2), new(Scroll, 3), new(Sword, 2, Seal: true), new(Costume), Prize.Unit(107, 3), Prize.Unit(Spirit)],
            Reason.QuestReward);

        Assert.Equal((70, 9, gold + 70), (rewards.GameMoney, rewards.Engergy, Me.User.GameMoney));
        // The two grants of 2 and 3 scrolls are reported as one entry of 5, matching the stack.
        Assert.Equal((5, 5L, Costume), (rewards.Items!.Single().Count, Me.Count(Scroll), rewards.SkinItemList!.Single().Id));
        Assert.Equal(Me.Equipment, rewards.EquipItems);
        Assert.All(Me.Equipment, static piece => Assert.True(piece is { Evolve: 3, Seal: true, RandomStatus2: 1, RandomStatus3: 0 }));
        Assert.Equal(3, Me.Hero(rewards.HeroRewards!.Single().Id)!.Evolve);
        Assert.Equal(Me.Spirits[^1].SpiritId, rewards.SpiritRewards!.Single().Id);
        // Remaining is the total after the grant, not the amount granted.
        Assert.True(Pushed<EntryTicketAcquired>() is [{ EntryType: EntryTicketType.Energy, Reason: Reason.QuestReward } push] && push.Remaining == energy + 9);
    }

    [Fact]
    public void What_exceeds_a_cap_remains_and_comes_by_mail()
    {
        // Only 4 fit below the cap, so of 10 granted 6 are left over and travel by mail.
        Me.User.Dia = Global.Int(1043) - 4;
        var rewards = Me.Grant(ItemCode.Dia, 10, Reason.QuestReward);
        Assert.Equal((4, 6), (rewards.Dia, rewards.RemainingRewards!.Dia));
        Assert.Equal((int)MailType.OutBoxMail01, Pushed<NewMailReceived>().Single().MailType);
        Restart();
        Assert.True(Ask<MailBoxResp>(new MailBoxReq()).MailBox is [{ Attachment: { Id: ItemCode.Dia, Count: 6 } }]);
        Pass(TimeSpan.FromDays(8));
        Assert.Empty(Ask<MailBoxResp>(new MailBoxReq()).MailBox!);
    }

    [Fact]
    public void Experience_raises_several_levels_with_one_push()
    {
        Me.Grant(ItemCode.UserExp, 200, Reason.DungeonReward);
        // Exp is the running total: all 200 points are still there at level 3, and both level-ups
        // share one push.
        Assert.True(Pushed<UserLevelUp>() is [{ Level: 3, Exp: 200, BonusGameMoney: 3000 }]);
        // A huge amount must stop at the highest level in the table and not overflow.
        Me.Grant(ItemCode.UserExp, int.MaxValue, Reason.DungeonReward);
        Assert.Equal(UserLevelTable.table_.Values.Max(static row => row.UserLevel), Me.Profile.Level);
    }

    /// <summary>
    /// The third case is 2 to the power of 32, which would become 0 if it were cut to an int and
    /// would then look payable.
    /// </summary>
    [Theory]
    [InlineData(ItemCode.Gold, 50_001, ResultCode.InsufficientGameMoney)]
    [InlineData(ItemCode.Gold, -5, ResultCode.ErrItemCnt)]
    [InlineData(Scroll, 1L << 32, ResultCode.InsufficientItem)]
    [InlineData(ItemCode.RaidTicket, 4, ResultCode.InsufficientEntryTicket)]
    public void A_price_is_paid_whole_or_refused(int code, long count, int refusal)
    {
        Me.Grant(Scroll, 1, Reason.None);
        // The first price could be paid and the second can't. The balance of 300 below proves that
        // the first was not taken either.
        Assert.Equal(refusal, RefusalOf(() => Me.Pay([new(ItemCode.Dia, 1), new(code, count)], Reason.None)));
        Assert.Equal(300, Me.User.Dia);
    }

    [Fact]
    public void Paying_empties_stacks_takes_bought_sapphires_first_and_counts_energy_that_has_grown()
    {
        Me.Grant([new(Scroll, 2), new(ItemCode.BlueDia, 3), new(ItemCode.FreeBlueDia, 10)], Reason.None);
        Me.User.Energy = 0;
        // Three periods let the energy grow from 0 to 3. The payment has to count that growth, and
        // paying 2 leaves the 1 in the push.
        Pass(3 * TimeSpan.FromMinutes(Global.Value(1429)));
        // Scroll stands here twice, and together the entries empty the stack of 2, which then
        // disappears. The price of 5 sapphires takes the 3 bought ones and 2 of the 10 free ones,
        // leaving 8.
        Me.Pay([new(Scroll, 1), new(ItemCode.BlueDia, 5), new(Scroll, 1), new(ItemCode.Energy, 2)], Reason.DungeonEntrance);
        Assert.DoesNotContain(Me.Items, static stack => stack.Id == Scroll);
        Assert.Equal((0, 8), (Me.User.BlueDia, Me.User.FreeBlueDia));
        Assert.True(Pushed<EntryTicketConsumed>() is [{ Count: 2, Remaining: 1 }]);
    }

    [Fact]
    public void Materials_are_neither_repeated_locked_nor_the_target()
    {
        var serials = Me.Grant(Sword, 3, Reason.None).EquipItems!.ConvertAll(static piece => piece.Serial);
        Me.Equipment[2].Lock = true;
        Assert.Equal(ResultCode.ErrEquipData, RefusalOf(() => Me.GiveUp([serials[0], serials[0]])));
        // One locked piece among the three is enough to refuse them all.
        Assert.Equal(ResultCode.ItemLockState, RefusalOf(() => Me.GiveUp(serials)));
        Assert.Equal(ResultCode.InvalidParameter, RefusalOf(() => Me.GiveUp([serials[0]], target: serials[0])));
        // The target only must not be among the materials. It stays, and just the piece with the
        // second serial goes.
        Me.GiveUp([serials[1]], target: serials[0]);
        Assert.Equal([serials[0], serials[2]], Me.Equipment.Select(static piece => piece.Serial));
    }

    [Fact]
    public void Every_item_and_every_box_of_the_tables_can_be_granted()
    {
        // Runs through the whole item table, so a kind of item that Grant can't place shows up
        // here.
        Me.Grant(ItemTable.table_.Values.Select(static item => new Prize(item.Index)), Reason.None);
        foreach (var box in RandomBoxTable.table_.Values)
        {
            var prizes = Realm.Chance.Draw(box.Index);
            Assert.Equal(box.Count, prizes.Count);
            Me.Grant(prizes, Reason.None);
        }
        // Everything lists the full contents of a box, without drawing by chance.
        Assert.Equal([new(ItemCode.BlueCrystal, 5), new(ItemCode.RedCrystal, 5)], Boxes.Everything(6302));
    }
}
