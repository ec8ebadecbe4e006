namespace Art.Units;

public enum Age { Child, Grown, Old }

public enum HairColour { Black, Brown, Blond, Ginger, Auburn, White }

public enum Beard { None, Moustache, Pointed, Full, Long }

/// <summary>Things that belong to a person and not to a class.</summary>
[Flags]
public enum Belongings
{
    None = 0,
    Glasses = 1,
    Lantern = 2,
    Drum = 4,
    Orrery = 8,
    Saplings = 16,
    MothWings = 32,
    Apron = 64,
    Kite = 128,
    Rockets = 256,
    Postbag = 512,
    Moss = 1024,
    Muffler = 2048,
    Throne = 4096,
    StarNet = 8192,
    Pipes = 16384,
    Bell = 32768,
    Pan = 65536,
    Oar = 131072,
    Bucket = 262144,
    Books = 524288,
    Jewels = 1048576,
}

/// <summary>
/// Who somebody is, whatever he wears: what his name and his story promise. What is left null is chosen by the seed.
/// </summary>
public sealed record Person
{
    public bool IsMan { get; init; }
    public Age Age { get; init; } = Age.Grown;
    public FaceStyle? Face { get; init; }
    public BodyBuild? Build { get; init; }
    public HairStyle? Hair { get; init; }
    public Beard Beard { get; init; }
    public Headwear? Headwear { get; init; }
    public HairColour? HairColour { get; init; }

    /// <summary>The hue in degrees in which somebody is known from afar, whatever the element.</summary>
    public float? Favourite { get; init; }

    /// <summary>The hue of the eyes in degrees.</summary>
    public float? Eyes { get; init; }
    public Companion Companion { get; init; }
    public Belongings Has { get; init; }

    /// <summary>In place of what the class wears.</summary>
    public Attire? Wears { get; init; }
}
