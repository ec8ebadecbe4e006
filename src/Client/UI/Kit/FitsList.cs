using Host;

/// <summary>Makes a popup lower that is higher than its filled lists need, down to a least height.</summary>
/// <remarks>Sheets with tabs keep their height unless all tabs hold the same lines, and so do those that were given one of their own.
/// </remarks>
public class FitsList : Component
{
    private const float LeastHeight = 300;

    [Set] public float full;
    [Set] public bool tabsHoldSameLines;

    private ScrollRectEx[]? views;

    private LayoutElement Wish => GetComponent<LayoutElement>()!;

    /// <summary>For lists, which make as many slots as fit into the full height.</summary>
    public void Unfold()
    {
        if (views is { Length: > 0 }) SetHeight(full);
    }

    protected override void OnEnabled() => Unfold();

    protected override void OnLateFrame()
    {
        views ??= Wish.PreferredHeight == full && (tabsHoldSameLines || GetComponentInChildren<ToggleGroup>(includeInactive: true) == null)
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
        float least = MathF.Max(LeastHeight, GetComponent<LayoutGroup>()!.PreferredHeight);
        float wanted = MathF.Round(Math.Clamp(height - spare, MathF.Min(least, full), full));
        if (MathF.Abs(wanted - height) > 1) SetHeight(wanted);
    }

    private void SetHeight(float height) => (Wish.MinHeight, Wish.PreferredHeight) = (height, height);
}
