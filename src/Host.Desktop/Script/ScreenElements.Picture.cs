using System.Numerics;
using System.Runtime.InteropServices;
using Art.Painting;

namespace Host.Desktop;

/// <summary>Whether anything of an element is left to see when all that lies over it is drawn.</summary>
public static partial class ScreenElements
{
    private const float Faint = .05f, Solid = .85f;
    private const string Panel = "panel/";

    private static readonly List<(long Key, Area Place)> covers = [];
    private static readonly List<(long First, long Last)> own = [];
    private static readonly Dictionary<string, bool?> solidPanels = [];

    /// <summary>Whether an element is drawn, not fully transparent, inside the window and not covered.</summary>
    public static bool IsSeen(SceneObject o)
    {
        if (o.Transform is not UIRect rect) return true;
        if (Canvas.SeenPart(rect) is not { } part) return false;
        NoteCovers();
        if (HasLook(o, null, out bool isOpen)) return isOpen;
        if (!IsControl(o) || !HasRoom(part)) return false;
        // A control without a look of its own is seen as what it lies upon.
        for (var t = rect.Parent; t != null; t = t.Parent)
            if (HasLook(t.SceneObject, part, out isOpen)) return isOpen;
        return false;
    }

    /// <param name="part">Only what is drawn there counts.</param>
    /// <param name="isOpen">Not all of it is covered by others.</param>
    private static bool HasLook(SceneObject o, Area? part, out bool isOpen)
    {
        var graphics = o.GetComponentsInChildren<Graphic>();
        own.Clear();
        foreach (var graphic in graphics)
            if (graphic.Shown is [var first, ..] shown) own.Add((first.Key, shown[^1].Key));
        bool hasLook = isOpen = false;
        foreach (var graphic in graphics)
            foreach (ref readonly var item in graphic.Shown)
            {
                if (item.Kind != DrawKind.Blur && MathF.Max(item.Upper.A, item.Lower.A) < Faint) continue;
                var place = part is { } within ? item.SeenArea.Shared(within) : item.SeenArea;
                if (!HasRoom(place)) continue;
                hasLook = true;
                foreach (var spot in spots)
                    if (!IsCovered(place.Position + place.Size * spot, item.Key)) return isOpen = true;
            }
        return hasLook;
    }

    private static bool IsCovered(Vector2 point, long key)
    {
        foreach (var (over, place) in covers)
            if (over > key && place.Contains(point) && !own.Exists(range => over >= range.First && over <= range.Last)) return true;
        return false;
    }

    private static void NoteCovers()
    {
        covers.Clear();
        foreach (ref readonly var item in Canvas.Picture.Sorted())
            if (Covers(item)) covers.Add((item.Key, item.SeenArea));
    }

    private static bool Covers(in DrawItem item) => item.Kind switch
    {
        DrawKind.Blur => true,
        DrawKind.Image or DrawKind.Sliced => item.Additive == 0 && MathF.Min(item.Upper.A, item.Lower.A) >= Solid && IsSolid(item.Image),
        _ => false,
    };

    /// <summary>A plain colour, a landscape or a panel that isn't just a frame.</summary>
    private static bool IsSolid(string? image)
    {
        if (image is null || PictureKinds.Of(image) is MapPicture) return true;
        if (!image.StartsWith(Panel, StringComparison.Ordinal)) return false;
        ref bool? known = ref CollectionsMarshal.GetValueRefOrAddDefault(solidPanels, image, out _);
        return known ??= IsFilled(image[Panel.Length..]);
    }

    private static bool IsFilled(string panel)
    {
        if (!Panels.Names.Contains(panel)) return false;
        var image = Panels.Paint(panel).Image;
        return image.Pixels[(image.Height / 2 * image.Width + image.Width / 2) * 4 + 3] >= Solid * 255;
    }
}
