using Host;

/// <summary>What popups have in common at their upper edge.</summary>
internal static class Heads
{
    /// <summary>Golden words over a line.</summary>
    public static void Title(SceneObject sheet, Text title)
    {
        title.Band(sheet, 12, 44, 64, 64);
        Looks.Write(title, TextRole.Title, 26, color: Theme.Gold);
        Line(sheet, 60);
    }

    /// <summary>The same for a window that never changes its title; the words stand in content/ui under the class's name.</summary>
    public static void Title(SceneObject sheet, Type window)
    {
        var title = Theme.Write(sheet, "title", TextRole.Title);
        title.Caption = window.Name;
        Title(sheet, title);
    }

    /// <summary>The red button in the corner.</summary>
    public static void Close(SceneObject sheet, Component button) => button.Put(sheet, Alignment.UpperRight, 12, 12, 52, 52);

    private static void Line(SceneObject sheet, float top)
    {
        var line = Looks.Plate(sheet, "line", "gauge-fill").Put(sheet, Alignment.UpperCenter, 0, -top, 180, 3);
        line.SceneObject.GetComponent<Image>()!.Color = Theme.Gold with { A = 0.55f };
    }
}
