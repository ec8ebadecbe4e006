using System.Numerics;
using Art;
using Art.Clips;
using Art.Meshes;
using Art.Scenery;
using Art.Units;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// Heads, half figures and strips of units as images of the atlas, so that a list of many heroes stays one draw call, and scenes
/// of those who wait somewhere. A few are made in each frame; the others show nothing yet.
/// </summary>
internal sealed class Portraits
{
    public const string Folder = "portrait/";
    private static readonly string[] places =
        [
            Folder + "view/",
            Folder + "vista/",
            Folder + "tower/",
            Folder + "panorama/",
            Folder + "floor/",
            Folder + "den/",
            Folder + "blur/",
            Folder + "court/",
            Folder + "fair/",
            Folder + "field/",
            Folder + "muster/",
            Folder + "work/",
            Folder + "room/",
            Folder + "calm/",
            Folder + "act/",
            Folder + "valley/",
            Folder + "keep",
            Folder + "arena/",
            Folder + "podium/",
            Folder + "dais/",
            Folder + "festival/",
            Map,
            Folder + "spot/",
            Folder + "altar/",
        ];
    private static readonly Vector2[] soft = [new(.8f, .4f), new(-.4f, .8f), new(-.8f, -.4f), new(.4f, -.8f)];
    private const int PerFrame = 2;

    /// <summary>Creatures are made of few large parts that lie in each other.</summary>
    private const float Apart = .12f;

    /// <summary>Up to this size a head is made small, and the face fills more of it.</summary>
    private const float SmallHead = 72;

    /// <summary>From this size on, as in a large window, a head is made large.</summary>
    private const float LargeHead = 150;

    /// <summary>Of a head: the height of the chin, the picture's share below it, and how low and high it may end above.</summary>
    private const float Chin = .86f, UnderChin = .25f, LowestTop = 1.62f, HighestTop = 1.86f;

    /// <summary>Of a picture of somebody standing; children stay smaller.</summary>
    private const float LowestStanding = 1.8f, UnderFeet = .11f;

    /// <summary>Of a creature higher than this, a small picture shows only the head and the shoulders.</summary>
    private const float Tall = 1.36f;

    /// <summary>Bare stone needs more light there.</summary>
    private const float Lit = 1.35f;

    /// <summary>Above a creature's head, and how far the picture may be raised for it.</summary>
    private const float HeadRoom = .05f, MostHeadRoom = .2f;

    private const string Small = "small", Large = "large", Whole = "whole", Card = "card", SmallCard = "smallcard", Standing = "standing", Wearing = "wearing", Secret = "secret";

    /// <summary>A card higher than this on the screen gets the finer picture.</summary>
    private const float SmallCards = 256;

    private const string Cheering = "cheering", Fighting = "fighting", Ready = "ready", Looming = "looming", Treasure = "treasure", Piece = "piece", Unmade = "unmade", Promise = "promise", Wares = "wares";

    /// <summary>A piece on the anvil.</summary>
    private const string Forged = "forged";

    /// <summary>People on the ground before a place that <see cref="ScenePainter"/> paints: ready to strike, waiting behind those, and
    /// called by the light between them.</summary>
    private const float Drawn = 9;
    private const string Striking = "striking", Standby = "standby", Called = "called";

    /// <summary>How much height their pictures show, and how high the middle is.</summary>
    private const float LevelSeen = 2.6f, LevelMiddle = 1.014f, TallestBeside = 1.15f;

    /// <summary>Strong and warm, from where they look to.</summary>
    private static readonly Light between = new() { ToSun = Vector3.Normalize(new(.62f, .42f, -.5f)), Sun = new(1.35f, 1.08f, .74f), Sky = new(.52f, .56f, .78f), Ground = new(.46f, .38f, .46f), Rim = new(1, .84f, .5f) };

    /// <summary>Their shadows lie right below them: so near the ground, whatever is thrown farther comes apart.</summary>
    private static readonly Vector3 fromBetween = new(.03f, 1, .02f);
    private const float Gathered = .62f;

    /// <summary>How much height a picture of somebody fighting shows.</summary>
    private const float SeenFighting = 2.6f;

    /// <summary>How far below him the eye is before whom somebody looms.</summary>
    private const float FromBelow = -2.4f;

