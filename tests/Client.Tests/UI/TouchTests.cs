/*
 * Drives the touch surface with injected pointers and checks which gestures it reports. The
 * constructor subscribes to its events and writes each into told, and the tests compare that list
 * after moving fingers, the wheel or the pad. Finger and Press inject one phase at a time and step
 * after it, so that each phase is handled in a step of its own.
 */
using System.Numerics;
using Host;
using QelNotify;

namespace Client.Tests.UI;

/// <summary>What fingers do behind all windows.</summary>
public class TouchTests : WindowWorld
{
    private readonly List<string> told = [];
    private readonly QelTouchComponent surface;

    public TouchTests()
    {
        Step();
        surface = QelTouchComponent.instance!;
        surface.Initialize();
        surface.OnTapEvent += _ => told.Add("tap");
        surface.OnDragBeginEvent += _ => told.Add("begin");
        surface.OnDragEvent += e => told.Add($"drag {e.Delta.X}");
        surface.OnDragEndEvent += (_, _) => told.Add("end");
        surface.OnScaleEvent += scale => told.Add($"scale {scale:0.##}");
    }

    private static void Finger(int id, float x, PointerPhase phase)
    {
        Controls.InjectPointer(id, new(x, 300), phase);
        Step();
    }

    private static void Press(float seconds, params float[] way)
    {
        Finger(1, 400, PointerPhase.Began);
        // A step counts as 0.02 seconds here, so 0.3 seconds are 15 steps and 0.6 seconds are 30.
        Step((int)(seconds / 0.02f));
        // The values of way are distances from the start at 400 and not from the previous point.
        foreach (float x in way) Finger(1, 400 + x, PointerPhase.Moved);
        Finger(1, 400 + way.LastOrDefault(), PointerPhase.Ended);
    }

    [Fact]
    public void A_short_press_is_a_tap_and_a_movement_is_a_drag()
    {
        Press(0.3f, 5);
        Assert.Equal(["tap"], told);
        told.Clear();
        // Held too long for a tap, and in the next press moved 7 too far for one but not far
        // enough for a drag; neither reports anything.
        Press(0.6f);
        Press(0, 7);
        Assert.Empty(told);
        Press(0.6f, 30, 40);
        // The points are 430 and 440, so the deltas are 30 and then 10.
        Assert.Equal(["begin", "drag 30", "drag 10", "end"], told);
    }

    [Fact]
    public void Two_fingers_pinch_and_a_third_takes_the_place_of_the_second()
    {
        Finger(1, 400, PointerPhase.Began);
        Finger(2, 500, PointerPhase.Began);
        // The distance grows from 100 to 150, hence 1.5. The third finger starts 200 away from the
        // first, finger 2 is then ignored, and 100 / 200 gives 0.5.
        Finger(2, 550, PointerPhase.Moved);
        Finger(3, 600, PointerPhase.Began);
        Finger(2, 900, PointerPhase.Moved);
        Finger(3, 500, PointerPhase.Moved);
        Assert.Equal(["scale 1.5", "scale 0.5"], told);
    }

    [Fact]
    public void The_wheel_stands_in_for_a_pinch()
    {
        Controls.InjectHover(new(400, 300));
        foreach (float notch in (float[])[1, -1])
        {
            Controls.InjectScroll(notch);
            Step();
        }
        // The scale is one plus the notch: 1 gives 2 and -1 gives 0.
        Assert.Equal(["scale 2", "scale 0"], told);
    }

    [Fact]
    public void The_pad_moves_while_it_is_held_and_stops_once()
    {
        surface.onMoveDpad = way => told.Add($"{way.X} {way.Y}");
        surface.onStopDpad = () => told.Add("stop");
        Assert.False(QelTouchComponent.IsActiveDpad());
        QelTouchComponent.ShowDpad(true);
        Controls.InjectPointer(1, new(200, 200), PointerPhase.Began);
        // Holding without a movement tells nothing yet; after the move each of the two steps
        // reports the direction, whose length is limited to 1 although the finger moved 200.
        Step(2);
        Controls.InjectPointer(1, new(400, 200), PointerPhase.Moved);
        Step(2);
        Assert.Equal(Vector2.UnitX, QelTouchComponent.GetDpadAxises());
        Controls.InjectPointer(1, new(400, 200), PointerPhase.Ended);
        Step(3);
        Assert.Equal(["1 0", "1 0", "stop"], told);
    }

    [Fact]
    public void A_touch_is_seen_except_during_a_cut_scene()
    {
        int Seen() => surface.GetComponentsInChildren<Glint>().Length;

        TimeLineEvent.OnStartTimeLine(default);
        Press(0);
        Assert.Equal(0, Seen());
        TimeLineEvent.OnEndTimeLine(default);
        Press(0);
        Press(0);
        Assert.Equal(2, Seen());
        // The glints vanish by themselves within 120 steps, or 2.4 seconds.
        Step(120);
        Assert.Equal(0, Seen());
    }
}
