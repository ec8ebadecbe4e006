using Host;
using Qel.Shared;

/// <summary>The measures of a skill's area, as a designer notes them on an object.</summary>
public class SkillGizmo : Component
{
    public enum GizmoType { Sector, Circle, Box }

    [Set] public bool isShowGizmo = true;
    [Set] public GizmoType gizmoType;
    [Set] public float sectorRadius = 3, sectorAngle = 120, circleRadius = 3, boxRange = 3, boxWidth = 1;
    [Set] public Color skillGizmoColor = new(1, 1, 1, 0.5f);

    public bool IsSector() => gizmoType == GizmoType.Sector;
    public bool IsCircle() => gizmoType == GizmoType.Circle;
    public bool IsBox() => gizmoType == GizmoType.Box;
}