    /// <summary>When a creature roars with its arms spread, as a share of the movement.</summary>
    private const float Roar = .6f;

    /// <summary>How somebody presents something: from the knees up, with room at both sides and above for what he lifts.</summary>
    private static readonly Dictionary<string, (string Clip, float Phase, Expression Mood)> presenting = new()
    {
        ["proud"] = ("proud", .3f, Expression.Calm), ["waving"] = ("emotion1", .44f, Expression.Shout),
        ["telling"] = ("chat", .3f, Expression.Shout), ["calling"] = ("cutscene", .66f, Expression.Shout),
        ["glad"] = ("win", .5f, Expression.Shout), ["dreaming"] = ("stretch", .6f, Expression.Closed),
        ["hosting"] = ("hosting", .3f, Expression.Shout), ["greeting"] = ("greeting", .3f, Expression.Shout),
        ["akimbo"] = ("akimbo", .3f, Expression.Shout), ["confiding"] = ("confiding", .3f, Expression.Shout),
        ["rejoicing"] = ("rejoicing", .3f, Expression.Shout), ["content"] = ("content", .3f, Expression.Shout), ["bringing"] = ("bringing", .3f, Expression.Shout),
        ["conjuring"] = ("casting1", .5f, Expression.Calm), ["crossed"] = ("crossed", .62f, Expression.Shout), ["strolling"] = ("walk", .2f, Expression.Calm), ["running"] = ("run", .97f, Expression.Shout),
    };

    public static (string Clip, float Phase, Expression Mood) PoseOf(string name) => presenting[name];

    /// <summary>Where somebody runs to: into the picture from its left.</summary>
    private const float Aside = 122;

    /// <summary>Behind the name of such a pose: the whole figure, with a shadow at the feet.</summary>
    private const string FromHeadToFoot = "-whole";

    /// <summary>Who speaks in a mood, as near as a speaker without one.</summary>
    private static readonly Dictionary<string, (string Clip, float Phase, Expression Mood)> speaking = new()
    {
        // The weapon hangs at his side while he talks.
        ["speaker"] = ("chat", .3f, Expression.Calm), ["listener"] = ("chat", .3f, Expression.Silent),
        ["angry"] = ("proud", .3f, Expression.Shout), ["damage"] = ("hit", .4f, Expression.Pain), ["happy"] = ("emotion1", .44f, Expression.Shout),
        ["sad"] = ("emotion2", .26f, Expression.Pain), ["surprise"] = ("chat", .6f, Expression.Shout),
    };

    /// <summary>Some costumes are worn in a way of their own.</summary>
    private static readonly Dictionary<Clothes, (string Clip, float Phase, Expression Mood)> wearers = new()
    {
        [Clothes.Postmistress] = ("emotion1", .44f, Expression.Shout), [Clothes.Oilskin] = ("emotion1", .44f, Expression.Shout),
        [Clothes.Stripes] = ("chat", .3f, Expression.Shout), [Clothes.Lampshade] = ("stretch", .6f, Expression.Closed),
        [Clothes.Pastry] = ("win", .5f, Expression.Calm), [Clothes.NewYear] = ("win", .5f, Expression.Shout),
        [Clothes.Sooted] = ("proud", .3f, Expression.Calm), [Clothes.Abyss] = ("proud", .3f, Expression.Calm),
    };

    private static readonly Light light = new() { ToSun = Vector3.Normalize(new(-.55f, .62f, -.62f)), Sun = new(1.05f, .92f, .74f), Sky = new(.60f, .64f, .82f), Ground = new(.54f, .43f, .46f), Rim = new(1, .86f, .6f) };

    private static readonly Light onTable = new()
    {
        ToSun = Vector3.Normalize(new(-.52f, .66f, -.6f)), Sun = new(1.3f, 1.08f, .78f), Sky = new(.54f, .54f, .76f), Ground = new(.72f, .52f, .42f), Rim = new(1.1f, .84f, .5f),
    };

