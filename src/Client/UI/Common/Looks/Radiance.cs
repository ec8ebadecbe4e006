using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>Light behind what there is to be glad about: it flares up, then its rays turn slowly and sparks twinkle in it.</summary>
public class Radiance : Component
{
    private const float FlareTime = 0.45f, SmallestFlare = 0.4f, DegreesInASecond = 8, TwinkleTime = 2.2f;

    /// <summary>Places of the sparks, as shares of the size, from the middle.</summary>
    private static readonly Vector2[] places =
    [
        new(-0.33f, 0.22f),
        new(0.35f, 0.2f),
        new(-0.2f, 0.33f),
        new(0.21f, 0.35f),
        new(-0.36f, -0.21f),
        new(0.33f, -0.24f),
        new(-0.22f, -0.34f),
        new(0.18f, -0.32f),
    ];

    private static readonly Color glow = Color.Hex("FFB648"), heart = Color.Hex("FFF0C8");

    [Set] private UIRect rays = null!;
    [Set] private Image glowing = null!;
    [Set] private UIRect[] sparks = [];

    /// <summary>As a box for a <c>Place</c>, around a point counted from the middle.</summary>
    public static Box At(float x, float y, float size)
    {
        var light = ShopLooks.Rays(size, 0.45f).As(out Image turning);
        turning.Additive = 1;
        var all = Place(
            Shine("glow", glow with { A = 0.42f }, size * 0.9f).As(out Image glowing),
            light,
            Shine("glow", heart with { A = 0.24f }, size * 0.42f)
        );
        all.As(out Radiance radiance);
        (radiance.rays, radiance.glowing) = (turning.Rect, glowing);
        radiance.sparks = new UIRect[places.Length];
        foreach (var (i, place) in places.Index())
        {
            all.Add(Shine("spark", heart, 24 + i % 3 * 10).As(out radiance.sparks[i]));
            radiance.sparks[i].AnchoredPosition = place * size;
        }
        return all.At(Alignment.MiddleCenter, x, y, size, size);
    }

    /// <summary>Below everything else on a ground, around a point counted from its middle.</summary>
    public static Radiance Under(SceneObject ground, Vector2 at, float size)
    {
        var light = At(at.X, at.Y, size).Element;
        light.Put(ground, Alignment.MiddleCenter, at.X, at.Y, size, size);
        light.Transform.SetAsFirstSibling();
        return light.GetComponent<Radiance>()!;
    }

    /// <summary>Gives the light a colour in place of gold.</summary>
    public void Tint(Color colour)
    {
        foreach (var light in (Image[])[glowing, rays.GetComponent<Image>()!]) light.Color = colour with { A = light.Color.A };
    }

    /// <summary>Behind the sheet of a window; said before the sheet, whose shade then lies below it.</summary>
    public static Radiance Behind(float size)
    {
        var light = At(0, 0, size).Element;
        light.Put(Box.Backdrop("light"), Alignment.MiddleCenter, 0, 0, size, size);
        return light.GetComponent<Radiance>()!;
    }

    protected override void OnEnabled() => StartTask(Glow());

    private IEnumerator Glow()
    {
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            float flare = Ease.Evaluate(EaseType.OutBack, SmallestFlare, 1, MathF.Min(passed / FlareTime, 1));
            Transform.LocalScale = new(flare, flare, 1);
            rays.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, passed * DegreesInASecond * Angles.Degree);
            for (int i = 0; i < sparks.Length; i++)
            {
                float size = MathF.Abs(MathF.Sin((passed / TwinkleTime + i * 0.37f) * MathF.PI));
                sparks[i].LocalScale = new(size, size, 1);
            }
            yield return null;
        }
    }

    private static Box Shine(string particle, Color color, float size)
    {
        var box = new Box(particle).As(out Image image);
        image.Sprite = "particle/" + particle;
        image.Color = color;
        image.Additive = 1;
        image.RaycastTarget = false;
        return box.At(Alignment.MiddleCenter, 0, 0, size, size);
    }
}
