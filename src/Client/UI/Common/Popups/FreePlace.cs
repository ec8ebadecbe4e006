using System.Numerics;
using Host;

/// <summary>Where a notice that nobody asked for covers no button, and the least of what can be read.</summary>
internal static class FreePlace
{
    private const float Lowest = 0.06f, Highest = 0.86f, Step = 0.02f, Margin = 12, Beside = 40;
    private const float AsideStep = 0.06f, LargestButton = 36_000;
    private const int StepsAside = 5;

    // It lies in the middle of the screen or of a panel, and leaves both only before it covers a button. A covered word is worse than a
    // covered picture or a place further up.
    private const float ButtonCost = 200_000, AsideCost = 60_000, PanelCost = 1_500;
    private const float PictureWeight = 0.3f, DistanceWeight = 8_000, EdgeCost = 2_000;

    private readonly record struct Thing(Area Area, float Weight, bool IsButton);

    // While a notice fades in, the next one doesn't see it yet.
    private static readonly List<(UIBase Notice, Area Place, float Since)> given = [];

    /// <summary>Its middle, as shares of the screen counted from the lower left.</summary>
    /// <param name="best">How high it lies where all is free.</param>
    public static Vector2 For(UIBase notice, float width, float height, float best = 0.3f)
    {
        var screen = Canvas.PictureSize;
        given.RemoveAll(other => other.Notice == notice || Clock.Time - other.Since is < 0 or > FadingNote.FadeIn);
        List<Thing> taken =
            [.. Open(notice).SelectMany(Contents), .. given.Select(static other => new Thing(other.Place, 1, IsButton: true))];
        List<Area> grounds = [.. Open(notice).SelectMany(Grounds)];
        var free = Enumerable.Range(0, (int)((Highest - Lowest) / Step) + 1)
            .Select(i => PlaceAt(grounds, screen.Y * (Lowest + i * Step), width, height))
            .SelectMany(Aside)
            .MinBy(static choice => choice.Cost)
            .Place;
        given.Add((notice, free, Clock.Time));
        return free.Center / screen;

        IEnumerable<(Area Place, float Cost)> Aside(Area middle)
        {
            yield return (middle, Cost(middle));
            foreach (var panel in grounds)
            {
                var place = middle with { X = panel.Center.X - width / 2 };
                if (panel.Shared(place).Size == place.Size) yield return (place, Cost(place) + PanelCost);
            }
            for (int i = -StepsAside; i <= StepsAside; i++)
            {
                var place = middle with { X = (screen.X - width) / 2 + i * AsideStep * screen.X };
                if (i != 0 && place.X > 0 && place.Right < screen.X) yield return (place, Cost(place) + AsideCost + Math.Abs(i) * EdgeCost);
            }
        }

        float Cost(Area place)
        {
            float cost = grounds.Count(ground => LiesAcrossEdge(place, ground)) * EdgeCost
                + MathF.Abs(place.Center.Y / screen.Y - best) * DistanceWeight;
            foreach (var thing in taken)
                if (thing.Area.Shared(place) is { Width: > 0, Height: > 0 } covered)
                    cost += covered.Width * covered.Height * thing.Weight + (thing.IsButton ? ButtonCost : 0);
            return cost;
        }
    }

    /// <summary>Neither words nor anything to press lie there.</summary>
    public static bool IsFree(UIBase window, Area place) =>
        !Contents(window).Any(thing => thing.Weight >= 1 && thing.Area.Overlaps(place));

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

    private static IEnumerable<Thing> Contents(UIBase window)
    {
        foreach (var part in window.GetComponentsInChildren<Graphic>())
        {
            if (part is Veil or Text { Content: "" } || Canvas.SeenPart(part.Rect) is not { Width: > 0, Height: > 0 } seen) continue;
            if (IsGround(seen)) continue;
            var control = part.GetComponentInParent<Selectable>();
            // What lies on a control counts with it.
            if (control != null && control.SceneObject != part.SceneObject) continue;
            // Cards and the rows of a list can be pressed too, but there are many, and they are large.
            bool isButton = control != null && seen.Width * seen.Height <= LargestButton && part.GetComponentInParent<uItemCard>() == null;
            yield return new(seen.Inset(-Margin), control != null || part is Text ? 1 : PictureWeight, isButton);
        }
    }
}
