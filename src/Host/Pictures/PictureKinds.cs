using System.Collections.Frozen;
using System.Numerics;
using System.Reflection;

namespace Host;

/// <summary>Every kind of painted picture: one row each, which says all that differs. <see cref="PictureKind"/> says what the numbers of a row
/// mean.</summary>
public static class PictureKinds
{
    // Places alone.

    public static readonly LandmarkPicture
        Landmark = new("landmark", 384, 240, 4.3f, 1.806f) { IsSmooth = true },
        TallLandmark = new("tall-landmark", 280, 476, 9.03f, -.86f, Rise: 3.655f) { IsSmooth = true },
        // For things that lie before it.
        BlurredLandmark = new("blurred-landmark", 384, 240, 6.45f, 2.666f, -3.01f) { Blur = 4 },
        LandmarkAtRight = new("landmark-at-right", 656, 381, 5.805f, 2.408f, 2.15f),
        // Whole, in a panel with cards at its foot.
        LandmarkOverCards = new("landmark-over-cards", 820, 476, 6.88f, 1.29f, .258f),
        // Fills the screen, with free ground in front.
        LandmarkScreen = new("landmark-screen", 1280, 720, 7.31f, 1.29f, Rise: 1.6f),
        // Behind a large boss in a panel of any width.
        LandmarkBehindBoss = new("landmark-behind-boss", 1280, 720, 6.235f, 1.548f, .86f, 1.1f);

    public static readonly PlacePicture
        // Mostly ground, for figures that stand on it.
        Ground = new("ground", 656, 381, new(0, 4.6f, -8.4f), new(0, .45f, 0)),
        // Mostly ground across the screen, for a party at the left and a list at the right.
        PartyGround = new("party-ground", 1706, 720, new(2.3f, 4.1f, -9.2f), new(2.3f, 1.1f, 0)),
        // An anvil or a bench, from where somebody works there.
        Bench = new("bench", 820, 476),
        // What lies behind the bench, out of focus.
        BlurredBench = new("blurred-bench", 820, 476) { Blur = 3 },
        // An anvil, a bench or a stage across the screen.
        Room = new("room", 1706, 720),
        // The heroes' stage from above, for cards that lie on it.
        StageFloor = new("stage-floor", 656, 381, new(0, 3.7f, -6.1f), new(0, .12f, 0)),
        // The circle in the middle of the heroes' stage, from near.
        StageCircle = new("stage-circle", 656, 381, new(0, 4.35f, -3.4f), new(0, .16f, -.26f)),
        // The land of the guild war, with room at its sides.
        WarValley = new("war-valley", 1280, 720, new(0, 4.6f, -13), new(0, 2.7f, 0));

    public static readonly CastlePicture Castle = new("castle", 584, 250, IsHostile: false), HostileCastle = new("hostile-castle", 584, 250, IsHostile: true);

    public static readonly BackdropPicture
        DuelGround = new("duel-ground", 1706, 720, 4.2f, 2.571f, .79f),
        // The heroes' stage behind somebody in its middle, and at its left.
        HeroGround = new("hero-ground", 1706, 720, 4.65f, 2.79f, .9f), HeroGroundAtLeft = new("hero-ground-at-left", 1706, 720, 4.65f, 2.79f, .9f, 1.06f);

    public static readonly MapPicture Map = new("map", 1706, 960);
    public static readonly MapStopPicture MapStop = new("map-stop", 384, 240);

    // People at their place.

    private static readonly Framing atLeft = new(1.08f, .13f, -.42f, .42f), creatureAtLeft = new(1.18f, -.09f, -.28f, .42f);
    private static readonly Framing atRight = new(1, .14f, .46f, -.42f), creatureAtRight = new(1.34f, -.13f, .32f, -.42f);
    private static readonly Framing inLargePicture = new(1.06f, .17f, 0, 0, .56f), duel = new(1.2f, .02f, 0, 0, .56f);

