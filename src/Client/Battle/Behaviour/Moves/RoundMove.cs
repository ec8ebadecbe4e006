/*
 * Takes a unit from one round to the next through RoundStart, RoundMove and RoundEnd, whose
 * OnTransaction rules keep that order, with Idle as the way out of the first and last. The base
 * class supplies the model's optional clips and times how long one has been showing. RoundStart
 * and RoundEnd fall back to Idle when there is no clip to show, whereas RoundMove falls back to
 * the run clip. RoundMove works through a list of points, each reached by walking or warping, and
 * reports the end of the way.
 */
using System.Collections;
using System.Numerics;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using DesignConfig;
using Host;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>The way from one round to the next has three phases: setting out, moving, arriving. A model may bring clips of its own for
/// them.</summary>
public abstract class RoundPhase(int id) : Base(id)
{
    private float elapsedTime_;

    protected RoundMoveData? Style => Unit.ModelData.RoundMoveData;

    public override bool CanExecute() => IsAlive && !Tag.IsOn(ActorTag.Battle);

    /// <summary>
    /// Callers must have checked that Style isn't null, since the log line reads its name. Max
    /// stands for no clip. For any other value the answer depends on whether the model has rstart.
    /// </summary>
    protected bool CanShow(eAniPrefix clip)
    {
        if (clip == eAniPrefix.Max) return false;
        if (Animation.GetAnimation(eAniPrefix.rstart, out _)) return true;
        QelDebug.Log(
            Style!.Name
                + " : <color=cyan>rstart</color> AniClip은 없지만, ModelData에 <color=red>RoundMoveData</color> 컴포넌트가 연결되어 있습니다!"
        );
        return false;
    }

    protected void Show(eAniPrefix clip)
    {
        Play(clip);
        elapsedTime_ = 0;
    }

    /// <summary>
    /// Adds up the unit's own DeltaTime, and only in updates where time passes, so a pause doesn't
    /// use up the clip. Show must have reset the count before.
    /// </summary>
    protected bool HasShown(float deltaTime)
    {
        if (deltaTime > 0) elapsedTime_ += Unit.DeltaTime;
        return elapsedTime_ > Animation.Length;
    }
}

public sealed class RoundStart() : RoundPhase(IDs.RoundStart)
{
    private const float ShortestDelay = 1;

    /// <summary>
    /// True from the moment the start clip plays until its end is reported.
    /// </summary>
    private bool initData_;
    private bool isSendReached_;
    private StepTask? delay;

    public override bool OnTransaction(int id, bool force) => id is IDs.Idle or IDs.RoundMove;

    public override bool OnEnter(object? data)
    {
        initData_ = false;
        if (Style == null || !CanShow(Style.startAniPrefix_))
        {
            Post(IDs.Idle);
            // A delay below ShortestDelay is dropped, not waited for: 0.5 sets out at once, while
            // 1 waits the full second.
            ReportReady();
        }
        else if (Style.delay_ < ShortestDelay) SetOut();
        else delay = Unit.StartTask(SetOutAfter(Style.delay_));
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Animation.UpdateAnimationSpeed();
        // HasShown isn't called until SetOut has run, so a delay doesn't count towards the clip's
        // length.
        if (!initData_ || !HasShown(deltaTime)) return;
        initData_ = false;
        ReportReady();
    }

    public override void OnLeave()
    {
        // A delay still running would otherwise play the start clip over the next action.
        Unit.StopTask(delay);
        if (!isSendReached_) ReportReady();
    }

    private void SetOut()
    {
        Show(Style!.startAniPrefix_);
        initData_ = true;
    }

    private IEnumerator SetOutAfter(float seconds)
    {
        yield return new WaitSeconds(seconds);
        SetOut();
    }

    private void ReportReady()
    {
        Info?.Record_RoundReached(Owner);
        isSendReached_ = true;
    }
}

public sealed class RoundMove() : RoundPhase(IDs.RoundMove)
{
    /// <summary>So near to one point of the way, the unit heads for the next.</summary>
    private const float NearEnough = 3;

    private readonly List<MoveInfo> moveInfos = [];
    private BattleActor.Team originalFleeTeam_ = BattleActor.Team.All;
    private float moveSpeed;
    private StepTask? warp;

