using System.Numerics;
using BattleSystem;
using Host;
using Qel.Helpers;
using Qel.Shared;

/// <summary>A scripted move of a skill's caster. Its skill manager starts it with a clip's event, steps it and ends it with the
/// skill.</summary>
public abstract class SkillAction
{
    private const float ShortestSlide = 0.01f;

    public SkillTable? SkillTable { get; private set; }
    public SkillHitTable? SkillHitTable { get; private set; }
    public virtual bool IsAutoStart => false;

    /// <summary>The skill lasts as long as this action does, not as long as its clip.</summary>
    public virtual bool AnimControlBySkilAction => false;
    public bool IsFinished { get; protected set; }

    public void Init(SkillTable? skillTable, SkillHitTable? skillHitTable) => (SkillTable, SkillHitTable) = (skillTable, skillHitTable);

    public abstract void Start(ZORBattleObject unit, ClipEvent? evt);
    public abstract void Update(ZORBattleObject unit);
    public virtual void End(ZORBattleObject unit) => IsFinished = true;

    /// <summary>The hit that the action's row adds.</summary>
    protected SkillHitTable? AddedHit() =>
        SkillHitTable is { AddSkillHit: > 0 } row && SkillHelper.GetSkillHitTable(row.AddSkillHit) is { Index: > 0 } added ? added : null;

    protected void GoOnWithAddedHit() => SkillHitTable = AddedHit();

    protected ZORBattleObject? FirstTarget(ZORBattleObject unit) =>
        SkillHitTable is { } row && unit.SkillManager.GetTargets(row, null) is [var first, ..] ? first : null;

    protected void ForgetTarget(ZORBattleObject unit)
    {
        if (SkillHitTable?.ePastTarget == PastTarget.Refresh) unit.ClearCurrentTarget();
    }

    /// <summary>Tells the other players where one of ours has got to.</summary>
    protected static void SyncMove(ZORBattleObject unit)
    {
        if (unit.BattleActor.IsTeam(BattleActor.Team.My))
            unit.BattleActor.Sequence_BattleActorBattleMoveSync(unit.transform.Position, unit.transform.WorldAngles.Y);
    }

    protected static Vector3 Reachable(Vector3 from, Vector3 to) => 
        WalkGround.Blocked(from, to, out var stop, BattleSystem.Actions.Actor.Base.OpenGround) ? stop : to;

    protected static float SlideTime(ClipEvent? evt) =>
        MathF.Max(ShortestSlide, evt is null ? 0 : ClipEventUtill.FrameToTime(evt.eventEndFrame_ - evt.eventFrame_));

    protected static void Strike(
        ZORBattleObject unit, ZORBattleObject target, SkillTable skill, SkillHitTable hit, float delay, Vector3 from) =>
        SkillEventManager.instance!.AddEvent(unit, target, skill, hit, delay, unit.BattleStatus.IsCritical, HitFlash.At(from));
}

public static class SkillActionFactory
{
    public static SkillAction? GetSkillAction(ZORBattleObject unit, SkillTable? skillTable, SkillHitTable skillHitTable)
    {
        SkillAction? action = skillHitTable.eSkillType switch
        {
            SkillType.Charge => new SkillAction_Charge(),
            SkillType.Teleport => new SkillAction_BoisterousDance(),
            SkillType.RearMove => new SkillAction_MovePoint(moveFront: false),
            SkillType.FrontMove => new SkillAction_MovePoint(moveFront: true),
            SkillType.ReturnMove => new SkillAction_ReturnMove(),
            _ => null,
        };
        action?.Init(skillTable, skillHitTable);
        if (action is { IsAutoStart: true }) action.Start(unit, null);
        return action;
    }
}
