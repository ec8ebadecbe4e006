using System.Numerics;
using Host;

/// <summary>Where a notice that nobody asked for covers the least of what can be pressed or read.</summary>
internal static class FreePlace
{
    private const float Lowest = 0.06f, Highest = 0.8f, Step = 0.02f, Best = 0.3f, Margin = 12, Beside = 40;

    // A covered button is worse than a covered word or picture, and those than a place far from the middle.
    private const float ControlWeight = 3, PictureWeight = 0.3f, DistanceWeight = 3_000, EdgeCost = 2_000;

    /// <summary>Its middle, as shares of the screen counted from the lower left.</summary>
    public static Vector2 For(UIBase notice, float width, float height)
    {
        var screen = Canvas.PictureSize;
        List<(Area Area, float Weight)> taken = [.. Open(notice).SelectMany(Contents)];
        List<Area> grounds = [.. Open(notice).SelectMany(Grounds)];
        return Enumerable.Range(0, (int)((Highest - Lowest) / Step) + 1)
            .Select(i => PlaceAt(grounds, screen.Y * (Lowest + i * Step), width, height))
            .MinBy(Cost)
            .Center / screen;

        float Cost(Area place) =>
            taken.Sum(thing => thing.Area.Shared(place) is { Width: > 0, Height: > 0 } covered
                ? covered.Width * covered.Height * thing.Weight : 0)
            + grounds.Count(ground => LiesAcrossEdge(place, ground)) * EdgeCost
            + MathF.Abs(place.Center.Y / screen.Y - Best) * DistanceWeight;
    }

    /// <summary>In the screen's middle, unless it would lie across the side of the only panel there: then in the panel's.</summary>
    private static Area PlaceAt(List<Area> grounds, float y, float width, float height)
    {
        Area place = new((Canvas.PictureSize.X - width) / 2, y - height / 2, width, height);
        var crossed = grounds.FindAll(seen => IsBeside(seen) && (IsWithin(seen.X) || IsWithin(seen.Right)));
        bool isOneSided = crossed.TrueForAll(seen => seen.Right > place.Right) || crossed.TrueForAll(seen => seen.X < place.X);
        if (crossed.Count == 0 || !isOneSided) return place;
        var panel = crossed.MaxBy(static seen => seen.Width);
        return panel.Width > width ? place with { X = panel.Center.X - width / 2 } : place;

        bool IsBeside(Area seen) => seen.Y < place.Top && seen.Top > place.Y;
        bool IsWithin(float side) => side > place.X - Beside && side < place.Right + Beside;
    }

    /// <summary>Half on a panel and half below or above it.</summary>
    private static bool LiesAcrossEdge(Area place, Area ground) =>
        ground.X < place.Right && ground.Right > place.X
        && (ground.Y > place.Y && ground.Y < place.Top || ground.Top > place.Y && ground.Top < place.Top);

    private static IEnumerable<Area> Grounds(UIBase window) =>
        window
            .GetComponentsInChildren<Graphic>()
            .Where(static part => part is not Veil)
            .Select(static part => Canvas.SeenPart(part.Rect))
            .OfType<Area>()
            .Where(IsGround);

    /// <summary>What is large is a ground on which something lies.</summary>
    private static bool IsGround(Area seen) => seen.Width * seen.Height > Canvas.PictureSize.X * Canvas.PictureSize.Y * 0.2f;

    /// <summary>The windows above the newest one that dims all others, and that one.</summary>
    private static IEnumerable<UIBase> Open(UIBase notice)
    {
        foreach (var window in UILayerSystem.GetLayerItems())
        {
            if (window == notice || window == null) continue;
            yield return window;
            if (window.GetComponentInChildren<Veil>() != null) yield break;
        }
    }

    private static IEnumerable<(Area Area, float Weight)> Contents(UIBase window)
    {
        foreach (var part in window.GetComponentsInChildren<Graphic>())
        {
            if (part is Veil or Text { Content: "" } || Canvas.SeenPart(part.Rect) is not { Width: > 0, Height: > 0 } seen) continue;
            if (IsGround(seen)) continue;
            var control = part.GetComponentInParent<Selectable>();
            // What lies on a control counts with it, and a card is more a picture than a button.
            if (control != null && control.SceneObject != part.SceneObject) continue;
            bool isButton = control != null && part.GetComponentInParent<uItemCard>() == null;
            yield return (seen.Inset(-Margin), isButton ? ControlWeight : control != null || part is Text ? 1 : PictureWeight);
        }
    }
}
