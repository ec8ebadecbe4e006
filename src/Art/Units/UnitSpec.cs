using System.Globalization;

namespace Art.Units;

public enum UnitKind { Hero, Monster, Boss, Spirit }

public enum UnitClass { Knight, Mage, Ranger, Priest, Rogue, Guard, Lancer, Bard }

public enum Element { Fire, Water, Wood, Light, Dark }

public enum BodyBuild { Slim, Broad, Tall, Stout, Small }

/// <summary>
/// The few words from which a unit's whole model follows. What is left null is chosen by the seed.
/// The same spec always gives the same model.
/// </summary>
public sealed record UnitSpec
{
    public int Seed { get; init; }
    public UnitKind Kind { get; init; }
    public UnitClass Class { get; init; }
    public Element Element { get; init; }

    /// <summary>What a monster, boss or spirit is; see <see cref="UnitModel.SpeciesNames"/>. Heroes have none.</summary>
    public string? Species { get; init; }
    public bool IsPerson => Kind == UnitKind.Hero && Species is null;
    public Person? Person { get; init; }

    /// <summary>Whether a hero has awakened, and wears a crown and wings.</summary>
    public bool IsAwakened { get; init; }

    /// <summary>Fights on the other side in a contest, where the player may have the same person: in dark red, with a scarf.</summary>
    public bool IsRival { get; init; }
    public BodyBuild? Build { get; init; }
    public HairStyle? Hair { get; init; }
    public Headwear? Headwear { get; init; }

    /// <summary>A costume's, in place of what the class wears.</summary>
    public Clothes? Clothes { get; init; }
    public float Size { get; init; } = 1;

    /// <summary>One of <see cref="Heroes.CarriedThings"/>, in place of the weapons.</summary>
    public string? Carries { get; init; }

    /// <summary>
    /// A spec for a unit of which only the name is known. Words in the name decide what they can: a class, a species, an element, "boss".
    /// Everything else follows from the name as a whole.
    /// </summary>
    public static UnitSpec From(string name, UnitKind kind = UnitKind.Hero) => UnitNames.Read(name, kind);

    /// <summary>
    /// Reads a unit's file: one property and its value in each line, as "class knight" or "size 1.4". # begins a remark.
    /// What the file leaves out comes from <paramref name="name"/>.
    /// </summary>
    public static UnitSpec Parse(TextReader text, string name)
    {
        UnitSpec spec = From(name);
        for (int number = 1; text.ReadLine() is { } line; number++)
        {
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            if (words.Length != 2) throw new FormatException($"{name}, line {number}: a property and one value are expected.");
            spec = spec.With(words[0], words[1]) ?? throw new FormatException($"{name}, line {number}: '{words[0]} {words[1]}' is unknown.");
        }
        return spec;
    }

    private UnitSpec? With(string property, string value) => property switch
    {
        "kind" when Enum.TryParse(value, true, out UnitKind kind) => this with { Kind = kind },
        "class" when Enum.TryParse(value, true, out UnitClass c) => this with { Class = c, Species = null },
        "element" when Enum.TryParse(value, true, out Element element) => this with { Element = element },
        "species" when UnitModel.SpeciesNames.Contains(value) => this with { Species = value, Kind = Kind == UnitKind.Hero ? UnitKind.Monster : Kind },
        "build" when Enum.TryParse(value, true, out BodyBuild build) => this with { Build = build },
        "hair" when Enum.TryParse(value, true, out HairStyle hair) => this with { Hair = hair },
        "headwear" when Enum.TryParse(value, true, out Headwear headwear) => this with { Headwear = headwear },
        "clothes" when Enum.TryParse(value, true, out Clothes clothes) => this with { Clothes = clothes },
        "seed" when int.TryParse(value, CultureInfo.InvariantCulture, out int seed) => this with { Seed = seed },
        "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size is > .1f and < 10 => this with { Size = size },
        _ => null,
    };
}
