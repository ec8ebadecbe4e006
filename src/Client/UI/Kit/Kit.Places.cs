using System.Numerics;
using System.Runtime.CompilerServices;
using Host;

// For what really is a picture: maps, boards, cards and what is drawn over a battle. Its boxes have places, not neighbours.
public static partial class Kit
{
    /// <summary>Boxes over each other, each where it says with <c>At</c>, <c>Across</c> or <c>Inside</c>.</summary>
    public static Box Place(params ReadOnlySpan<Box?> boxes)
    {
        var place = new Box("place") { FillsWidth = true, FillsHeight = true, HasPlaces = true };
        place.Element.Rect.Fill();
        foreach (var box in boxes) place.Add(box);
        return place;
    }

    /// <summary>What code has drawn onto an element, as a place in it.</summary>
    public static Box PlaceOf(SceneObject drawn)
    {
        var place = Place();
        foreach (var part in drawn.Transform.Children.ToArray())
            if (part != place.Element.Transform) part.SetParent(place.Element.Transform, keepWorldPlace: false);
        return place;
    }

    /// <summary>Keeps its distance to a corner, a side or the middle, counted to the right and upwards.</summary>
    public static Box At(this Box box, Alignment hold, float x, float y, float width, float height)
    {
        box.Element.Rect.Hold(hold, x, y, width, height);
        return box;
    }

    /// <summary>Puts a box with its middle at a share of the width and the height, counted from below.</summary>
    public static Box At(this Box box, Vector2 share, float width, float height)
    {
        var rect = box.Element.Rect;
        rect.AnchorMin = share;
        rect.AnchorMax = share;
        rect.Pivot = new(0.5f);
        rect.SizeDelta = new(width, height);
        rect.AnchoredPosition = default;
        return box;
    }

    /// <summary>Grows with what is around it, with a distance to each side.</summary>
    public static Box Inside(this Box box, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        var rect = box.Element.Rect;
        rect.Fill();
        (rect.OffsetMin, rect.OffsetMax) = (new(left, bottom), new(-right, -top));
        return box;
    }

    /// <summary>A band over the whole width, so far from the upper side.</summary>
    public static Box Across(this Box box, float top, float height, float left = 0, float right = 0)
    {
        box.Element.Rect.HoldBand(top, height, left, right);
        return box;
    }

    /// <summary>A band over the whole width at the lower side.</summary>
    public static Box AtFoot(this Box box, float height, float aside, float above)
    {
        var rect = box.Element.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        (rect.OffsetMin, rect.OffsetMax) = (new(aside, above), new(-aside, above + height));
        return box;
    }

    /// <summary>Keeps the size of some content on a usual screen, and enlarges all its parts on a wide one.</summary>
    /// <param name="most">How much larger it may be.</param>
    /// <param name="isWide">From then on it becomes wider instead.</param>
    public static Box Enlarging(this Box content, float width, float height, float most, bool isWide = false)
    {
        var room = Place(content.At(Alignment.LowerCenter, 0, 0, width, height)).Height(height).As(out Enlarged grown);
        // The content grows from its foot.
        (content.Element.Rect.Pivot, content.Element.Rect.AnchoredPosition) = (new(0.5f, 0), default);
        grown.Hold(content.Element, new(width, height), most, isWide);
        return room;
    }

    /// <summary>A panel as high as its content that code moves about.</summary>
    public static Box Afloat(this Box box, float width)
    {
        box.Element.GetOrAddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        return box.At(Alignment.MiddleCenter, 0, 0, width, 100);
    }

    /// <summary>A thin line of which code shows a share, by the image's <c>Fill</c>.</summary>
    public static Box Filling(out Image line, Color color, [CallerArgumentExpression(nameof(line))] string name = "") =>
        Place(Light(out line, color, name)).On("gauge");

    /// <summary>A thin line with two shares, the second over the first, as for what there was before.</summary>
    public static Box Filling(
        out Image line,
        Color color,
        out Image over,
        Color overColor,
        [CallerArgumentExpression(nameof(line))] string name = "",
        [CallerArgumentExpression(nameof(over))] string overName = ""
    ) => Place(Light(out line, color, name), Light(out over, overColor, overName)).On("gauge");

    private static Box Light(out Image line, Color color, string name)
    {
        var light = Place().As(out line, name).Inside(2, 2, 2, 2);
        line.Sprite = "panel/gauge-fill";
        line.Type = ImageType.Filled;
        line.FillWay = FillWay.Left;
        line.Color = color;
        line.RaycastTarget = false;
        return light;
    }

    /// <summary>Letters of a picture have any size, and may get smaller than those that are read at leisure.</summary>
    public static Box Sized(this Box text, float size)
    {
        var letters = text.Element.GetComponent<Text>()!;
        (letters.FontSize, letters.MinSize) = (size, MathF.Min(size, 12));
        return text;
    }

    /// <summary>How much a hall is dimmed whose boxes lie apart: it stays light, but its props no longer show between them.</summary>
    public const float HallDusk = 0.25f;

    /// <summary>Dims what lies behind the window and keeps touches away from it.</summary>
    public static Box Shaded(this Box window, float strength = Looks.FullShade)
    {
        Box.Backdrop("shade").AddComponent<BlurredBackground>().Dusk = strength / Looks.FullShade;
        return window;
    }
}
