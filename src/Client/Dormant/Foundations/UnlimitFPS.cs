using Host;

namespace Qel.Flags;

/// <summary>As many frames as the device can, as long as anybody wants them.</summary>
public class UnlimitFPS : TFlag<UnlimitFPS>
{
    public int defaultFps = 40;

    public override bool IsAdder => true;

    public override int On()
    {
        if (base.On() > 0) Pace(-1);
        return state;
    }

    public override int Off()
    {
        if (base.Off() < 1) Pace(defaultFps);
        return state;
    }

    private static void Pace(int frames)
    {
        Hardware.VerticalSync = false;
        Clock.TargetFrameRate = frames;
    }
}