    /// <summary>The open hearth behind a piece shines on all its edges, and the hot metal from below.</summary>
    private static readonly Light byFire = new()
    {
        ToSun = Vector3.Normalize(new(-.42f, .72f, -.62f)), Sun = new(1.16f, .96f, .74f), Sky = new(.56f, .50f, .66f), Ground = new(1.06f, .46f, .18f), Rim = new(1.7f, .68f, .14f),
    };

    /// <summary>The edge of what lies before the fire.</summary>
    private static readonly Vector3 ember = new(14, 4.6f, .5f);

    /// <summary>A shadow at the feet: that of the light would lie hidden behind the figure.</summary>
    private static readonly Vector3 fromAbove = new(-.12f, 1, .16f);

    /// <summary>Somebody who isn't known yet: one violet shape with an edge that glows.</summary>
    private static readonly (Vector3 Colour, float Wider)[] secret =
    [
        (Colour.Hex("C890FF"), 24), (Colour.Hex("FFDC7C"), 18), (Colour.Hex("FFFAE4"), 11), (Colour.Hex("5436AE"), 1.5f),
    ];

    private const string Map = Folder + "map/";

    /// <summary>The one that is wanted, and the one that is shown until that is ready. They are as large as the screen, so each leaves
    /// its room to the next.</summary>
    private string? map, lastMap;

    private readonly BodyPainter bodies;
    private readonly UnitStore store;
    private readonly QuadBatch batch;
    private readonly Atlas atlas;
    private readonly GroundShadows shadows;
    private readonly Dictionary<string, AtlasImage?> known = [];
    private readonly Queue<string> waiting = new(), scenes = new();
    private readonly ScenePainter scenery;
    private readonly SmallCopies copies;
    private readonly SharedTarget room = new(withDepth: true), half = new();

    public Portraits(BodyPainter bodies, UnitStore store, QuadBatch batch, Atlas atlas, GroundShadows shadows, ScenePainter scenery)
    {
        (this.bodies, this.store, this.batch, this.atlas, this.shadows, this.scenery) = (bodies, store, batch, atlas, shadows, scenery);
        copies = new(atlas);
        atlas.Emptied += () =>
        {
            known.Clear();
            copies.Clear();
        };
    }

    /// <summary>
    /// By the name of the unit's model behind "portrait/", "portrait/figure/", "portrait/whole/", "portrait/speaker/", "portrait/listener/", "portrait/strip/",
    /// "portrait/card/", "portrait/standing/", "portrait/secret/", "portrait/wearing/", "portrait/cheering/", "portrait/fighting/", "portrait/ready/", "portrait/striking/", "portrait/standby/", "portrait/called/" or "portrait/looming/", by a
    /// treasure's behind "portrait/treasure/", for a small card "portrait/piece/", on an anvil "portrait/forged/" or, while it is only a shape,
    /// "portrait/unmade/" and "portrait/promise/", by that of goods in a vessel or a single thing behind "portrait/wares/", or by what
    /// <see cref="ScenePainter"/> draws, as "portrait/scene/meadow_moss/m_golem_fire_2016"; nothing until it is ready.
    /// </summary>
    /// <param name="pixels">How large it will be on the screen.</param>
    public AtlasImage? Get(string name, float pixels)
    {
        if (pixels is <= SmallHead or >= LargeHead && name.IndexOf('/', Folder.Length) < 0)
            name = $"{Folder}{(pixels <= SmallHead ? Small : Large)}/{name[Folder.Length..]}";
        if (pixels <= SmallCards && IsCard(name)) name = $"{Folder}{SmallCard}{name[(Folder.Length + Card.Length)..]}";
        if (IsMap(name)) return GetMap(name) is { } land ? copies.Fit(land, pixels) : null;
        if (known.TryGetValue(name, out var found)) return found is { } picture ? copies.Fit(picture, pixels) : null;
        bool isPlace = Array.Exists(places, kind => name.StartsWith(kind, StringComparison.Ordinal));
        (isPlace || name.AsSpan(Folder.Length).Count('/') == 2 ? scenes : waiting).Enqueue(name);
        return known[name] = null;
    }

    /// <summary>How fine a card's picture must be is known only when it is drawn.</summary>
    public static bool IsCard(string name) => name.AsSpan(Folder.Length).StartsWith(Card + "/");

