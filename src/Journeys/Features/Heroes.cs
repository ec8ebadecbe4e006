using Qel.Shared;
using Server;

namespace Journeys.Features;

internal sealed class Heroes : JourneyFeature
{
    private const int SpareHeroes = 20;

    /// <summary>"hero UNIT [LEVEL] [STARS]"</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["hero"] = static (player, n) => Add(player, n[0], n.Length > 1 ? n[1] : 1, n.Length > 2 ? n[2] : 1),
    };

    /// <summary>His party is strong; the others have everything before them.</summary>
    public override void Equip(Player veteran)
    {
        foreach (var hero in veteran.Heroes) Raise(hero, level: 50, stars: 5);
        var units = UnitTable.table_.Values.Where(static row => row.eType == UnitType.Hero && row.HeroAwake <= 0).Take(SpareHeroes);
        foreach (var unit in units) Add(veteran, unit.Index, 1, 1);
    }

    public override void List(Belongings owned)
    {
        owned.Count("heroes", Qel.Logics.Hero.instance.HeroList.Count);
        foreach (var hero in Qel.Logics.Hero.instance.HeroList)
            owned[$"hero {hero.HeroId}"] = $"unit {hero.HeroUnit} level {hero.RealLevel} exp {hero.RealExp} stars {hero.Evolve} rank {hero.Rank} upgrade {hero.Upgrade}"
                + $" skin {hero.Skin} locked {hero.Lock} sealed {hero.Seal}";
        foreach (var spirit in Qel.Logics.Spirit.instance.SpiritList)
            owned[$"spirit {spirit.SpiritId}"] = $"unit {spirit.SpiritUnit} level {spirit.Level} stars {spirit.Evolve} rank {spirit.Rank} locked {spirit.Lock}";
    }

    private static void Add(Player player, int unit, int level, int stars)
    {
        var hero = new Hero { HeroId = player.NextSerial(), Unit = unit, RegTime = player.Realm.Now };
        Raise(hero, level, stars);
        player.Heroes.Add(hero);
    }

    private static void Raise(Hero hero, int level, int stars)
    {
        (hero.Level, hero.Evolve) = ((short)level, (byte)stars);
        hero.Exp = level > 1 ? UnitLevelTable.GetData((short)(level - 1)).AccumExp : 0;
    }
}
