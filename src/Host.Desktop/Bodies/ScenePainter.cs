using System.Numerics;
using Art.Painting;
using Art.Scenery;
using Art.Units;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// Who waits on a battlefield, before what the battlefield is known by: as a wide "scene", a "banner" with room for words at its foot
/// or a square "mark". The name says which,
/// then the battlefield and the units, as "scene/meadow_tea/m_knight_fire_101+m_rogue_dark_2026". A "page" is a larger mark, a "view" a
/// square without units, and a "vista" a wide picture without them; a "tower" is a high one, a "panorama" a large one with the
/// landmark at its right, and a "den" lies behind a large figure in a panel of any width.
/// A "cover" is as high as that of a book: somebody in the midst of a deed, and his land above him.
/// A "gate" is a scene that is several times as large. A "door" is one with somebody alone at its right, so that words have room at its
/// left, and a "porch" is as wide as a banner. A "lair" is a porch with a boss, of whom only head and chest are seen.
/// A "lane" is a low strip with words at its left, where the landmark stands, and the faces at its right; a "street" is a longer one.
/// A "tableau" lies below a sheet's title: a low strip with several who do something together, each after his pose. At a "welcome" they
/// stand close, in a large picture, and look at the player.
/// A "crowd" is a scene of several who stand close, with room for words at its foot, a "company" the same in large, and a "bust" a mark
/// that comes closer.
/// A "court" fills a screen, with free ground before the landmark. A "fair" fills a panel, with the whole landmark above its middle. A
/// "field" is mostly ground, seen from above and straight from the front; a "muster" fills the widest screen with it, its middle where a
/// party stands beside a list.
/// A "poster" shows somebody who triumphs, from below, and fills a screen; a "tale" shows him in the midst of a deed, with light behind him, and a "home" shows him from head to foot in a panel.
/// A "chapter" is a poster whose lower half lies under cards, so that all above the knees is over them.
/// A "blur" is a vista out of focus, for things that lie before it.
/// A party that has lost is "beaten", at the left of a whole screen, and "winning" after a victory; one that waits is "resting", in a banner.
/// A "felled" boss, the first of those named, lies on the ground between those who cheer.
/// A "festival" is the ground of a window, with its host at the left and the landmark right behind him.
/// At a "gala" he stands in the middle of a panel, on a small stage, and at an "award" beside what he has won, in its light.
/// A "valley" looks over a whole land from a little above the ground.
/// A "keep" with a number shows that castle of the guild war's field, a "keep-hostile" the one of the other side.
/// A "work" looks at an anvil or a bench from where somebody works there; an "act" is the same for a whole screen, a "room" for the widest,
/// and a "calm" the same out of focus.
/// A "map" is the land of a chapter with a road through it, and a "spot" one of the stops there with whoever waits at it.
/// An "arena" and a "podium" fill the widest screen, seen from where <see cref="Eye.Level"/> sees people who stand in their middle; on a
/// "dais" he stands at the left.
/// A stage has no landmark: a "floor" looks down on it, and an "altar" comes near to the circle in its middle.
/// An "offer" is a wide picture of goods that somebody presents, with room for words at its left, a "ware" one for a card, a "bundle" one for a
/// card with words at its left, a "strip" one between words and a button, a "display" a large one, and a "pillar" a high one with room for words at its foot: "offer/hall_savings/chest_gem_blue+m_knight_fire_101".
/// </summary>
internal sealed partial class ScenePainter(BodyPainter bodies, FieldPainter fields, PlacePainter places, GroundShadows shadows, UnitStore store)
{
    private const float Angle = 36, Far = 90;

    /// <summary>How much of a landmark's height a view shows.</summary>
    private const float Seen = 4.3f;

    /// <summary>How far from the landmark something may stand and still be seen, and how far behind the eye and still throw a shadow.</summary>
    private const float Sideways = 26, Behind = 6;

    /// <summary>How high the eye is before a poster, as a share of the picture's middle.</summary>
    private const float FromBelow = .96f;

    /// <summary>A poster isn't level, so that he seems to move.</summary>
    private const float Lean = .1f;

    /// <summary>So far its stones stand out of the ground, which matters where feet are seen.</summary>
    private const float Paving = .06f;

    /// <summary>The eye before people who stand on the ground, for their own pictures and for the place behind them.</summary>
    public const float LevelHeight = .9f, LevelDistance = 4.2f;

