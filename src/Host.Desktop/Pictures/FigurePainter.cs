using System.Numerics;
using Art;
using Art.Units;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>Paints people and creatures without a place.</summary>
internal sealed class FigurePainter(BodyPainter bodies, UnitStore store, GroundShadows shadows, SharedTarget room)
{
    /// <summary>How far outlines lie behind bodies: creatures and things are made of few large parts that lie in each other.</summary>
    public const float Apart = .12f;

    /// <summary>What is free below the feet, in metres.</summary>
    private const float UnderFeet = .11f;

    public static readonly Light Daylight = new() { ToSun = Vector3.Normalize(new(-.55f, .62f, -.62f)), Sun = new(1.05f, .92f, .74f), Sky = new(.60f, .64f, .82f), Ground = new(.54f, .43f, .46f), Rim = new(1, .86f, .6f) };

    /// <summary>Strong and warm, from the middle between two who are about to fight.</summary>
    private static readonly Light between = new() { ToSun = Vector3.Normalize(new(.62f, .42f, -.5f)), Sun = new(1.35f, 1.08f, .74f), Sky = new(.52f, .56f, .78f), Ground = new(.46f, .38f, .46f), Rim = new(1, .84f, .5f) };

    private static readonly (Vector3 Colour, float Wider)[] secret =
    [
        (Colour.Hex("C890FF"), 24), (Colour.Hex("FFDC7C"), 18), (Colour.Hex("FFFAE4"), 11), (Colour.Hex("5436AE"), 1.5f),
    ];

    /// <summary>How some costumes are worn.</summary>
    private static readonly Dictionary<Clothes, string> wearers = new()
    {
        [Clothes.Postmistress] = "waving", [Clothes.Oilskin] = "waving", [Clothes.Stripes] = "telling", [Clothes.Lampshade] = "dreaming",
        [Clothes.Pastry] = "pleased", [Clothes.NewYear] = "glad", [Clothes.Sooted] = "proud", [Clothes.Abyss] = "proud",
    };

    /// <param name="who">A model, maybe with a posture before it.</param>
    /// <param name="finer">How much larger than the finished picture it is painted.</param>
    public Target Draw(FigurePicture kind, string who, int finer)
    {
        int colon = who.IndexOf(':'), width = kind.Width * finer, height = kind.Height * finer;
        var spec = UnitNames.Read(who[(colon + 1)..]);
        // A long list shows more heroes than there is room for.
        var shown = store.Find(spec);
        var body = shown ?? new UnitBody(spec, isClose: true);
        var posture = Posture.Named(colon > 0 ? who[..colon] : kind is WholePicture { IsCostume: true } && spec.Clothes is { } clothes ? wearers.GetValueOrDefault(clothes, kind.Posture) : kind.Posture);
        // Short arms would only throw their hands far from the body.
        if (posture.Clip == "skill1" && body.Model.Moves == "stubby") posture = posture with { Clip = "portrait" };
        var view = new UnitView();
        var turned = Matrix4x4.CreateRotationX(posture.Lean * Angles.Degree) * Matrix4x4.CreateRotationY(posture.Turn * Angles.Degree);
        view.Stand(body, turned, posture);
        bool isPerson = spec.Species is null, isLevel = kind is DuelPicture;
        if (isLevel && !isPerson) StandOnGround(view, turned, posture);
        var eye = EyeFor(kind, view);

        bool hasShadow = kind is DuelPicture or WholePicture { HasShadow: true };
        if (isLevel) shadows.Prepare([view], eye, new(.03f, 1, .02f), gathered: .62f);
        else if (hasShadow) shadows.Prepare([view], eye, new(-.12f, 1, .16f));
        var drawn = room.Begin(width, height);
        // Dark where they touch the ground.
        for (int i = isLevel ? 2 : hasShadow ? 1 : 0; i > 0; i--) shadows.Lay(width, height);
        bodies.Begin(eye, isLevel ? between : Daylight, width, height);
        if (kind is WholePicture { IsSecret: true }) bodies.DrawShape(view, secret);
        // Bare stone needs more light where only the head of a giant is seen.
        else bodies.DrawUnit(view, new UnitLook { RimStrength = isLevel ? 2.4f : 1.5f, Tint = new(IsGiant(kind, body.Model) ? 1.35f : 1) }, kind.Outline, isPerson ? 0 : Apart * spec.Size);
        bodies.End();
        if (shown is null) body.Free();
        return drawn;
    }

    /// <summary>Creatures don't tower over people, and hide nothing below the ground.</summary>
    private static void StandOnGround(UnitView view, Matrix4x4 turned, Posture posture)
    {
        const float Tallest = 1.15f;
        float low = view.Lowest(), size = MathF.Min(1, Tallest / (view.Reach().Top - low));
        view.Stand(view.Body, turned * Matrix4x4.CreateTranslation(0, -low, 0) * Matrix4x4.CreateScale(size), posture);
    }