    private AtlasImage? GetMap(string name)
    {
        map = name;
        if (!known.TryGetValue(name, out var drawn))
        {
            scenes.Enqueue(name);
            known[name] = null;
        }
        return drawn ?? (lastMap is null ? null : known.GetValueOrDefault(lastMap));
    }

    private void LeaveLastMap(string next)
    {
        if (lastMap is not null && lastMap != next && known.Remove(lastMap, out var last) && last is { } drawn) atlas.Release(drawn.Cell);
        lastMap = next;
    }

    private static bool IsMap(string name) => name.StartsWith(Map, StringComparison.Ordinal);

    public bool AreWaiting => waiting.Count + scenes.Count > 0 || copies.AreWaiting;

    /// <summary>Before the frame's own drawing.</summary>
    /// <param name="waits">Whether the frame waits for a battlefield that is still being built.</param>
    public void MakeSome(bool waits = false)
    {
        copies.AtOnce = waits;
        copies.MakeSome();
        // A map that was left before it was drawn.
        while (scenes.TryPeek(out string? left) && IsMap(left) && left != map) known.Remove(scenes.Dequeue());
        if (scenes.TryPeek(out string? scene) && scenery.Draw(scene[Folder.Length..], waits) is { } picture)
        {
            known[scenes.Dequeue()] = new AtlasImage(Keep(picture, picture.Width / 2, picture.Height / 2, softens: IsBackground(scene)), 0, 0, 0, 0, 0);
            scenery.Tidy();
            if (IsMap(scene)) LeaveLastMap(scene);
            return;
        }
        if (scenes.Count > 0)
        {
            // A battlefield that was only made ready has left its own target and size.
            Gl.Bind(0);
            Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        }
        // While the player waits for the game, fewer frames are drawn.
        for (int i = Clock.IsLoading ? -3 * PerFrame : 0; i < PerFrame && waiting.TryDequeue(out string? name); i++) MakeOne(name);
    }

    /// <summary>Makes all that has been asked for but the scenes, and tells whether that was anything.</summary>
    public bool MakePeople()
    {
        bool any = waiting.Count > 0;
        while (waiting.TryDequeue(out string? name)) MakeOne(name);
        return any;
    }

    private void MakeOne(string name) => known[name] = new AtlasImage(Make(name[Folder.Length..]), 0, 0, 0, 0, 0);