    public static readonly PeoplePicture
        Scene = new("scene", 384, 240, atLeft, creatureAtLeft, new(1.24f, .13f, 0, 0, .56f)),
        LargeScene = new("large-scene", 820, 476, atLeft, creatureAtLeft, inLargePicture) { Duel = duel },
        // Several who stand close, or a creature in the middle, over words at the picture's foot.
        Crowd = new("crowd", 384, 240, new(1.9f, -.58f, -.42f, .42f), new(1.8f, -.68f, -.04f, .5f), new(1.9f, -.58f, 0, 0, .56f)) { Behind = .45f },
        // The way to a content, with words at the left of whoever waits there alone.
        ContentCard = new("content-card", 820, 476, atRight, creatureAtRight, inLargePicture) { Duel = duel },
        SmallContentCard = ContentCard with { Name = "small-content-card", Width = 440, Height = 256 },
        ContentBanner = new("content-banner", 584, 250, atRight, creatureAtRight, new(1.62f, -.46f, 0, 0, .56f)),
        // Faces at the right of words.
        ContentStrip = new("content-strip", 520, 130, new(.7f, .34f, .52f, -.3f), new(1.02f, 0, .52f, -.3f), new(.84f, .26f, .48f, -.3f, .2f)) { Behind = .45f },
        LongContentStrip = new("long-content-strip", 718, 104, new(.7f, .34f, .42f, -.3f), new(1.02f, 0, .42f, -.3f), new(.84f, .26f, .42f, -.3f, .2f)) { Behind = .45f },
        // Only the head and the chest of a boss are seen.
        BossBanner = new("boss-banner", 584, 250, new(1.02f, -.02f, .46f, -.42f), new(1.02f, -.02f, .32f, -.42f)),
        // With room for a number at its foot.
        SquareScene = new("square-scene", 128, 128, new(.94f, .12f, 0, .62f), new(1.34f, -.2f, 0, .62f)) { Blur = 2 },
        SquareFace = new("square-face", 128, 128, new(.98f, .07f, 0, .62f)) { CreatureLight = 1, Blur = 3 },
        // A hero from head to foot at the place of his story.
        HeroHome = new("hero-home", 656, 381, new(1.48f, -.19f, -.42f, .42f), new(1.48f, -.19f, -.28f, .42f)),
        // A winner from near, who fills the screen.
        Poster = new("poster", 1280, 720, new(.95f, .09f, -.42f, 1.2f), new(.95f, .09f, -.28f, 1.2f)) { Deed = ("glad", 4), EyeHeight = .96f, Rim = 2.2f, Blur = 2 },
        // A winner over a row of cards, which hide his legs.
        PosterOverCards = new("poster-over-cards", 1280, 720, new(1.86f, -.64f, -.6f, .42f)) { Deed = ("glad", 4), EyeHeight = .96f, Rim = 2.2f },
        // A hero in the midst of a deed, who fills the screen.
        Illustration = new("illustration", 1280, 720, new(.92f, .185f, -.13f, .42f)) { Deed = ("striking", 14), EyeHeight = .72f, IsLitAlone = true };

    public static readonly PartyPicture
        // After a defeat, at the left of a screen.
        BeatenParty = new("beaten-party", 1280, 720, 4.2f, 1.1f, 2.2f, -.42f,
        [
            new(-1.95f, -.1f, -10, new("sit", .3f, "pain")), new(-.98f, .1f, 18, new("sit", .7f, "closed")), new(-2.95f, .1f, -34, new("sit", .6f, "pain")),
            new(-3.25f, 2.3f, -20, new("groggy", .3f, "pain")), new(-1.78f, 2.3f, 8, new("groggy", .7f, "closed")),
        ]),
        // After a victory, at the left of a screen.
        WinningParty = new("winning-party", 1280, 720, 4.3f, 1.2f, 2, -.42f,
        [
            new(-1.9f, -.35f, -4, new("win", .5f, "shout")), new(-.72f, .1f, 16, new("emotion1", .44f, "shout")), new(-3.1f, .1f, -20, new("proud")),
            new(-3.05f, 2.9f, -10, new("win", .4f, "shout")), new(-1.6f, 2.9f, 10, new("win", .5f, "shout")),
        ]),
        // Those who have beaten a boss, around him.
        FallenBoss = new("fallen-boss", 1280, 720, 3.5f, 1.05f, 1.4f, -.42f,
        [
            new(-2.1f, 1.2f, -4, new("win", .5f, "shout")), new(-2.75f, .35f, -12, new("win", .36f, "shout")), new(-.12f, .45f, 12, new("win", .44f, "shout")),
            new(-.95f, 1.4f, 4, new("win", .4f, "shout")), new(-1.6f, 3.1f, 0, new("win", .4f, "shout")),
        ]) { HasFallen = true },
        // While a battle is halted.
        RestingParty = new("resting-party", 584, 250, 1.9f, .62f, .5f, .3f,
        [
            new(-.05f, 0, 8, new("sit")), new(-.95f, .15f, -24, new("sit", .6f, "closed")), new(.9f, .15f, 26, new("sit", .1f)),
            new(-1.75f, .5f, -40, new("sit", .8f)), new(1.72f, .5f, 42, new("sit", .45f, "closed")),
        ]);

    public static readonly TableauPicture
        // What a window is about, below its title.
        TitleTableau = new("title-tableau", 1128, 160, 34, 1.42f),
        // Friends who look at the player.
        Welcome = new("welcome", 820, 476, 12, 1.02f);

    private static readonly HostPicture smallEventHost = new("small-event-host", 1365, 576, .285f, .03f, .535f, .115f, .72f);