    /// <summary>How much height a whole screen shows there, and how high its middle is.</summary>
    private const float ArenaSeen = 2.571f, ArenaMiddle = .79f;

    /// <summary>The same for the stage behind a hero who moves; he stands so far at the left.</summary>
    private const float DaisDistance = 4.65f, DaisSeen = 2.79f, DaisAside = 1.06f;

    private static readonly string[] clips = ["idle", "breath"];

    /// <summary>How a party of any size sits or lies on the ground: to the right, away from the eye, and turned from it.</summary>
    private static readonly (float Right, float Back, float Turn, string Clip, float Phase, Expression Mood)[] beaten =
    [
        (-1.95f, -.1f, -10, "sit", .3f, Expression.Pain), (-.98f, .1f, 18, "sit", .7f, Expression.Closed),
        (-2.95f, .1f, -34, "sit", .6f, Expression.Pain), (-3.25f, 2.3f, -20, "groggy", .3f, Expression.Pain),
        (-1.78f, 2.3f, 8, "groggy", .7f, Expression.Closed),
    ];
    private static readonly (float Right, float Back, float Turn, string Clip, float Phase, Expression Mood)[] winning =
    [
        (-1.9f, -.35f, -4, "win", .5f, Expression.Shout), (-.72f, .1f, 16, "emotion1", .44f, Expression.Shout),
        (-3.1f, .1f, -20, "proud", .3f, Expression.Calm), (-3.05f, 2.9f, -10, "win", .4f, Expression.Shout),
        (-1.6f, 2.9f, 10, "win", .5f, Expression.Shout),
    ];
    private static readonly (float Right, float Back, float Turn, string Clip, float Phase, Expression Mood)[] around =
    [
        (-2.1f, 1.2f, -4, "win", .5f, Expression.Shout), (-2.75f, .35f, -12, "win", .36f, Expression.Shout),
        (-.12f, .45f, 12, "win", .44f, Expression.Shout), (-.95f, 1.4f, 4, "win", .4f, Expression.Shout),
        (-1.6f, 3.1f, 0, "win", .4f, Expression.Shout),
    ];
    private static readonly (float Right, float Back, float Turn, string Clip, float Phase, Expression Mood)[] resting =
    [
        (-.05f, 0, 8, "sit", .3f, Expression.Calm), (-.95f, .15f, -24, "sit", .6f, Expression.Closed),
        (.9f, .15f, 26, "sit", .1f, Expression.Calm), (-1.75f, .5f, -40, "sit", .8f, Expression.Calm),
        (1.72f, .5f, 42, "sit", .45f, Expression.Closed),
    ];

    // In twice the size of the pictures.
    private readonly Lazy<Target> wide = new(static () => new(768, 480, withDepth: true)), square = new(static () => new(256, 256, withDepth: true));
    private readonly Lazy<Target> high = new(static () => new(560, 952, withDepth: true)), large = new(static () => new(1312, 762, withDepth: true));
    private readonly Lazy<Target> cover = new(static () => new(640, 836, withDepth: true));
    private readonly Lazy<Target> broad = new(static () => new(1168, 500, withDepth: true));
    private readonly Lazy<Target> lane = new(static () => new(1040, 260, withDepth: true));
    private readonly Lazy<Target> street = new(static () => new(1436, 208, withDepth: true));
    private readonly Lazy<Target> tableau = new(static () => new(2256, 320, withDepth: true));
    private readonly Lazy<Target> fair = new(static () => new(1640, 952, withDepth: true));
    private readonly Lazy<Target> widest = new(static () => new(3412, 1440, withDepth: true));
    private readonly Lazy<Target> screen = new(static () => new(2560, 1440, withDepth: true));
    private readonly Lazy<Target> faint = new(static () => new(36, 36, withDepth: true));
    private readonly Lazy<Target[]> halvings = new(static () => [new(384, 240), new(192, 120), new(96, 60), new(48, 30)]);
    private readonly Lazy<Target[]> calm = new(static () => [new(820, 476), new(410, 238), new(205, 119)]);
    private readonly Lazy<Target[]> blurs = new(static () => [new(1280, 720), new(640, 360)]);
    private readonly Lazy<ShaderProgram> halo = new(static () => new("backdrop.vert", "halo.frag"));
    private static readonly Vector3 lamp = new(.95f, .68f, .32f), moon = new(.46f, .86f, 1.25f);

