namespace Host;

/// <summary>Fades, locks or opens to touches everything below it together.</summary>
public sealed class CanvasGroup : Component
{
    [Set] private float alpha = 1;
    [Set] private bool interactable = true, blocksInput = true, ignoresGroupsAbove;

    public float Alpha { get => alpha; set { if (alpha != value) { alpha = value; Picture.Change(); } } }

    /// <summary>Controls below react; otherwise they look disabled.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            TellControls();
        }
    }

    /// <summary>Touches meet what lies below here; otherwise they go through it.</summary>
    public bool BlocksInput { get => blocksInput; set { if (blocksInput != value) { blocksInput = value; Picture.Change(); } } }

    public bool IgnoresGroupsAbove { get => ignoresGroupsAbove; set { ignoresGroupsAbove = value; Picture.Change(); TellControls(); } }

    /// <summary>Whether the groups on and above an object let its controls react.</summary>
    internal static bool Allows(Transform? t)
    {
        for (; t is not null; t = t.Parent)
            if (t is UIRect { group: { } g })
            {
                if (!g.interactable) return false;
                if (g.ignoresGroupsAbove) return true;
            }
        return true;
    }

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.group = now ? this : null;
        Picture.Change();
        if (!interactable) TellControls();
    }

    private void TellControls() => Tell(Transform);

    private static void Tell(Transform t)
    {
        foreach (var child in t.Children) Tell(child);
        if (t is UIRect { control: { } control }) control.ShowState();
    }
}
