/*
 * Answers who stands on which side and builds the basic unit lists from which the targeting of
 * hits starts. GetAllyList and GetEnemyList choose by the unit's team between the hero manager and
 * AddOpponents, which in turn picks monsters or rival heroes by dungeon type. Add copies one of a
 * manager's lists and AddSummons appends the living summons of a team, so callers may filter the
 * result freely. The code reads the managers' static instances and keeps no state of its own.
 */
using BattleSystem;
using Qel.Logics;
using Qel.Shared;
using Team = BattleSystem.BattleActor.Team;

/// <summary>The rules of targeting: who is friend and who is foe, and whom a hit meets. Every list that it hands out is new and the
/// caller's.</summary>
public static partial class BattleIdentify
{
    public enum IFF { None, Self, MyParty, Friend, Enemy, End }

    /// <summary>
    /// Chooses which of a manager's three lists Add copies.
    /// </summary>
    private enum Life { Alive, Dying, Dead }

    /// <summary>The heroes fight other heroes, not monsters.</summary>
    private static bool IsAgainstHeroes => Dungeon.instance.BattleDungeonType switch
    {
        DungeonType.PVP
        or DungeonType.Competition
        or DungeonType.GrandArena
        or DungeonType.Friendly
        or DungeonType.GuildWar
        or DungeonType.DeathMatch => true,
        DungeonType.Maze => Qel.Logics.Maze.instance.CurrentSpotType == SpotType.Player,
        _ => false,
    };

    public static bool IsAllyTarget(SkillTarget target) => target is SkillTarget.Ally or SkillTarget.Party or SkillTarget.Ally_SelfExcept
        or SkillTarget.Party_Selfexcept or SkillTarget.Ally_Currentexcept or SkillTarget.Party_Currentexcept;

    public static bool IsEnemyTarget(SkillTarget target) => target is SkillTarget.Enemy or SkillTarget.Enemy_Currentexcept;

    /// <summary>
    /// Both units need a BattleActor; GetIFF checks that before it calls.
    /// </summary>
    public static bool CheckAgressive(ZORBattleObject unit, ZORBattleObject target) =>
        BattleActorAgent.CheckAgressive(unit.BattleActor!, target.BattleActor!);

    public static IFF GetIFF(ZORBattleObject? unit, ZORBattleObject? target)
    {
        if (unit == null || target == null) return IFF.None;
        // Tested before the battle and the actors, so a unit is recognised as itself even without
        // them.
        if (unit == target) return IFF.Self;
        if (BattleGame.Instance == null || unit.BattleActor == null || target.BattleActor == null) return IFF.None;
        // Hostility is asked first, so a shared UserID matters only between units that aren't
        // hostile.
        if (CheckAgressive(unit, target)) return IFF.Enemy;
        return unit.BattleActor.Param.UserID == target.BattleActor.Param.UserID ? IFF.MyParty : IFF.Friend;
    }

    /// <summary>The unit behind a battle id, as long as it is there.</summary>
    public static ZORBattleObject? UnitOf(int actorGuid) =>
        BattleActorAgent.FindActor(actorGuid) is var actor && actor != null && actor.Agent != null ? actor.Agent : null;

    /// <summary>
    /// Null when TargetGuid leads to no actor, or to one without a unit.
    /// </summary>
    public static ZORBattleObject? GetCurrentTarget(ZORBattleObject unit) => UnitOf(unit.BattleActor!.Param.TargetGuid);

    public static bool HasConditionEntity(ZORBattleObject unit, int skillHitIndex) =>
        unit.BattleActor!.Machine.HasConditionEntity(skillHitIndex);

    /// <summary>The living opponents of the heroes.</summary>
    public static List<ZORBattleObject> GetEnemyAliveObjects(bool withSummons, ZORBattleObject? asker = null) =>
        AddSummons(AddOpponents([], Life.Alive, asker), withSummons, Team.EnemyHero);

    /// <summary>Fills the caller's own list with the living opponents of the heroes, for those who ask in every frame.</summary>
    public static List<ZORBattleObject> FillEnemyListByHero(List<ZORBattleObject> list)
    {
        list.Clear();
        // The innermost call runs first: dying opponents and their side's summons, then living
        // opponents, then EnemyHero summons. In a fight against heroes both summon steps ask for
        // the same team, and the Contains test in AddSummons prevents doubles.
        return AddSummons(AddOpponents(AddDying(list, true), Life.Alive), true, Team.EnemyHero);
    }

    /// <summary>The unit's side, itself included.</summary>
    public static List<ZORBattleObject> GetAllyList(ZORBattleObject unit, bool withSummons) =>
        AddSummons(OwnSide(unit, withSummons), withSummons, unit.GetTeam());

    public static List<ZORBattleObject> GetAllyPartyList(ZORBattleObject unit, bool exceptSelf, bool exceptCurrent, bool withSummons)
    {
        var party = OwnSide(unit, withSummons);
        // PartyIndex is tested before the final AddSummons, so the summons added there join by
        // team alone.
        Keep(party, unit.BattleActor!.Param.PartyIndex, static (other, partyIndex) => other.BattleActor!.Param.PartyIndex == partyIndex);
        if (exceptSelf) party.Remove(unit);
        if (exceptCurrent) RemoveCurrentTarget(party, unit);
        return AddSummons(party, withSummons, unit.GetTeam());
    }