    private Cell Make(string name)
    {
        string kind = name.Contains('/') ? name[..name.IndexOf('/')] : "";
        if (kind == Wares) return MakeWares(name[(kind.Length + 1)..]);
        if (kind is Forged or Promise) return MakeForged(name[(kind.Length + 1)..], kind == Promise);
        if (kind is Treasure or Piece or Unmade) return MakeTreasure(name[(kind.Length + 1)..], kind);
        var spec = UnitNames.Read(name[(name.IndexOf('/') + 1)..]);
        // A long list shows more heroes than there is room for.
        var shown = store.Find(spec);
        var body = shown ?? new UnitBody(spec, isClose: true);
        var view = new UnitView();
        bool isHead = kind is "" or Small or Large;
        if (isHead) view.Stand(body, Matrix4x4.CreateRotationY(204 * Angles.Degree));
        else view.Stand(body, Matrix4x4.CreateRotationY(160 * Angles.Degree), "portrait");
        var unit = view.Body.Model;
        // All look out at the same height, and below the chin is room for the stars of a card.
        float lift = unit.Spec.Species is null ? unit.Skeleton[Bone.Head].Y - Skeleton.Upright[Bone.Head].Y : 0;
        bool hat = unit.Height - lift > 1.7f;
        if (kind == Cheering) view.Stand(body, Matrix4x4.CreateRotationY(160 * Angles.Degree), "win", .5f, Expression.Shout);
        if (kind == Wearing && spec.Clothes is { } clothes && wearers.TryGetValue(clothes, out var worn))
            view.Stand(body, Matrix4x4.CreateRotationY(160 * Angles.Degree), worn.Clip, worn.Phase, worn.Mood);
        bool speaks = speaking.TryGetValue(kind, out var way);
        bool presentsWhole = kind.EndsWith(FromHeadToFoot, StringComparison.Ordinal);
        if (speaks || presenting.TryGetValue(presentsWhole ? kind[..^FromHeadToFoot.Length] : kind, out way))
            view.Stand(body, Matrix4x4.CreateRotationY((speaks ? 146 : way.Clip == "run" ? Aside : 160) * Angles.Degree), way.Clip, way.Phase, way.Mood);
        // Short arms would only throw their hands far from the body.
        if (kind == Looming) view.Stand(body, Matrix4x4.CreateRotationY(168 * Angles.Degree), unit.Moves == "stubby" ? "portrait" : "skill1", Roar);
        // Wound up for a level blow: the weapon lies across the picture, and a shield shows its face.
        if (kind == Fighting) view.Stand(body, Matrix4x4.CreateRotationY(165 * Angles.Degree), "versus", .05f, Expression.Shout);
        if (kind == Ready) view.Stand(body, Matrix4x4.CreateRotationY(146 * Angles.Degree), "portrait");
        bool isLevel = kind is Striking or Standby or Called;
        if (isLevel)
        {
            var (turn, clip, phase, mood) = kind switch
            {
                Striking => (158, "tale", .05f, Expression.Shout),
                Standby => (146, "portrait", .3f, Expression.Calm),
                _ => (148, "tale", .05f, Expression.Calm),
            };
            // Whoever is called leans towards the light.
            var facing = Matrix4x4.CreateRotationX((kind == Called ? Drawn : 0) * Angles.Degree) * Matrix4x4.CreateRotationY(turn * Angles.Degree);
            view.Stand(body, facing, clip, phase, mood);
            // Creatures don't tower over people, and hide nothing below the ground.
            if (unit.Spec.Species is not null)
            {
                float low = view.Lowest(), size = MathF.Min(1, TallestBeside / (view.Reach().Top - low));
                view.Stand(body, facing * Matrix4x4.CreateTranslation(0, -low, 0) * Matrix4x4.CreateScale(size), clip, phase, mood);
            }
        }
        var (wide, high, middle, seen) = kind switch
        {
            Striking or Standby or Called => (780, 600, LevelMiddle, LevelSeen),
            Fighting or Ready => (640, 640, SeenFighting / 2 - 2.6f * UnderFeet, SeenFighting),
            Cheering => (512, 512, 1.36f, 1.9f),
            _ when presentsWhole => (704, 640, 0, 0),
            _ when way.Clip is not null && !speaks => (704, 512, 1.3f, 1.9f),
            "figure" => (512, 512, hat ? 1.2f : 1.12f, hat ? 1.6f : 1.46f),
            _ when speaks => (704, 512, hat ? 1.2f : 1.12f, hat ? 1.6f : 1.46f),
            Whole => (512, 512, 0, 0),
            Looming => (640, 640, 0, 0),
            Standing or Secret => (352, 512, 0, 0),
            Wearing => (512, 512, 0, 0),
            "strip" => (288, 96, 1.1f, .46f),
            Card => (376, 512, hat ? 1.04f : .97f, hat ? 1.70f : 1.48f),
            SmallCard => (188, 256, hat ? 1.04f : .97f, hat ? 1.70f : 1.48f),
            Small => (64, 64, hat ? 1.17f : 1.10f, hat ? 1.02f : .79f),
            Large => (192, 192, hat ? 1.17f : 1.11f, hat ? 1.10f : .91f),
            _ => (128, 128, hat ? 1.17f : 1.11f, hat ? 1.10f : .91f),
        };
        // Hats and antlers tell heroes apart, so most of them are seen, but the tips of the highest leave the picture: the face comes first.
        if (isHead && unit.Spec.Species is null)
        {
            float top = Math.Clamp(unit.Height - lift + .08f, LowestTop, HighestTop);
            seen = (top - Chin) / (1 - UnderChin) * (kind == Small ? .93f : 1);
            middle = Chin - UnderChin * seen + seen / 2;
        }
        if (kind is Whole or Looming) (middle, seen) = (unit.Height * .48f + unit.Hover * .5f, unit.Height * 1.14f + unit.Hover);
        else if (unit.Spec.Species is not null && kind is Card or SmallCard)
            (middle, seen) = (unit.Height * .24f + unit.Hover, unit.Height * 1.75f);
        else if (unit.Spec.Species is not null && kind is "strip")
            (middle, seen) = (unit.Height * .55f + unit.Hover, unit.Height * .72f);
        else if (unit.Spec.Species is not null && !isLevel)
            (middle, seen) = kind == Small && unit.Height > Tall ? (unit.Height * .64f + unit.Hover, unit.Height * .8f)
                : isHead ? (unit.Height * .4f + unit.Hover, unit.Height * 1.15f) : (unit.Height * .55f + unit.Hover, unit.Height * 1.02f);
        if (!isLevel) (middle, seen) = ((middle + lift) * unit.Spec.Size, seen * unit.Spec.Size);
        // What rises from a creature's head is part of it.
        if (isHead && unit.Spec.Species is not null)
            middle += Math.Clamp(view.Reach().Top + HeadRoom * seen - middle - seen / 2, 0, MostHeadRoom * seen);
        // The smaller a face, the more each of its pixels must tell.
        int finer = kind is "" or Small ? 4 : 2, width = wide * finer, height = high * finer;

        bool isSecret = kind == Secret, isWhole = kind is Whole or Standing or Secret or Wearing or Looming || presentsWhole;
        float aside = 0, aspect = wide / (float)high;
        if (isWhole)
        {
            var (left, right, top) = view.Reach();
            if (kind is Standing or Secret or Wearing || presentsWhole) seen = MathF.Max(LowestStanding * unit.Spec.Size, top + 2 * UnderFeet);
            if (kind is Standing or Secret or Wearing || presentsWhole) middle = seen / 2 - UnderFeet;
            // Nor does a high hat leave the picture.
            if (kind == Whole && top + UnderFeet / 2 - middle - seen / 2 is > 0 and var more) (middle, seen) = (middle + more / 2, seen + more);
            if (kind != Wearing) (aside, middle, seen) = Fit(left, right, middle, seen, aspect);
        }
        else if (kind == "figure")
        {
            // What somebody holds out to his sides is seen whole.
            var (left, right, _) = view.Reach();
            (aside, middle, seen) = Fit(left, right, middle, seen, aspect);
        }
        float above = kind == Looming ? FromBelow : isWhole ? 1 : .12f;
        var eye = Eye.LookingAt(new(aside, middle + above, -6), new(aside, middle, 0), seen, aspect);
        if (isLevel) eye = Eye.Level(new(0, ScenePainter.LevelHeight, -ScenePainter.LevelDistance), 1, ScenePainter.LevelDistance, middle, seen, aspect, 20);
        bool hasShadow = isLevel || kind == Whole || presentsWhole;
        if (hasShadow) shadows.Prepare([view], eye, isLevel ? fromBetween : fromAbove, gathered: isLevel ? Gathered : 1);
        var drawn = room.Begin(width, height);
        if (hasShadow) shadows.Lay(width, height);
        // Dark where they touch the ground.
        if (isLevel) shadows.Lay(width, height);
        bodies.Begin(eye, isLevel ? between : light, width, height);
        if (isSecret) bodies.DrawShape(view, secret);
        else bodies.DrawUnit(view, new UnitLook { RimStrength = isLevel ? 2.4f : 1.5f, Tint = new(kind == Small && unit.Height > Tall && unit.Spec.Species is not null ? Lit : 1) }, outline: kind switch { "" => 5.6f, Small => 3.6f, SmallCard => 2.6f, Large => 4, _ => 5 },
            unit.Spec.Species is null ? 0 : Apart * unit.Spec.Size);
        bodies.End();
        if (shown is null) body.Free();
        if (finer > 2)
        {
            var larger = drawn;
            drawn = half.Begin(wide * 2, high * 2);
            batch.Begin(wide * 2, high * 2);
            AddHalved(larger, wide * 2, high * 2, default, 1);
            batch.Flush();
        }
        return Keep(drawn, wide, high);
    }

