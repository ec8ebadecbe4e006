using DesignConfig;
using Host;

// While a hero evolves the eye moves over until he is in the middle of the picture, and back afterwards.
public partial class SHeroInfoView
{
    private const string ToHalf = "HeroEvolveFlowToHalf", ToEnd = "HeroEvolveFlowToEnd";
    private const float FlowTime = 0.5f;

    [Set] private QelAnimation animation_ = null!;

    /// <summary>How far the eye moves to the side.</summary>
    [Set] private float flowWay_;

    public void PlayHalf() => animation_.Play(ToHalf);
    public void PlayEnd() => animation_.Play(ToEnd);

    private static MotionClip Flow(string name, float from, float to) =>
        new(name, FlowTime) { Tracks = [(MotionValue.X, new Curve { Keys = [new(0, from), new(FlowTime, to)] })] };
}
