using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace Qel.GameTrigger;

/// <summary>How scripts name units: "Hero1" to "Hero5" by their place, monsters by the tag of their mark, and all of a kind.</summary>
public static class UnitTags
{
    public const string AllHeroes = "HeroAll", AllMonsters = "MonsterAll", Spirits = "Spirit", Boss = "Boss";

    public static string? Of(ZORBattleObject unit) =>
        unit switch
        {
            BattleHero hero => $"Hero{hero.HeroPos + 1}",
            BattleMonster monster => monster.SpawnInfo.tag,
            _ => null,
        };

    public static bool IsAlive(ZORBattleObject unit) => unit != null && !unit.BattleActor.Machine.Tag.IsOn((int)ActorTag.IsDead);

    public static List<ZORBattleObject> Heroes(string tag) =>
        BattleHeroManager.instance == null ? [] : BattleHeroManager.instance.GetHero(tag);
    public static List<ZORBattleObject> Monsters(string tag) =>
        BattleMonsterManager.instance == null ? [] : BattleMonsterManager.instance.GetMonster(tag);

    /// <summary>Dead or alive; the spirits count among all heroes.</summary>
    public static List<ZORBattleObject> Named(string tag)
    {
        var units = tag.Contains("Hero") ? Heroes(tag) : Monsters(tag);
        if (tag is AllHeroes or Spirits && BattleSpiritManager.instance != null) units.AddRange(BattleSpiritManager.instance.AliveObjects);
        return units;
    }

    public static List<ZORBattleObject> Living(string tag) => Named(tag).FindAll(IsAlive);

    /// <summary>The unit that bears this very name, dead or alive.</summary>
    public static List<ZORBattleObject> InSlot(string tag) =>
        tag.Length == 0 ? [] : [.. Heroes(AllHeroes).Concat(Monsters(AllMonsters)).Where(unit => Of(unit) == tag)];

    /// <summary>Tags are counted: each needs its opposite.</summary>
    public static void Switch(this ZORBattleObject unit, bool on, params ReadOnlySpan<ActorTag> tags)
    {
        foreach (var tag in tags)
        {
            if (on) unit.BattleActor.Machine.Tag.On((int)tag);
            else unit.BattleActor.Machine.Tag.Off((int)tag);
        }
    }
}
