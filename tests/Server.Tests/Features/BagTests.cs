/*
 * Sends bag, buff, costume and wheel requests to a server world and checks the answers against
 * what the player owns. Each test first stocks the bag through Give, then uses Ask where a reply
 * is expected and Refused where the request must fail. The stock and the requests belong together:
 * amounts are chosen so that a request falls just short or just fits.
 */
using Server.Features;

namespace Server.Tests.Features;

public class BagTests : ServerWorld
{
    private const int Essence = 1111, GoldBox = 3101, WeaponTicket = 3203, Sword = 20101;

    private void Give(params Prize[] prizes) => Realm.Change(() => Me.Grant(prizes, Reason.None));

    [Fact]
    public void What_is_not_owned_or_not_offered_is_refused_and_changes_nothing()
    {
        Give(new(Essence, 5), new(GoldBox), new(WeaponTicket), new(Sword, 2), new(3107), new(51013), new(51043), new(51073, 2), new(11998, 99));
        // Relies on the two swords being the last pieces added to Equipment; one stays free and
        // the other is locked below, so that both kinds of refusal can be tried.
        var (free, locked) = (Me.Equipment[^1].Serial, Me.Equipment[^2].Serial);
        Ask<EquipItemLockResp>(new EquipItemLockReq { TargetSerial = locked, Lock = true });
        string Owned() => $"{Me.User.GameMoney} {Me.User.Dia} {Me.Equipment.Count} {Me.Items.Sum(static stack => stack.Count)}";
        string before = Owned();
        // Several requests are wrong only as a whole. Two lines of 3 Essence each fit the 5 owned
        // but add up to 6, and the free sword is named twice under one serial. Others go out of
        // range with counts of -1, 0 and int.MaxValue.
        Request[] requests =
        [
            new ItemSellReq { SellList = [new() { Id = Essence, Count = 3 }, new() { Id = Essence, Count = 3 }] },
            new ItemSellReq { SellList = [new() { Id = Essence, Count = -1 }] },
            new ItemSellReq { SellList = [new() { Id = Sword, Serial = free }, new() { Id = Sword, Serial = free }] },
            new ItemSellReq { SellList = [new() { Id = Sword, Serial = locked }] },
            new ItemSellReq { SellList = [new() { Id = GoldBox, Count = 1 }] },
            new ItemUseReq { ItemId = GoldBox, ItemCount = 2 },
            new ItemUseReq { ItemId = GoldBox, ItemCount = 0 },
            new ItemUseReq { ItemId = WeaponTicket, ItemCount = 1 },
            new ItemUseReq { ItemId = 3107, ItemCount = 1 },
            new SelectTicketReq { ItemId = WeaponTicket, GroupIndex = 320101, TargetIndex = 101 },
            new SelectTicketReq { ItemId = WeaponTicket, GroupIndex = 320301, TargetIndex = 20602 },
            new ItemMixReq { MixTypeValue = (short)MixType.BeyondCompose, MixCount = int.MaxValue },
            new InvenSlotAddReq { SlotType = (short)ExpansionType.Inven, SlotStep = 2 },
            new BuffItemUseReq { ItemId = Essence },
            new CostumeCombineReq { CombineType = (short)CombineType.CostumeCompose, ItemId1 = 51013, ItemId2 = 51013 },
            new CostumeCombineReq { CombineType = (short)CombineType.CostumeCompose, ItemId1 = 51013, ItemId2 = 51043 },
            new CostumeCombineReq { CombineType = (short)CombineType.CostumeCompose, ItemId1 = 51073, ItemId2 = 51073 },
            new EventRewardReq { EventType = (short)EventData.Roulette_Costume },
        ];
        Assert.All(requests, request => Refused(request));
        // Compared once after the whole list, so a partial effect of any request on these totals
        // would show here.
        Assert.Equal(before, Owned());
    }

    [Fact]
    public void A_candle_makes_its_buff_longer_until_it_has_burnt_down()
    {
        Give(new Prize(8301, 2));
        var start = Realm.Now;
        Ask<BuffItemUseResp>(new BuffItemUseReq { ItemId = 8301 });
        Pass(TimeSpan.FromMinutes(30));
        Ask<BuffItemUseResp>(new BuffItemUseReq { ItemId = 8301 });
        // The second candle adds to the end of the first and not to the present: used at 30
        // minutes, the pair still ends two hours after the start, in a single entry. The 91
        // minutes below bring the clock to 121, just past that end.
        Assert.Equal(start.AddHours(2), Assert.Single(Ask<BuffListResp>(new BuffListReq()).BuffList!).ExpireTime);
        Pass(TimeSpan.FromMinutes(91));
        Assert.Empty(Ask<BuffListResp>(new BuffListReq()).BuffList!);
    }

    [Fact]
    public void The_wheel_gives_one_of_the_prizes_that_its_seed_shows()
    {
        const short Kind = (short)EventData.Roulette_Costume;
        Give(new Prize(12004, 10));
        for (int turn = 0; turn < 10; turn++)
        {
            // The seed has to be read before each spin, because the prize is checked against the
            // wheel that was shown at that moment.
            var shown = CostumeWheelRules.Prizes(Ask<EventProgressResp>(new EventProgressReq { EventType = Kind }).EventProgress!.Progress);
            var prize = Assert.Single(Ask<EventRewardResp>(new EventRewardReq { EventType = Kind }).Rewards!.Items!);
            Assert.Equal(EventRouletteEvent.Places, shown.Count);
            Assert.Contains(shown, entry => entry.TableIndex == prize.Id && entry.Min == prize.Count);
        }
    }
}
