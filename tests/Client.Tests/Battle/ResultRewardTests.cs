using Qel.Shared;

namespace Client.Tests.Battle;

public class ResultRewardTests
{
    private const int Potion = 2, Sword = 50, Card = 60, Knight = 101;

    [Theory]
    [InlineData(ItemCode.Dia, 100, "50 dia, 5 potions, 1 swords, 1 heroes")]
    [InlineData(Potion, 2, "150 dia, 3 potions, 1 swords, 1 heroes")]
    [InlineData(Potion, 5, "150 dia, no potions, 1 swords, 1 heroes")]
    [InlineData(Sword, 1, "150 dia, 5 potions, 0 swords, 1 heroes")]
    [InlineData(Card, 1, "150 dia, 5 potions, 1 swords, 0 heroes")]
    public void The_reward_for_a_first_victory_is_not_shown_a_second_time(int item, int count, string left)
    {
        var won = new ResultRewardInfo();
        won.SetInfo(0, 150, [new() { Unit = Knight }], null, [new() { Id = Sword }], null, [new() { Id = Potion, Count = 5 }], null);
        var row = item switch
        {
            Sword => new ItemTable { Index = item, ItemType = (sbyte)ItemType.Equipment },
            Card => new ItemTable { Index = item, ItemType = (sbyte)ItemType.Consume, SubType = (short)ItemSubType.HeroLink, TypeValue = Knight },
            _ => new ItemTable { Index = item, ItemType = (sbyte)ItemType.Consume },
        };
        won.SetFirstReward(new(row, count));
        string potions = won.gainItems_ is [var stack] ? $"{stack.Count}" : "no";
        Assert.Equal(left, $"{won.gainDia_} dia, {potions} potions, {won.gainEquipItems_!.Count} swords, {won.gainHeroes_!.Count} heroes");
        Assert.Equal(item is Sword or Card, won.firstRewardCell_ != null);
    }
}
