using System.Globalization;

namespace Art.Units;

/// <summary>The people whom stories tell of, by the number in their models' names. Who isn't here is made up from the seed.</summary>
internal static class Cast
{
    private static readonly Dictionary<int, Person> people = new()
    {
        [101] = new() { IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Crop, Headwear = Headwear.None, Has = Belongings.Lantern },
        [102] = new() { IsMan = true, Beard = Beard.Full, Headwear = Headwear.Headband, Has = Belongings.Oar },
        [103] = new() { Face = FaceStyle.Calm, Hair = HairStyle.Braids, Headwear = Headwear.LeafWreath, Has = Belongings.Moss },
        [104] = new() { IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Hair = HairStyle.Crop, Beard = Beard.Moustache, Headwear = Headwear.BakersCap, Has = Belongings.Apron },
        [105] = new() { Face = FaceStyle.Keen, Hair = HairStyle.Bob, HairColour = HairColour.Black, Headwear = Headwear.Circlet, Companion = Companion.Raven },
        [106] = new() { IsMan = true, Build = BodyBuild.Broad, Hair = HairStyle.Tonsure, Beard = Beard.Full, Headwear = Headwear.Goggles, Has = Belongings.Apron | Belongings.Pan },
        [107] = new() { Face = FaceStyle.Keen, Build = BodyBuild.Tall, Hair = HairStyle.Flowing, Headwear = Headwear.Tricorn },
        [108] = new() { IsMan = true, Age = Age.Old, Build = BodyBuild.Broad, Hair = HairStyle.Long, Beard = Beard.Long, Headwear = Headwear.LeafWreath, Has = Belongings.Saplings },
        [201] = new() { Age = Age.Child, Hair = HairStyle.Ponytail, Headwear = Headwear.FeatherCap, Has = Belongings.Postbag },
        [202] = new() { IsMan = true, Hair = HairStyle.Spiky, Has = Belongings.Kite },
        [203] = new() { IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Tall, Hair = HairStyle.Crop, Headwear = Headwear.TopHat },
        [204] = new() { Build = BodyBuild.Tall, Hair = HairStyle.SideBraid, Headwear = Headwear.Souwester, Companion = Companion.Cat },
        [205] = new() { Hair = HairStyle.Buns, HairColour = HairColour.Auburn, Headwear = Headwear.Hedge },
        [206] = new() { IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Crop, HairColour = HairColour.Blond, Headwear = Headwear.Corolla },
        [207] = new() { IsMan = true, Hair = HairStyle.Short, Headwear = Headwear.Hood, Has = Belongings.Muffler },
        [208] = new() { Face = FaceStyle.Keen, Hair = HairStyle.Flowing, HairColour = HairColour.Ginger, Headwear = Headwear.Circlet, Has = Belongings.Postbag, Companion = Companion.Dragon },
        [301] = new() { Age = Age.Child },
        [302] = new() { IsMan = true, Beard = Beard.Pointed, Headwear = Headwear.StrawHat },
        [303] = new() { Face = FaceStyle.Round, Hair = HairStyle.TwinTails, Headwear = Headwear.StarPins, Has = Belongings.StarNet },
        [304] = new() { IsMan = true, Hair = HairStyle.Short, Has = Belongings.Glasses },
        [305] = new() { Face = FaceStyle.Merry, Hair = HairStyle.Braids, HairColour = HairColour.Black, Headwear = Headwear.Spices },
        [306] = new() { Face = FaceStyle.Calm, Hair = HairStyle.Flowing, Headwear = Headwear.RainCloud },
        [307] = new() { Age = Age.Old, Build = BodyBuild.Stout, Hair = HairStyle.Knot, Headwear = Headwear.None, Has = Belongings.Glasses },
        [308] = new() { IsMan = true, Age = Age.Old, Build = BodyBuild.Slim, Hair = HairStyle.Wild, Beard = Beard.Moustache, Headwear = Headwear.None, Has = Belongings.Glasses | Belongings.Orrery },
        [401] = new() { Face = FaceStyle.Calm, Hair = HairStyle.Braids, Headwear = Headwear.Candles },
        [402] = new() { IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Beard = Beard.Full, Headwear = Headwear.FeatherCap, Has = Belongings.Drum },
        [403] = new() { IsMan = true, Build = BodyBuild.Stout, Hair = HairStyle.Tonsure, Headwear = Headwear.None },
        [404] = new() { Hair = HairStyle.Ponytail, HairColour = HairColour.Brown, Headwear = Headwear.FeatherCap, Has = Belongings.Pipes, Companion = Companion.Lark },
        [405] = new() { Hair = HairStyle.Buns, Headwear = Headwear.None, Has = Belongings.Glasses, Companion = Companion.Bear },
        [406] = new() { IsMan = true, Hair = HairStyle.Long, Beard = Beard.Pointed },
        [407] = new() { Face = FaceStyle.Calm, Hair = HairStyle.Long, HairColour = HairColour.Auburn, Headwear = Headwear.Corolla },
        [408] = new() { Hair = HairStyle.Flowing, Headwear = Headwear.Antlers, Has = Belongings.Bell },
        [501] = new() { IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Curls, Headwear = Headwear.StrawHat, Companion = Companion.Bees },
        [502] = new() { Face = FaceStyle.Merry, Hair = HairStyle.Ponytail, HairColour = HairColour.Blond, Headwear = Headwear.FeatherBand, Has = Belongings.Kite },
        [503] = new() { IsMan = true, Hair = HairStyle.Short, Headwear = Headwear.Nightcap },
        [504] = new() { Face = FaceStyle.Keen, Hair = HairStyle.Bob, HairColour = HairColour.Ginger, Headwear = Headwear.Fox, Has = Belongings.Rockets },
        [505] = new() { IsMan = true, Build = BodyBuild.Broad, Hair = HairStyle.Short, Beard = Beard.Full, Headwear = Headwear.Tricorn },
        [506] = new() { Hair = HairStyle.Braids, HairColour = HairColour.Brown, Headwear = Headwear.Antlers },
        [507] = new() { IsMan = true, Age = Age.Old, Build = BodyBuild.Tall, Hair = HairStyle.Short, Beard = Beard.Pointed, Headwear = Headwear.Weathercock },
        [508] = new() { Face = FaceStyle.Calm, Build = BodyBuild.Tall, Hair = HairStyle.Bob, Headwear = Headwear.Feelers, Has = Belongings.MothWings },
        [2101] = new() { Headwear = Headwear.TopHat },
        [2105] = new() { Headwear = Headwear.Nightcap },
    };

    public static Person? Find(string number) => int.TryParse(number, CultureInfo.InvariantCulture, out int key) ? people.GetValueOrDefault(key) : null;

    /// <summary>An awakened hero has a thousand more than his own number and is still the same person.</summary>
    public static bool IsAwakened(string number) => number is ['1', >= '1' and <= '5', '0', _];
}
