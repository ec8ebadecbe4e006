/*
 * Checks the component that puts a ripple, a change of size and a delay between a tap and what it
 * does. The constructor prepares a sleeping element, each behaviour test adds a Button or Toggle,
 * and Add then sets the times and wakes it. Screen counts what arrives, and UIBlocking tells
 * whether input is held back meanwhile. The last two tests check the calculation of sizes and
 * pivots by itself.
 */
using System.Numerics;
using Host;
using Ripple;

namespace Client.Tests.UI;

public class RippleTests : WidgetStage
{
    private sealed class Screen : Component
    {
        public int Done, Turned;
        public void Do() => Done++;
        /// <summary>
        /// On counts 1 and off 100, so the sum tells both apart: 1 is a single switch to on.
        /// </summary>
        public void Turn(bool on) => Turned += on ? 1 : 100;
    }

    private readonly Screen screen;
    private readonly SceneObject pressed;

    public RippleTests()
    {
        new SceneObject("blocking").AddComponent<UIBlocking>();
        screen = Put<Screen>(Canvas, 10, 10);
        pressed = new SceneObject("pressed", Canvas, ui: true);
        pressed.Rect.SizeDelta = new(300, 100);
        pressed.AddComponent<Image>();
        // Kept asleep so that Add can set the modules and times before uRipple wakes.
        pressed.SetActive(false);
    }

    private uRipple Add(eModuleEnable modules)
    {
        var ripple = pressed.AddComponent<uRipple>();
        ripple.moduleEnable_ = modules;
        ripple.delayClickData_.clickTime_ = 0.3f;
        ripple.rippleData_.rippleTime_ = 0.5f;
        pressed.SetActive(true);
        Step();
        return ripple;
    }

    private int Shapes => pressed.Transform.Children.Count(static c => c.Name == uRipple.rippleName_);

    [Fact]
    public void What_a_click_does_waits_for_the_ripple()
    {
        pressed.AddComponent<Button>().OnClick.Bind(screen, nameof(Screen.Do));
        Add(eModuleEnable.Click | eModuleEnable.Ripple | eModuleEnable.EnableAction);
        Tap(pressed.Rect.ScreenCenter);
        Assert.Equal((0, 1, true), (screen.Done, Shapes, UIBlocking.IsBlock));
        // The click's delay of 0.3 seconds is over but the ripple's 0.5 are not, so the action has
        // run while input stays blocked.
        Step(20);
        Assert.Equal((1, true), (screen.Done, UIBlocking.IsBlock));
        Step(10);
        Assert.Equal((1, 0, false), (screen.Done, Shapes, UIBlocking.IsBlock));
    }

    [Fact]
    public void Switched_off_it_does_at_once_what_is_left()
    {
        pressed.AddComponent<Button>().OnClick.Bind(screen, nameof(Screen.Do));
        var ripple = Add(eModuleEnable.Click | eModuleEnable.Main | eModuleEnable.EnableAction);
        (ripple.mainData_.mainSizeX_, ripple.mainData_.mainSizeY_, ripple.mainData_.actionTime_) = (Fixed(1.1f), Fixed(1.1f), 1);
        // Add has already woken the component, so the changed sizes are taken over by this call.
        ripple.Represh();
        Tap(pressed.Rect.ScreenCenter);
        Assert.Equal(1.1f, pressed.Transform.LocalScale.X);
        // Disabling in the middle of the action must not lose the click: it runs at once, the size
        // returns to 1 and the block is lifted.
        ripple.Enabled = false;
        Assert.Equal((1, 1f, false), (screen.Done, pressed.Transform.LocalScale.X, UIBlocking.IsBlock));

        static RippleCurve Fixed(float size) => new() { mode_ = eRippleSizeType.FixCustomSize, rippleSizeCustom_ = size };
    }

    [Fact]
    public void A_toggle_turns_once_and_shows_it_late()
    {
        var toggle = pressed.AddComponent<Toggle>();
        toggle.OnValueChanged.Bind(screen, nameof(Screen.Turn));
        toggle.Mark = Put<Image>(pressed, 10, 10, "mark");
        Add(eModuleEnable.Click);
        Tap(pressed.Rect.ScreenCenter);
        // Neither the listener nor the mark may show the change before the delay is over.
        Assert.Equal((0, 0f), (screen.Turned, toggle.Mark.Alpha));
        Step(20);
        Assert.Equal((1, 1f, true), (screen.Turned, toggle.Mark.Alpha, toggle.IsOn));
    }

    /// <summary>
    /// The last argument enlarges the size by its share: 1280 * 1.2 = 1536 for the screen, half of
    /// it, 768, at time 0.5, and 300 * 2 * 1.2 = 720 for twice the button. A growing size starts
    /// next to nothing.
    /// </summary>
    [Theory]
    [InlineData(eRippleSizeType.FixScreenSize, 0, 1536)]
    [InlineData(eRippleSizeType.ScreenSize, 0.5f, 768)]
    [InlineData(eRippleSizeType.ButtonSize, 0, 0.001f)]
    [InlineData(eRippleSizeType.ButtonRatioSize, 1, 720)]
    public void Sizes_go_by_button_or_screen(eRippleSizeType type, float time, float size) =>
        Assert.Equal(size, new RippleCurve { mode_ = type, rippleSizeButtonRatio_ = 2 }.Evaluate(time, 300, 1280, 0.2f), 0.01f);

    [Fact]
    public void Another_pivot_leaves_the_element_in_its_place()
    {
        // Stretched anchors and a scale of 2 make a new pivot shift the element unless its
        // position makes up for both.
        var rect = pressed.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.LocalScale) = (Vector2.Zero, new(1, 0.5f), new(2));
        var before = rect.CanvasArea;
        uRippleUtill.ResetPivot(rect, new(0.2f, 0.9f));
        Assert.Equal((before.X, before.Top), (rect.CanvasArea.X, rect.CanvasArea.Top));
    }
}
