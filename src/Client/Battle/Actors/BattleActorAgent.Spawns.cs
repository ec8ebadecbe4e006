/*
 * Turns spawn events into registered actors, and hands group moves on to actors already there.
 * OnBattleEventProc picks the handler by event id. A spawn handler gets a unit from its manager,
 * then calls Prepare, which clears what the unit carries from before and gives it guid, user and
 * team, and last Enter, which registers it and starts its Spawn action. Monsters and summons
 * arrive through a callback, so their handlers keep what they need for later.
 */
using System.Numerics;
using BattleSystem.Events;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem;

// How units get their place in the registry.
public partial class BattleActorAgent
{
    private const int WrongHeroKey = -2000;
    private const float ColourShareOfOthers = 0.96f;

    public virtual void OnBattleEventProc(Base evt)
    {
        switch (evt.Id)
        {
            case IDs.BattleGameSpawnBattleHero: SpawnHero((BattleGameSpawnBattleHero)evt); break;
            case IDs.BattleGameSpawnBattlePVPHero: SpawnOpponent((BattleGameSpawnBattlePVPHero)evt); break;
            case IDs.BattleGameSpawnBattleSpirit: SpawnSpirit((BattleGameSpawnBattleSpirit)evt); break;
            case IDs.BattleGameSpawnBattleMonster: SpawnMonster((BattleGameSpawnBattleMonster)evt); break;
            case IDs.BattleGameSpawnBattleSummoned: SpawnSummons((BattleGameSpawnBattleSummoned)evt); break;
            case IDs.BattleGameDirectionMove: MoveGroup((BattleGameDirectionMove)evt); break;
        }
    }

    private void SpawnHero(BattleGameSpawnBattleHero evt)
    {
        var hero = BattleHeroManager.instance!.GetHero(evt.heroID);
        if (hero == null) return;
        // In a world raid the party decides: heroes of party 0 are Hero, and the rest, or all if
        // there is no such party, are SubHero. Elsewhere the user decides.
        var team = BattleMode.Type == DungeonType.WorldRaid
            ? Qel.Logics.WorldRaid.instance.MyWorldRaidTeam.GetParty(0)?.HeroList().Contains(hero.HeroId) == true ? Team.Hero : Team.SubHero
            : evt.userId == Qel.Logics.User.MyId ? Team.Hero : Team.AllyHero;
        Prepare(hero, evt.battleActorGuid, evt.userId, team, evt.pos);
        if (team != Team.Hero && BattleMode.IsRaid)
        {
            foreach (var body in hero.ModelData.usedMeshRenderer_)
                Rendering.ShaderConstant.SetFloat(body, Rendering.ShaderConstant.Type.RGBRate, ColourShareOfOthers);
        }
        hero.ShowHeroObjectLog();
        // Prepare has already removed this hero's own old entry, so a guid still present belongs
        // to another actor. The hero then stays out of the registry.
        if (Actors.ContainsKey(evt.battleActorGuid)) QelError.Set(WrongHeroKey, "잘못된 영웅키값", Utill.Restart);
        else Enter(hero, evt);
    }

    private void SpawnOpponent(BattleGameSpawnBattlePVPHero evt)
    {
        var hero = BattlePVPHeroManager.instance!.GetHero(evt.heroID);
        if (hero == null) return;
        Prepare(hero, evt.battleActorGuid, evt.userId, Team.EnemyHero, evt.pos);
        hero.ShowHeroObjectLog();
        Enter(hero, evt);
    }

    private void SpawnSpirit(BattleGameSpawnBattleSpirit evt)
    {
        var spirit = BattleSpiritManager.instance!.GetSpirit(evt.spiritID);
        if (spirit == null) return;
        Prepare(spirit, evt.battleActorGuid, evt.userId, Team.Spirit, evt.pos);
        // Set after Prepare, because the Reset in there also resets Param.
        spirit.BattleActor.Param.SetActorType(BattleActor.ActorType.Spirit);
        Enter(spirit, evt);
    }

