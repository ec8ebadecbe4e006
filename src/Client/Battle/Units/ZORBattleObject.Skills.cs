using System.Collections;
using BattleSystem;
using BattleSystem.Actions.Actor;
using Host;
using Qel.Consts;
using Qel.Events.ActiveSkill;
using QelMessenger;
using QelNotify.Battle;
using SkillSystem;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;

// Skill points, and whether a skill that is asked for may begin now, must wait, or is refused.
public partial class ZORBattleObject
{
    /// <summary>Keys of the global table.</summary>
    public const int PointsForStriking = 1352, PointsForBeingHit = 1353, PointsForFallenAlly = 1355, PointsForNextRound = 1356;

    private const float LongestReadyWait = 0.5f;
    private const int MazeGauge = 1;

    private StepTask? coOffReadyExcuteSkill_;

    /// <summary>Setting it here tells nobody.</summary>
    public int SP { get; set; }

    /// <summary>From when it is asked for its ultimate, or for any skill that hasn't begun, until it does something else.</summary>
    public bool UsesUltimate =>
        CurrentAction is ActionId.UltimateSkill or ActionId.UltimateSkillEvent
        || BattleActor.Machine.Current is BattleSystem.Actions.Actor.SkillCasting { IsUltimateSkill: true }
        || BattleActor.Has(ActorTag.ReadyExcuteSkill);

    private int CurrentAction => BattleActor.Machine.Current?.Id ?? ActionId.None;

    public virtual void InitAutoSkill() => SkillManager.OnToggleAutoSkill(SkillAutoLevel.None);
    public virtual void OnAutoSkill(IMessenger message) { }
    public virtual void StartUltimateSkill() { }
    public virtual void OnUltimateSkillEventEnd() { }

    /// <summary>A skill that went off while nobody was fighting is ready again.</summary>
    public virtual void OnRecoveryLostSkill(IMessenger message)
    {
        if (message is not RecoveryLostSkillEvent { SkillIndex: > 0 } lost || lost.HeroId != HeroId) return;
        if (SkillManager.CheckChangeSkill(SkillManager.GetSkillData(lost.SkillIndex)) is { } skill && !skill.IsReadySkill())
            skill.SetReady();
    }

    public virtual int UpdateSkillPoint(int point) => AddSkillPoints(point, immediate: false);

    /// <summary>As many as a row of the global table says, at the unit's own rate.</summary>
    public void GainSkillPoints(int globalKey) => UpdateSkillPoint((int)((float)Global.Value(globalKey) * BattleActor.Param.SumSkillRate));

    public virtual void SetSkillPoint(int point)
    {
        if (IsDead) return;
        SkillManager.OnUltimateSkill();
        ChangeSkillPoints(point, immediate: false);
    }

    /// <summary>Whether what the unit is doing lets a request through.</summary>
    public bool CheckAutoSkill(bool isUltimateSkill, bool isManualControl)
    {
        var level = isManualControl || BattleGame.Instance == null ? SkillAutoLevel.None : BattleGame.Instance.SkillSystem.AutoLevel;
        if (!isUltimateSkill) return CurrentAction != ActionId.SkillCasting || level < SkillAutoLevel.Semi;
        return level == SkillAutoLevel.Full
            ? CurrentAction is not (ActionId.ActiveSkill or ActionId.SkillCasting)
            : BattleActor.Machine.Current is not BattleSystem.Actions.Actor.SkillCasting { IsUltimateSkill: true };
    }

    public virtual bool CanExcuteUltimateSkill(bool isManualControl)
    {
        var game = BattleGame.Instance;
        if (SP < SkillConst.MaxSP || IsDead || game == null || !BattleActor.Has(ActorTag.Battle)) return false;
        if (CurrentAction is ActionId.UltimateSkill or ActionId.UltimateSkillEvent) return false;
        if (SkillManager.GetChangedUltimateSkill() is not { Enabled: true } skill) return false;
        bool chainIsFull = game.BattleInfo.IsPlayChainSkill(BattleActor) && game.BattleInfo.IsMaxChainCount(BattleActor);
        if (chainIsFull || CurrentAction == ActionId.DirectionMove) return Reserve(skill, isManualControl);
        if (!CheckAutoSkill(true, true) || !game.IsBattleProcessAction) return false;
        return SkillManager.EnableUltimateSkill ? CanBegin(skill, isManualControl) : Reserve(skill, isManualControl);
    }

    /// <summary>Pays for the ultimate skill; the kinds then cast it in their own way.</summary>
    public virtual bool ExcuteUltimateSkill(bool isManualControl)
    {
        if (SkillManager.UltimateSkill == null || !CanExcuteUltimateSkill(isManualControl)) return false;
        SP = 0;
        if (SkillManager.GetChangedUltimateSkill() is not { Enabled: true } skill) return false;
        SkillManager.SetUserReserveSkill(isManualControl, skill, true);
        TagOn_ReadyExcuteSkill();
        return true;
    }

    public virtual void PlayUltimateSkillExcuteAction() =>
        BattleActor.Sequence_BattleActorUseUltimateSkill(SkillManager.GetChangedUltimateSkill()?.SkillTable);

