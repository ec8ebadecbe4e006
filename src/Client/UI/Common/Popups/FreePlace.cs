using System.Numerics;
using Host;

/// <summary>Where a notice lies that nobody asked for: in the strip that windows leave free below the bar at the top, or where else
/// nothing is covered.</summary>
internal static class FreePlace
{
    /// <summary>Height of a notice with one line, which just fits between the top bar and a window.</summary>
    public const float Height = 28;

    // Over the town nothing keeps a notice as low as that strip.
    private const float Larger = 1.4f, Near = 24;

    private const float BelowTopBar = 77, Margin = 1, Frame = 8, Beside = 4, Edge = 6;
    private const float StepDown = 8, StepAside = 40, AsideWeight = 0.4f;
    private const float GroundShare = 0.2f, ReadingCost = 1_000_000, FaintestPicture = 0.1f;

    // While a notice fades in, the next one doesn't see it yet.
    private static readonly List<(UIBase Notice, Area Place, float Since)> given = [];

    /// <summary>Lays a notice there that is as wide as what it says.</summary>
    public static void Lay(UIBase notice, UIRect plate, float height = Height)
    {
        Layouts.Rebuild(plate);
        Lay(notice, plate, plate.Width, height);
    }

    /// <summary>Lays a notice there, and shows it larger where it covers nothing even so.</summary>
    public static void Lay(UIBase notice, UIRect plate, float width, float height = Height)
    {
        var place = For(notice, Larger * width, Larger * height, out bool isFree);
        var usual = new Vector2(0.5f, 1 - BelowTopBar / Canvas.PictureSize.Y);
        bool isLarge = isFree && ((place - usual) * Canvas.PictureSize).Length() < Near;
        if (!isLarge) place = For(notice, width, height, out _);
        (plate.AnchorMin, plate.AnchorMax) = (place, place);
        plate.LocalScale = new(new Vector2(isLarge ? Larger : 1), 1);
    }

    /// <summary>Lays a large notice as near to a point as it covers nothing, and smaller where there is little room.</summary>
    /// <param name="near">A share of the screen, counted from the lower left.</param>
    public static void LayNear(UIBase notice, UIRect plate, Vector2 size, Vector2 near)
    {
        foreach (float scale in (ReadOnlySpan<float>)[1, 0.8f, 0.64f])
        {
            var place = For(notice, scale * size.X, scale * size.Y, out bool isFree, near * Canvas.PictureSize);
            (plate.AnchorMin, plate.AnchorMax) = (place, place);
            plate.LocalScale = new(new Vector2(scale), 1);
            if (isFree) return;
        }
    }

    /// <summary>The middle of a notice's place, as shares of the screen counted from the lower left.</summary>
    private static Vector2 For(UIBase notice, float width, float height, out bool isFree, Vector2? near = null)
    {
        var screen = Canvas.PictureSize;
        given.RemoveAll(other =>
            other.Notice == notice || other.Notice == null || !other.Notice.IsOpen || Clock.Time - other.Since is < 0 or > FadingNote.FadeIn
        );
        List<(Area Area, bool IsReadOrPressed)> taken =
            [.. Open(notice).SelectMany(Contents), .. given.Select(static other => (other.Place, true))];
        var room = new Area(0, 0, screen.X, screen.Y).Inset(Edge);
        var best = near ?? new Vector2(screen.X / 2, screen.Y - BelowTopBar);
        var places = Places().OrderBy(Distance).ToList();
        int free = places.FindIndex(place => !taken.Exists(thing => thing.Area.Overlaps(place)));
        isFree = free >= 0;
        var chosen = isFree ? places[free] : places.MinBy(Covered);
        given.Add((notice, chosen.Inset(-Beside), Clock.Time));
        return chosen.Center / screen;

        IEnumerable<Area> Places()
        {
            for (float y = best.Y % StepDown; y < screen.Y; y += StepDown)
            for (float x = best.X % StepAside; x < screen.X; x += StepAside)
            {
                Area place = new(x - width / 2, y - height / 2, width, height);
                if (room.Contains(place.Position) && room.Contains(place.Position + place.Size)) yield return place;
            }
        }

        float Distance(Area place) => MathF.Abs(place.Center.Y - best.Y) + AsideWeight * MathF.Abs(place.Center.X - best.X);

        // Where all is full of pictures, it lies on one of them.
        float Covered(Area place) => taken.Sum(thing => thing.Area.Shared(place) is { Width: > 0, Height: > 0 } covered
            ? covered.Width * covered.Height + (thing.IsReadOrPressed ? ReadingCost : 0)
            : 0);
    }

    /// <summary>Neither words nor anything to press lie there.</summary>
    public static bool IsFree(UIBase window, Area place) =>
        !Contents(window).Any(thing => thing.IsReadOrPressed && thing.Area.Inset(-12).Overlaps(place));

    /// <summary>The windows above the newest one that dims all others, that one, and the bars that lie over it.</summary>
    private static IEnumerable<UIBase> Open(UIBase notice)
    {
        UIBase? dims = null;
        foreach (var window in UILayerSystem.GetLayerItems())
        {
            if (window == notice || window == null) continue;
            bool isDimming = window.GetComponentInChildren<BlurredBackground>() != null;
            // What dims the notice too is gone before that can be read.
            if (isDimming && window.SortingOrder > notice.SortingOrder) continue;
            if (dims == null || window.GetComponentsInChildren<Canvas>().Any(part => part.SortingOrder > dims.SortingOrder))
                yield return window;
            if (dims == null && isDimming) dims = window;
        }
    }

    private static IEnumerable<(Area Area, bool IsReadOrPressed)> Contents(UIBase window)
    {
        var screen = Canvas.PictureSize;
        foreach (var part in window.GetComponentsInChildren<Graphic>())
        {
            if (part is BlurredBackground or Text { Content: "" } || part.Color.A < FaintestPicture) continue;
            if (Canvas.SeenPart(part.Rect) is not { Width: > 0, Height: > 0 } seen) continue;
            // What is large is a ground: something may lie on it, but not across its edge.
            if (seen.Width * seen.Height > screen.X * screen.Y * GroundShare)
            {
                yield return (seen with { Height = Frame }, false);
                yield return (seen with { Y = seen.Top - Frame, Height = Frame }, false);
                yield return (seen with { Width = Frame }, false);
                yield return (seen with { X = seen.Right - Frame, Width = Frame }, false);
                continue;
            }
            var control = part.GetComponentInParent<Selectable>();
            // What lies on a control counts with it.
            if (control != null && control.SceneObject != part.SceneObject) continue;
            yield return (seen.Inset(-Margin), control != null || part is Text);
        }
    }
}