    /// <summary>In the large picture of a hero the eye is a little lower than the hero's middle, so that there is more sky than ground.</summary>
    private const float Lower = .72f;
    /// <summary>Too large to be kept.</summary>
    private Target? highest;

    private Task<(Place, ImageData)>? building;
    private PlaceBody? field;
    private string land = "";

    /// <summary>Nothing while the battlefield, which is kept for the pictures that follow, isn't ready. Leaves another framebuffer bound.</summary>
    public Target? Draw(string name, bool waits)
    {
        string[] parts = name.Split('/');
        string wanted = parts[0] is "map" or "spot" ? $"{parts[1]}/{parts[2]}" : parts[1];
        if (land != wanted)
        {
            field?.Free();
            field = null;
            land = wanted;
            building = Task.Run(() => InView(PlaceStore.Build(land)));
        }
        if (field is null)
        {
            if (!building!.IsCompleted && !waits) return null;
            field = new(building.GetAwaiter().GetResult(), store);
            if (field.IsField) fields.Prepare(field, Light.OfScene(null, field.Place).ToSun);
            // That was enough for one frame.
            if (!waits) return null;
        }
        var picture = parts[0] == "map" ? highest = new(3412, 1920, withDepth: true) : (parts[0] switch
        {
            "scene" or "crowd" or "vista" or "blur" or "spot" => wide,
            "tower" => high,
            "panorama" or "floor" or "altar" or "home" or "field" => large,
            "fair" or "work" or "calm" or "gate" or "door" or "gala" or "company" or "welcome" => fair,
            "lane" => lane,
            "street" => street,
            "cover" => cover,
            "tableau" => tableau,
            "banner" or "porch" or "lair" or "resting" => broad,
            _ when parts[0].StartsWith("keep", StringComparison.Ordinal) => broad,
            "poster" or "chapter" or "tale" or "court" or "beaten" or "winning" or "felled" or "den" or "valley" or "act" => screen,
            "arena" or "podium" or "dais" or "muster" or "room" or "festival" or "award" => widest,
            "offer" or "strip" => offer,
            "ware" => ware,
            "display" => display,
            "pillar" => pillar,
            "bundle" => bundle,
            _ => square,
        }).Value;
        if (parts[0] is "view" or "vista") PaintLandmark(field, picture, Seen, Seen * .42f);
        else if (parts[0] == "blur")
        {
            PaintLandmark(field, picture, Seen * 1.5f, Seen * .62f, aside: Seen * -.7f);
            if (Gl.CanBlit) Soften(picture, halvings.Value);
        }
        else if (parts[0] == "tower") PaintLandmark(field, picture, Seen * 2.1f, Seen * -.2f, rise: Seen * .85f);
        else if (parts[0] == "panorama") PaintLandmark(field, picture, Seen * 1.35f, Seen * .56f, aside: Seen * .5f);
        else if (parts[0] == "court") PaintLandmark(field, picture, Seen * 1.7f, Seen * .3f, rise: 1.6f);
        else if (parts[0] == "festival") PaintFestival(field, picture, parts.ElementAtOrDefault(2)?.Split('+'));
        else if (parts[0] == "gala") PaintFestival(field, picture, parts[2].Split('+'), isGala: true);
        else if (parts[0] == "award") PaintFestival(field, picture, parts[2].Split('+'), isAward: true);
        else if (parts[0] == "fair") PaintLandmark(field, picture, Seen * 1.6f, Seen * .3f, aside: Seen * .06f);
        else if (parts[0] == "field") PaintGround(field, picture, new(0, 4.6f, 8.4f), .45f);
        else if (parts[0] == "muster") PaintGround(field, picture, new(2.3f, 4.1f, 9.2f), 1.1f);
        else if (parts[0] is "arena" or "podium" or "dais") PaintBehind(field, picture, parts[0]);
        else if (parts[0] == "den") PaintLandmark(field, picture, Seen * 1.45f, Seen * .36f, aside: Seen * .2f, rise: 1.1f);
        else if (parts[0] is "work" or "act" or "calm" or "room")
        {
            PaintStage(field, picture, field.Place.Camera.Eye, field.Place.Camera.Target);
            if (parts[0] == "calm" && Gl.CanBlit) Soften(picture, calm.Value);
        }
        else if (parts[0] == "valley") PaintStage(field, picture, new(0, 4.6f, -13), new(0, 2.7f, 0));
        else if (parts[0].StartsWith("keep", StringComparison.Ordinal))
        {
            var (castle, size) = Places.CastleOfWar(parts[0][^1] - '0', isHostile: parts[0].Contains("hostile"));
            PaintStage(field, picture, castle + size * new Vector3(-.4f, 2.6f, -5.6f), castle + size * new Vector3(-1.3f, 1.35f, 0));
        }
        else if (parts[0] == "map")
        {
            // Higher than the camera's own picture, for screens of any shape.
            const float Higher = 960f / 720;
            var camera = field.Place.Camera;
            float angle = 2 * MathF.Atan(MathF.Tan(camera.Angle / 2 * Angles.Degree) * Higher) / Angles.Degree;
            var eye = EyeAt(camera.Eye, camera.Target, picture.Width / (float)picture.Height, angle: angle);
            places.Draw(field, eye, Light.OfScene(null, field.Place), picture, picture.Height);
        }
        else if (parts[0] == "spot") PaintSpot(field, parts[3].Split('+'), picture);
        else if (parts[0] == "floor") PaintStage(field, picture, new(0, 3.7f, -6.1f), new(0, .12f, 0));
        else if (parts[0] == "altar") PaintStage(field, picture, new(0, 4.35f, -3.4f), new(0, .16f, -.26f));
        else if (parts[0] is "beaten" or "winning" or "resting" or "felled")
            PaintParty(field, [.. parts[2].Split('+').Select(store.Get)], picture, parts[0]);
        else if (parts[0] is "tableau" or "welcome") PaintTableau(field, parts[2].Split('+'), picture, isWelcome: parts[0] == "welcome");
        else if (parts[0] is "offer" or "strip" or "ware" or "bundle" or "display" or "pillar") PaintOffer(field, parts[2].Split('+'), picture, parts[0]);
        else Paint(field, [.. parts[2].Split('+').Select(store.Get)], picture, parts[0]);
        return picture;
    }

