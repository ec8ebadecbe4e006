using System.Numerics;
using BattleSystem;
using Host;

/// <summary>Finds out how far a camera must go, to its right, up and forward, so that bodies fill a part of its picture as they are
/// drawn.</summary>
internal struct CameraFit
{
    // Widths as shares of the radius: a body is narrower at its feet than at its head, and wider where it lies.
    private const float FeetShare = 0.5f, LyingShare = 1.6f;

    // Whoever has the large bar at the top needs no room for one over his head, and reaches up to the strip below it.
    private const float BelowStrip = 0.845f;

    private readonly Transform eye;
    private readonly float barless;
    private readonly Vector2 from, to;
    private Vector2 low = new(float.MaxValue), high = new(float.MinValue);

    /// <param name="area">Left, bottom, right and top.</param>
    public CameraFit(CameraManager rig, Vector4 area)
    {
        // The node above the camera, which its shakes leave alone.
        eye = rig.ZoomTrans;
        var cam = rig.MainCamera;
        float tall = MathF.Tan(cam.FieldOfView / 2 * Angles.Degree);
        barless = BattleMode.IsRaid ? 0 : MathF.Max(0, BelowStrip - area.W) * 2 * tall;
        var wide = new Vector2(tall * cam.Aspect, tall);
        (from, to) = ((new Vector2(area.X, area.Y) * 2 - Vector2.One) * wide, (new Vector2(area.Z, area.W) * 2 - Vector2.One) * wide);
    }

    public readonly bool IsEmpty => low.X == float.MaxValue;

    public void Add(ZORBattleObject unit, Vector3 foot)
    {
        float size = unit.transform.WorldScale.Y;
        float hover = unit.ModelData.hover_ * size;
        var head = foot + new Vector3(0, unit.Height * size + hover, 0);
        // Whoever lies reaches as far as his head.
        if (unit.IsDead)
            foreach (var body in unit.ModelData.usedMeshRenderer_) head += body.Carried.Head;
        Add(foot + new Vector3(0, hover, 0), unit.Radius * FeetShare);
        Add(head, unit.Radius * (unit.IsDead ? LyingShare : 1), unit == BattleMonster.BoosMonster ? barless : 0);
    }

    /// <param name="forward">The least and the most that it may go.</param>
    public readonly Vector3 Solve(Vector2 forward)
    {
        var closer = (low - high) / (to - from);
        float near = Math.Clamp(MathF.Min(closer.X, closer.Y), forward.X, forward.Y);
        return new((low + high + (from + to) * near) / 2, near);
    }

    private void Add(Vector3 point, float half, float above = 0)
    {
        var way = point - eye.Position;
        var seen = new Vector2(Vector3.Dot(way, eye.Right), Vector3.Dot(way, eye.Up));
        float depth = Vector3.Dot(way, eye.Forward);
        low = Vector2.Min(low, new(seen.X - half - from.X * depth, seen.Y - from.Y * depth));
        high = Vector2.Max(high, new(seen.X + half - to.X * depth, seen.Y - (to.Y + above) * depth));
    }
}