    /// <summary>Of a creature so high a tiny picture shows only the head and the shoulders.</summary>
    private static bool IsGiant(FigurePicture kind, UnitModel unit) => kind is HeadPicture { Smaller: null } && unit.Spec.Species is not null && unit.Height > 1.36f;

    private static Eye EyeFor(FigurePicture kind, UnitView view)
    {
        var unit = view.Body.Model;
        float aspect = kind.Width / (float)kind.Height, size = unit.Spec.Size, rise = .12f;
        bool isPerson = unit.Spec.Species is null;
        // All people look out at the same height.
        float lift = isPerson ? unit.Skeleton[Bone.Head].Y - Skeleton.Upright[Bone.Head].Y : 0;
        var (left, right, top) = view.Reach();
        Cut cut;
        bool fits = false;
        switch (kind)
        {
            case DuelPicture:
                float distance = PictureKinds.DuelGround.Distance;
                return Eye.Level(new(0, ScenePainter.LevelHeight, -distance), 1, distance, 1.014f, 2.6f, aspect, 20);
            case HeadPicture when isPerson:
                cut = HeadOf(unit.Height - lift, isTiny: kind.Smaller is null);
                cut = new((cut.Middle + lift) * size, cut.Seen * size);
                break;
            case HeadPicture:
                const float HeadRoom = .05f, MostHeadRoom = .2f;
                cut = OfHeight(unit, IsGiant(kind, unit) ? new(.64f, .8f) : new(.4f, 1.15f));
                // What rises from its head is part of it.
                cut = cut with { Middle = cut.Middle + Math.Clamp(top + HeadRoom * cut.Seen - cut.Middle - cut.Seen / 2, 0, MostHeadRoom * cut.Seen) };
                break;
            case PartPicture row:
                cut = isPerson ? unit.Height - lift > 1.7f ? row.Hat ?? row.Person : row.Person : OfHeight(unit, row.Creature);
                if (isPerson) cut = new((cut.Middle + lift) * size, cut.Seen * size);
                fits = row.IsWide;
                break;
            case WholePicture { IsFilled: true } row:
                cut = new((unit.Height * .48f + unit.Hover * .5f + lift) * size, (unit.Height * 1.14f + unit.Hover) * size);
                // Nor does a high hat leave the picture.
                float more = MathF.Max(0, top + UnderFeet / 2 - cut.Middle - cut.Seen / 2);
                (cut, rise, fits) = (new(cut.Middle + more / 2, cut.Seen + more), row.Rise, true);
                break;
            default:
                // Children stay smaller.
                const float LowestSeen = 1.8f;
                float seen = MathF.Max(LowestSeen * size, top + 2 * UnderFeet);
                (cut, rise, fits) = (new(seen / 2 - UnderFeet, seen), 1, kind is not WholePicture { IsCostume: true });
                break;
        }
        float aside = 0;
        if (fits) (aside, cut) = Fit(left, right, cut, aspect);
        return Eye.LookingAt(new(aside, cut.Middle + rise, -6), new(aside, cut.Middle, 0), cut.Seen, aspect);
    }

    private static Cut OfHeight(UnitModel unit, Cut shares) => new((unit.Height * shares.Middle + unit.Hover) * unit.Spec.Size, unit.Height * shares.Seen * unit.Spec.Size);

    /// <summary>Below the chin is room for the stars of a card. Hats and antlers tell heroes apart, so most of them are seen, but the tips of the
    /// highest leave the picture: the face comes first.</summary>
    private static Cut HeadOf(float height, bool isTiny)
    {
        const float Chin = .86f, UnderChin = .25f, LowestTop = 1.62f, HighestTop = 1.86f;
        float seen = (Math.Clamp(height + .08f, LowestTop, HighestTop) - Chin) / (1 - UnderChin) * (isTiny ? .93f : 1);
        return new(Chin - UnderChin * seen + seen / 2, seen);
    }

    /// <summary>Moves the picture aside for what somebody carries, and shows more when that isn't enough. His feet stay where they are.</summary>
    private static (float Aside, Cut Cut) Fit(float left, float right, Cut cut, float aspect)
    {
        const float Rim = .05f;
        (left, right) = (left - Rim, right + Rim);
        float needed = MathF.Max(cut.Seen, (right - left) / aspect), side = needed * aspect / 2;
        return (Math.Clamp(0, right - side, left + side + .001f), new(cut.Middle + (needed - cut.Seen) / 2, needed));
    }
}