    /// <summary>Once a picture has been copied.</summary>
    public void Tidy()
    {
        highest?.Free();
        highest = null;
    }

    /// <param name="seen">How much height the picture shows, and how far above the ground its middle is.</param>
    private void PaintLandmark(PlaceBody place, Target picture, float seen, float middle, float aside = 0, float rise = .6f)
    {
        var mark = place.Place.Landmark;
        float side = MathF.Sign(mark.Z), away = seen / 2 / MathF.Tan(Angle / 2 * Angles.Degree) * side;
        var to = mark + new Vector3(-aside * side, middle, 0);
        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        Begin(picture);
        fields.Draw(place, EyeAt(to - new Vector3(away * .2f, -rise, away), to, picture.Width / (float)picture.Height), light, picture.Width, picture.Height);
    }

    /// <summary>What lies behind people who stand on the ground there; their own pictures are laid over it.</summary>
    private void PaintBehind(PlaceBody place, Target picture, string kind)
    {
        bool isArena = kind == "arena";
        float ahead = isArena ? MathF.Sign(place.Place.Landmark.Z) : 1, aside = isArena ? place.Place.Landmark.X : kind == "dais" ? DaisAside : 0;
        var (distance, seen, middle) = isArena ? (LevelDistance, ArenaSeen, ArenaMiddle) : (DaisDistance, DaisSeen, LevelHeight);
        var eye = Eye.Level(new(aside, LevelHeight, -distance * ahead), ahead, distance, middle, seen, picture.Width / (float)picture.Height, Far);
        var light = Light.OfScene(null, place.Place);
        if (place.IsField && isArena)
        {
            fields.Prepare(place, light.ToSun);
            Begin(picture);
            fields.Draw(place, eye, light, picture.Width, picture.Height);
        }
        else places.Draw(place, eye, light, picture, picture.Height);
    }

    /// <summary>The middle of the field, seen straight from the front, so that all that is built there lies level.</summary>
    /// <param name="eye">From the middle of the field: to the right, up and away from it.</param>
    /// <param name="middle">How high the picture's middle is.</param>
    private void PaintGround(PlaceBody place, Target picture, Vector3 eye, float middle)
    {
        float side = MathF.Sign(place.Place.Landmark.Z);
        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        Begin(picture);
        var from = new Vector3(eye.X * side, eye.Y, -eye.Z * side);
        var view = EyeAt(from, new(from.X, middle, 0), picture.Width / (float)picture.Height);
        fields.Draw(place, view, light, picture.Width, picture.Height);
    }

