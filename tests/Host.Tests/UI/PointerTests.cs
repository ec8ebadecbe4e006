using System.Numerics;

namespace Host.Tests.UI;

public class PointerTests : Stage
{
    private static readonly List<string> seen = [];

    public PointerTests() => seen.Clear();

    private class Noting : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public void OnPointerDown(PointerEvent e) => seen.Add(Name + " down");
        public void OnPointerUp(PointerEvent e) => seen.Add(Name + " up");
        public void OnPointerClick(PointerEvent e) => seen.Add(Name + " click");
        public void OnPointerEnter(PointerEvent e) => seen.Add(Name + " enter");
        public void OnPointerExit(PointerEvent e) => seen.Add(Name + " exit");
    }

    private sealed class Dragged : Noting, IBeginDrag, IDrag, IEndDrag, IDrop, IScroll, ITwoFingers
    {
        public void OnBeginDrag(PointerEvent e) => seen.Add(Name + " begins");
        public void OnDrag(PointerEvent e) => seen.Add($"{Name} drags {e.Delta.X}");
        public void OnEndDrag(PointerEvent e) => seen.Add(Name + " ends");
        public void OnDrop(PointerEvent e) => seen.Add($"{Name} gets {e.Dragged!.Name}");
        public void OnScroll(PointerEvent e) => seen.Add($"{Name} scrolls {e.Scroll}");
        public void OnTwoFingers(TwoFingers e) => seen.Add($"{Name} pinched {e.Scale}");
    }

    private static string Take()
    {
        string all = string.Join(", ", seen);
        seen.Clear();
        return all;
    }

    [Fact]
    public void The_topmost_element_by_canvas_order_and_then_by_place_is_hit()
    {
        var low = Put<Image>(Root, "low", 0, 0, 200, 200);
        var high = Put<Image>(Root, "high", 100, 0, 200, 200);
        var over = Put<Image>(low.SceneObject, "over", 150, 0, 20, 20);
        SceneObject? At(float x, float y) => Pointers.Find(new(x, y));

        Assert.Same(low.SceneObject, At(50, 50));
        Assert.Same(high.SceneObject, At(150, 50));
        Assert.Same(high.SceneObject, At(160, 10));
        var sheet = over.SceneObject.AddComponent<Canvas>();
        sheet.OverrideSorting = true;
        sheet.SortingOrder = 5;
        Assert.Same(over.SceneObject, At(160, 10));
        sheet.SortingOrder = -5;
        Assert.Same(high.SceneObject, At(160, 10));

        high.SceneObject.AddComponent<CanvasGroup>().BlocksInput = false;
        Assert.Same(low.SceneObject, At(150, 50));
        low.SceneObject.AddComponent<RectMask>();
        Put<Image>(low.SceneObject, "outside", 300, 0, 50, 50);
        Assert.Null(At(320, 10));
        low.SceneObject.SetActive(false);
        Assert.Null(At(50, 50));
        Assert.False(Pointers.IsOverUI(new Vector2(50, 50)));
    }

    [Fact]
    public void A_click_goes_to_the_nearest_element_that_wants_it()
    {
        var button = Put<Image>(Root, "button", 0, 0, 100, 50);
        button.SceneObject.AddComponent<Noting>();
        Put<Image>(button.SceneObject, "icon", 10, 10, 20, 20);
        Tap(new(20, 20));
        Assert.Equal("button enter, button down, button up, button click", Take());
        Drag(new(50, 20), new Vector2(300, 300));
        Assert.Equal("button down, button exit, button up", Take());
    }

    [Fact]
    public void A_drag_takes_the_press_away_from_what_lies_on_the_dragged_element()
    {
        var list = Put<Image>(Root, "list", 0, 0, 400, 400);
        list.SceneObject.AddComponent<Dragged>();
        Put<Image>(list.SceneObject, "row", 0, 0, 400, 50).SceneObject.AddComponent<Noting>();
        Put<Image>(Root, "floor", 500, 0, 100, 100).SceneObject.AddComponent<Dragged>();
        Drag(new(20, 20), new(25, 20), new(60, 20), new(550, 20));
        Assert.Equal("list enter, row enter, row down, list begins, row up, list drags 35, row exit, list exit, floor enter, list drags 490, floor gets list, list ends", Take());
    }

    [Fact]
    public void Wheel_and_two_fingers_reach_the_element_below_them()
    {
        Put<Image>(Root, "map", 0, 0, 400, 400).SceneObject.AddComponent<Dragged>();
        Controls.InjectHover(new(100, 100));
        Step();
        Controls.InjectScroll(-2);
        Step();
        Assert.Equal("map enter, map scrolls -2", Take());
        Controls.InjectPointer(1, new(100, 100), PointerPhase.Began);
        Controls.InjectPointer(2, new(200, 100), PointerPhase.Began);
        Step();
        Controls.InjectPointer(2, new(250, 100), PointerPhase.Moved);
        Step();
        Assert.EndsWith("map pinched 1.5", Take());
    }

    private sealed class Screenful : Component
    {
        public readonly List<object> Got = [];
        public void OnTab(int index) => Got.Add(index);
        public void OnTab() => Got.Add("none");
        private void OnValue(float value) => Got.Add(value);
    }

    [Fact]
    public void Events_of_a_template_call_the_copy_with_their_constants()
    {
        var template = SceneObject.NewTemplate("window", ui: true);
        var window = template.AddComponent<Screenful>();
        var button = Put<Image>(template, "button", 0, 0, 100, 50).SceneObject.AddComponent<Button>();
        button.OnClick.Bind(window, "OnTab", 3);
        button.OnClick.Bind(window, "OnTab");

        var copy = template.Copy(Root);
        (copy.Rect.AnchorMin, copy.Rect.AnchorMax, copy.Rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        copy.Rect.AnchoredPosition = Vector2.Zero;
        Tap(new(10, 10));
        Assert.Equal([3, "none"], copy.GetComponent<Screenful>()!.Got);
        Assert.Empty(window.Got);

        var copied = copy.GetComponentInChildren<Button>()!;
        copied.OnClick.EnableBound(false);
        copied.OnClick.Add(() => copy.GetComponent<Screenful>()!.Got.Clear());
        Tap(new(10, 10));
        Assert.Empty(copy.GetComponent<Screenful>()!.Got);
        copied.Interactable = false;
        copied.OnClick.EnableBound(true);
        Tap(new(10, 10));
        Assert.Empty(copy.GetComponent<Screenful>()!.Got);
    }
}
