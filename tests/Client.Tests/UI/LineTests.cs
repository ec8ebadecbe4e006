/*
 * Checks lists that reuse or exchange their elements while scrolling, and grids and rows that
 * arrange their children. The scrolling tests record which data index each element was filled with
 * and compare that with what should be in sight. Layout is worked out in frames, so sizes and
 * places are read after Step.
 */
using System.Numerics;
using Host;

namespace Client.Tests.UI;

/// <summary>Lists in one line, and what grids and rows do beyond the host's.</summary>
public class LineTests : WidgetStage
{
    [Fact]
    public void A_carousel_shows_what_it_aims_at_larger_and_uses_few_elements()
    {
        // The carousel moves in one direction.
        var line = Put<DynamicScaleScroll>(Canvas, 600, 200);
        (line.Horizontal, line.Vertical) = (true, false);
        var shown = new Dictionary<SceneObject, int>();
        line.Setup(new SceneObject("source", Canvas, ui: true), (index, o) => shown[o] = index, DynamicScaleScroll.AsyncType.Sync, null);
        line.SetScrollSize(100, 2);
        // The dictionary holds the last index given to each element, so its count is the number of
        // elements in use. It must stay the same over the whole way to 40, which shows that
        // elements are filled again instead of being added.
        int elements = shown.Count;
        Assert.InRange(elements, 5, 12);
        for (int i = 0; i < 200; i++)
        {
            line.SetScrollPosition(40);
            Step();
        }
        Assert.Equal((40, elements), (line.ScrollPos, shown.Count));

        line.SetFocus(43, isImmediately: true);
        line.Refresh();
        Step(5);
        // Single fails if no element or more than one carries the index, so an element left with
        // an old index would be noticed too.
        var aimed = shown.Single(static s => s.Value == 43).Key.Transform;
        Assert.Equal(1.1f, aimed.LocalScale.X, 0.001f);
        Assert.True(shown.Single(static s => s.Value == 40).Key.Transform.LocalScale.X < 1.1f);
        line.SetScrollSize(5, -1);
        Assert.Contains("Information: eTransaction.complete 상태가 아닙니다. [TotalCountComplete]", Logged);
    }

    private sealed class Entry : QelScrollItem
    {
        /// <summary>
        /// Stays -1 until the list fills the entry.
        /// </summary>
        public int Index = -1;
    }

    private sealed class Endless : QelScrollRect
    {
        protected override int GetItemDataCount() => 100;

        /// <summary>
        /// Notes the index, so that the test can tell which data an entry shows, and accepts each
        /// request.
        /// </summary>
        protected override bool OnRequestFillItem(int index, QelScrollItem item)
        {
            ((Entry)item).Index = index;
            return true;
        }
    }

    /// <summary>
    /// Moves the content by 20 units in each of 400 frames, 8000 in all, or 80 entries of 100.
    /// Entry 50 comes into sight on the way, and its place is compared before and after the frame
    /// in which entries may be added or dropped.
    /// </summary>
    [Fact]
    public void An_endless_list_adds_and_drops_entries_without_a_jump()
    {
        var content = new SceneObject("content", Canvas, ui: true);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        content.Rect.SizeDelta = new(200, 0);
        content.AddComponent<ColumnLayout>().ExpandsHeight = false;
        content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        for (int i = 0; i < 6; i++)
        {
            var entry = new SceneObject("entry", content, ui: true);
            entry.AddComponent<Entry>();
            (entry.AddComponent<LayoutElement>().MinHeight, entry.GetComponent<LayoutElement>()!.PreferredHeight) = (100, 100);
        }
        var view = new SceneObject("view", Canvas, ui: true);
        view.Rect.SizeDelta = new(200, 300);
        // The view sleeps while the list is put together, so that Content and Edge are set before
        // it wakes.
        view.SetActive(false);
        content.Transform.SetParent(view.Transform, keepWorldPlace: false);
        var list = view.AddComponent<Endless>();
        (list.Content, list.Edge) = (content.Rect, ScrollEdge.Unlimited);
        view.SetActive(true);
        list.Setup();
        for (int i = 0; i < 400; i++)
        {
            content.Rect.AnchoredPosition += new Vector2(0, 20);
            float before = PlaceOf(50);
            Step();
            // What is in sight stays there.
            if (before is > -300 and < 300) Assert.Equal(before, PlaceOf(50), 0.01f);
        }
        var entries = content.GetComponentsInChildren<Entry>();
        // The indices must run on without gap or repetition in the order of the children.
        Assert.Equal(Enumerable.Range(entries[0].Index, entries.Length), entries.Select(static e => e.Index));
        Assert.InRange(entries.Length, 4, 12);

        // Gives NaN while no entry shows the index. NaN fails both comparisons of the range above,
        // so that frame is passed over.
        float PlaceOf(int index) => content.GetComponentsInChildren<Entry>().FirstOrDefault(e => e.Index == index) is { } e ? e.Transform.Position.Y - view.Transform.Position.Y : float.NaN;
    }

    [Fact]
    public void Grids_know_their_children_in_order()
    {
        var grid = Put<uGrid>(Canvas, 300, 300);
        foreach (string name in (string[])["b", "hidden", "c", "a"]) grid.AddChild(new SceneObject(name, ui: true).Transform);
        // An inactive child is left out, which gives "bca" in the order of adding.
        grid.Transform.GetChild(1).SceneObject.SetActive(false);
        string Names() => string.Concat(grid.ChildTransfomList.Select(static t => t.Name));
        Assert.Equal("bca", Names());
        grid.sorting = uGrid.Sorting.Alphabetic;
        Assert.Equal("abc", Names());
        // Three children are listed, so index 3 is past the end and gives null.
        Assert.Equal(("b", null, 2), (grid.GetChild(1)?.Name, grid.GetChild(3), grid.GetIndex(grid.GetChild(2)!)));
        (grid.sorting, grid.onCustomSort) = (uGrid.Sorting.Custom, static (a, b) => -uGrid.SortByName(a, b));
        Assert.Equal("cba", Names());
        (grid.CellSize, grid.Limit, grid.LimitCount) = (new(50), GridLimit.Columns, 2);
        // Three cells of 50 in two columns need two rows, hence 100 by 100.
        grid.repositionNow = true;
        Step(2);
        Assert.Equal(new(100), grid.Rect.Size);
    }

    [Fact]
    public void A_row_is_as_wide_as_its_content()
    {
        var row = Put<HorizontalLayoutGroupAutoWidth>(Canvas, 10, 40);
        (row.Spacing, row.Padding) = (10, new(5, 5, 0, 0));
        for (int i = 0; i < 3; i++) new SceneObject("cell" + i, row.SceneObject, ui: true).AddComponent<LayoutElement>().PreferredWidth = 100;
        Step(2);
        // Three cells of 100, two gaps of 10 and 5 on either side make 330.
        Assert.Equal(330, row.Rect.Width);
        // With underSort the last child lies left of the first.
        row.underSort = true;
        Step();
        Assert.True(row.Transform.GetChild(2).LocalPosition.X < row.Transform.GetChild(0).LocalPosition.X);
    }
}
