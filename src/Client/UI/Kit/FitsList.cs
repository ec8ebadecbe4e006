using Host;

/// <summary>Makes a sheet lower that is higher than its filled lists need, down to a least height.</summary>
/// <remarks>Lists make their slots for the full height, so it waits for them, and sheets with tabs keep theirs.</remarks>
public class FitsList : Component
{
    private const float LeastHeight = 300;

    private ScrollRectEx[]? views;
    private float full;

    protected override void OnDisabled()
    {
        if (full > 0) SetHeight(full);
    }

    protected override void OnLateFrame()
    {
        views ??= GetComponentInChildren<ToggleGroup>(includeInactive: true) == null
            ? [.. GetComponentsInChildren<ScrollRectEx>(includeInactive: true)]
            : [];
        float height = SceneObject.Rect.Height, spare = float.MaxValue;
        foreach (var view in views)
        {
            if (!view.SceneObject.ActiveInHierarchy) continue;
            if (!view.IsFilled || view.Content is not { Parent: UIRect shown } content) return;
            spare = MathF.Min(spare, shown.Height - content.Height);
        }
        if (spare == float.MaxValue) return;
        if (full == 0) full = height;
        float least = MathF.Max(LeastHeight, GetComponent<LayoutGroup>()!.PreferredHeight);
        float wanted = MathF.Round(Math.Clamp(height - spare, MathF.Min(least, full), full));
        if (MathF.Abs(wanted - height) > 1) SetHeight(wanted);
    }

    private void SetHeight(float height)
    {
        var wish = GetComponent<LayoutElement>()!;
        (wish.MinHeight, wish.PreferredHeight) = (height, height);
    }
}
