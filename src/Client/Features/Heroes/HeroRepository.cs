using Qel.Shared;

namespace Qel.Repositories;

public class Hero : IRepository
{
    public Dictionary<long, Objects.Hero> Heroes { get; } = [];

    /// <summary>The heroes in the order of their units.</summary>
    public List<Objects.Hero> SortedHeroes { get; } = [];

    /// <summary>Every unit that the player has ever owned.</summary>
    public List<int> catalogHeroList { get; set; } = [];
    public List<MonsterInfo> catalogMonsterList { get; set; } = [];
    public Dictionary<int, HeroRating> heroesRating_ { get; } = [];
}
