using Host;

/// <summary>Lays out a page of the options: lines with an icon, what the option does, and its controls at the right.</summary>
internal sealed class OptionRows(uGameOptionMenu page, int columns)
{
    public const float Width = 920, Height = 392;

    private const float Gap = 10, RowHeight = 62, ToggleHeight = 42;

    private static readonly string[] answers = ["uGameOption.Off", "uGameOption.On"];

    private int count;

    /// <summary>The next line, with room for something at its right.</summary>
    public SceneObject Add(string option, string icon)
    {
        float width = (Width - Gap * (columns - 1)) / columns;
        var row = Looks.Plate(page.SceneObject, option + " row", "card");
        row.Put(page.SceneObject, Alignment.UpperLeft, count % columns * (width + Gap), -(count / columns) * (RowHeight + Gap), width, RowHeight);
        count++;
        Looks.Icon(row, "icon", Theme.Icon(icon)).Put(row, Alignment.MiddleLeft, 12, 0, 38, 38);
        var caption = Theme.Write(row, "caption", TextRole.Label);
        caption.Caption = $"{page.GetType().Name}.{option}";
        caption.Put(row, Alignment.MiddleLeft, 60, 0, columns > 1 ? width - 60 - 176 : 270, 50);
        return row;
    }

    public void Pair(string option, string icon, List<Toggle> toggles)
    {
        Choice(option, icon, toggles, 78);
        for (int i = 0; i < toggles.Count; i++)
            foreach (var text in toggles[i].GetComponentsInChildren<Text>(includeInactive: true)) text.Caption = answers[i];
    }

    public void Choice(string option, string icon, List<Toggle> toggles, float width = 120)
    {
        var row = Add(option, icon);
        var group = toggles[0].Transform.Parent!.SceneObject;
        group.Put(row, Alignment.MiddleRight, -10, 0, width * toggles.Count + 4 * (toggles.Count - 1), ToggleHeight);
        for (int i = 0; i < toggles.Count; i++) toggles[i].Put(group, Alignment.MiddleLeft, i * (width + 4), 0, width, ToggleHeight);
    }
}
