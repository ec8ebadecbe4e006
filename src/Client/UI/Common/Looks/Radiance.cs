using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>Light behind what there is to be glad about: it flares up, then its rays go on turning slowly.</summary>
public class Radiance : Component
{
    private const float FlareTime = 0.45f, SmallestFlare = 0.4f, DegreesInASecond = 8;

    private static readonly Color glow = Color.Hex("FFB648"), heart = Color.Hex("FFF0C8");

    [Set] private UIRect rays = null!;

    /// <summary>As a box for a <c>Place</c>, around a point counted from the middle.</summary>
    public static Box At(float x, float y, float size)
    {
        var light = ShopLooks.Rays(size, 0.45f).As(out Image turning);
        turning.Additive = 1;
        var all = Place(Glow(glow with { A = 0.5f }, size * 0.9f), light, Glow(heart with { A = 0.45f }, size * 0.42f));
        all.As(out Radiance radiance);
        radiance.rays = turning.Rect;
        return all.At(Alignment.MiddleCenter, x, y, size, size);
    }

    /// <summary>Behind the sheet of a window; said before the sheet, whose shade then lies below it.</summary>
    public static void Behind(float size)
    {
        var light = At(0, 0, size).Element;
        light.Put(Box.Backdrop("light"), Alignment.MiddleCenter, 0, 0, size, size);
    }

    protected override void OnEnabled() => StartTask(Shine());

    private IEnumerator Shine()
    {
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            float flare = Ease.Evaluate(EaseType.OutBack, SmallestFlare, 1, MathF.Min(passed / FlareTime, 1));
            Transform.LocalScale = new(flare, flare, 1);
            rays.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, passed * DegreesInASecond * Angles.Degree);
            yield return null;
        }
    }

    private static Box Glow(Color color, float size)
    {
        var box = new Box("glow").As(out Image image);
        (image.Sprite, image.Color, image.RaycastTarget) = ("particle/glow", color, false);
        image.Additive = 1;
        return box.At(Alignment.MiddleCenter, 0, 0, size, size);
    }
}
