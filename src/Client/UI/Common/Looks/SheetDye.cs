using Host;

/// <summary>Sheets of windows in another colour than the usual violet: ember, night, leaf, sea, rose or sun.</summary>
internal static class SheetDye
{
    private const string Lining = "lining";

    /// <summary>Dyes the sheet that something lies on.</summary>
    /// <param name="colour">None for the usual one.</param>
    public static void DyeSheet(this Component part, string colour)
    {
        for (var around = part.Transform; around != null; around = around.Parent)
        {
            bool isPopup = around.SceneObject.GetComponent<PopIn>() != null;
            if (!isPopup && around.Find(Lining) == null) continue;
            string usual = isPopup ? "popup" : "window";
            Looks.Panel(around.SceneObject, colour.Length > 0 ? "popup-" + colour : usual).RaycastTarget = true;
            return;
        }
    }
}