    private static readonly string[] stands = [Treasures.Stand, Treasures.Dish, Treasures.Brim];

    private static readonly string[] upright = ["ring", "necklace", "crystal", "shield", "fire", "orb", "jar", "feather", Candle, "guild", .. stands];

    /// <summary>One sees into its dish.</summary>
    private const string Candle = "candle";

    /// <summary>A stand is seen from above, as the table is, in degrees.</summary>
    private const float FromAbove = -18, StandMiddle = .08f;

    /// <summary>A weapon lies askew, so that it fills the picture; a jewel hangs, and crystals stand.</summary>
    private Cell MakeTreasure(string name, string kind)
    {
        bool isSmall = kind is Piece or Unmade, isStand = Array.Exists(stands, stand => name.StartsWith(stand, StringComparison.Ordinal));
        var (size, seen, line) = isSmall ? (256, 1.16f, 6f) : (512, 1.36f, 8f);
        var (middle, thick, lift, lean) = (isStand ? StandMiddle : .62f, 1f, 0f, 40f);
        if (isSmall) (seen, middle, thick, lift, lean) = OnCard(name[..Math.Max(0, name.IndexOf('_'))]);
        var drawn = room.Begin(size * 2, size * 2);
        if ((kind == Unmade ? Treasures.Build(name, isPromise: true) : Things.Build(name)) is { } model)
        {
            var mesh = new MeshBuffer(model);
            bool hangs = Array.Exists(upright, kind => name.StartsWith(kind, StringComparison.Ordinal));
            var place = Matrix4x4.CreateTranslation(0, -middle, 0) * Matrix4x4.CreateScale(thick, 1, 1) * Matrix4x4.CreateRotationY((isStand ? 0 : 24) * Angles.Degree)
                * (isStand || name.StartsWith(Candle, StringComparison.Ordinal) ? Matrix4x4.CreateRotationX(FromAbove * Angles.Degree) : Matrix4x4.CreateRotationZ(hangs ? 0 : -lean * Angles.Degree))
                * Matrix4x4.CreateTranslation(0, lift, 0);
            bodies.Begin(Eye.LookingAt(new(0, 0, -6), default, seen, 1), light, size * 2, size * 2);
            bodies.DrawProp(mesh, place, new UnitLook { RimStrength = 1.5f }, outline: line, apart: Apart);
            bodies.End();
            mesh.Free();
        }
        return Keep(drawn, size, size);
    }

