using System.Numerics;
using Host;

/// <summary>The cloth of a stall's roof. Its stripes are as wide as whole ones need to be, and it begins and ends with a red one.</summary>
public class Awning : Component, ISizeChanged
{
    private const float Pair = 48, Height = 36;

    private UIRect? cloth;

    void ISizeChanged.OnSizeChanged()
    {
        float width = SceneObject.Rect.Width;
        if (width <= Pair) return;
        if (cloth == null) cloth = Hang();
        float drawn = (MathF.Round(width / Pair - 0.5f) + 0.5f) * Pair;
        cloth!.SizeDelta = new(drawn, Height);
        cloth.LocalScale = new(width / drawn, 1, 1);
    }

    private UIRect Hang()
    {
        var image = new SceneObject("cloth", SceneObject, ui: true).AddComponent<Image>();
        (image.Sprite, image.Type, image.RaycastTarget) = (new Sprite("panel/awning", new Vector2(Pair, Height)), ImageType.Tiled, false);
        var rect = image.SceneObject.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        return rect;
    }
}
