using Host;

/// <summary>Where a notice that nobody asked for covers the least of what can be pressed or read.</summary>
internal static class FreePlace
{
    private const float Lowest = 0.08f, Highest = 0.8f, Step = 0.02f, Best = 0.3f, Margin = 12;

    // A covered button is worse than a covered word or picture, and those than a place far from the middle.
    private const float ControlWeight = 3, PictureWeight = 0.3f, DistanceWeight = 3_000;

    /// <summary>The height of its middle, as a share of the screen counted from below.</summary>
    public static float For(UIBase notice, float width, float height)
    {
        var screen = Canvas.PictureSize;
        List<(Area Area, float Weight)> taken = [.. Open(notice).SelectMany(Contents)];
        return Enumerable.Range(0, (int)((Highest - Lowest) / Step) + 1).Select(static i => Lowest + i * Step).MinBy(Cost);

        float Cost(float share)
        {
            Area place = new((screen.X - width) / 2, screen.Y * share - height / 2, width, height);
            return taken.Sum(thing => thing.Area.Shared(place) is { Width: > 0, Height: > 0 } covered
                ? covered.Width * covered.Height * thing.Weight : 0) + MathF.Abs(share - Best) * DistanceWeight;
        }
    }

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
        float largest = Canvas.PictureSize.X * Canvas.PictureSize.Y * 0.2f;
        foreach (var part in window.GetComponentsInChildren<Graphic>())
        {
            if (part is Veil or Text { Content: "" } || Canvas.SeenPart(part.Rect) is not { Width: > 0, Height: > 0 } seen) continue;
            // What is large is a ground on which something lies.
            if (seen.Width * seen.Height > largest) continue;
            var control = part.GetComponentInParent<Selectable>();
            // What lies on a control counts with it, and a card is more a picture than a button.
            if (control != null && control.SceneObject != part.SceneObject) continue;
            bool isButton = control != null && part.GetComponentInParent<uItemCard>() == null;
            yield return (seen.Inset(-Margin), isButton ? ControlWeight : control != null || part is Text ? 1 : PictureWeight);
        }
    }
}
