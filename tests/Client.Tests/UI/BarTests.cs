/*
 * Checks how UIProgressbar draws a value and how it and ProgressAni move to a new one over time.
 * The constructor builds a bar 200 wide with a fill image and a cursor; the tests then set values,
 * step the world by fixed times and count the callbacks in steps and ends.
 */
using Host;

namespace Client.Tests.UI;

public class BarTests : WidgetStage
{
    private readonly UIProgressbar bar;
    private int steps, ends;

    public BarTests()
    {
        bar = Put<UIProgressbar>(Canvas, 200, 20);
        bar.foreGround_ = Put<Image>(bar.SceneObject, 10, 20, "fill");
        bar.cursorObj_ = new SceneObject("cursor", bar.SceneObject, ui: true);
    }

    /// <summary>
    /// Half of 200 is 100, wider than the image of 30, so the image is stretched; 1.5 is held at
    /// the full 200. A tenth is only 20, so the image keeps its 30 and shows 20/30 of itself,
    /// without the cursor.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 30, ImageType.Sliced, 100, 1)]
    [InlineData(1.5f, 30, ImageType.Sliced, 200, 1)]
    [InlineData(0.1f, 30, ImageType.Filled, 30, 2 / 3f)]
    public void A_bar_shorter_than_its_image_is_cut_instead_of_squeezed(float value, float image, ImageType type, float width, float fill)
    {
        bar.foreGround_!.Sprite = new Sprite("fill", new(image, 8));
        bar.Value = value;
        Assert.Equal((type, width, fill, type == ImageType.Sliced), (bar.foreGround_.Type, bar.foreGround_.Rect.Width, bar.foreGround_.Fill, bar.cursorObj_!.ActiveSelf));
    }

    /// <summary>
    /// A round takes 0.5. From 0.5 to 4.25 would need 1.875 but is held at two rounds, which is 1;
    /// it passes 1, 2, 3 and 4 and stops at 0.25. A run of no length takes no time but still ends
    /// once.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 4.25f, 1, 4, 0.25f)] // no longer than two rounds
    [InlineData(0.5f, 1, 0.25f, 1, 0)]     // full is the beginning of the next round
    [InlineData(0.3f, 0.3f, 0, 0, 0.3f)]
    public void Runs_through_full_rounds(float from, float to, float seconds, int rounds, float shown)
    {
        bar.SetProgressInterp(EaseType.Linear, 0.5f, () => ends++, () => steps++);
        bar.SetValue(from, to);
        float time = bar.PlayTime;
        // The bound of 5 lets a run that never ends fail instead of hanging.
        for (float passed = 0; ends == 0 && passed < 5; passed += 0.05f) Step(1, 0.05f);
        Assert.Equal((seconds, rounds, 1), (time, steps, ends));
        Assert.Equal(shown, bar.Value, 0.0001f);
    }

    [Fact]
    public void What_the_end_of_a_run_shows_stays()
    {
        // The callback sets another value than the run's goal of 0.2, and the steps after the end
        // must not write over it.
        bar.SetProgressInterp(EaseType.Linear, 0.1f, () => bar.Value = 0.7f, null);
        bar.SetValue(0, 0.2f);
        Step(10, 0.05f);
        Assert.Equal(0.7f, bar.Value);
    }

    [Fact]
    public void Fills_evenly_also_when_it_begins_anew_unless_it_is_hidden()
    {
        var fill = new ProgressAni();
        fill.Init(bar);
        fill.SetValue(1, 0, 1, () => ends++);
        Step(5, 0.1f);
        Assert.Equal((0.5f, 0), (bar.Value, ends));
        // A new run takes its full time for the shorter way, so half of it leads from 0.5 to 0.25.
        // The old run's callback is dropped: ends becomes 10, not 11.
        fill.SetValue(0.5f, 0, 1, () => ends += 10);
        Step(5, 0.1f);
        Assert.Equal(0.25f, bar.Value, 0.0001f);
        Step(6, 0.1f);
        Assert.Equal((0, 10), (bar.Value, ends));
        // While the bar is hidden, a new run changes neither the value nor the count, however long
        // it is stepped.
        bar.SceneObject.SetActive(false);
        fill.SetValue(1, 0, 1, () => ends++);
        Step(20, 0.1f);
        Assert.Equal((0, 10), (bar.Value, ends));
    }
}
