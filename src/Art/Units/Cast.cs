using System.Globalization;

namespace Art.Units;

/// <summary>The people whom stories tell of, by the number in their models' names. Who isn't here is made up from the seed.</summary>
internal static class Cast
{
    private static readonly Dictionary<int, Person> people = new()
    {
        [52] = new()
        {
            Face = FaceStyle.Bright, Hair = HairStyle.Buns, HairColour = HairColour.Black, Headwear = Headwear.LeafWreath,
            Has = Belongings.Apron,
        },
        [61] = new()
        {
            IsMan = true, Age = Age.Old, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Hair = HairStyle.Crop, Beard = Beard.Moustache,
            HairColour = HairColour.White, Headwear = Headwear.Beret, Has = Belongings.Glasses | Belongings.Apron, Wears = Attire.Coat,
        },
        [62] = new()
        {
            Face = FaceStyle.Merry, Build = BodyBuild.Stout, Hair = HairStyle.Braids, HairColour = HairColour.Ginger,
            Headwear = Headwear.Headband, Has = Belongings.Apron,
        },
        [101] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Crop, Headwear = Headwear.None, Has = Belongings.Lantern,
            Wears = Attire.Lamplighter,
        },
        [102] = new() { IsMan = true, Beard = Beard.Full, Headwear = Headwear.Headband, Has = Belongings.Oar, Wears = Attire.Ferryman },
        [103] = new()
        {
            Face = FaceStyle.Calm, Hair = HairStyle.Braids, Headwear = Headwear.LeafWreath, Has = Belongings.Moss, Wears = Attire.Tabard,
        },
        [104] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Hair = HairStyle.Crop, Beard = Beard.Moustache,
            Headwear = Headwear.BakersCap, Has = Belongings.Apron,
            Wears = Attire.Baker,
        },
        [105] = new()
        {
            Face = FaceStyle.Almond, Build = BodyBuild.Tall, Hair = HairStyle.Bob, HairColour = HairColour.White, Headwear = Headwear.Circlet,
            Companion = Companion.Raven,
            Wears = Attire.FeatherCoat,
        },
        [106] = new()
        {
            IsMan = true, Build = BodyBuild.Broad, Hair = HairStyle.Tonsure, Beard = Beard.Full, Headwear = Headwear.Goggles,
            Has = Belongings.Apron | Belongings.Pan,
            Wears = Attire.Cook,
        },
        [107] = new()
        {
            Face = FaceStyle.Keen, Build = BodyBuild.Tall, Hair = HairStyle.Flowing, Headwear = Headwear.Tricorn, Eyes = 243,
            Wears = Attire.Admiral,
        },
        [108] = new()
        {
            IsMan = true, Age = Age.Old, Build = BodyBuild.Broad, Hair = HairStyle.Long, Beard = Beard.Long,
            Headwear = Headwear.LeafWreath, Has = Belongings.Saplings,
            Wears = Attire.LeafMantle,
        },
        [201] = new()
        {
            Face = FaceStyle.Bright, Age = Age.Child, Hair = HairStyle.Ponytail, HairColour = HairColour.Blond, Favourite = 358, Headwear = Headwear.FeatherCap,
            Has = Belongings.Postbag,
            Wears = Attire.Courier,
        },
        [202] = new() { IsMan = true, Hair = HairStyle.Spiky, Has = Belongings.Kite, Wears = Attire.KiteFlyer },
        [203] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Tall, Hair = HairStyle.Crop, Headwear = Headwear.TopHat,
            Wears = Attire.Tailcoat,
        },
        [204] = new()
        {
            Build = BodyBuild.Tall, Hair = HairStyle.SideBraid, Headwear = Headwear.Souwester, Companion = Companion.Cat,
            Wears = Attire.Oilskin,
        },
        [205] = new()
        {
            Build = BodyBuild.Small, Hair = HairStyle.Buns, HairColour = HairColour.Auburn, Headwear = Headwear.Hedge, Wears = Attire.Petals,
        },
        [206] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Broad, Hair = HairStyle.Crop, HairColour = HairColour.Blond,
            Headwear = Headwear.Sunrays,
            Wears = Attire.SunKilt,
        },
        [207] = new()
        {
            IsMan = true, Hair = HairStyle.Short, HairColour = HairColour.Black, Headwear = Headwear.Hood,
            Has = Belongings.Muffler, Eyes = 305, Wears = Attire.TornCloak,
        },
        [208] = new()
        {
            Face = FaceStyle.Almond, Hair = HairStyle.Flowing, HairColour = HairColour.Ginger, Headwear = Headwear.Circlet,
            Has = Belongings.Postbag, Companion = Companion.Dragon,
            Wears = Attire.DragonMail,
        },
        [243] = new()
        {
            IsMan = true, Age = Age.Old, Build = BodyBuild.Stout, Hair = HairStyle.Wild, Beard = Beard.Moustache,
            Headwear = Headwear.TopHat, Has = Belongings.Bell,
        },
        [301] = new()
        {
            Age = Age.Child, Face = FaceStyle.Round, Hair = HairStyle.TwinTails, HairColour = HairColour.Auburn, Headwear = Headwear.PointedHat,
            Has = Belongings.Bucket,
            Wears = Attire.Pupil,
        },
        [302] = new()
        {
            IsMan = true, Beard = Beard.Pointed, Headwear = Headwear.StrawHat, Has = Belongings.Saplings, Wears = Attire.Dungarees,
        },
        [303] = new()
        {
            Face = FaceStyle.Bright, Hair = HairStyle.TwinTails, Headwear = Headwear.StarPins, Has = Belongings.StarNet,
            Wears = Attire.StarDress,
        },
        [304] = new()
        {
            IsMan = true, Hair = HairStyle.Short, Headwear = Headwear.Hood, Has = Belongings.Glasses | Belongings.Books,
            Wears = Attire.Scholar,
        },
        [305] = new()
        {
            Face = FaceStyle.Merry, Hair = HairStyle.Braids, HairColour = HairColour.Black, Headwear = Headwear.Spices,
            Wears = Attire.PuffedTrousers,
        },
        [306] = new()
        {
            Face = FaceStyle.Calm, Hair = HairStyle.Flowing, Headwear = Headwear.RainCloud, Eyes = 235, Wears = Attire.Ruffles,
        },
        [307] = new()
        {
            Age = Age.Old, Build = BodyBuild.Stout, Hair = HairStyle.Knot, Headwear = Headwear.None, Has = Belongings.Glasses,
            Wears = Attire.Shawl,
        },
        [308] = new()
        {
            IsMan = true, Age = Age.Old, Build = BodyBuild.Slim, Hair = HairStyle.Wild, Beard = Beard.Moustache,
            Headwear = Headwear.None, Has = Belongings.Glasses | Belongings.Orrery,
            Wears = Attire.Scholar,
        },
        [331] = new()
        {
            Face = FaceStyle.Keen, Hair = HairStyle.Bob, HairColour = HairColour.White, Headwear = Headwear.Circlet,
            Has = Belongings.Glasses | Belongings.Jewels,
            Wears = Attire.Coat,
        },
        [352] = new()
        {
            Face = FaceStyle.Calm, Build = BodyBuild.Tall, Hair = HairStyle.Knot, HairColour = HairColour.Auburn,
            Headwear = Headwear.None, Has = Belongings.Glasses | Belongings.Books,
            Wears = Attire.Gown,
        },
        [401] = new() { Face = FaceStyle.Sleepy, Hair = HairStyle.Braids, Headwear = Headwear.Candles, Wears = Attire.Habit },
        [402] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Beard = Beard.Full, Headwear = Headwear.FeatherCap,
            Has = Belongings.Drum,
            Wears = Attire.Dungarees,
        },
        [403] = new()
        {
            IsMan = true, Build = BodyBuild.Stout, Hair = HairStyle.Tonsure, Headwear = Headwear.None,
            Has = Belongings.Bucket,
            Wears = Attire.Habit,
        },
        [404] = new()
        {
            Hair = HairStyle.Ponytail, HairColour = HairColour.Brown, Headwear = Headwear.FeatherCap, Has = Belongings.Pipes,
            Companion = Companion.Lark,
            Wears = Attire.Minstrel,
        },
        [405] = new()
        {
            Hair = HairStyle.Buns, Headwear = Headwear.None, Has = Belongings.Glasses, Companion = Companion.Bear, Wears = Attire.Nurse,
        },
        [406] = new() { IsMan = true, Face = FaceStyle.Bold, Build = BodyBuild.Tall, Hair = HairStyle.Long, Beard = Beard.Pointed, Wears = Attire.Tailcoat },
        [407] = new()
        {
            Face = FaceStyle.Calm, Hair = HairStyle.Long, HairColour = HairColour.Auburn, Headwear = Headwear.Marigold, Eyes = 60,
            Wears = Attire.Marigold,
        },
        [408] = new() { Hair = HairStyle.Flowing, Headwear = Headwear.Coral, Has = Belongings.Bell, Eyes = 205, Wears = Attire.Mermaid },
        [501] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Curls, Headwear = Headwear.StrawHat,
            Companion = Companion.Bees,
            Wears = Attire.Beekeeper,
        },
        [502] = new()
        {
            Face = FaceStyle.Merry, Hair = HairStyle.Ponytail, HairColour = HairColour.Blond, Headwear = Headwear.FeatherBand,
            Has = Belongings.Kite,
            Wears = Attire.KiteFlyer,
        },
        [503] = new() { IsMan = true, Face = FaceStyle.Gentle, Hair = HairStyle.Short, Headwear = Headwear.Nightcap, Wears = Attire.Nightshirt },
        [504] = new()
        {
            Face = FaceStyle.Keen, Hair = HairStyle.Bob, HairColour = HairColour.Ginger, Headwear = Headwear.Fox,
            Has = Belongings.Rockets,
            Wears = Attire.Firework,
        },
        [505] = new()
        {
            IsMan = true, Build = BodyBuild.Stout, Hair = HairStyle.Short, Beard = Beard.Full, Headwear = Headwear.Tricorn,
            Wears = Attire.Greatcoat,
        },
        [506] = new() { Hair = HairStyle.Braids, HairColour = HairColour.Brown, Headwear = Headwear.Antlers, Wears = Attire.Furs },
        [507] = new()
        {
            IsMan = true, Age = Age.Old, Build = BodyBuild.Tall, Hair = HairStyle.Short, Beard = Beard.Pointed,
            Headwear = Headwear.Weathercock,
            Wears = Attire.Shingles,
        },
        [508] = new()
        {
            Face = FaceStyle.Sleepy, Build = BodyBuild.Tall, Hair = HairStyle.Bob, Headwear = Headwear.Feelers,
            Has = Belongings.MothWings,
            Wears = Attire.Moth,
        },
        [812] = new()
        {
            IsMan = true, Face = FaceStyle.Merry, Beard = Beard.Moustache, HairColour = HairColour.Blond,
            Headwear = Headwear.PlumedHelm,
            Wears = Attire.Tabard,
        },
        [901] = new() { Face = FaceStyle.Merry, Headwear = Headwear.PotHelm },
        [902] = new() { Face = FaceStyle.Merry, Headwear = Headwear.WingedHelm },
        [903] = new() { Face = FaceStyle.Merry, Headwear = Headwear.PointedHat },
        [904] = new() { Face = FaceStyle.Merry, Headwear = Headwear.Halo },
        [905] = new() { Face = FaceStyle.Merry, Headwear = Headwear.FeatherCap },
        [906] = new() { Face = FaceStyle.Merry, Headwear = Headwear.Sunrays },
        [971] = new() { IsMan = true, Headwear = Headwear.Hood, Has = Belongings.Muffler },
        [972] = new()
        {
            IsMan = true, Age = Age.Old, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Beard = Beard.Long, Headwear = Headwear.StrawHat,
            Has = Belongings.Lantern | Belongings.Pan | Belongings.Postbag,
        },
        [2021] = new() { Headwear = Headwear.Candles },
        [2022] = new() { Headwear = Headwear.RainCloud },
        [2026] = new() { IsMan = true, Face = FaceStyle.Monster, Headwear = Headwear.Hood, Has = Belongings.Muffler },
        [2027] = new() { Face = FaceStyle.Monster, Headwear = Headwear.Hood, Has = Belongings.Muffler },
        [2028] = new() { Face = FaceStyle.Monster, Headwear = Headwear.PointedHat, Has = Belongings.Muffler },
        [2029] = new()
        {
            IsMan = true, Face = FaceStyle.Monster, Headwear = Headwear.FeatherCap,
            Has = Belongings.Muffler | Belongings.Pipes,
        },
        [2030] = new() { IsMan = true, Face = FaceStyle.Monster, Headwear = Headwear.HornedHelm, Has = Belongings.Muffler },
        [2101] = new() { Headwear = Headwear.TopHat },
        [2102] = new()
        {
            IsMan = true, Build = BodyBuild.Stout, Beard = Beard.Full, HairColour = HairColour.White, Has = Belongings.Throne,
        },
        [2105] = new() { Headwear = Headwear.Nightcap },
    };

    public static Person? Find(string number) => int.TryParse(number, CultureInfo.InvariantCulture, out int key) ? people.GetValueOrDefault(key) : null;

    /// <summary>An awakened hero has a thousand more than his own number and is still the same person.</summary>
    public static bool IsAwakened(string number) => number is ['1', >= '1' and <= '5', '0', _];
}
