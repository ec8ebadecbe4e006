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

    private const float Away = 900, Sword = 250, Medal = 164;

    /// <summary>How thick the colours of the two sides lie over the arena.</summary>
    public const float OverArena = 0.46f;

    /// <summary>The size of a side, which stands in the middle of the screen and is moved as a whole.</summary>
    public static Box Whole(this Box side) => side.At(Alignment.MiddleCenter, 0, 0, 1280, 720);

    /// <summary>Where they will fight lies behind both sides and takes their colours.</summary>
    public static Box InArena(this Box window, string place)
    {
        var arena = Box.Backdrop("arena").AddComponent<CoverImage>();
        Looks.ShowPlace(arena, place, 0.95f, Looks.CourtView);
        // Its own colours would make mud of theirs.
        arena.Grey = 0.45f;
        return window.Shaded(1);
    }

    public static Box Heading() => Title("title").Sized(44f).Edged().At(Alignment.UpperCenter, 0, -28, 700, 60);

    /// <summary>They jump in whenever they are shown.</summary>
    public static Box Swords(float height = 0)
    {
        var swords = Place(
            Rays(),
            Picture(out var right, "sword").At(Alignment.MiddleCenter, 0, 50, Sword, Sword),
            Picture(out var left, "sword").At(Alignment.MiddleCenter, 0, 50, Sword, Sword),
            Place(Title("uPVPBattleVersus.versus").Sized(92f).Edged().Inside(8, 12, 8, 8))
                .On("round")
                .As(out Image medal)
                .At(Alignment.MiddleCenter, 0, -70, Medal, Medal)
        ).At(Alignment.MiddleCenter, 0, height, 300, 320).As(out PopIn entrance);
        (entrance.from, entrance.time) = (3, 0.4f);
        left.Transform.LocalScale = new(-1, 1, 1);
        medal.Type = ImageType.Simple;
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

/// <summary>The ground of one side. The two meet in a slanting line of light and reach past the edges of the widest screen.</summary>
public class FaceOffGround : Component, ILook
{
    private const float Slant = 10 * Angles.Degree, Width = 1600, Height = 1100;

    [Ui] private Image ground_, glow_, edge_;
    [Ui] private FaceOffSparks sparks_;

    Box ILook.Look()
    {
        var look = Place(
            new Box("ground").As(out ground_),
            new Box("glow").As(out glow_),
            new Box("edge").As(out edge_),
            Widget(out sparks_)
        );
        (glow_.Sprite, glow_.Color, glow_.Additive) = ("particle/beam", Theme.Gold with { A = 0.7f }, 1);
        edge_.Color = Color.Lerp(Theme.Gold, Color.White, 0.55f);
        ground_.RaycastTarget = glow_.RaycastTarget = edge_.RaycastTarget = false;
        return look;
    }

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    /// <param name="strength">Less than 1 lets what lies behind shine through.</param>
    public void Show(int side, Color colour, float strength = 1)
    {
        var (upper, lower) = strength < 1
            ? (Pure(colour), Color.Lerp(Pure(colour), Theme.Ink, 0.5f))
            : (Color.Lerp(colour, Color.White, 0.08f), Color.Lerp(colour, Theme.Ink, 0.75f));
        (ground_.Color, ground_.LowerColor) = (upper with { A = strength }, lower with { A = strength });
        ground_.Rect.Hold(Alignment.MiddleCenter, side * Width / 2 / MathF.Cos(Slant), 0, Width, Height);
        glow_.Rect.Hold(Alignment.MiddleCenter, 0, 0, 110, Height * 1.3f);
        edge_.Rect.Hold(Alignment.MiddleCenter, side * 2, 0, 4, Height);
        sparks_.SceneObject.Rect.Hold(Alignment.MiddleCenter, 0, 0, 0, 0);
        sparks_.side = side;
        foreach (var part in (Transform[])[ground_.Transform, glow_.Transform, edge_.Transform, sparks_.Transform])
            part.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, -Slant);
    }

    /// <summary>Without the white in it, which would lie over a picture as mist.</summary>
    private static Color Pure(Color colour)
    {
        const float Brighter = 1.25f;
        float white = 0.8f * MathF.Min(colour.R, MathF.Min(colour.G, colour.B));
        return new(Brighter * (colour.R - white), Brighter * (colour.G - white), Brighter * (colour.B - white));
    }
}

