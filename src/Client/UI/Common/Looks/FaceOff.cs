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

    private const float Away = 900, FootHeight = 270, Sword = 324, Medal = 152;

    /// <summary>How many units of the screen a metre is where somebody of size 1 stands, how high the eye is there, and where on the screen
    /// the horizon lies.</summary>
    public const float Metre = 280, EyeHeight = 0.9f, Horizon = 31;

    /// <summary>Where on the screen somebody's feet are; who stands farther away is smaller, and nearer to the horizon.</summary>
    public static float FeetAt(float size) => Horizon - EyeHeight * Metre * size;

    /// <summary>The size of a side, which stands in the middle of the screen and is moved as a whole.</summary>
    public static Box Whole(this Box side) => side.At(Alignment.MiddleCenter, 0, 0, 1280, 720);

    /// <summary>Where they will fight lies behind both sides, who stand on its ground.</summary>
    public static Box InArena(this Box window, string place)
    {
        var arena = Box.Backdrop("arena").AddComponent<CoverImage>();
        Looks.ShowPlace(arena, place, Looks.Undimmed, PictureKinds.DuelGround);
        // Names stand there.
        Looks.Dusk(arena.SceneObject, FootHeight, 0.9f);
        return window.Shaded(1);
    }

    public static Box Heading() => Title("title").Sized(44f).Edged().At(Alignment.UpperCenter, 0, -18, 700, 60);

    /// <summary>Two crossed swords, which jump in whenever they are shown.</summary>
    public static Box Swords(float height = 0)
    {
        var swords = Place(
            Rays("particle/glow", 420, 0.5f),
            Rays("particle/rays", 700, 0.5f),
            Picture(out var right, "sword").At(Alignment.MiddleCenter, 0, 24, Sword, Sword),
            Picture(out var left, "sword").At(Alignment.MiddleCenter, 0, 24, Sword, Sword),
            Place(Title(out var letters, "letters").Says("uPVPBattleVersus.versus").Sized(88f).Inside(0, 6, 0, 8))
                .On("round")
                .As(out Image medal)
                .At(Alignment.MiddleCenter, 0, -14, Medal, Medal)
        ).At(Alignment.MiddleCenter, 0, height, 300, 320).As(out PopIn entrance);
        (entrance.from, entrance.time) = (3, 0.4f);
        left.Transform.LocalScale = new(-1, 1, 1);
        medal.Type = ImageType.Simple;
        Looks.Edge(letters, 4);
        return swords;

        static Box Rays(string particle, float size, float strength)
        {
            var rays = new Box("rays").As(out Image light);
            light.Sprite = particle;
            light.Color = Theme.Gold with { A = strength };
            light.RaycastTarget = false;
            light.Additive = 1;
            return rays.At(Alignment.MiddleCenter, 0, 0, size, size);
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
    private const float Slant = 10 * Angles.Degree, Width = 1600, Height = 1100, Veil = 0.16f;

    /// <summary>From the screen's edge inwards the place takes the colour of the side.</summary>
    private const float EdgeFrom = 40, EdgeWidth = 1240, EdgeVeil = 0.62f;

    [Ui] private Image ground_, side_, light_, glow_, edge_;
    [Ui] private FaceOffSparks sparks_;

    Box ILook.Look()
    {
        var look = Place(
            new Box("ground").As(out ground_),
            new Box("side").As(out side_),
            new Box("light").As(out light_),
            new Box("glow").As(out glow_),
            new Box("edge").As(out edge_),
            Widget(out sparks_)
        );
        (side_.Sprite, side_.Type) = ("panel/stripe-left", ImageType.Simple);
        (light_.Sprite, light_.Color, light_.Additive) = ("particle/glow", Color.Hex("FFA23A") with { A = 0.26f }, 1);
        (glow_.Sprite, glow_.Color, glow_.Additive) = ("particle/beam", Theme.Gold with { A = 0.55f }, 1);
        edge_.Color = Color.Lerp(Theme.Gold, Color.White, 0.7f);
        foreach (var part in (Image[])[ground_, side_, light_, glow_, edge_]) part.RaycastTarget = false;
        return look;
    }

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public void Show(int side, Color colour)
    {
        var deep = Color.Lerp(Pure(colour), Theme.Ink, 0.35f);
        ground_.Color = Pure(colour) with { A = Veil };
        ground_.Rect.Hold(Alignment.MiddleCenter, side * Width / 2 / MathF.Cos(Slant), 0, Width, Height);
        side_.Color = deep with { A = EdgeVeil };
        side_.Rect.Hold(Alignment.MiddleCenter, side * (EdgeFrom + EdgeWidth / 2), 0, EdgeWidth, Height);
        side_.Transform.LocalScale = new(-side, 1, 1);
        light_.Rect.Hold(Alignment.MiddleCenter, 0, 0, 560, Height);
        glow_.Rect.Hold(Alignment.MiddleCenter, 0, 0, 110, Height * 1.3f);
        edge_.Rect.Hold(Alignment.MiddleCenter, side * 2, 0, 4, Height);
        sparks_.SceneObject.Rect.Hold(Alignment.MiddleCenter, 0, 0, 0, 0);
        sparks_.side = side;
        foreach (var part in (Transform[])[ground_.Transform, light_.Transform, glow_.Transform, edge_.Transform, sparks_.Transform])
            part.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, -Slant);
    }

    /// <summary>A colour without the white in it, which would lie over a picture as mist.</summary>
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

    /// <summary>Size of the fighter's picture, which has room for what he swings, and how far it is raised.</summary>
    private const float Swing = 694, Lift = 77;

    /// <summary>The picture of somebody on an arena's ground: its size, and how high its middle is above his feet.</summary>
    public const float PictureWidth = 3.38f * FaceOff.Metre, PictureHeight = 2.6f * FaceOff.Metre, Middle = 1.014f * FaceOff.Metre;

    [Ui] private Image shadow_, figure_;
    [Ui] private SceneObject unknown_;
    [Set] private bool isOnGround;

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

    /// <summary>On the ground of an arena.</summary>
    /// <param name="height">Of the middle of what he lies in, above that of the screen.</param>
    public void Enter(int side, float outwards, float size, float height = 0)
    {
        isOnGround = true;
        Stand(side, outwards, FaceOff.FeetAt(size) - height, size);
        shadow_.Enabled = false;
        unknown_.Rect.Hold(Alignment.MiddleCenter, 0, Middle, 200, 200);
    }

    /// <param name="skin">None while nobody is there.</param>
    /// <param name="waits">With the weapon lowered, so that it covers nobody beside him.</param>
    public void Show(int? skin, bool waits = false)
    {
        SceneObject.SetActive(skin is not null);
        unknown_.SetActive(false);
        if (skin is not { } known) return;
        figure_.Color = Color.White;
        if (isOnGround)
        {
            figure_.Sprite = waits ? PictureKinds.Duellist.Of("ready", known) : PictureKinds.Duellist.Of(known);
            figure_.Rect.Hold(Alignment.MiddleCenter, 0, Middle, PictureWidth, PictureHeight);
            return;
        }
        figure_.Sprite = waits ? PictureKinds.Fighter.Of("ready", known) : PictureKinds.Fighter.Of(known);
        figure_.Rect.Hold(Alignment.MiddleCenter, 0, Lift, Swing, Swing);
    }

    /// <summary>Somebody who only waits, and of whom only the outline can be seen.</summary>
    public void ShowUnknown()
    {
        Show(Stranger, waits: true);
        unknown_.SetActive(true);
        figure_.Color = Color.Black with { A = 0.86f };
    }
}
