namespace Host;

/// <summary>What a designed window or part has behind its elements.</summary>
internal static class Frames
{
    /// <summary>Makes the background; the elements that follow lie on it.</summary>
    public static void Begin(Part part, string sheetName)
    {
        if (part.Frame is Frame.Row or Frame.Card or Frame.Tip) Theme.Paint(part.Object, Theme.Panel(part.Frame));
        if (part.Frame != Frame.Popup) return;
        // The shade also keeps touches away from what lies behind the window.
        var shade = new SceneObject("shade", part.Body, ui: true);
        shade.Rect.Fill();
        shade.AddComponent<Veil>().Color = Theme.Shade;
        part.Body = new(sheetName, part.Body, ui: true);
        Theme.Paint(part.Body, Theme.Panel(Frame.Popup));
    }
}