    private static GlobalPropertiesConfig.RoundMoveSpeed Speeds => GlobalPropertiesConfig.Config.roundMoveSpeed;

    public override bool OnTransaction(int id, bool force) => id == IDs.RoundEnd;

    public override bool OnEnter(object? data)
    {
        moveInfos.CopyFromSafe((data as BattleActorRoundMove)?.moveInfos);
        moveSpeed = Speeds.defaultSpeed_ + Speeds.AddMoveSpeed;
        // Saved before a Style can change the team, so that OnLeave can put it back.
        originalFleeTeam_ = Owner.Param.Team;
        Play(Style == null ? eAniPrefix.run : Style.moveAniPrefix_);
        if (Style != null) Owner.Param.SetTeam(Style.fleeTeam_);
        NextStep();
        Owner.Param.SetTargetGuid(-1);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (moveInfos.Count > 0)
        {
            // Points on the way count as reached from a distance, but once the list is empty the
            // unit must really arrive, as the next branch checks.
            if (Vector3.Distance(Vehicle.Destination, Position) < NearEnough) NextStep();
        }
        else if (Vehicle.IsEndPosition)
        {
            Owner.Sequence_BattleActorRoundMove(RoundMoveData.Status.End);
            Complete = true;
            return;
        }
        // Who runs into the heroes behind him in the party's order speeds up, so that the party spreads out.
        KeepPace(moveSpeed, Owner.RoundMoveOverlapPosition(Position, out int overlapped) ? (Speeds.overlapSpeed_ - 1) * overlapped + 1 : 1);
    }

    public override void OnLeave()
    {
        // A warp left running would still move the unit, and would read the first point of a list
        // that is cleared just below.
        Owner.StopTask(warp);
        warp = null;
        moveInfos.Clear();
        Owner.Param.SetMovePosition(Position);
        Owner.Param.SetTeam(originalFleeTeam_);
    }

    private void NextStep()
    {
        if (moveInfos.Count == 0) return;
        if (moveInfos[0].moveType == MoveInfo.Walk) TakeStep();
        else warp ??= Owner.StartTask(Warp());
    }

    /// <summary>Points on the way are missed by a little, so that the party doesn't walk in single file.</summary>
    private void TakeStep()
    {
        var destination = moveInfos[0].destPos;
        moveInfos.RemoveAt(0);
        // The count is taken after the removal, so the last point is used exactly. With two points
        // left, the first is shifted and the second is not.
        if (moveInfos.Count > 0) destination = BattleUtil.RotateDirection(destination, Dice.Rules.Range(0, 360), 1);
        Vehicle.Enable = true;
        Vehicle.Destination = destination;
        Vehicle.Speed = moveSpeed * Unit.TimeScale;
    }

    /// <summary>
    /// The vehicle is off during the jump, with a step's wait on either side, and TakeStep turns it
    /// on again. The point stays in the list until then, and clearing warp at the end allows a
    /// later one.
    /// </summary>
    private IEnumerator Warp()
    {
        Vehicle.Enable = false;
        yield return null;
        Position = moveInfos[0].destPos;
        yield return null;
        TakeStep();
        if (moveInfos.Count > 0) Unit.Transform.LookAt(moveInfos[0].destPos);
        warp = null;
    }
}

public sealed class RoundEnd() : RoundPhase(IDs.RoundEnd)
{
    public override bool OnTransaction(int id, bool force) => id == IDs.Idle;

    public override bool OnEnter(object? data)
    {
        if (Style == null || !CanShow(Style.endAniPrefix_)) return HandOver(IDs.Idle);
        Show(Style.endAniPrefix_);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Animation.UpdateAnimationSpeed();
        if (HasShown(deltaTime)) HandOver(IDs.Idle);
    }

    public override void OnLeave()
    {
        // In GrandArena each round has two triggers, one per side: round 3 gives 6, or 7 for
        // EnemyHero. In other modes round 3 gives 3, or 4 for EnemyHero.
        int trigger = RoundIndex * (Mode == Qel.Shared.DungeonType.GrandArena ? 2 : 1) + (Owner.IsTeam(BattleActor.Team.EnemyHero) ? 1 : 0);
        TurnLike(Setting.GetRoundTrigger(trigger));
        Vehicle.Enable = false;
        Info?.Record_RoundReached(Owner);
    }
}
