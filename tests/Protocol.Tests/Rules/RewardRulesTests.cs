using Qel.Shared;

namespace Protocol.Tests.Rules;

public class RewardRulesTests
{
    [Fact]
    public void Grants_add_up()
    {
        var sum = new Rewards { Dia = 2, InvenStep = 5, HeroInvenStep = 2, Items = [new() { Id = 1, Count = 3, Seal = true }] };
        var equip = new EquipItem { Serial = 9 };

        var result = sum.Add(new Rewards
        {
            Dia = 3, GameMoney = 7, HeroCoin = -4, RaidTicket = 1, InvenStep = 3, HeroInvenStep = 7,
            Items = [new() { Id = 1, Count = 4 }, new() { Id = 2, Count = 1 }, new() { Id = 2, Count = 6 }],
            SubItems = [new() { Id = 2 }, new() { Id = 2 }],
            EquipItems = [equip],
        });

        Assert.Same(sum, result);
        Assert.Equal((5, 7, 1), (sum.Dia, sum.GameMoney, sum.RaidTicket));
        Assert.False(sum.HasHeroCoin);
        Assert.Equal((5, 7), (sum.InvenStep, sum.HeroInvenStep)); // the higher step, not the sum
        Assert.Equal([(1, 7, true), (2, 7, false)], sum.Items!.Select(item => (item.Id, item.Count, item.Seal)));
        Assert.Equal(2, sum.SubItems!.Count); // taken over as they came
        Assert.Same(equip, sum.EquipItems!.Single());
        Assert.False(sum.HasHeroRewards);
    }
}
