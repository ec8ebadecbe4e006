using System.Numerics;
using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using BattleSystem.Tags.Actor;
using Host;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace Qel.Logics;

// The units of the running battle by their ids, and the player's own say in where his party goes.
public partial class Battle
{
    private const float TouchReach = 10;
    private const int TouchAreas = ~(1 << 1 | 1 << 2 | 1 << 15);

    private readonly Dictionary<long, ZORBattleObject> battleObjects_ = [];
    private long tempHeroId_;

    public override void OnCleanUp()
    {
        tempHeroId_ = 0;
        battleObjects_.Clear();
        levelEventData_ = null;
    }

    /// <summary>An id for a unit that is nobody's hero: -1, -2 and so on.</summary>
    public long GetTempHeroId() => --tempHeroId_;

    public void RegistBattleObject(long heroId, ZORBattleObject battleObject) => battleObjects_[heroId] = battleObject;

    /// <summary>Heroes and spirits bring their ids; monsters and summons get one here.</summary>
    public void RegistBattleObject(ZORBattleObject unit)
    {
        if (unit is BattleMonster or BattleSummon) unit.HeroId = GetTempHeroId();
        RegistBattleObject(unit is BattleSpirit spirit ? spirit.SpiritId : unit.HeroId, unit);
    }

    public ZORBattleObject? GetBattleObject(long heroId) => battleObjects_.GetValueOrDefault(heroId);

    /// <summary>The stick is pushed: the party goes that way in formation.</summary>
    public void OnDirectionMove(Vector3 offset, bool isSend)
    {
        if (GetLevelEventData() is not { BattleFormation: { } formation }) return;
        var move = BattleGameDirectionMove.Pop();
        move.userID = User.MyId;
        move.targetPos = formation.Transform.Position;
        move.angle = Angles.Of(Angles.LookRotation(offset)).Y;
        move.isSend = isSend;
        GameServer.Post(move);
    }

    public void OnStopDirectionMove()
    {
        if (BattleGame.Instance == null) return;
        foreach (var actor in BattleGame.Instance.BattleActorAgent.Actors.Values)
        {
            var tags = actor.Machine.Tag;
            if (actor.Agent is not BattleHero hero || !hero.IsMyMainHero) continue;
            if (tags.IsOn(ActorTag.IsDead) || !tags.IsOn(ActorTag.EnableMove) || tags.IsOn(ActorTag.MindControl)) continue;
            actor.Vehicle.Enable = false;
            actor.BattleActorMoveSync(actor.Transform.Position);
            actor.Sequence_DoAction(BattleSystem.Actions.Actor.IDs.BattleLogic);
        }
    }

    /// <summary>In a raid, the party gathers where the ground was touched and faces the boss.</summary>
    public void OnTouchMove(Vector3 touchPosition)
    {
        if (Content is not (DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid) || BattleGame.Instance == null) return;
        if (GetRaidTrigger() is not { } boss || GetLevelEventData() is not { HeroPositionInfo: { } layout }) return;
        var target = WalkGround.Nearest(touchPosition, out var ground, TouchReach, TouchAreas) ? ground : touchPosition;
        var slots = layout.GetPositions(BattleHeroManager.instance!.GetBattleHeroes());
        var facing = Angles.LookRotation(boss.Transform.Position - target);
        foreach (var actor in BattleGame.Instance.BattleActorAgent.Actors.Values)
        {
            if (actor.IsTeam(BattleActor.Team.Hero) && !actor.Machine.Tag.IsOn(ActorTag.IsDead) && actor.Agent is BattleHero hero)
                actor.Sequence_BattleActorTouchMove(target + Vector3.Transform(slots[hero.HeroPos], facing));
        }
    }
}
