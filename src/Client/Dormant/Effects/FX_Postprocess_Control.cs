using Host;

namespace Rendering;

/// <summary>After a wait, the depth of field of its camera clears.</summary>
public sealed class FX_Postprocess_Control : Component
{
    [Set] private float value_Speed = 1, value_ = 10, deley_ = 8;

    protected override void OnFrame()
    {
        var finish = GetComponent<PostProcessUpdator>();
        if ((deley_ -= Clock.Delta) > 0 || finish == null) return;
        finish.Profile = finish.Profile with
        {
            DepthOfField = MathF.Max(0, finish.Profile.DepthOfField - Clock.Delta * value_Speed / value_),
        };
    }
}
