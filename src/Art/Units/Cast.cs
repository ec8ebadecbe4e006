using System.Globalization;

namespace Art.Units;

/// <summary>The people whom stories tell of, by the number in their models' names. Who isn't here is made up from the seed.</summary>
internal static class Cast
{
    private static readonly Dictionary<int, Person> people = new()
    {
        [101] = new() { IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Crop, Headwear = Headwear.None, Has = Belongings.Lantern },
        [102] = new() { IsMan = true, Beard = Beard.Full, Headwear = Headwear.Headband },
        [104] = new() { IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Hair = HairStyle.Crop, Beard = Beard.Moustache, Headwear = Headwear.BakersCap, Has = Belongings.Apron },
        [106] = new() { IsMan = true, Build = BodyBuild.Broad, Hair = HairStyle.Tonsure, Beard = Beard.Full, Headwear = Headwear.Goggles, Has = Belongings.Apron },
        [107] = new() { Face = FaceStyle.Keen, Build = BodyBuild.Tall, Hair = HairStyle.Flowing, Headwear = Headwear.Tricorn },
        [108] = new() { IsMan = true, Age = Age.Old, Build = BodyBuild.Broad, Hair = HairStyle.Long, Beard = Beard.Long, Headwear = Headwear.LeafWreath, Has = Belongings.Saplings },
        [201] = new() { Age = Age.Child },
        [202] = new() { IsMan = true, Hair = HairStyle.Spiky },
        [203] = new() { IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Tall, Hair = HairStyle.Crop, Headwear = Headwear.TopHat },
        [206] = new() { IsMan = true, Hair = HairStyle.Crop },
        [207] = new() { IsMan = true, Hair = HairStyle.Short, Headwear = Headwear.Hood },
        [301] = new() { Age = Age.Child },
        [302] = new() { IsMan = true, Beard = Beard.Pointed, Headwear = Headwear.StrawHat },
        [304] = new() { IsMan = true, Hair = HairStyle.Short, Has = Belongings.Glasses },
        [307] = new() { Age = Age.Old, Build = BodyBuild.Stout, Hair = HairStyle.Knot, Headwear = Headwear.None, Has = Belongings.Glasses },
        [308] = new() { IsMan = true, Age = Age.Old, Build = BodyBuild.Slim, Hair = HairStyle.Wild, Beard = Beard.Moustache, Headwear = Headwear.None, Has = Belongings.Glasses | Belongings.Orrery },
        [402] = new() { IsMan = true, Face = FaceStyle.Merry, Build = BodyBuild.Stout, Beard = Beard.Full, Headwear = Headwear.FeatherCap, Has = Belongings.Drum },
        [403] = new() { IsMan = true, Build = BodyBuild.Stout, Hair = HairStyle.Tonsure, Headwear = Headwear.None },
        [405] = new() { Has = Belongings.Glasses },
        [406] = new() { IsMan = true, Hair = HairStyle.Long, Beard = Beard.Pointed },
        [501] = new() { IsMan = true, Face = FaceStyle.Merry, Hair = HairStyle.Curls, Headwear = Headwear.StrawHat },
        [503] = new() { IsMan = true, Hair = HairStyle.Short, Headwear = Headwear.Hood },
        [505] = new() { IsMan = true, Build = BodyBuild.Broad, Hair = HairStyle.Short, Beard = Beard.Full, Headwear = Headwear.Tricorn },
        [507] = new() { IsMan = true, Age = Age.Old, Build = BodyBuild.Tall, Hair = HairStyle.Short, Beard = Beard.Pointed, Headwear = Headwear.Weathercock },
        [508] = new() { Face = FaceStyle.Calm, Build = BodyBuild.Tall, Hair = HairStyle.Bob, Headwear = Headwear.Feelers, Has = Belongings.MothWings },
        [2101] = new() { Headwear = Headwear.TopHat },
        [2105] = new() { Headwear = Headwear.Nightcap },
    };

    public static Person? Find(string number) => int.TryParse(number, CultureInfo.InvariantCulture, out int key) ? people.GetValueOrDefault(key) : null;

    /// <summary>An awakened hero has a thousand more than his own number and is still the same person.</summary>
    public static bool IsAwakened(string number) => number is ['1', >= '1' and <= '5', '0', _];
}
