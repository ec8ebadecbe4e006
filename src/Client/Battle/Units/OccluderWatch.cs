using Host;
using Rendering;

/// <summary>Lets what stands between the camera and a unit fade, a few dozen times a second.</summary>
public struct OccluderWatch
{
    private const float Interval = 0.03f;

    private float prevTime_;

    public void Update(ZORBattleObject unit)
    {
        if (SceneAgent.isLoading_ || Clock.Time - prevTime_ < Interval) return;
        prevTime_ = Clock.Time;
        OcclusionObjectAgent.FadeOutBefore(unit.Transform.Position);
    }
}
