using System.Collections;
using System.Numerics;
using Host;

/// <summary>Signs that a smith has written into a piece glow on it one after the other, and a circle of them turns behind it.</summary>
public class BladeRunes : Component
{
    private const float CircleSize = 370, DegreesInASecond = 14, GlowTime = 1.6f, LeastGlow = 0.62f, BladeAngle = 47;
    private static readonly Vector2 blade = new(13, 19), length = new(146, 30);
    private static readonly Color ember = Color.Hex("F03A1C"), glow = Color.Hex("FF8A3C"), air = Color.Hex("8CFFF0");

    [Set] private UIRect circle_;
    [Set] private Image signs_, light_;

    /// <param name="piece">Leans to the right, as weapons do on the anvil.</param>
    public static BladeRunes On(SceneObject piece)
    {
        var runes = piece.AddComponent<BladeRunes>();
        var circle = Paint(piece, "rune", air with { A = 0.5f }, new(CircleSize), 1);
        circle.Transform.SetAsFirstSibling();
        runes.circle_ = circle.Rect;
        runes.light_ = Paint(piece, "runes", glow, length * 1.06f, 1);
        runes.signs_ = Paint(piece, "runes", ember, length, 0);
        foreach (var line in (ReadOnlySpan<Image>)[runes.light_, runes.signs_])
        {
            line.Rect.AnchoredPosition = blade;
            line.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, BladeAngle * Angles.Degree);
        }
        return runes;
    }

    /// <summary>Only swords have a blade that is broad enough to write on.</summary>
    public void ShowSigns(ItemTable? piece) =>
        signs_.Enabled = light_.Enabled = piece?.Icon.StartsWith("sword", StringComparison.Ordinal) == true;

    protected override void OnEnabled() => StartTask(Glow());

    private static Image Paint(SceneObject piece, string particle, Color colour, Vector2 size, float additive)
    {
        var image = new SceneObject(particle, piece, ui: true).AddComponent<Image>();
        image.Put(piece, Alignment.MiddleCenter, 0, 0, size.X, size.Y);
        image.Sprite = "particle/" + particle;
        image.Color = colour;
        image.Additive = additive;
        image.RaycastTarget = false;
        return image;
    }

    private IEnumerator Glow()
    {
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            circle_.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, passed * DegreesInASecond * Angles.Degree);
            light_.Color = glow with { A = float.Lerp(LeastGlow, 1, 0.5f + 0.5f * MathF.Sin(passed / GlowTime * MathF.Tau)) };
            yield return null;
        }
    }
}
