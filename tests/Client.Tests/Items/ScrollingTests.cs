using Client.Tests.UI;
using Host;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;
using ItemLogic = Qel.Logics.Item;

namespace Client.Tests.Items;

/// <summary>The long lists of a player with 300 heroes and 1,000 things.</summary>
public class ScrollingTests : IClassFixture<ScrollingTests.Hoard>
{
    [Theory]
    [InlineData(eUIType.lobby_HeroDetails, false)]
    [InlineData(eUIType.lobby_HeroList, false)]
    [InlineData(eUIType.lobby_HeroList, true)]
    [InlineData(eUIType.lobby_Inventory, false)]
    public void Lines_that_were_seen_scroll_without_allocation(eUIType type, bool largeCards)
    {
        var window = EveryWindowTests.Game.Open(type);
        if (window is uHeroList list) list.GetComponentsInChildren<Toggle>().Single(static toggle => toggle.Name == "smallToggle_").IsOn = !largeCards;
        World.Step(0.02f);
        var view = window.GetComponentsInChildren<ScrollRectEx>().MaxBy(Length)!;
        var card = view.GetComponentsInChildren<uItemCard>()[0];
        Assert.InRange(Length(view), 4000, 100_000);

        // The second way down may still give a slot a kind of card that it hasn't had.
        Assert.True(DownAndUp(view, card) > 4);
        DownAndUp(view, card);
        Allocations.AssertNone(() => DownAndUp(view, card));
        UIManager.CloseUI(window);
    }

    private static float Length(ScrollRectEx view) => view.Horizontal ? view.Content!.Width : view.Content!.Height;

    /// <summary>Scrolls by less than a line a frame; says how often the card was used for another line.</summary>
    private static int DownAndUp(ScrollRectEx view, uItemCard card)
    {
        int steps = (int)(Length(view) / 80), moves = 0;
        for (int step = -steps; step <= steps; step++)
        {
            var place = card.Transform.Position - view.Content!.Position;
            view.Position = new(Math.Abs(step) / (float)steps);
            World.Step(0.016f);
            if ((card.Transform.Position - view.Content.Position - place).Length() > 1) moves++;
        }
        return moves;
    }

    public sealed class Hoard : IDisposable
    {
        private readonly EveryWindowTests.Game game = new();

        public Hoard()
        {
            UIManager.CloseUI(EveryWindowTests.Game.Open(eUIType.lobby_HeroList));
            UnitTable[] units = [.. UnitTable.table_.Values.Where(static unit => unit.eType == UnitType.Hero)];
            for (int i = 0; i < 300; i++)
            {
                var hero = new Hero { HeroId = 100 + i, Unit = units[i % units.Length].Index, Level = 1 + i % 30, Evolve = 1 + i % 6, Rank = i % 3, Upgrade = i % 4 };
                HeroLogic.instance.AddHero(hero, false);
            }

            ItemTable[] pieces = [.. ItemTable.table_.Values.Where(static item => item.eItemType == ItemType.Equipment && ItemRules.IsSlot(item.eSubType))];
            for (int i = 0; i < 900; i++)
            {
                var piece = new EquipItem { Serial = 1 + i, Id = pieces[i % pieces.Length].Index, Evolve = 1 + i % 6, Upgrade = i % 16, WValue = i % 3 };
                ItemLogic.instance.AddEquipItem(piece, false, i % 50 == 0);
            }
            foreach (var stack in ItemTable.table_.Values.Where(static item => item.eItemType is ItemType.Material or ItemType.Consume))
                ItemLogic.instance.AddItem(stack.Index, 1 + stack.Index % 700, false, false);
        }

        public void Dispose() => game.Dispose();
    }
}
