using Host;

/// <summary>Lets the sheet of a popup down as far as it takes to keep its title and its close button clear of the bar at the top.</summary>
public class ClearOfTopBar : Component
{
    private const float HighestEdge = 78, LowestEdge = 8;

    /// <summary>How far figures on the sheet reach above it; it lies so much lower.</summary>
    [Set] public float reachAbove;

    protected override void OnLateFrame()
    {
        if (Transform.Parent!.GetComponent<StackLayout>() is not { } room) return;
        float spare = room.Rect.Rect.Height - SceneObject.Rect.Rect.Height;
        float above = MathF.Round(MathF.Max(0, MathF.Min(2 * HighestEdge - spare, spare - 2 * LowestEdge)));
        if (GetComponentInParent<UIBase>() is not { Layer: < eUILayer.layer_popup }) above = 0;
        above = MathF.Max(above, reachAbove);
        if (above == room.Padding.Top) return;
        room.Padding = room.Padding with { Top = above };
    }
}