    /// <summary>As it lies or stands on an anvil before the open hearth: at the foot of the picture and as large as that, with the fire on
    /// its edges. A weapon lies with its face towards the smith.</summary>
    private Cell MakeForged(string name, bool isPromise)
    {
        const int Size = 512;
        const float Rim = .04f, Turn = 20, Lying = 95, Raised = 30;
        var drawn = room.Begin(Size * 2, Size * 2);
        if ((isPromise ? Treasures.Build(name, isPromise: true) : Things.Build(name)) is { } model)
        {
            bool stands = Array.Exists(upright, kind => name.StartsWith(kind, StringComparison.Ordinal));
            var turned = stands
                ? Matrix4x4.CreateRotationY(Turn * Angles.Degree)
                : Matrix4x4.CreateRotationZ(-Lying * Angles.Degree) * Matrix4x4.CreateRotationX(Raised * Angles.Degree);
            var (place, seen) = AtFoot(model, turned, Rim);
            var mesh = new MeshBuffer(model);
            bodies.Begin(Eye.LookingAt(new(0, 0, -6), default, seen, 1), isPromise ? light : byFire, Size * 2, Size * 2);
            // The fire shows around its dark outline.
            bodies.DrawProp(mesh, place, new UnitLook { Tint = ember }, outline: 11, apart: Apart);
            bodies.DrawProp(mesh, place, new UnitLook { RimStrength = isPromise ? 1.5f : 3.2f }, outline: 5, apart: Apart);
            bodies.End();
            mesh.Free();
        }
        return Keep(drawn, Size, Size);
    }

