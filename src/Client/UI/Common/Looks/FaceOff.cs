using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>Two sides that meet over the whole screen, before a contest: each comes from its edge, and their swords cross in the
/// middle.</summary>
internal static class FaceOff
{
    public const float Coming = 0.45f;

    public static readonly Color Ours = Color.Hex("3C86D2"), Theirs = Color.Hex("CC3A42");

    private const float Away = 900, Sword = 250;

    /// <summary>The size of a side, which stands in the middle of the screen and is moved as a whole.</summary>
    public static Box Whole(this Box side) => side.At(Alignment.MiddleCenter, 0, 0, 1280, 720);

    public static Box Heading() => Title("title").Sized(44f).Edged().At(Alignment.UpperCenter, 0, -28, 700, 60);

    /// <summary>They jump in whenever they are shown.</summary>
    public static Box Swords(float height = 0)
    {
        var swords = Place(
            Rays(),
            Picture(out var right, "sword").At(Alignment.MiddleCenter, 0, 50, Sword, Sword),
            Picture(out var left, "sword").At(Alignment.MiddleCenter, 0, 50, Sword, Sword),
            Title("uPVPBattleVersus.versus").Sized(110f).Edged().At(Alignment.MiddleCenter, 0, -96, 300, 130)
        ).At(Alignment.MiddleCenter, 0, height, 300, 320).As(out PopIn entrance);
        (entrance.from, entrance.time) = (3, 0.4f);
        left.Transform.LocalScale = new(-1, 1, 1);
        return swords;

        static Box Rays()
        {
            var rays = new Box("rays").As(out Image light);
            (light.Sprite, light.Color, light.RaycastTarget) = ("particle/rays", Theme.Gold with { A = 0.5f }, false);
            return rays.At(Alignment.MiddleCenter, 0, 0, 640, 640);
        }
    }

    public static IEnumerator Meet(SceneObject left, SceneObject right, SceneObject swords)
    {
        swords.SetActive(false);
        for (float passed = 0; passed < Coming; passed += Clock.UnscaledDelta)
        {
            Stand(Ease.Evaluate(EaseType.OutCubic, Away, 0, passed / Coming));
            yield return null;
        }
        Stand(0);
        swords.SetActive(true);

        void Stand(float away)
        {
            left.Rect.AnchoredPosition = new Vector2(-away, 0);
            right.Rect.AnchoredPosition = new Vector2(away, 0);
        }
    }
}

/// <summary>The ground of one side. The two meet in a slanting line and reach past the edges of the widest screen.</summary>
public class FaceOffGround : Component, ILook
{
    private const float Slant = 10 * Angles.Degree, Width = 1600, Height = 1100;

    [Ui] private Image ground_, edge_;

    Box ILook.Look()
    {
        var look = Place(new Box("ground").As(out ground_), new Box("edge").As(out edge_));
        edge_.Color = Theme.Gold;
        ground_.RaycastTarget = edge_.RaycastTarget = false;
        return look;
    }

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public void Show(int side, Color colour)
    {
        (ground_.Color, ground_.LowerColor) = (Color.Lerp(colour, Color.White, 0.08f), Color.Lerp(colour, Theme.Ink, 0.75f));
        ground_.Rect.Hold(Alignment.MiddleCenter, side * Width / 2 / MathF.Cos(Slant), 0, Width, Height);
        edge_.Rect.Hold(Alignment.MiddleCenter, side * 3, 0, 6, Height);
        ground_.Transform.LocalRotation = edge_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, -Slant);
    }
}

/// <summary>Somebody from head to foot with his shadow, who looks at the other side.</summary>
public class FaceOffFighter : Component, ILook
{
    private const float Width = 330, Height = 480;
    private const int Hooded = 207;

    [Ui] private Image shadow_, figure_;

    Box ILook.Look()
    {
        var look = Place(
            new Box("shadow").As(out shadow_).At(Alignment.MiddleCenter, 0, -222, 260, 60),
            Picture(out figure_).At(Alignment.MiddleCenter, 0, 0, Width, Height)
        );
        (shadow_.Sprite, shadow_.Color, shadow_.RaycastTarget) = ("particle/blob", Theme.Ink with { A = 0.6f }, false);
        return look;
    }

    /// <param name="outwards">From the middle of the screen, as <paramref name="up"/>.</param>
    public void Stand(int side, float outwards, float up, float size)
    {
        SceneObject.Rect.Hold(Alignment.MiddleCenter, side * outwards, up, Width, Height);
        Transform.LocalScale = new(-side * size, size, 1);
    }

    /// <param name="skin">None while nobody is there.</param>
    public void Show(int? skin)
    {
        SceneObject.SetActive(skin is not null);
        if (skin is { } known) (figure_.Sprite, figure_.Color) = (IconAtlases.Standing(known), Color.White);
    }

    /// <summary>Somebody of whom only the outline can be seen.</summary>
    public void ShowUnknown()
    {
        Show(Hooded);
        figure_.Color = Theme.Ink;
    }
}