/// <summary>Sparks that fly from the line between the sides.</summary>
public class FaceOffSparks : Component, ILook
{
    private const int Count = 14;
    private const float FlightTime = 1.3f, Reach = 130, Rise = 60, Length = 700;

    [Set] public int side;
    [Ui] private List<Image> sparks_;

    Box ILook.Look()
    {
        sparks_ = [];
        var look = Place();
        for (int i = 0; i < Count; i++)
        {
            float size = 16 + i % 4 * 8;
            look.Add(new Box("spark").As(out Image spark).At(Alignment.MiddleCenter, 0, 0, size, size));
            (spark.Sprite, spark.Color, spark.Additive) = (i % 3 == 0 ? "particle/spark" : "particle/glow", Color.Hex("FFE2A0"), 1);
            spark.RaycastTarget = false;
            sparks_.Add(spark);
        }
        return look;
    }

    protected override void OnEnabled() => StartTask(Fly());

    private IEnumerator Fly()
    {
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            foreach (var (i, spark) in sparks_.Index())
            {
                float flights = passed / FlightTime + Share(i * 0.618f),
                    flown = Share(flights),
                    start = Share(i * 0.382f + MathF.Floor(flights) * 0.27f);
                float away = Ease.Evaluate(EaseType.OutCubic, 0, Reach * (0.4f + Share(i * 0.73f)), flown);
                spark.Rect.AnchoredPosition = new(side * away, (start - 0.5f) * Length + Rise * flown);
                spark.Transform.LocalScale = new(MathF.Sin(flown * MathF.PI));
            }
            yield return null;
        }

        static float Share(float value) => value - MathF.Floor(value);
    }
}

/// <summary>Somebody from head to foot with his shadow, ready to fight the other side.</summary>
public class FaceOffFighter : Component, ILook
{
    private const float Width = 330, Height = 480;
    private const int Stranger = 301;

    /// <summary>The picture has room for what he swings.</summary>
    private const float Swing = 694, Lift = 77;

    [Ui] private Image shadow_, figure_;
    [Ui] private SceneObject unknown_;

    Box ILook.Look()
    {
        var look = Place(
            new Box("shadow").As(out shadow_).At(Alignment.MiddleCenter, 0, -202, 260, 60),
            Picture(out figure_).At(Alignment.MiddleCenter, 0, Lift, Swing, Swing),
            Title("unknown").As(out unknown_).Sized(130f).Edged().At(Alignment.MiddleCenter, 0, 20, 200, 200).Hidden()
        );
        (shadow_.Sprite, shadow_.Color, shadow_.RaycastTarget) = ("particle/blob", Theme.Ink with { A = 0.6f }, false);
        return look;
    }

    /// <param name="outwards">From the middle of the screen, as <paramref name="up"/>.</param>
    public void Stand(int side, float outwards, float up, float size)
    {
        SceneObject.Rect.Hold(Alignment.MiddleCenter, side * outwards, up, Width, Height);
        Transform.LocalScale = new(-side * size, size, 1);
        unknown_.Transform.LocalScale = new(-side, 1, 1);
    }

    /// <param name="skin">None while nobody is there.</param>
    /// <param name="waits">With the weapon lowered, so that it covers nobody beside him.</param>
    public void Show(int? skin, bool waits = false)
    {
        SceneObject.SetActive(skin is not null);
        unknown_.SetActive(false);
        if (skin is not { } known) return;
        (figure_.Sprite, figure_.Color) = (waits ? IconAtlases.Ready(known) : IconAtlases.Fighting(known), Color.White);
        figure_.Rect.Hold(Alignment.MiddleCenter, 0, Lift, Swing, Swing);
    }

    /// <summary>Somebody who only waits, and of whom only the outline can be seen.</summary>
    public void ShowUnknown()
    {
        SceneObject.SetActive(true);
        unknown_.SetActive(true);
        (figure_.Sprite, figure_.Color) = (IconAtlases.Standing(Stranger), Color.Black with { A = 0.86f });
        figure_.Rect.Hold(Alignment.MiddleCenter, 0, 0, Width, Height);
    }
}
