using Host;

namespace Rendering;

/// <summary>A skill colours the ground around its caster: a circle grows, and shrinks again, in his time.</summary>
public sealed class TerrainChangeManager : QelSingleton<TerrainChangeManager>
{
    private GroundMark mark = null!;
    private ZORBattleObject? battleObject_;
    private float totalTime, durationTime, finishTime, speed, maxRadius;

    /// <param name="speed">Above 1 it is fully grown before its time is over.</param>
    public void startChange(SceneObject? obj, Color color, float time, float finishTime, float speed, float maxRadius, ZORBattleObject? battleObj)
    {
        if (obj == null) return;
        (totalTime, durationTime, this.finishTime, this.speed, this.maxRadius, battleObject_) = (0, time, finishTime, speed, maxRadius, battleObj);
        (mark.Transform.Position, mark.Tint, mark.Shape, mark.Enabled) = (obj.Transform.Position, color, GroundShape.Circle(1), true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mark = new SceneObject("changed ground", SceneObject).AddComponent<GroundMark>();
        (mark.Fill, mark.Border, mark.Enabled) = (1, 0.25f, false);
    }

    protected override void OnFrame()
    {
        if (!mark.Enabled) return;
        totalTime += QelTime.DeltaTime * (battleObject_ != null ? battleObject_.TimeScale : 1);
        mark.Enabled = totalTime < durationTime + finishTime;
        if (!mark.Enabled) return;
        float grown = totalTime < durationTime ? speed * totalTime / durationTime : 1 - (totalTime - durationTime) / finishTime;
        mark.Shape = GroundShape.Circle(float.Lerp(1, MathF.Max(maxRadius, 1), Math.Clamp(grown, 0, 1)));
    }
}
