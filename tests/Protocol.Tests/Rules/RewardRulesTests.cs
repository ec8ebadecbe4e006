/*
 * Checks how rewards are merged: grants into one Rewards, draws from random boxes by prize, and
 * event rewards by shop number and id. The target is changed in place in all of them, and the
 * right way to merge differs by field, which is what the samples tell apart.
 */
using Qel.Shared;

namespace Protocol.Tests.Rules;

public class RewardRulesTests
{
    [Fact]
    public void Grants_add_up()
    {
        var sum = new Rewards { Dia = 2, InvenStep = 5, HeroInvenStep = 2, Items = [new() { Id = 1, Count = 3, Seal = true }] };
        var equip = new EquipItem { Serial = 9 };

        // The incoming list itself names item 2 twice, so merging has to look at what was just
        // added and not only at what the sum held before.
        var result = sum.Add(new Rewards
        {
            Dia = 3, GameMoney = 7, HeroCoin = -4, RaidTicket = 1, InvenStep = 3, HeroInvenStep = 7,
            Items = [new() { Id = 1, Count = 4 }, new() { Id = 2, Count = 1 }, new() { Id = 2, Count = 6 }],
            SubItems = [new() { Id = 2 }, new() { Id = 2 }],
            EquipItems = [equip],
        });

        Assert.Same(sum, result);
        Assert.Equal((5, 7, 1), (sum.Dia, sum.GameMoney, sum.RaidTicket));
        // The negative amount must not leave the sum with hero coins to show.
        Assert.False(sum.HasHeroCoin);
        Assert.Equal((5, 7), (sum.InvenStep, sum.HeroInvenStep)); // the higher step, not the sum
        // Item 1 gives 3 + 4 = 7 and stays sealed as it was in the sum; item 2 gives 1 + 6 = 7.
        Assert.Equal([(1, 7, true), (2, 7, false)], sum.Items!.Select(item => (item.Id, item.Count, item.Seal)));
        Assert.Equal(2, sum.SubItems!.Count); // taken over as they came
        Assert.Same(equip, sum.EquipItems!.Single());
        Assert.False(sum.HasHeroRewards);
    }
}

public class RandomBoxRewardHelperTests
{
    [Fact]
    public void Draws_of_the_same_prize_add_up()
    {
        // Makes a new Reward for each draw, so draws of one prize add up only if the keys are
        // matched by content and not by reference. The total is ten times the picked count, to
        // tell the two apart.
        static RandomBoxRewardResult Result(int index, int picked) =>
            new() { Reward = new() { Index = index }, RewardCount = new() { PickedCount = picked, TotalCount = picked * 10 } };
        var sum = RandomBoxRewardHelper.ToDictionary([Result(1, 2)])!;

        RandomBoxRewardHelper.AddResult(sum, [Result(1, 3), Result(2, 4)]);
        // The overload for dictionaries has to merge like the one for lists: prize 2 gets 4 from
        // the list and 1 from here, 5 in all.
        RandomBoxRewardHelper.AddResult(sum, RandomBoxRewardHelper.ToDictionary([Result(2, 1)])!);

        Assert.Equal([(1, 5, 50), (2, 5, 50)], sum.Select(pair => (pair.Key.Index, pair.Value.PickedCount, pair.Value.TotalCount)));
    }

    [Fact]
    public void Event_rewards_add_up_within_their_shop_number()
    {
        var sum = new Dictionary<int, List<Reward>>();
        RandomBoxRewardHelper.AddResult(sum,
        [
            new() { ShopNum = 1, Reward = [new() { Id = 5, Count = 2 }, new() { Id = 6, Count = 1 }] },
            new() { ShopNum = 1, Reward = [new() { Id = 5, Count = 3 }] },
            new() { ShopNum = 2, Reward = [new() { Id = 5, Count = 4 }] },
        ]);
        // Reward 5 gives 2 + 3 = 5 in shop 1, while the 4 of shop 2 stay separate although the id
        // is the same.
        Assert.Equal([(1, 5, 5), (1, 6, 1), (2, 5, 4)], sum.SelectMany(pair => pair.Value.Select(reward => (pair.Key, reward.Id, reward.Count))));
    }
}