    public static readonly HostPicture
        // The ground of a window about an event; without a host too.
        EventHost = smallEventHost with { Name = "event-host", Width = 1706, Height = 720, Smaller = (576, smallEventHost) },
        PodiumHost = new("podium-host", 820, 476, 410f / 476, .03f, 820f / 476 - .03f, .09f, .86f) { HasPodium = true },
        PrizeWinner = new("prize-winner", 1706, 720, .42f, .01f, .86f, .085f, .82f) { HasPrize = true };

    public static readonly OfferPicture
        // With words at its left.
        OfferBanner = new("offer-banner", 1500, 300, .04f, 2, .04f, .56f, .95f),
        // Between words and a button.
        OfferStrip = new("offer-strip", 1500, 300, .04f, 2, .04f, .06f, 1.1f),
        OfferCard = new("offer-card", 460, 220, .1f, 1.56f, .04f, .04f, .62f),
        // A card with words at its left.
        OfferBesideWords = new("offer-beside-words", 480, 300, .04f, 1.78f, .04f, .48f, .8f),
        LargeOffer = new("large-offer", 600, 560, -.06f, 2, .1f, 0, .3f),
        // With words at its foot.
        TallOffer = new("tall-offer", 400, 620, -1.16f, 2, .1f, .1f, .3f);

    // Somebody or something alone.

    private static readonly Cut creature = new(.55f, 1.02f);

    private static readonly HeadPicture tinyHead = new("tiny-head", 64) { Outline = 3.6f }, smallHead = new("small-head", 128) { Outline = 5.6f, Smaller = (72, tinyHead) };

    public static readonly HeadPicture Head = new("head", 192) { Outline = 4, Smaller = (150, smallHead) };

    private static readonly PartPicture smallHeroCard = new("small-hero-card", 188, 256, "upright", new(.97f, 1.48f), new(.24f, 1.75f), new(1.04f, 1.7f)) { Outline = 2.6f };

    public static readonly PartPicture
        // With room for stars and words at its foot.
        HeroCard = smallHeroCard with { Name = "hero-card", Width = 376, Height = 512, Outline = 5, Smaller = (256, smallHeroCard) },
        // A face between the skills of a fight.
        SkillStrip = new("skill-strip", 288, 96, "upright", new(1.1f, .46f), new(.55f, .72f)),
        // From the hips up.
        HalfFigure = new("half-figure", 512, 512, "upright", new(1.12f, 1.46f), creature, new(1.2f, 1.6f)) { IsWide = true },
        // From the hips up, in a conversation.
        Speaker = new("speaker", 704, 512, "speaking", new(1.12f, 1.46f), creature, new(1.2f, 1.6f)),
        // From the knees up, with room at both sides and above for what he lifts.
        Presenter = new("presenter", 704, 512, "upright", new(1.3f, 1.9f), creature),
        Fighter = new("fighter", 640, 640, "fighting", new(1.014f, 2.6f), creature);

    public static readonly WholePicture
        Whole = new("whole", 512, 512) { IsFilled = true, HasShadow = true },
        // Seen from far below.
        LoomingBoss = new("looming-boss", 640, 640, "roaring") { IsFilled = true, Rise = -2.4f },
        Standing = new("standing", 352, 512),
        Secret = new("secret", 352, 512) { IsSecret = true },
        // As it suits what he wears.
        Costume = new("costume", 512, 512) { IsCostume = true },
        WholePresenter = new("whole-presenter", 704, 640) { HasShadow = true };

    public static readonly DuelPicture Duellist = new("duellist", 780, 600, "striking");

    public static readonly ThingPicture
        Thing = new("thing", 512, ThingView.Free),
        ThingOnCard = new("thing-on-card", 256, ThingView.OnCard), ShapeOnCard = new("shape-on-card", 256, ThingView.OnCard) { IsShape = true },
        ThingOnAnvil = new("thing-on-anvil", 512, ThingView.OnAnvil), ShapeOnAnvil = new("shape-on-anvil", 512, ThingView.OnAnvil) { IsShape = true },
        // In a vessel of the shop, or a single thing of such goods.
        Goods = new("goods", 512, ThingView.OnTable);

    private static readonly FrozenDictionary<string, PictureKind>.AlternateLookup<ReadOnlySpan<char>> byName =
        typeof(PictureKinds).GetFields(BindingFlags.Static | BindingFlags.Public).Select(static row => row.GetValue(null)).OfType<PictureKind>()
            .ToFrozenDictionary(static kind => kind.Name).GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Nothing for an image that is no painted picture or has a kind without a row.</summary>
    public static PictureKind? Of(string image)
    {
        int end = image.StartsWith(PictureKind.Folder, StringComparison.Ordinal) ? image.IndexOf('/', PictureKind.Folder.Length) : -1;
        return end >= 0 && byName.TryGetValue(image.AsSpan(PictureKind.Folder.Length..end), out var kind) ? kind : null;
    }
}
