using Host;

namespace BattleSystem;

/// <summary>The simulation side of a battle unit.</summary>
[Pending("the simulation side of a unit")]
public class BattleActor : Component
{
    [Flags]
    public enum Team
    {
        None = 0,
        Hero = 2,
        Monster = 4,
        EnemyHero = 8,
        SubHero = 16,
        AllyHero = 32,
        Spirit = 64,
        RaidBoss = 128,
        Natural = 256,
        Enemy = Monster | EnemyHero | RaidBoss,
        My = Hero | SubHero,
        Ally = Hero | SubHero | AllyHero | Spirit,
        All = Enemy | Ally,
    }

    public enum ActorType { None, Hero, PVPHero, Monster, Spirit, Summon }

    public FSMachine.Machine? Machine { get; set; }
    public ZORBattleObject? Agent { get; set; }

    [Pending("the simulation side of a unit")]
    public bool IsTeam(Team team)
    {
        Pending.Note();
        return default;
    }
}
