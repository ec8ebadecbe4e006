namespace Art.Units;

public enum UnitKind { Hero, Monster, Boss, Spirit }

public enum UnitClass { Knight, Mage, Ranger, Priest, Rogue, Guard, Lancer, Bard }

public enum Element { Fire, Water, Wood, Light, Dark }

public enum BodyBuild { Slim, Broad, Tall }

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

    public BodyBuild? Build { get; init; }
    public HairStyle? Hair { get; init; }
    public Headwear? Headwear { get; init; }
    public float Size { get; init; } = 1;
}
