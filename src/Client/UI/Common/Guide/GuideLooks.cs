using Host;

/// <summary>How the entries of the guide look.</summary>
internal static class GuideLooks
{
    public const float ChapterHeight = 54, PageHeight = 44;

    /// <summary>A tab across its element; what else lies in it comes before the letters.</summary>
    public static void Entry(Toggle toggle, QelText title, float size, float left)
    {
        foreach (string made in (ReadOnlySpan<string>)["box", "text"])
            if (toggle.Transform.Find(made) is { } part) HostObject.DestroyNow(part.SceneObject);
        toggle.TargetGraphic = null;
        Theme.Dress(toggle);
        title.Fill(toggle.SceneObject, left, 2, 14, 5);
        Looks.Write(title, TextRole.Label, size, Alignment.MiddleLeft);
    }

    /// <summary>Chosen entries are bright and have dark letters.</summary>
    public static void Write(QelText title, bool isChosen) => title.Color = isChosen ? Theme.Brown : Theme.Cream;

    public static ColumnLayout Column(SceneObject on, float spacing, Padding padding = default)
    {
        var column = on.GetOrAddComponent<ColumnLayout>();
        (column.Spacing, column.Padding, column.ExpandsHeight) = (spacing, padding, false);
        return column;
    }
}
