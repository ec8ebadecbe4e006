/*
 * Chooses the next action of a unit in battle. Deciding holds the shared pace and the change of
 * clip; BattleLogic looks for a skill and then an enemy, while SpiritBattleLogic tries an active
 * skill and otherwise keeps its place. Both first deal with a pause, the end of the battle, a won
 * group and a boss's appearance. Choices go out as events or through ActionUtil, and Complete is
 * set once one has been made, so a fruitless update is simply followed by another try.
 */
using BattleSystem.Servers;
using BattleSystem.Tags.Actor;
using Host;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>Where every fighting unit comes back to, to decide what it does next.</summary>
public abstract class Deciding() : Base(IDs.BattleLogic)
{
    private const float Interval = 0.01f;

    public override bool OnEnter(object? data)
    {
        UpdateTime = Interval;
        return true;
    }

    public override void OnLeave() => Owner.StopBattleMoveCoroutine();

    /// <summary>
    /// A move brings its own running clip; before anything else the unit stands still.
    /// </summary>
    public override bool OnTransaction(int id, bool force)
    {
        if (id is not (IDs.BattleMove or IDs.FormationMove)) Animation.Play(eAniPrefix.idle);
        return true;
    }
}

public sealed class BattleLogic : Deciding
{
    /// <summary>Another client decides for the unit.</summary>
    private bool IsRemote
    {
        get
        {
            // Outside these modes the units are decided here.
            if (Mode is not (DungeonType.Raid or DungeonType.DeathMatch or DungeonType.Competition or DungeonType.Guild_Raid)) return false;
            bool isMaster = GameServer.Instance is { MasterServer: true };
            // Monsters belong to the master: in a raid its client decides for them and the others
            // only watch. Units of the remaining teams are decided here.
            if (!Owner.IsTeam(BattleActor.Team.AllyHero | BattleActor.Team.EnemyHero))
                return Owner.IsTeam(BattleActor.Team.Monster) && !isMaster;
            // The master steps in for a hero whose player is known to have lost the connection. If
            // no player info is found, the hero still counts as remote.
            return !(isMaster && Setting.GetPlayerInfo(Owner.Param.UserID) is { IsConnected: false });
        }
    }

    public override bool CanExecute() => IsFighting;

    public override bool OnEnter(object? data)
    {
        Owner.Param.SetConditionKeyForReaction(0);
        return base.OnEnter(data);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (Info is not { } info) return;
        // Comes before the remote check, so a pause also rests the units that another client
        // leads.
        if (info.BattlePause)
        {
            Post(IDs.Idle);
            return;
        }
        if (IsRemote) return;
        Animation.UpdateAnimationSpeed();

        if (Qel.Flag.IsOn(eFlag.battle_complete) && Owner.IsTeam(BattleActor.Team.Monster)) Unit.ForceDead(false);
        else if (Qel.Flag.IsOn(eFlag.battle_end)) Post(IDs.Idle);
        else if (LeaveIfWon() || StandAside()) return;
        // A step of 0 would only post once more what this frame has decided already.
        else if (deltaTime > 0 && Tag.IsOn(ActorTag.EnableAttack)) Fight();
    }

    /// <summary>
    /// Looks for a skill before a target, as a unit with nothing to use needs no enemy and can take
    /// its pause.
    /// </summary>
    private void Fight()
    {
        if (ActionUtil.QueryNextSkill(Owner) is not { } skill)
        {
            HandOver(IDs.AttackIdle);
            return;
        }
        var target = ActionUtil.GetMyEnemy(Owner, out bool isFocus);
        // Without a target the action isn't completed, and the search is repeated at the next
        // update.
        if (target == null)
        {
            if (QelDebug.Tracing) QelDebug.Log("[[BattleLogic]] not found target: " + Unit.Name);
            Animation.Play(eAniPrefix.idle);
            return;
        }
        Owner.Param.SetTargetGuid(target.Guid);
        if (!Owner.ConditionHitEffect.IsActive) Owner.ConditionHitEffect.JustEffectActive(true);
        // If DoSkill returns false the unit stays here and decides anew.
        if (ActionUtil.DoSkill(Owner, target, skill, isFocus)) Complete = true;
    }
}

/// <summary>A spirit picks no targets: it keeps near the middle of its party.</summary>
public sealed class SpiritBattleLogic : Deciding
{
    public const BattleActor.Team Party = BattleActor.Team.Hero | BattleActor.Team.AllyHero;

    // Shares of the spirit's range.
    private const float PlaceFromMiddle = 0.5f, Slack = 0.3f;

    public override bool CanExecute() => Tag.IsOn(ActorTag.Battle);

    public override bool OnEnter(object? data)
    {
        Animation.Play(eAniPrefix.idle);
        return base.OnEnter(data);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (Info is not { } info) return;
        if (info.BattlePause || Qel.Flag.IsOn(eFlag.battle_end))
        {
            Post(IDs.Idle);
            return;
        }
        Animation.UpdateAnimationSpeed();
        if (LeaveIfWon() || StandAside()) return;
        // A skill that was found but could not be executed leaves Complete false, and the spirit
        // goes on to look after its place.
        Complete = Unit.SkillManager.QueryActiveSkill() is { } skill && Unit.ExecuteActiveSkill(skill.SkillIndex, isManualControl: false);
        if (Complete) return;

        Unit.SetDefaultAttackRange();
        // Info comes from BattleGame.Instance, so the check above has already ruled out null.
        var middle = BattleGame.Instance!.BattleActorAgent.CalcTeamCenterPosition(Party);
        // With a range of 10 the place lies 5 from the middle, on the side where the spirit
        // already is. It moves only if that place is more than 3 away, which keeps it from
        // twitching after each small step of the party.
        var place = middle + (Position - middle).Normalized() * Unit.AttackRange * PlaceFromMiddle;
        if (BattleUtil.CalcDistance(Position, place, true) <= Unit.AttackRange * Slack) return;
        // The -1 names no target; BattleMove lets a spirit walk on without one.
        Owner.Sequence_BattleActorBattleMove(place, -1, false);
        Complete = true;
    }
}
