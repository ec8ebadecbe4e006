using Qel.Shared;

namespace Qel.Repositories;

public class Hero : IRepository
{
    public Dictionary<long, Objects.Hero> heroes_ = [];
    public List<Objects.Hero> sortedHeroes_ = [];
    public List<int> catalogHeroList = [];
    public List<MonsterInfo> catalogMonsterList = [];
    public Dictionary<int, HeroRating> heroesRating_ = [];
}
