using System.Collections;
using System.Numerics;
using BattleSystem;
using Host;
using Rendering;

public enum eQelActionState { None, InDownAction, CompletedDownAction }

/// <summary>A slain enemy is thrown away from his killer in an arc, with loose limbs, while his own fall lays him down.</summary>
public sealed class Ragdoll : Component
{
    private const float FlightTime = 0.75f, Height = 0.45f, QuietHeight = 0.06f, HeightPace = 2;
    private const BattleActor.Team Enemies = BattleActor.Team.Monster | BattleActor.Team.EnemyHero | BattleActor.Team.RaidBoss;

    /// <summary>How far he flies.</summary>
    [Set] private float deadDamage_ = 1.8f;

    public eQelActionState qelActionState_ { get; private set; }

    private ModelData Model => GetComponent<ModelData>()!;

    public bool isRagdollDead(BattleActor actor) =>
        Model.useRagdollDead_
        && RenderManager.GetQualityLevel() == QualityLevel.High
        && qelActionState_ == eQelActionState.None
        && actor.Agent.IsTeam(Enemies);

    public bool DeadAction(BattleActor actor)
    {
        if (qelActionState_ != eQelActionState.None) return false;
        var unit = actor.Transform;
        var away = actor.Param.Killer != null ? (unit.Position - actor.Param.Killer.Transform.Position) with { Y = 0 } : Vector3.Zero;
        away = away == Vector3.Zero ? -unit.Forward : away.Normalized();
        qelActionState_ = eQelActionState.InDownAction;
        StartTask(Fly(unit, Vehicle.OnGround(unit.Position + away * deadDamage_), actor.Agent));
        return true;
    }

    public void ResetAction()
    {
        StopAllTasks();
        if (qelActionState_ == eQelActionState.InDownAction) Show(0);
        qelActionState_ = eQelActionState.None;
    }

    protected override void OnDisabled() => ResetAction();

    private IEnumerator Fly(Transform unit, Vector3 to, ZORBattleObject clock)
    {
        var from = unit.Position;
        unit.LookAt(from + from - to + unit.Forward * 0.01f);
        float height = Height;
        for (float share = 0; share < 1;)
        {
            yield return null;
            share = MathF.Min(share + QelTime.DeltaTime * clock.TimeScale / FlightTime, 1);
            unit.Position = Vector3.Lerp(from, to, Ease.Evaluate(EaseType.OutQuad, share));
            // While another one than his killer leads he flies low, so that nobody looks at him.
            bool isQuiet = clock.BattleActor.Param?.Killer is { Leads: false };
            height = Math.Clamp(height + (isQuiet ? -HeightPace : HeightPace) * QelTime.DeltaTime, QuietHeight, Height);
            Show(4 * share * (1 - share), height);
        }
        qelActionState_ = eQelActionState.CompletedDownAction;
    }

    private void Show(float lift, float height = Height)
    {
        if (Model.ChildModelTransform is { } body) body.LocalPosition = Vector3.UnitY * height * deadDamage_ * lift;
        foreach (var renderer in Model.usedMeshRenderer_) renderer.Flailing = lift;
    }
}
