namespace Server.Features;

/// <summary>The heroes that a player has ever had, and the monsters that he has beaten.</summary>
[Saved("catalog")]
public sealed class Catalog
{
    public List<int> Heroes { get; set; } = [];
    public List<MonsterInfo> Monsters { get; set; } = [];

    /// <summary>The relations that have paid their gift.</summary>
    public List<RelationshipRewardInfo> Relations { get; set; } = [];
}

public static class Collecting
{
    extension(Player player)
    {
        public Catalog Catalog => player.Own<Catalog>();

        /// <summary>The one way in which a player comes by a hero.</summary>
        public Hero AddHero(UnitTable unit, int evolve, bool seal = false)
        {
            var hero = HeroRules.NewHero(player.NextSerial(), unit, evolve, seal, player.Realm.Now);
            player.Heroes.Add(hero);
            if (!player.Catalog.Heroes.Contains(unit.Index)) player.Catalog.Heroes.Add(unit.Index);
            return hero;
        }

        /// <summary>One defeat for each time that a unit is named.</summary>
        public void CountMonsters(IEnumerable<int> units)
        {
            var monsters = player.Catalog.Monsters;
            foreach (int unit in units)
            {
                if (monsters.Find(monster => monster.Unit == unit) is { } known) known.Count++;
                else monsters.Add(new() { Unit = unit, Count = 1 });
            }
        }
    }
}