    // A unit may arrive when its event has long been used for something else, so it enters with a copy.
    private void SpawnMonster(BattleGameSpawnBattleMonster evt)
    {
        var order = new BattleGameSpawnBattleMonster
        {
            battleActorGuid = evt.battleActorGuid,
            force = evt.force,
            local = evt.local,
            spawnGUID = evt.spawnGUID,
            step = evt.step,
            monsterIndex = evt.monsterIndex,
        };
        BattleMonsterManager.instance!.SpawnBattleObject(evt.spawnGUID, evt.step, evt.monsterIndex, monster =>
        {
            // Read before Prepare, which resets Param; a monster without a team gets Team.Monster.
            var team = monster.BattleActor.Param.Team;
            Prepare(monster, order.battleActorGuid, 0, team == Team.None ? Team.Monster : team);
            Enter(monster, order);
        });
    }

    private void SpawnSummons(BattleGameSpawnBattleSummoned evt)
    {
        var caster = Find(evt.casterGUI);
        var skill = SkillTable.table_.FindData(evt.skillTableIndex);
        var hit = SkillHitTable.table_.FindData(evt.skillHitTableIndex);
        if (caster == null || skill == null || hit == null) return;
        var order = new BattleGameSpawnBattleSummoned
        {
            battleActorGuid = evt.battleActorGuid,
            force = evt.force,
            casterGUI = evt.casterGUI,
            skillTableIndex = skill.Index,
            skillHitTableIndex = hit.Index,
        };
        // Taken now, because the caster's Param is null once he is unregistered, and a summon may
        // arrive after that.
        var (userId, team) = (caster.Param.UserID, caster.Param.Team);
        BattleSummonManager.instance!.SpawnBattleObject(caster.Agent, skill, hit, evt.isMissed ? 1 : hit.TargetCount, summon =>
        {
            Prepare(summon, order.battleActorGuid, userId, team);
            Enter(summon, order);
            // The summons share one order, so the guid moves on only after Enter has used it. From
            // 100, three summons become 100, 101 and 102.
            order.battleActorGuid++;
        });
    }

    private void MoveGroup(BattleGameDirectionMove evt)
    {
        bool worldRaid = BattleMode.Type == DungeonType.WorldRaid;
        // Outside a world raid, a move that this user made locally is skipped here.
        if (!worldRaid && evt.local && evt.userID == Qel.Logics.User.MyId) return;
        foreach (var actor in Actors.Values)
        {
            // A world raid moves the actors whose team is exactly Hero, whoever sent the event;
            // other modes move those of the sender.
            if (worldRaid ? actor.Param.Team != Team.Hero : actor.Param.UserID != evt.userID) continue;
            // One event object serves the whole group and is readdressed before each actor gets
            // it.
            evt.battleActorGuid = actor.Guid;
            actor.Machine.ImmediatelyAction(ActionId.DirectionMove, evt, evt.force);
        }
    }

    /// <summary>A unit from a pool may still be registered for its last life.</summary>
    private void Prepare(ZORBattleObject unit, int guid, long userId, Team team, Vector3? place = null)
    {
        var actor = unit.BattleActor;
        // Without this the actor would be listed under two guids. Dictionary allows Remove during
        // enumeration in modern .NET.
        foreach (var (key, known) in Actors)
        {
            if (ReferenceEquals(known, actor)) Actors.Remove(key);
        }
        if (place is { } position) actor.Vehicle.Warp(position);
        actor.Reset();
        actor.Param.SetID(guid, userId);
        unit.SetTeam(team);
    }

    private void Enter(ZORBattleObject unit, Base evt)
    {
        // Registered before Spawn starts, so that a lookup by guid during the spawn finds the
        // unit. Another actor under this guid is replaced.
        Actors[evt.battleActorGuid] = unit.BattleActor;
        unit.BattleActor.Machine.ImmediatelyAction(ActionId.Spawn, evt, evt.force);
    }
}
