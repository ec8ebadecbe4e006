using Host;

namespace Client.Tests.UI;

public class InfiniteScrollTests : WidgetStage
{
    private sealed class Slot : Component
    {
        public int Shown = -1;
    }

    private sealed class Scroll : InfiniteScroll<Slot>;

    private readonly Scroll list = new();
    private readonly ScrollRectEx view;
    private readonly uGrid grid;
    private int filled;

    public InfiniteScrollTests()
    {
        // 700 high with steps of 150: five lines are seen, and there are slots for six.
        view = Put<ScrollRectEx>(Canvas, 400, 700, "view");
        grid = Put<uGrid>(view.SceneObject, 0, 0, "content");
        (grid.Rect.AnchorMin, grid.Rect.AnchorMax, grid.Rect.Pivot, grid.Rect.AnchoredPosition) = (new(0, 1), new(1, 1), new(0, 1), default);
        (grid.CellSize, grid.Spacing, view.Content) = (new(180, 140), new(10), grid.Rect);
        (list.scrollRect, list.scrollGrid) = (view, grid);
    }

    private void Setup(int columns = 1)
    {
        (grid.Limit, grid.LimitCount) = (GridLimit.Columns, columns);
        list.Setup((index, slot) => { slot.Shown = index; filled++; });
    }

    /// <summary>Every entry that the view touches has a slot in its place, and no slot shows what isn't there.</summary>
    private void AssertSeen(int count, int columns)
    {
        float top = grid.Rect.AnchoredPosition.Y;
        for (int i = 0; i < count; i++)
        {
            float from = i / columns * 150, to = from + 140;
            if (to <= top || from >= top + 700) continue;
            var slot = Assert.Single(list.Items, s => s.itemIdx == i);
            Assert.True(slot.item.SceneObject.ActiveSelf && slot.item.Shown == i, $"entry {i}");
            var rect = ((UIRect)slot.item.Transform).AreaIn(grid.Rect);
            Assert.Equal((i % columns * 190f, -from), (rect.X, rect.Top));
        }
        Assert.DoesNotContain(list.Items, s => s.itemIdx >= count || s.itemIdx < 0 && s.item.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(1, 23), InlineData(1, 3), InlineData(2, 23), InlineData(2, 1000)]
    public void Shows_every_entry_wherever_it_is_scrolled_to(int columns, int count)
    {
        Setup(columns);
        Assert.Equal((5, 6 * columns), (list.ViewCount, list.Items.Length));
        list.SetScrollSize(count, false);
        AssertSeen(count, columns);
        foreach (float position in (float[])[0.9f, 0.5f, 0, 0.2f, 1, 0])
        {
            view.VerticalPosition = position;
            Step();
            AssertSeen(count, columns);
        }
        list.SetScrollPosition(count);
        Assert.Equal(list.LastScrollPos, list.ScrollPos);
        // Shrunk below its place, it goes on at its new end.
        list.SetScrollSize(count / 2 + 1, false);
        Step();
        AssertSeen(count / 2 + 1, columns);
        list.Refresh();
        list.SetScrollSize(0, false);
        Assert.DoesNotContain(list.Items, s => s.item.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_higher_first_line_moves_the_others_down()
    {
        list.FirstIsHigher = 60;
        Setup();
        list.SetScrollSize(20, false);
        foreach (float way in (float[])[0, 100, 200, 215, 900, 5000])
        {
            grid.Rect.AnchoredPosition = new(0, way);
            Step();
            float top = grid.Rect.AnchoredPosition.Y;
            for (int i = 0; i < 20; i++)
            {
                float from = i * 150 + (i > 0 ? 60 : 0), to = from + (i > 0 ? 140 : 200);
                if (to <= top || from >= top + 700) continue;
                var rect = ((UIRect)Assert.Single(list.Items, s => s.itemIdx == i).item.Transform).AreaIn(grid.Rect);
                Assert.Equal((-from, to - from), (rect.Top, rect.Height));
            }
        }
    }

    [Fact]
    public void Fills_a_slot_only_when_its_entry_is_another_one()
    {
        Setup();
        list.SetScrollSize(100, false);
        list.SetScrollSize(100, false);
        list.SetScrollPosition(1);
        Assert.Equal(7, filled);
        list.Refresh();
        Assert.Equal(13, filled);
        list.Release();
        view.VerticalPosition = 0;
        Step();
        Assert.Equal(13, filled);
    }

    /// <summary>So many of these that they can't all be made in one frame's share of time.</summary>
    private sealed class SlowSlot : Component
    {
        public SlowSlot() => Thread.Sleep(12);
    }

    [Fact]
    public void What_is_asked_while_the_slots_are_made_is_done_afterwards()
    {
        Clock.RunsInFrame = true;
        var slow = new InfiniteScroll<SlowSlot> { scrollRect = view, scrollGrid = grid };
        grid.Limit = GridLimit.Free;
        var making = slow.SetupAsync((_, _) => { });
        Assert.True(making.MoveNext());
        slow.SetScrollSize(5, false);
        slow.SetScrollSize(40, false);
        slow.SetScrollPosition(7);
        while (making.MoveNext()) World.Step(0.02f);
        Assert.Equal([12, 7, 8, 9, 10, 11], slow.Items.Select(static s => s.itemIdx));
    }

    [Fact]
    public void Ten_thousand_entries_scroll_without_allocation()
    {
        Setup();
        list.SetScrollSize(10_000, false);
        void Scroll(int frames) { for (int i = 0; i < frames; i++) { grid.Rect.AnchoredPosition += new System.Numerics.Vector2(0, 70); World.Step(0.016f); } }
        Scroll(200);
        Allocations.AssertNone(() => Scroll(500));
        AssertSeen(10_000, 1);
    }
}