    /// <summary>Each step of the way down and up again mixes neighbours.</summary>
    private static void Soften(Target picture, Target[] halvings)
    {
        Target[] way = [picture, .. halvings, .. halvings.Reverse().Skip(1), picture];
        foreach (var (from, to) in way.Zip(way.Skip(1))) Gl.Copy(from.Framebuffer, from.Width, from.Height, to.Framebuffer, to.Width, to.Height);
    }

    private void PaintStage(PlaceBody place, Target picture, Vector3 from, Vector3 to) =>
        places.Draw(place, EyeAt(from, to, picture.Width / (float)picture.Height), Light.OfScene(null, place.Place), picture, picture.Height);

    private void Paint(PlaceBody place, UnitBody[] units, Target picture, string kind)
    {
        bool isFaint = kind is "mark" or "bust" && Gl.CanBlit, isCrowd = kind is "crowd" or "company", isBust = kind == "bust", isLane = kind is "lane" or "street", isCover = kind == "cover";
        bool isChapter = kind == "chapter", isPoster = isChapter || kind == "poster", isTale = kind == "tale", isWhole = isPoster || isTale || kind == "home";
        var mark = place.Place.Landmark;
        bool alone = units.Length == 1, small = picture.Width == picture.Height;
        float side = MathF.Sign(mark.Z), tallest = units.Max(static unit => unit.Model.Height * unit.Model.Spec.Size), hover = units.Min(static unit => unit.Model.Hover * unit.Model.Spec.Size);
        // People are shown from the knees up, creatures whole. A number covers the foot of a mark.
        var (seen, lowest) = small ? units[0].Model.Spec.Species is null ? (.94f, .12f) : (1.34f, hover > 0 ? -.14f : -.26f) : units[0].Model.Spec.Species is not null ? (1.18f, -.09f) : alone ? (1.08f, .13f) : (1.24f, .13f);
        // With room for feathers and antennae.
        if (picture.Width > picture.Height * 2) (seen, lowest) = (1.62f, -.46f);
        bool isDoor = kind is "door" or "porch" or "lair";
        if (isDoor) (seen, lowest) = units[0].Model.Spec.Species is null ? (1, .14f) : (1.34f, -.13f);
        if (kind == "lair") (seen, lowest) = (1.02f, -.02f);
        // Whoever waits alone stands in the middle, above the words.
        bool isKeeper = isCrowd && alone && units[0].Model.Spec.Species is not null;
        if (isCrowd) (seen, lowest) = isKeeper ? (1.8f, -.68f) : (1.9f, -.58f);
        if (isBust) (seen, lowest) = (.98f, .07f);
        // On a whole screen nothing but his name needs room.
        if (isWhole) (seen, lowest) = isTale ? (.92f, .185f) : (1.48f, -.19f);
        // So low a strip has room for faces only.
        if (isLane) (seen, lowest) = units[0].Model.Spec.Species is null ? (alone ? .7f : .84f, alone ? .34f : .26f) : (1.02f, 0);
        // Two who face each other in a large picture come near.
        bool isDuel = kind == "gate" && units.Length == 2;
        if (isDuel) (seen, lowest) = (1.2f, .02f);
        else if (kind == "gate" && !alone) (seen, lowest) = (1.06f, .17f);
        if (isCover) (seen, lowest) = (1.62f, -.42f);
        // As near as a picture of him can be.
        if (isPoster) (seen, lowest) = isChapter ? (1.86f, -.64f) : (.95f, .09f);
        float slope = MathF.Tan(Angle / 2 * Angles.Degree), distance = tallest * seen / slope / 2, aspect = picture.Width / (float)picture.Height;
        // One unit stands at the left and the landmark at the right; several look at each other with the landmark between them.
        float aside = slope * aspect * (small ? 0 : isTale ? .13f : isChapter ? .6f : alone ? (units[0].Model.Spec.Species is null ? .42f : .28f) : .56f), beside = slope * aspect * (small ? .62f : isPoster && !isChapter ? 1.2f : alone ? .42f : 0), shift = 0;
        if (isLane) (aside, beside, shift) = (slope * aspect * (alone ? 0 : .2f), slope * aspect * -.3f, slope * aspect * (kind == "street" ? .42f : alone ? .52f : .48f));
        if (isDoor) (aside, beside) = (slope * aspect * (units[0].Model.Spec.Species is null ? -.46f : -.32f), slope * aspect * -.42f);
        if (isKeeper) (aside, beside) = (slope * aspect * .04f, slope * aspect * .5f);
        if (isCover) (aside, beside) = (slope * aspect * .12f, slope * aspect * .2f);
        float middle = mark.X - beside * (distance + MathF.Abs(mark.Z)) * side, height = hover + tallest * (lowest + seen / 2);
        // Who is seen from below looks great.
        bool isPosing = (isPoster || isTale) && units[0].Model.Spec.Species is null;
        var eye = EyeAt(new(middle, isPoster ? height * FromBelow : isTale ? height * Lower : height, -distance * side), new(middle, height, 0), aspect, isPoster || isTale ? Lean * side : 0);

        var views = new UnitView[units.Length];
        for (int i = 0; i < units.Length; i++)
        {
            float at = alone ? -1 : i * 2f / (units.Length - 1) - 1, yaw = (alone ? isLane || isDoor ? 196 : 160 : 180 + at * 52) + (side > 0 ? 0 : 180);
            views[i] = new();
            views[i].Stand(units[i], Matrix4x4.CreateRotationY(yaw * Angles.Degree) * Matrix4x4.CreateTranslation(middle + (at * aside + shift) * distance * side, isWhole ? Paving : 0, (isCrowd || isLane) && i % 2 > 0 ? .45f * side : 0), clips[i % clips.Length]);
            if (isCover) views[i].Stand(units[i], Matrix4x4.CreateRotationY(yaw * Angles.Degree) * Matrix4x4.CreateTranslation(middle + at * aside * distance * side, Paving, 0), DeedOf(units[i].Model), .05f, Expression.Shout);
            // Two with a blade cross them in the middle.
            if (isDuel) views[i].Stand(units[i], Matrix4x4.CreateRotationY((180 + at * 66 + (side > 0 ? 0 : 180)) * Angles.Degree) * Matrix4x4.CreateTranslation(middle + at * (aside * distance + .17f) * side, 0, 0), units[i].Model.Moves is "sword" or "dagger" ? "crossed" : "attack1", .62f, Expression.Shout);
            if (!isPosing) continue;
            var feet = Matrix4x4.CreateTranslation(middle + at * aside * distance * side, Paving, 0);
            // Of a tale each has his own movement, and looks towards where it plays.
            if (isTale) views[i].Stand(units[i], Matrix4x4.CreateRotationY((yaw - 14) * Angles.Degree) * feet, DeedOf(units[i].Model), .05f, Expression.Shout);
            else views[i].Stand(units[i], Matrix4x4.CreateRotationY((yaw - 4) * Angles.Degree) * feet, "win", .5f, Expression.Shout);
        }

        var light = Light.OfScene(null, place.Place);
        // He stands in the light, not his place.
        if (isTale) light = light with { Sun = light.Sun * .46f, Sky = light.Sky * .66f, Ground = light.Ground * .44f, Air = light.Air * .66f };
        fields.Prepare(place, light.ToSun);
        // So low an eye sees only what lies right below the feet.
        shadows.Prepare(views, eye, isTale ? Vector3.Normalize(new(-.12f * side, 1, -.1f * side)) : light.ToSun);
        Begin(picture);
        if (isFaint)
        {
            // Only its colours matter in so small a picture, so it is drawn with few pixels and stretched.
            Begin(faint.Value);
            fields.Draw(place, eye, light, faint.Value.Width, faint.Value.Height);
            Gl.Copy(faint.Value.Framebuffer, faint.Value.Width, faint.Value.Height, picture.Framebuffer, picture.Width, picture.Height);
            Rlgl.Viewport(0, 0, picture.Width, picture.Height);
        }
        else
        {
            fields.Draw(place, eye, light, picture.Width, picture.Height);
            if (!isTale) shadows.Lay(picture.Width, picture.Height);
            // The eye is on the hero alone.
            if (isPosing && !isTale && !isChapter && Gl.CanBlit)
            {
                Soften(picture, blurs.Value);
                Gl.Bind(picture.Framebuffer);
                Rlgl.Viewport(0, 0, picture.Width, picture.Height);
            }
            if (isTale)
            {
                ShineBehind(picture, new(.42f, .6f), place.Place.Light.Fog);
                for (int i = 0; i < 2; i++) shadows.Lay(picture.Width, picture.Height);
            }
        }
        // Bare stone and glowing eyes need less light than people.
        var look = units[0].Model.Spec.Species is null ? new UnitLook { RimStrength = isPosing ? 2.2f : 1.5f, Rim = isTale ? moon : null } : new UnitLook { RimStrength = isTale ? 1.6f : .8f, Rim = isTale ? moon : null, Tint = new(isBust || isTale ? 1 : .72f) };
        var shine = Light.OfUnits(null, place.Place);
        // From the side, so that light and shade model him; his face stays bright in any light.
        if (isTale) shine = shine with { ToSun = Vector3.Normalize(new(-.95f * side, .42f, -.62f * side)) };
        bodies.Begin(eye, shine, picture.Width, picture.Height);
        foreach (var view in views) bodies.DrawUnit(view, look, outline: 3, apart: isTale ? .05f : 0);
        if (isTale && isPosing)
        {
            var drift = new MeshBuffer(Flurry.Build(units[0].Model));
            bodies.DrawProp(drift, Matrix4x4.CreateRotationY(side > 0 ? MathF.PI : 0) * Matrix4x4.CreateTranslation(middle, 0, 0), new UnitLook { RimStrength = .6f }, outline: 0);
            drift.Free();
        }
        bodies.End();
    }