    public virtual bool ExecuteActiveSkill(int skillIndex, bool isManualControl)
    {
        var game = BattleGame.Instance;
        if (
            SkillManager.GetSkillData(skillIndex) is not { IsValid: true } skill
            || IsDead
            || !skill.IsReadySkill()
            || !HasActor
            || game == null
        )
            return false;
        bool spirit = IsSpirit || IsTeam(BattleActor.Team.Spirit);
        if (!spirit && (game.BattleInfo.IsPlayChainSkill(BattleActor) || game.BattleInfo.IsMaxChainCount(BattleActor)))
            return Reserve(skill, isManualControl);
        if (game.Machine.Tag.IsOn(BattleSystem.Tags.Game.IDs.BossSpawn)) return false;
        bool busy =
            CurrentAction
            is ActionId.DirectionMove
                or ActionId.ActiveSkill
                or ActionId.UltimateSkill
                or ActionId.UltimateSkillEvent
                or ActionId.SkillCasting;
        if (busy || !BattleActor.Has(ActorTag.Battle)) return Reserve(skill, isManualControl);
        if (!CheckAutoSkill(false, isManualControl) || !game.IsBattleProcessAction) return false;
        if (!SkillManager.EnableActiveSkill) return Reserve(skill, isManualControl);
        if (!CanBegin(skill, isManualControl)) return false;

        var cast = SkillManager.CheckChangeSkill(skill) ?? skill;
        if (spirit) BattleActor.Sequence_BattleActorUseActiveSkill(cast.SkillIndex);
        else
        {
            SkillManager.SetUserReserveSkill(isManualControl, skill, true);
            BattleActor.Sequence_BattleActorSkillCasting(cast.SkillTable, true);
            TagOn_ReadyExcuteSkill();
        }
        ActiveSkillEvent.OnExecuteActiveSkill(GetLayer(), HeroId, cast.SkillIndex);
        return true;
    }

    /// <summary>Keeps further requests away until the cast has begun, or for half a second.</summary>
    public void TagOn_ReadyExcuteSkill()
    {
        if (coOffReadyExcuteSkill_ != null) QelDebug.LogError($"{Name} is asked for a skill while it waits for another to begin.");
        if (BattleActor.Has(ActorTag.ReadyExcuteSkill)) return;
        BattleActor.Machine.Tag.On((int)ActorTag.ReadyExcuteSkill);
        coOffReadyExcuteSkill_ = StartTask(CoAutoOff_ReadyExcuteSkill());
    }

    public void TagOff_ReadyExcuteSkill()
    {
        StopReadyWait();
        if (BattleActor.Has(ActorTag.ReadyExcuteSkill)) BattleActor.Machine.Tag.Off((int)ActorTag.ReadyExcuteSkill);
    }

    public void ClearCurrentTarget()
    {
        BattleActor.Param.SetTargetGuid(BattleActor.Params.NoTarget);
        ForgetChosenTargets();
    }

    protected int AddSkillPoints(int point, bool immediate)
    {
        if (IsDead) return 0;
        int now = Math.Clamp(SP + point, 0, SkillConst.MaxSP);
        if (now == SkillConst.MaxSP) SkillManager.OnReadyUltimateSkill();
        ChangeSkillPoints(now, immediate);
        return now;
    }

    private void ChangeSkillPoints(int now, bool immediate)
    {
        var gained = BattleObjectEvent.OnRecoverSPEvent.Pop();
        (gained.actor, gained.beforeSP, gained.afterSP) = (this, SP, now);
        gained.EventOn();
        SP = now;
        var update = UpdateSP.TempInstance;
        update.heroId = HeroId;
        update.value = now;
        update.isManaMonster = false;
        update.immediate = immediate;
        update.BroadCast();
    }

    /// <summary>In the maze a hero brings along what he had at the end of the last fight.</summary>
    private int SavedSkillPoints() => BattleMode.Type == Qel.Shared.DungeonType.Maze && Qel.Logics.Hero.instance.GetHero(HeroId) != null
        ? (int)(Qel.Logics.Maze.instance.GetHeroStatus(HeroId, MazeGauge) * SkillConst.MaxSP)
        : 0;

    private bool CanBegin(SkillData skill, bool isManualControl)
    {
        if (SkillSystem.SkillType.IsMoveSkillType(skill.SkillIndex) && !SkillManager.EnableMoveSkill) return false;
        if (!SkillManager.CheckTargetList_SkillExcute(skill)) return Reserve(skill, isManualControl);
        var enemy = ActionUtil.GetMyEnemy(BattleActor, out _);
        if (enemy != null && !ActionUtil.CheckDistToTarget(BattleActor, enemy)) return Reserve(skill, isManualControl);
        return !BattleActor.Has(ActorTag.ReadyExcuteSkill);
    }

    /// <summary>What the player asked for waits for its turn, so the answer for now is no. Asking again takes it back.</summary>
    private bool Reserve(SkillData skill, bool isManualControl)
    {
        SkillManager.SetUserReserveSkill(isManualControl, skill, false);
        return false;
    }

    private IEnumerator CoAutoOff_ReadyExcuteSkill()
    {
        yield return new WaitSeconds(LongestReadyWait);
        coOffReadyExcuteSkill_ = null;
        TagOff_ReadyExcuteSkill();
    }

    private void StopReadyWait()
    {
        StopTask(coOffReadyExcuteSkill_);
        coOffReadyExcuteSkill_ = null;
    }

    private void ForgetChosenTargets()
    {
        SkillManager.PreTargets.Clear();
        SkillManager.PreTargetPlayers.Clear();
    }
}
