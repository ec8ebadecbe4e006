using System.Numerics;
using Host;

/// <summary>Where a notice that nobody asked for covers the least of what can be pressed or read.</summary>
internal static class FreePlace
{
    private const float Lowest = 0.08f, Highest = 0.8f, Step = 0.02f, Best = 0.3f, Margin = 12, Beside = 40;

    // A covered button is worse than a covered word or picture, and those than a place far from the middle.
    private const float ControlWeight = 3, PictureWeight = 0.3f, DistanceWeight = 3_000;

    /// <summary>Its middle, as shares of the screen counted from the lower left.</summary>
    public static Vector2 For(UIBase notice, float width, float height)
    {
        var screen = Canvas.PictureSize;
        float middle = Middle(notice, width);
        List<(Area Area, float Weight)> taken = [.. Open(notice).SelectMany(Contents)];
        return new(
            middle / screen.X,
            Enumerable.Range(0, (int)((Highest - Lowest) / Step) + 1).Select(static i => Lowest + i * Step).MinBy(Cost)
        );

        float Cost(float share)
        {
            Area place = new(middle - width / 2, screen.Y * share - height / 2, width, height);
            return taken.Sum(thing => thing.Area.Shared(place) is { Width: > 0, Height: > 0 } covered
                ? covered.Width * covered.Height * thing.Weight : 0) + MathF.Abs(share - Best) * DistanceWeight;
        }
    }

    /// <summary>The screen's, unless the notice would lie across the side of the only panel there: then the panel's.</summary>
    private static float Middle(UIBase notice, float width)
    {
        float middle = Canvas.PictureSize.X / 2, left = middle - width / 2, right = middle + width / 2;
        var crossed = Open(notice).SelectMany(static window => window.GetComponentsInChildren<Graphic>())
            .Where(static part => part is not Veil)
            .Select(static part => Canvas.SeenPart(part.Rect))
            .OfType<Area>()
            .Where(seen => IsGround(seen) && (IsWithin(seen.X) || IsWithin(seen.Right)))
            .ToList();
        bool isBeside = crossed.Count > 0 && (crossed.TrueForAll(seen => seen.Right > right) || crossed.TrueForAll(seen => seen.X < left));
        return isBeside && crossed.MaxBy(static seen => seen.Width) is var panel && panel.Width > width ? panel.Center.X : middle;

        bool IsWithin(float side) => side > left - Beside && side < right + Beside;
    }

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
