using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Heroes : JourneyFeature
{
    private const int SpareHeroes = 20;

    /// <summary>"hero UNIT [LEVEL] [STARS]"</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["hero"] = static (player, n) => Add(player, n[0], n.Length > 1 ? n[1] : 1, n.Length > 2 ? n[2] : 0),
    };

    /// <summary>The veteran's party is strong; his other heroes have everything before them.</summary>
    public override void Equip(Player veteran)
    {
        foreach (var (place, hero) in veteran.Heroes.ToArray().Index()) veteran.Heroes[place] = Make(veteran, hero.HeroId, hero.Unit, level: 40, stars: 5);
        var units = UnitTable.table_.Values.Where(static row => row.eType == UnitType.Hero && row.HeroAwake <= 0).Take(SpareHeroes);
        foreach (var unit in units) Add(veteran, unit.Index);
    }

    public override void List(Belongings owned)
    {
        owned.Note("heroes", Qel.Logics.Hero.instance.HeroList.Count);
        owned.Note("spirits", Qel.Logics.Spirit.instance.SpiritList.Count);
        foreach (var hero in Qel.Logics.Hero.instance.HeroList)
            owned[$"hero {hero.HeroId}"] = $"unit {hero.HeroUnit} level {hero.RealLevel} exp {hero.RealExp} stars {hero.Evolve} rank {hero.Rank} upgrade {hero.Upgrade}"
                + $" skin {hero.Skin} locked {hero.Lock} sealed {hero.Seal}";
        foreach (var spirit in Qel.Logics.Spirit.instance.SpiritList)
            owned[$"spirit {spirit.SpiritId}"] = $"unit {spirit.SpiritUnit} level {spirit.Level} stars {spirit.Evolve} rank {spirit.Rank} locked {spirit.Lock}";
    }

    private static Hero Make(Player player, long id, int unit, int level, int stars)
    {
        var row = UnitTable.GetData(unit);
        var hero = HeroRules.NewHero(id, row, stars > 0 ? stars : HeroRules.StartingEvolve(row), seal: false, player.Realm.Now);
        HeroRules.GainExp(hero, HeroRules.LevelRow(hero.Evolve, Math.Min(level, HeroRules.LevelCap(hero.Evolve, 0)) - 1)?.AccumExp ?? 0);
        return hero;
    }

    private static void Add(Player player, int unit, int level = 1, int stars = 0)
    {
        long id = player.AddHero(UnitTable.GetData(unit), 1).HeroId;
        player.Heroes[^1] = Make(player, id, unit, level, stars);
    }
}
