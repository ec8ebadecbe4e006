using System.Numerics;

namespace Host.Tests.UI;

public class LayoutTests : Stage
{
    private static UIRect Box(SceneObject parent, float width, float height) => Put(parent, "box", 0, 0, width, height);

    private static Area In(UIRect outer, UIRect inner)
    {
        var (o, i) = (outer.CanvasArea, inner.CanvasArea);
        return new(i.X - o.X, o.Top - i.Top, i.Width, i.Height);
    }

    [Fact]
    public void Rows_in_a_column_share_the_space_and_wrap_around_their_content()
    {
        var column = Put(Root, "column", 0, 0, 300, 400);
        var layout = column.SceneObject.AddComponent<ColumnLayout>();
        (layout.Padding, layout.Spacing, layout.ExpandsHeight) = (10, 5, false);
        var text = new SceneObject("text", column.SceneObject, ui: true).AddComponent<Text>();
        (text.FontSize, text.LineSpacing, text.Content) = (20, 1, "one\ntwo");
        var row = new SceneObject("row", column.SceneObject, ui: true).Rect;
        var rowLayout = row.SceneObject.AddComponent<RowLayout>();
        (rowLayout.ControlsWidth, rowLayout.ControlsHeight, rowLayout.ExpandsWidth, rowLayout.ExpandsHeight, rowLayout.Spacing) = (false, false, false, false, 4);
        UIRect a = Box(row.SceneObject, 50, 30), b = Box(row.SceneObject, 60, 20);

        Assert.Equal(new Area(10, 10, 280, 40), In(column, text.Rect));
        Assert.Equal(new Area(10, 55, 280, 30), In(column, row));
        Assert.Equal(new Area(0, 0, 50, 30), In(row, a));
        Assert.Equal(new Area(54, 0, 60, 20), In(row, b));
        text.Content = "one";
        a.SceneObject.SetActive(false);
        Assert.Equal(new Area(10, 35, 280, 20), In(column, row));
        Assert.Equal(new Area(0, 0, 60, 20), In(row, b));

        column.SceneObject.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        Assert.Equal(65, column.Height);
        rowLayout.Reversed = true;
        a.SceneObject.SetActive(true);
        Assert.Equal(64, In(row, a).X);
    }

    [Theory]
    [InlineData(GridLimit.Free, 2, Alignment.UpperLeft, 60, 60, 220)]
    [InlineData(GridLimit.Columns, 2, Alignment.UpperLeft, 0, 120, 220)]
    [InlineData(GridLimit.Rows, 1, Alignment.UpperLeft, 240, 0, 220)]
    [InlineData(GridLimit.Columns, 2, Alignment.UpperRight, 110, 120, 220)]
    public void A_grid_places_cells_within_its_limit(GridLimit limit, int count, Alignment align, float x, float y, float width)
    {
        var rect = Put(Root, "grid", 0, 0, width, 300);
        var grid = rect.SceneObject.AddComponent<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Limit, grid.LimitCount, grid.ChildAlignment) = (new(50), new(10), limit, count, align);
        var cells = Enumerable.Range(0, 5).Select(_ => Box(rect.SceneObject, 1, 1)).ToArray();
        Assert.Equal(new Area(x, y, 50, 50), In(rect, cells[4]));
    }

    private sealed class Sized : Component, ISizeChanged
    {
        public readonly List<float> Widths = [];
        public void OnSizeChanged() => Widths.Add(((UIRect)Transform).Width);
    }

    [Fact]
    public void A_component_hears_when_its_element_gets_another_size()
    {
        var rect = Put(Root, "panel", 0, 0, 0, 0);
        rect.Fill();
        var sized = rect.SceneObject.AddComponent<Sized>();
        Step(2);
        Screen.Resize(1600, 720);
        Step(2);
        Assert.Equal([1280, 1600], sized.Widths);
    }

    [Fact]
    public void A_frame_in_which_nothing_changes_lays_out_nothing_and_allocates_nothing()
    {
        var column = Put(Root, "column", 0, 0, 300, 400).SceneObject;
        column.AddComponent<ColumnLayout>();
        for (int i = 0; i < 20; i++)
        {
            var row = new SceneObject("row", column, ui: true);
            row.AddComponent<Image>().Sprite = "panel/row";
            row.AddComponent<Button>();
            new SceneObject("text", row, ui: true).AddComponent<Text>().Content = "row " + i;
        }
        var effect = new SceneObject("effect", column.Transform.GetChild(3).SceneObject).AddComponent<Effect>();
        (effect.SortingOrder, effect.Loop) = (5, true);
        effect.Play();
        Controls.InjectHover(new(100, 100));
        Step(5);
        Assert.Equal(41, Canvas.Picture.Count);
        Assert.Same(effect, Canvas.Picture.Sorted()[40].Effect);
        Allocations.AssertNone(static () => Step(100));
        // Neither does one in which a window moves and fades.
        var group = column.AddComponent<CanvasGroup>();
        void Move(int i)
        {
            column.Rect.AnchoredPosition = new(i, 0);
            group.Alpha = i / 100f;
            Step();
        }
        Move(101);
        Allocations.AssertNone(() =>
        {
            for (int i = 0; i < 100; i++) Move(i);
        });
        column.Transform.GetChild(0).SceneObject.SetActive(false);
        Step();
        Assert.Equal(39, Canvas.Picture.Count);
    }
}
