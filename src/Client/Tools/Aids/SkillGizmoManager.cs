using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Outlines on the ground the areas in which skills look for their targets. Only a test scene has it.</summary>
public class SkillGizmoManager : QelSingleton<SkillGizmoManager>
{
    private const int Most = 8, ArcPieces = 32;

    public bool isShowSkillGizmo_ = true;
    public float skillGizmoTime_ = 1;

    private readonly List<(SkillGizmoInfo Area, DebugLine Line)> skillGizmoInfos_ = new(Most);

    /// <param name="gizmoAngle">Of a sector; for a box it is the width.</param>
    public readonly record struct SkillGizmoInfo(
        ScaleType gizmoType, Vector3 actorPosition, Vector3 actorForward, Vector3 actorRight, float gizmoRadius, float gizmoAngle);

    public void Show(SkillGizmoInfo area)
    {
        skillGizmoInfos_.RemoveAll(static shown => shown.Line == null);
        if (!isShowSkillGizmo_ || skillGizmoInfos_.Count == Most || skillGizmoInfos_.Exists(shown => shown.Area == area)) return;
        var lifted = area.actorPosition + 0.1f * Vector3.UnitY;
        skillGizmoInfos_.Add((area, DebugLine.Show(Outline(area).Select(point => lifted + point), new(1, 0.85f, 0.2f), skillGizmoTime_)));
    }

    private static IEnumerable<Vector3> Outline(SkillGizmoInfo area)
    {
        Vector3 far = area.actorForward * area.gizmoRadius, side = area.actorRight * area.gizmoAngle / 2;
        return area.gizmoType switch
        {
            ScaleType.Box => [side, side + far, far - side, -side, side],
            ScaleType.Sector => [default, .. Arc(area.gizmoAngle), default],
            _ => Arc(360),
        };

        IEnumerable<Vector3> Arc(float degrees) => Enumerable.Range(0, ArcPieces + 1)
            .Select(i => float.DegreesToRadians(degrees * ((float)i / ArcPieces - 0.5f)))
            .Select(angle => far * MathF.Cos(angle) + area.actorRight * area.gizmoRadius * MathF.Sin(angle));
    }
}
