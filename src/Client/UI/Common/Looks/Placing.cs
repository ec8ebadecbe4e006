using System.Numerics;
using Host;

/// <summary>Short words for windows that place their elements themselves.</summary>
internal static class Placing
{
    /// <summary>
    /// Puts an element into another one and lets it keep its distance to one corner, side or the middle. The distance
    /// counts to the right and upwards.
    /// </summary>
    public static UIRect Put(this SceneObject element, SceneObject into, Alignment hold, float x, float y, float width, float height)
    {
        var rect = Into(element, into);
        rect.Hold(hold, x, y, width, height);
        return rect;
    }

    public static UIRect Put(this Component element, SceneObject into, Alignment hold, float x, float y, float width, float height) =>
        element.SceneObject.Put(into, hold, x, y, width, height);

    /// <summary>For one of a row that is higher than usual.</summary>
    public static void WantHeight(this SceneObject element, float height)
    {
        var wish = element.GetOrAddComponent<LayoutElement>();
        (wish.MinHeight, wish.PreferredHeight) = (height, height);
    }

    /// <summary>Puts the middle of an element at a share of the width and the height, counted from below.</summary>
    public static UIRect Put(this SceneObject element, SceneObject into, Vector2 at, float width, float height)
    {
        var rect = Into(element, into);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (at, at, new(0.5f));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(width, height), Vector2.Zero);
        return rect;
    }

    /// <summary>Lets an element grow with the one around it, with a distance to each side.</summary>
    public static UIRect Fill(this SceneObject element, SceneObject into, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        var rect = Into(element, into);
        rect.Fill();
        (rect.OffsetMin, rect.OffsetMax) = (new(left, bottom), new(-right, -top));
        return rect;
    }

    public static UIRect Fill(this Component element, SceneObject into, float left = 0, float top = 0, float right = 0, float bottom = 0) =>
        element.SceneObject.Fill(into, left, top, right, bottom);

    /// <summary>A band across the whole width, so far from the upper side; it grows downwards.</summary>
    public static UIRect Band(this SceneObject element, SceneObject into, float top, float height, float left = 0, float right = 0)
    {
        var rect = Into(element, into);
        rect.HoldBand(top, height, left, right);
        return rect;
    }

    public static UIRect Band(this Component element, SceneObject into, float top, float height, float left = 0, float right = 0) =>
        element.SceneObject.Band(into, top, height, left, right);

    /// <summary>Takes away what an element was made with: its picture and all that lies in it.</summary>
    public static SceneObject Clear(this SceneObject element)
    {
        foreach (var graphic in element.GetComponents<Graphic>()) HostObject.DestroyNow(graphic);
        while (element.Transform.ChildCount > 0) HostObject.DestroyNow(element.Transform.GetChild(0).SceneObject);
        return element;
    }

    internal static void Hold(this UIRect rect, Alignment hold, float x, float y, float width, float height)
    {
        float across = hold.Share(0), up = 1 - hold.Share(1);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(across, up), new(across, up), new(0.5f));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(width, height), new(x + width * (0.5f - across), y + height * (0.5f - up)));
    }

    internal static void HoldBand(this UIRect rect, float top, float height, float left, float right)
    {
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        (rect.OffsetMin, rect.OffsetMax) = (new(left, -top - height), new(-right, -top));
    }

    private static UIRect Into(SceneObject element, SceneObject into)
    {
        if (element.Transform.Parent != into.Transform) element.Transform.SetParent(into.Transform, keepWorldPlace: false);
        element.Transform.SetAsLastSibling();
        return element.Rect;
    }
}