    /// <summary>Where a turned model stands at the foot of a picture that it fills, and how much height that shows.</summary>
    /// <param name="rim">What stays free around it, as a share of the picture.</param>
    private static (Matrix4x4 Place, float Seen) AtFoot(MeshData model, Matrix4x4 turned, float rim)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var vertex in model.Parts.SelectMany(static part => part.Vertices))
        {
            var at = Vector3.Transform(vertex.Position, turned);
            (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
        }
        float seen = MathF.Max(high.X - low.X, high.Y - low.Y) / (1 - 2 * rim);
        return (turned * Matrix4x4.CreateTranslation(-(low.X + high.X) / 2, seen * (rim - .5f) - low.Y, -(low.Z + high.Z) / 2), seen);
    }

    /// <summary>Goods on a table, in its warm light: seen a little from above and from the side, as large as the picture, and standing at its
    /// foot.</summary>
    private Cell MakeWares(string name)
    {
        const int Size = 512;
        const float Rim = .05f, Turn = 17, Slope = -20;
        var drawn = room.Begin(Size * 2, Size * 2);
        if ((Offers.BuildAlone(name) ?? Things.Build(name)) is { } model)
        {
            var turned = Matrix4x4.CreateRotationY(Turn * Angles.Degree) * Matrix4x4.CreateRotationX(Slope * Angles.Degree);
            var (place, seen) = AtFoot(model, turned, Rim);
            var mesh = new MeshBuffer(model);
            bodies.Begin(Eye.LookingAt(new(0, 0, -6), default, seen, 1), onTable, Size * 2, Size * 2);
            bodies.DrawProp(mesh, place, new UnitLook { RimStrength = .6f }, outline: 4.5f, apart: .012f);
            bodies.End();
            mesh.Free();
        }
        return Keep(drawn, Size, Size);
    }

    /// <summary>On its small card a piece is seen whole, from corner to corner above the card's foot, and what is thin is thicker: how much
    /// height the picture shows, what height of the piece is its middle, how thick it is, and how far it is raised and leans.</summary>
    private static (float Seen, float Middle, float Thick, float Lift, float Lean) OnCard(string kind) => kind switch
    {
        "spear" => (1.24f, .64f, 1.5f, .08f, 44),
        "staff" => (1.24f, .62f, 1.25f, .08f, 42),
        "wand" => (1.32f, .62f, 1.15f, .05f, 42),
        "sword" => (1.2f, .62f, 1.25f, .08f, 44),
        "bow" => (1.24f, .62f, 1.1f, .08f, 40),
        "ring" => (1.28f, .52f, 1, 0, 0),
        "necklace" => (1.32f, .54f, 1, 0, 0),
        _ => (1.16f, .62f, 1, 0, 40),
    };

    /// <summary>Moves the picture aside for what somebody carries, and shows more when that isn't enough. His feet stay where they are.</summary>
    private static (float Aside, float Middle, float Height) Fit(float left, float right, float middle, float seen, float aspect)
    {
        const float Rim = .05f;
        (left, right) = (left - Rim, right + Rim);
        float needed = MathF.Max(seen, (right - left) / aspect), side = needed * aspect / 2;
        return (Math.Clamp(0, right - side, left + side + .001f), middle + (needed - seen) / 2, needed);
    }

    /// <summary>Places behind words and lists are stretched, which would show the steps of their edges.</summary>
    private static bool IsBackground(string scene) => Array.Exists(places[1..3], kind => scene.StartsWith(kind, StringComparison.Ordinal));

    // Half the size, as a part of the atlas.
    private Cell Keep(Target drawn, int wide, int high, bool softens = false)
    {
        var cell = atlas.Add(wide, high, []);
        uint framebuffer = atlas.NewFramebuffer();
        Gl.Bind(framebuffer);
        Rlgl.Viewport(cell.X, cell.Y, wide, high);
        SharedTarget.Clear(cell.X, cell.Y, wide, high);
        batch.Begin(wide, high, upsideDown: true);
        AddHalved(drawn, wide, high, default, 1);
        // The mean of five pictures that lie a little beside each other.
        for (int i = 0; softens && i < soft.Length; i++) AddHalved(drawn, wide, high, soft[i], 1f / (i + 2));
        batch.Flush();
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.UnloadFramebuffer(framebuffer);
        return cell;
    }

    private void AddHalved(Target drawn, int wide, int high, Vector2 shift, float strength)
    {
        Vector2 share = new Vector2(wide, high) * 2 / new Vector2(drawn.Width, drawn.Height), low = new(0, 1 - share.Y);
        Vector2 all = new Vector2(wide, high) / share;
        batch.AddTarget(drawn.Texture, shift - all * low, all, Color.White with { A = strength }, low, new(share.X, 1));
    }
}
