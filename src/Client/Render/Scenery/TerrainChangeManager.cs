using Host;

namespace Rendering;

/// <summary>A skill colours the ground around its caster: a circle grows, and shrinks again, in his time.</summary>
public sealed class TerrainChangeManager : QelSingleton<TerrainChangeManager>
{
    private GroundMark mark = null!;
    private ZORBattleObject? battleObject_;
    private float totalTime, durationTime, finishTime, speed, maxRadius;

    /// <param name="speed">Above 1 it is fully grown before its time is over.</param>
    public void startChange(
        SceneObject? obj,
        Color color,
        float time,
        float finishTime,
        float speed,
        float maxRadius,
        ZORBattleObject? battleObj
    )
    {
        if (obj == null) return;
        totalTime = 0;
        durationTime = time;
        this.finishTime = finishTime;
        this.speed = speed;
        this.maxRadius = maxRadius;
        battleObject_ = battleObj;
        mark.Transform.Position = obj.Transform.Position;
        mark.Tint = color;
        mark.Shape = GroundShape.Circle(1);
        mark.Enabled = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mark = new SceneObject("changed ground", SceneObject).AddComponent<GroundMark>();
        (mark.IsTorn, mark.Enabled) = (true, false);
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