    /// <summary>So that he stands out from his place.</summary>
    private void ShineBehind(Target picture, Vector2 centre, Vector3 haze)
    {
        var halo = this.halo.Value;
        if (!halo.Works) return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        halo.Use();
        halo.Set("colour", lamp);
        halo.Set("haze", haze);
        halo.Set("centre", centre);
        halo.Set("aspect", picture.Width / (float)picture.Height);
        FullScreen.Draw();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Who waits at a stop of a map's road, from near. The day goes by along the road.</summary>
    /// <param name="named">The stop's number, from 0, and then models.</param>
    private void PaintSpot(PlaceBody place, string[] named, Target picture)
    {
        const float Near = 3.5f, Turn = 17, Beside = .42f;
        int number = int.Parse(named[0], System.Globalization.CultureInfo.InvariantCulture);
        var stops = place.Place.Stops;
        var stop = stops[Math.Min(number, stops.Count - 1)];
        // From one side and then from the other, so that neighbours differ.
        float yaw = 14 + Turn * (number * 2 % 3 - 1);
        var (sin, cos) = MathF.SinCos(yaw * Angles.Degree);
        Vector3 ahead = new(sin, 0, cos), right = new(cos, 0, -sin);
        var views = new UnitView[named.Length - 1];
        for (int i = 0; i < views.Length; i++)
        {
            var unit = store.Get(named[i + 1]);
            float size = MathF.Min(1, 1.5f / (unit.Model.Height * unit.Model.Spec.Size));
            var feet = Matrix4x4.CreateTranslation(stop + right * (i * 1.4f - (views.Length - 1) * .7f) + ahead * (i * .5f));
            views[i] = new();
            views[i].Stand(unit, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY((yaw + 180 + (i % 2 == 0 ? -24 : 20)) * Angles.Degree) * feet, clips[i % clips.Length]);
        }
        var to = stop + new Vector3(0, .92f, 0) - right * (views.Length == 1 ? Beside : 0);
        var eye = EyeAt(to - ahead * Near + new Vector3(0, .52f, 0), to, picture.Width / (float)picture.Height);
        float day = number / 9f;
        var light = Light.OfScene(null, place.Place);
        light = light with { Sun = light.Sun * Vector3.Lerp(new(.94f, 1, 1.1f), new(1.22f, .94f, .7f), day), Sky = light.Sky * Vector3.Lerp(new(1, 1.04f, 1.06f), new(1.02f, .88f, 1), day) };
        shadows.Prepare(views, eye, light.ToSun);
        places.Draw(place, eye, light, picture, picture.Height);
        shadows.Lay(picture.Width, picture.Height);
        bodies.Begin(eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        foreach (var view in views) bodies.DrawUnit(view, new() { RimStrength = 1.2f }, outline: 3);
        bodies.End();
    }

    /// <summary>Archers stand ready; all others raise what they hold.</summary>
    private static string DeedOf(UnitModel model) => model.Moves switch { "bow" => "poised", _ => "tale" };

    private void PaintParty(PlaceBody place, UnitBody[] units, Target picture, string state)
    {
        var mark = place.Place.Landmark;
        var (seen, rise, middle, beside) = state switch
        {
            "beaten" => (4.2f, 2.2f, 1.1f, -.42f),
            "winning" => (4.3f, 2f, 1.2f, -.42f),
            "felled" => (3.5f, 1.4f, 1.05f, -.42f),
            _ => (1.9f, .5f, .62f, .3f),
        };
        var stances = state switch { "beaten" => beaten, "winning" => winning, "felled" => around, _ => resting };
        UnitBody? felled = null;
        if (state == "felled") (felled, units) = (units[0], units[1..]);
        float side = MathF.Sign(mark.Z), slope = MathF.Tan(Angle / 2 * Angles.Degree), distance = seen / slope / 2, aspect = picture.Width / (float)picture.Height;
        float across = mark.X - beside * slope * aspect * (distance + MathF.Abs(mark.Z)) * side;
        var eye = EyeAt(new(across, middle + rise, -distance * side), new(across, middle, 0), aspect);
        int party = Math.Min(units.Length, beaten.Length);
        var views = new UnitView[party + (felled is null ? 0 : 1)];
        if (felled is { Model: var boss })
        {
            // On his side, with his face to the eye. What floats has no legs to lie on: it has sunk down into its own folds.
            const float Middle = -1.5f, Nearer = -.55f;
            var (longest, fallen, sunk) = boss.Moves is "flyer" or "hush" ? (1.62f, 26f, .17f) : (2f, 80f, .1f);
            float length = boss.Height * boss.Spec.Size, size = MathF.Min(1, longest / length);
            var lying = Matrix4x4.CreateTranslation(0, -boss.Hover * boss.Spec.Size, 0) * Matrix4x4.CreateScale(size)
                * Matrix4x4.CreateRotationY((180 + (side > 0 ? 0 : 180)) * Angles.Degree) * Matrix4x4.CreateRotationZ(fallen * side * Angles.Degree);
            var view = views[party] = new();
            view.Stand(felled, lying, "groggy", .3f, Expression.Pain);
            var (left, right, _) = view.Reach();
            lying *= Matrix4x4.CreateTranslation(across + Middle * side - (left + right) / 2, Paving - view.Lowest() - sunk * length, Nearer * side);
            view.Stand(felled, lying, "groggy", .3f, Expression.Pain);
        }
        for (int i = 0; i < party; i++)
        {
            var (right, back, turn, clip, phase, mood) = stances[i];
            var feet = Matrix4x4.CreateTranslation(across + right * side, Paving, back * side);
            views[i] = new();
            views[i].Stand(units[i], Matrix4x4.CreateRotationY((180 + turn + (side > 0 ? 0 : 180)) * Angles.Degree) * feet, clip, phase, mood);
        }
        DrawGroup(place, views, eye, picture, new() { RimStrength = .8f, Tint = new(.8f) }, lie: felled is not null);
    }

    private void DrawGroup(PlaceBody place, UnitView[] views, Eye eye, Target picture, UnitLook look, bool lie = false)
    {
        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        shadows.Prepare(views, eye, light.ToSun, lie);
        Begin(picture);
        fields.Draw(place, eye, light, picture.Width, picture.Height);
        shadows.Lay(picture.Width, picture.Height);
        bodies.Begin(eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        foreach (var view in views) bodies.DrawUnit(view, look, outline: 3);
        bodies.End();
    }

    private static void Begin(Target picture)
    {
        Gl.Bind(picture.Framebuffer);
        Rlgl.Viewport(0, 0, picture.Width, picture.Height);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>The whole battlefield would take several frames to bring to the card.</summary>
    private static (Place, ImageData) InView((Place Place, ImageData Panorama) built)
    {
        var (place, panorama) = built;
        var mark = place.Landmark;
        return (place with { Pieces = [.. place.Pieces.Where(piece => piece.Mesh.High.X > mark.X - Sideways && piece.Mesh.Low.X < mark.X + Sideways
            && (mark.Z > 0 ? piece.Mesh.High.Z > -Behind : piece.Mesh.Low.Z < Behind))] }, panorama);
    }

    /// <param name="lean">How far the picture's upper side leans to the left, as a share of its height.</param>
    private static Eye EyeAt(Vector3 from, Vector3 to, float aspect, float lean = 0, float angle = Angle)
    {
        const float Near = .3f;
        float h = 1 / MathF.Tan(angle / 2 * Angles.Degree), range = Far - Near;
        var projection = new Matrix4x4(h / aspect, 0, 0, 0, 0, h, 0, 0, 0, 0, (Far + Near) / range, 1, 0, 0, -2 * Far * Near / range, 0);
        return new(from, Matrix4x4.CreateLookAtLeftHanded(from, to, new(lean, 1, 0)), projection);
    }
}
