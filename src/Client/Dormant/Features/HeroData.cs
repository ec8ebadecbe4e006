using Qel.Shared;

namespace Qel.Objects;

public interface IHero
{
    int Tier { get; }
    int Rank { get; }
    int Evolve { get; }
    int Level { get; }
    UnitTable? UnitTable { get; }
    Skills? Skills { get; }
    StatusCalculator? StatusCalculator { get; }
}

/// <summary>The bare numbers of a hero.</summary>
public class HeroData : IHero
{
    public int Tier { get; private set; }
    public int Rank { get; private set; }
    public int Evolve { get; private set; }
    public int Level { get; private set; }
    public UnitTable? UnitTable { get; private set; }
    public Skills? Skills => null;
    public StatusCalculator? StatusCalculator => null;

    public static HeroData MakeHero(int tier, int rank, int evolve, int level, UnitTable? unitTable)
    {
        var hero = new HeroData();
        hero.UpdateData(tier, rank, evolve, level, unitTable);
        return hero;
    }

    public void UpdateData(int tier, int rank, int evolve, int level, UnitTable? unitTable) =>
        (Tier, Rank, Evolve, Level, UnitTable) = (tier, rank, evolve, level, unitTable);
}
