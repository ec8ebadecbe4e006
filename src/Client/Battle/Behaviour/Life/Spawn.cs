using BattleSystem.Conditions.Actor;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel.Helpers;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A unit comes onto the field, and then joins the fight or waits for it.</summary>
public abstract class Appearing(int id) : Base(id)
{
    private static readonly ActorTag[] defaultTags =
    [
        ActorTag.EnableMove, ActorTag.EnableAttack, ActorTag.EnableBeAttack, ActorTag.EnableBeTarget, ActorTag.EnableUltimateSkill,
        ActorTag.EnableActiveSkill, ActorTag.EnablePassiveSkill, ActorTag.EnableHPRecovery, ActorTag.EnableReaction,
    ];

    /// <summary>Allows what a unit may do when nothing holds it.</summary>
    public static void SetTags(FSMachine.Machine machine)
    {
        foreach (var tag in defaultTags) machine.Tag.On(tag);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!Animation.IsAnimationEnd)
        {
            Animation.UpdateAnimationSpeed();
            return;
        }
        if (BattleGame.Instance == null) return;
        Complete = true;
        if (IsGameTagOn(GameTag.Battle))
        {
            Owner.Sequence_BattleActorBattleEnter();
            return;
        }
        Animation.Play(eAniPrefix.idle);
        Post(IDs.Idle);
    }

    public override void OnLeave()
    {
        Vehicle.Enable = false;
        SetTags(Machine);
    }

    /// <summary>While somebody is coming back, a party with nobody standing has not lost yet.</summary>
    protected static void HoldBattle(bool hold)
    {
        if (BattleGame.Instance == null) return;
        if (hold) BattleGame.Instance.Machine.Tag.On(GameTag.WaitForRevival);
        else if (IsGameTagOn(GameTag.WaitForRevival)) BattleGame.Instance.Machine.Tag.Off(GameTag.WaitForRevival);
    }
}

public sealed class Spawn() : Appearing(IDs.Spawn)
{
    private const string BossTag = "Boss";

    /// <summary>The global value that names the effect for a model without an entrance of its own.</summary>
    private const int SpawnEffectKey = 1680;

    public override bool OnEnter(object? data)
    {
        Face();
        Info?.Record_Spawn(Owner);
        Unit.ObjectTimeScaler.Init();
        Skills.SetMasterySkills();
        Vehicle.Enable = true;
        Appear();
        // Seeding keeps part of the old state, which a unit from the pool brings along.
        Unit.Random.Seed = 0;
        Unit.Random.ResetSeed(unchecked(Owner.Guid * Owner.Guid));
        if (data is BattleGameSpawnBattleHero { changeHero: true } && Owner.IsTeam(BattleActor.Team.Ally)) HoldBattle(false);
        Unit.SetHpBarHpImage();
        return true;
    }

    /// <summary>Towards the raid's boss, or the way in which the round is fought.</summary>
    public void SetRotation()
    {
        if (TurnTowards(Setting.GetRaidTrigger())) return;
        int trigger =
            Mode == DungeonType.GrandArena
                ? Qel.Logics.Arena.instance.CurrentRound * 2 + (Owner.IsTeam(BattleActor.Team.Ally) ? 0 : 1)
                : RoundIndex;
        TurnLike(Setting.GetRoundTrigger(trigger));
    }

    private void Face()
    {
        if (Mode is not (DungeonType.DeathMatch or DungeonType.Competition or DungeonType.GuildWar or DungeonType.GrandArena))
        {
            if (Owner.IsTeam(BattleActor.Team.Ally)) SetRotation();
            else if (Owner.IsTeam(BattleActor.Team.EnemyHero)) TurnLike(Setting.GetRoundTrigger(1));
        }
        else if (Setting.GetPlayerInfo(Owner.Param.UserID) is { } player)
        {
            TurnLike(Mode == DungeonType.GrandArena
                ? Setting.GetGrandArenaStartPosition(RoundIndex, player.IsATeam)
                : Setting.GetDeathMatchStartPosition(RoundIndex, player.IsATeam, player.StageIndex, 0));
            Owner.Param.SetStageIndex(player.StageIndex);
        }
        else SetRotation();
    }

    private void Appear()
    {
        var level = Unit is BattleMonster { SpawnInfo.tag: BossTag } ? Setting.GetLevelEventData() : null;
        if ((level != null && TryPlay(level.BossEventAni)) || TryPlay(eAniPrefix.spawn)) return;
        Play(eAniPrefix.idle);
        ConditionUtil.DequeueSkillEffect(Owner, SkillHelper.GetSkillResultTable(Global.Int(SpawnEffectKey)));
    }
}