    /// <summary>
    /// Summons are not looked up, and a unit of neither team gets an empty list.
    /// </summary>
    public static List<ZORBattleObject> GetAllyDeathList(ZORBattleObject unit) =>
        unit.IsTeam(Team.Ally) ? Add([], BattleHeroManager.instance, Life.Dead)
        : unit.IsTeam(Team.Enemy) ? AddOpponents([], Life.Dead, unit)
        : [];

    public static List<ZORBattleObject> GetEnemyList(ZORBattleObject unit, bool withSummons)
    {
        // For the heroes' side two teams of summons are joined, EnemyHero through
        // GetEnemyAliveObjects and Enemy here; the flag governs the second.
        var enemies = unit.IsTeam(Team.Ally) ? AddSummons(GetEnemyAliveObjects(true, unit), withSummons, Team.Enemy)
            : unit.IsTeam(Team.Enemy) ? AddSummons(Add([], BattleHeroManager.instance, Life.Alive), withSummons, Team.Ally)
            : [];
        // Keeps a unit from being its own enemy, whatever lists were joined above.
        enemies.Remove(unit);
        // Units of other fights can be in the same managers, so only those on the unit's own stage
        // stay. Without a battle StageOf gives null for both sides, and everybody stays.
        if (Dungeon.instance.BattleDungeonType == DungeonType.DeathMatch)
            Keep(enemies, StageOf(unit), static (other, own) => StageOf(other) == own);
        return enemies;
    }

    /// <summary>
    /// The opponents added are dying, but the summons are living ones, since AddSummons reads
    /// AliveObjects.
    /// </summary>
    private static List<ZORBattleObject> AddDying(List<ZORBattleObject> list, bool withSummons) =>
        AddSummons(AddOpponents(list, Life.Dying), withSummons, IsAgainstHeroes ? Team.EnemyHero : Team.Enemy);

    /// <summary>
    /// For a hero the flag has no effect here; GetAllyList and GetAllyPartyList add the summons
    /// themselves.
    /// </summary>
    private static List<ZORBattleObject> OwnSide(ZORBattleObject unit, bool withSummons) =>
        unit.IsTeam(Team.Ally) ? Add([], BattleHeroManager.instance, Life.Alive)
        : unit.IsTeam(Team.Enemy) ? GetEnemyAliveObjects(withSummons, unit)
        : [];

    private static BattleInfo.BattleStage? StageOf(ZORBattleObject unit) =>
        BattleGame.Instance == null ? null : BattleGame.Instance.BattleInfo.GetBattleStage(unit.BattleActor!);

    /// <summary>
    /// Changes nothing when the unit has no current target or the target isn't listed.
    /// </summary>
    private static void RemoveCurrentTarget(List<ZORBattleObject> list, ZORBattleObject unit)
    {
        if (GetCurrentTarget(unit) is { } current) list.Remove(current);
    }

    private static List<ZORBattleObject> AddOpponents(List<ZORBattleObject> list, Life life, ZORBattleObject? asker = null)
    {
        if (!IsAgainstHeroes) return Add(list, BattleMonsterManager.instance, life);
        if (Dungeon.instance.BattleDungeonType != DungeonType.DeathMatch) return Add(list, BattlePVPHeroManager.instance, life);

        // Several fights share the field of a death match; only the asker's counts, or else the one that is being watched.
        var info = BattleGame.Instance == null ? null : BattleGame.Instance.BattleInfo;
        // Without a battle or a matching stage the list goes back unchanged, so a death match then
        // adds no opponents.
        if (info?.GetBattleStageByUserID(asker != null ? asker.BattleActor!.Param.UserID : info.FocusPlayerID) is not { } stage)
            return list;
        // Filtered in a list of its own, because FillEnemyListByHero passes one that already holds
        // dying units and summons, which Keep would also test and might drop.
        var heroes = Add([], BattlePVPHeroManager.instance, life);
        Keep(heroes, stage, static (hero, watched) => watched.enemyPlayers.Exists(player => player.id == hero.BattleActor!.Param.UserID));
        list.AddRange(heroes);
        return list;
    }

    private static List<ZORBattleObject> Add<T>(List<ZORBattleObject> list, BattleObjectManager<T>? manager, Life life)
        where T : BattleObjectManager<T>
    {
        // A manager that doesn't exist adds nobody, so callers need no check of their own.
        if (manager == null) return list;
        var units = life switch { Life.Alive => manager.AliveObjects, Life.Dying => manager.DyingObjects, _ => manager.DeathObjects };
        list.EnsureCapacity(list.Count + units.Count);
        // The units are copied over, so filters and sorts on the result leave the manager's list
        // intact.
        for (int i = 0; i < units.Count; i++) list.Add(units[i]);
        return list;
    }

    /// <summary>Each summon is listed once, whichever teams bring it in.</summary>
    private static List<ZORBattleObject> AddSummons(List<ZORBattleObject> list, bool withSummons, Team team)
    {
        if (!withSummons || BattleSummonManager.instance == null) return list;
        var summons = BattleSummonManager.instance.AliveObjects;
        for (int i = 0; i < summons.Count; i++)
            if (summons[i].IsTeam(team) && !list.Contains(summons[i])) list.Add(summons[i]);
        return list;
    }
}
