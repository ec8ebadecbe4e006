using Host;
using static Kit;

/// <summary>How the entries of the guide look.</summary>
internal static class GuideLooks
{
    /// <summary>A tab across its place, with more at its end if wanted.</summary>
    public static Box Entry(out Toggle toggle, out QelText title, Letters size, Box? end = null)
    {
        var entry = Row(Label(out title, "title_").Sized(size).Grow(), end).Pad(16, 2).As(out toggle);
        Theme.Dress(toggle);
        toggle.Mark!.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        toggle.Mark.Transform.SetAsFirstSibling();
        return entry;
    }
}
