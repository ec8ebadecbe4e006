/*
 * Drives the UI widgets through simulated input and checks what they show, hold and report. Each
 * test builds a small tree under Root with Put, whose numbers are x, y, width and height with y
 * growing upwards, and then taps, drags, types or turns the wheel. Injected text, keys and wheel
 * turns are followed by a Step before anything is asserted, while the results of Tap and Drag are
 * read straight away. Positions in the assertions follow from the sizes given to Put, so changing
 * a size means working them out again.
 */
using System.Numerics;

namespace Host.Tests.UI;

public class WidgetTests : Stage
{
    [Fact]
    public void What_lies_on_a_livery_wears_the_colour_of_the_nearest()
    {
        var window = Put<Image>(Root, "window", 0, 0, 300, 300).SceneObject;
        window.AddComponent<ThemeColour>().Colour = "leaf";
        // The canvas of "above" sorts by itself with order 5, so it comes last although it lies
        // inside the window. The expected list therefore reads leaf (window), sea (own, its own
        // colour), null (beside, outside the window), leaf (above, inherited across its own
        // canvas).
        var above = Put<Image>(window, "above", 10, 10, 50, 50).SceneObject;
        (above.AddComponent<Canvas>().OverrideSorting, above.GetComponent<Canvas>()!.SortingOrder) = (true, 5);
        var own = Put<Image>(window, "own", 90, 10, 50, 50).SceneObject;
        own.AddComponent<ThemeColour>().Colour = "sea";
        Put<Image>(Root, "beside", 400, 10, 50, 50);
        Step();
        Assert.Equal(["leaf", "sea", null, "leaf"], Canvas.Picture.Sorted().ToArray().Select(item => item.ThemeColour));
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = Root.AddComponent<ToggleGroup>();
        var heard = new List<string>();
        var tabs = Enumerable.Range(0, 3).Select(i =>
        {
            var tab = Put<Image>(Root, "tab" + i, i * 100, 0, 90, 40).SceneObject.AddComponent<Toggle>();
            tab.Group = group;
            tab.OnValueChanged.Add(on => heard.Add($"{i} {on}"));
            return tab;
        }).ToArray();
        tabs[0].IsOn = true;
        // Empties what the setup reported, so that the list holds the effects of the tap alone.
        // The tap at x = 250 lands on tab 2, which spans 200 to 290.
        heard.Clear();
        Tap(new(250, 20));
        // The order matters: the old tab reports that it is off before the new one reports that it
        // is on.
        Assert.Equal(["0 False", "2 True"], heard);
        Assert.Same(tabs[2], group.Chosen);
        // Tapping the chosen tab again must not empty the group; TurnAllOff is what leaves it
        // without a choice.
        Tap(new(250, 20));
        Assert.True(tabs[2].IsOn);
        group.TurnAllOff();
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_whole_steps()
    {
        var line = Put<Image>(Root, "line", 100, 100, 200, 20);
        var handle = new SceneObject("handle", line.SceneObject, ui: true).Rect;
        var slider = line.SceneObject.AddComponent<Slider>();
        (slider.Min, slider.Max, slider.WholeNumbers, slider.Handle) = (0, 10, true, handle);
        // The line spans x from 100 to 300, so 243 gives (243 - 100) / 200 * 10 = 7.15, rounded to
        // 7. The handle then sits at the step and not under the pointer: 100 + 7 * 20 = 240. The
        // drag ends at y = 300, far above the line, and still counts.
        Drag(new(110, 110), new Vector2(150, 110), new Vector2(243, 300));
        Assert.Equal(7, slider.Value);
        Assert.Equal(240, handle.CanvasArea.Center.X, 3);
    }

    private ScrollView List(int height = 1000)
    {
        var frame = Put<Image>(Root, "list", 0, 0, 200, 300);
        frame.SceneObject.AddComponent<RectMask>();
        // Content hangs from the top edge of the frame and is as wide as the frame.
        // AnchoredPosition.Y is 0 at the start of the list and grows as the content moves up, to
        // height - 300 at its end.
        var content = new SceneObject("content", frame.SceneObject, ui: true).Rect;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (content.SizeDelta, content.AnchoredPosition) = (new(0, height), default);
        var view = frame.SceneObject.AddComponent<ScrollView>();
        view.Content = content;
        return view;
    }

    [Fact]
    public void A_list_scrolls_glides_and_comes_back_from_over_its_end()
    {
        var list = List();
        var told = new List<Vector2>();
        list.OnValueChanged.Add(told.Add);
        Step();
        Assert.Equal(1, list.VerticalPosition);
        Drag(new(100, 50), new(100, 80), new(100, 110), new(100, 140));
        // The pointer rises by 90, but the content may follow by somewhat less. It has to glide on
        // after the release and later come to rest, when no more changes are reported.
        float left = list.Content!.AnchoredPosition.Y;
        Assert.InRange(left, 60, 80);
        Step(5);
        Assert.True(list.Content.AnchoredPosition.Y > left + 20);
        Step(300);
        int calls = told.Count;
        Step(10);
        Assert.Equal(calls, told.Count);

        // Position 0 is the end of the list: 1000 of content less 300 of frame leaves 700 to
        // scroll. Position 1 is the start.
        list.VerticalPosition = 0;
        Assert.Equal(700, list.Content.AnchoredPosition.Y, 2);
        list.VerticalPosition = 1;
        Drag(new(100, 250), new(100, 150), new(100, 50));
        // Pulled 200 past the start, the content gives way by 150 at most, and then returns to 0
        // without further input.
        Assert.InRange(list.Content.AnchoredPosition.Y, -150, -20);
        Step(100);
        Assert.Equal(0, list.Content.AnchoredPosition.Y, 1);

        Controls.InjectHover(new(100, 100));
        Controls.InjectScroll(-2);
        Step();
        Assert.Equal(2 * list.WheelStep, list.Content.AnchoredPosition.Y, 2);
        // Unlike a drag, the wheel stops at the start and doesn't pull the content past it.
        Controls.InjectScroll(100);
        Step();
        Assert.Equal(0, list.Content.AnchoredPosition.Y, 2);
    }

    [Fact]
    public void Typing_writes_into_the_field_that_was_clicked()
    {
        var field = Put<Image>(Root, "field", 0, 0, 300, 40).SceneObject.AddComponent<InputField>();
        field.TextComponent = Put<Text>(field.SceneObject, "text", 10, 0, 280, 40);
        (field.CharacterLimit, field.Kind) = (5, InputKind.LettersAndDigits);
        var ended = new List<string>();
        field.OnEndEdit.Add(ended.Add);
        // Nothing has the focus yet, so this text must not turn up in the field later.
        Controls.InjectText("lost");
        Step();
        Tap(new(50, 20));
        // The space is refused by the kind and doesn't use up the limit: five characters remain,
        // 한, 글, a, b and 1.
        Controls.InjectText("한글 ab123");
        Step();
        Assert.Equal("한글ab1", field.TextComponent!.Content);
        // Left puts the caret between b and 1, so Backspace removes the b and not the last
        // character.
        Controls.InjectKey(Key.Left, true);
        Step();
        Controls.InjectKey(Key.Backspace, true);
        Step();
        Assert.Equal("한글a1", field.Value);
        Controls.InjectText("x");
        Step();
        // Escape brings back the value from before the click, here the empty one, and ends the
        // edit with it. The field also uses up the key, so Pressed no longer reports it to others.
        Controls.InjectKey(Key.Escape, true);
        Step();
        Assert.Equal(("", false, false), (field.Value, field.IsFocused, Controls.Pressed(Key.Escape)));
        Tap(new(50, 20));
        Controls.InjectText("한글a1");
        Step();
        Tap(new(600, 600));
        Assert.Equal(["", "한글a1"], ended);
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void A_dropdown_opens_its_list_above_the_window_and_takes_the_choice()
    {
        var window = Put<Image>(Root, "window", 0, 0, 200, 400);
        window.SceneObject.AddComponent<RectMask>();
        var box = Put<Image>(window.SceneObject, "box", 0, 300, 200, 40).SceneObject.AddComponent<Dropdown>();
        var template = Put<Image>(box.SceneObject, "template", 0, -120, 100, 120);
        template.Rect.AnchorMax = new(1, 0);
        template.SceneObject.AddComponent<ColumnLayout>();
        Put<Image>(template.SceneObject, "row", 0, 0, 300, 40).SceneObject.AddComponent<Toggle>();
        template.SceneObject.SetActive(false);
        (box.Template, box.Caption) = (template.Rect, Put<Text>(box.SceneObject, "caption", 0, 0, 200, 40));
        box.SetOptions(["one", "two", "three"]);
        Tap(new(100, 320));
        Assert.True(box.IsOpen);
        // This point is right of the window, which is masked at x = 200, so the list must be
        // neither clipped nor out of reach there. Rows of 40 hang down from the box at y = 300,
        // and y = 200 falls in the third, which is index 2.
        Tap(new(250, 200));
        Assert.Equal((2, "three", false), (box.Value, box.Caption!.Content, box.IsOpen));
        Tap(new(100, 320));
        // A tap elsewhere closes the list and keeps the earlier choice.
        Tap(new(700, 700));
        Assert.Equal((2, false), (box.Value, box.IsOpen));
    }
}
