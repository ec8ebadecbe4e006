using Host;

/// <summary>Sheets of windows in another colour than the usual violet: one of those that the panels are painted in.</summary>
internal static class SheetDye
{
    private const string Lining = "lining";

    /// <summary>Dyes the sheet that something lies on, with all that lies there.</summary>
    /// <param name="colour">None for the usual one.</param>
    public static void DyeSheet(this Component part, string colour)
    {
        for (var around = part.Transform; around != null; around = around.Parent)
        {
            if (around.SceneObject.GetComponent<PopIn>() == null && around.Find(Lining) == null) continue;
            around.SceneObject.GetOrAddComponent<ThemeColour>().Colour = colour;
            return;
        }
    }
}
