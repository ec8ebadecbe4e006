using System.Numerics;
using BattleSystem;
using Host;
using QelNotify;

namespace Qel.GameTrigger;

/// <summary>Asked in every frame.</summary>
public class LoopTrigger : GameTrigger
{
    protected override ISubject SubjectIn(GameTriggerManager manager) => manager.UpdateSubject;
}

/// <summary>
/// The only door to what a lesson lights up in the lobby: the town, when nothing has lain over it for a moment. It leads a player once; who
/// has left the way then goes his own until he logs in again, so that no lesson can lock him in.
/// </summary>
public sealed class LessonTrigger : LoopTrigger
{
    private const float QuietTime = 0.8f;

    private float quietFor;

    private (string, int) Key => (Pack.Name, ID);

    protected override bool Accepts(ReadOnlySpan<object> args)
    {
        quietFor = IsTownFree ? quietFor + Clock.Delta : 0;
        return quietFor > QuietTime && !Logics.Tutorial.instance.FollowedLessons.Contains(Key);
    }

    protected override void NextGameTrigger()
    {
        Logics.Tutorial.instance.FollowedLessons.Add(Key);
        Logics.Tutorial.instance.Leading = Pack;
        base.NextGameTrigger();
    }

    private static bool IsTownFree =>
        !View.Action.Town.IsGreeting && UIManager.GetUI<uTownManager>(eUIType.lobby_Town) is { IsShow: true, IsFree: true };
}

/// <summary>A unit on one of the layers stands in a box.</summary>
public sealed class LocationTrigger : LoopTrigger
{
    public Vector3 position, rotation;

    /// <summary>From the middle to the sides.</summary>
    public Vector3 size = Vector3.One;
    public int layerMask;

    protected override bool Accepts(ReadOnlySpan<object> args) =>
        BattleGame.Instance != null
        && BattleGame.Instance.BattleActorAgent.Actors.Values.Any(actor =>
            (1 << actor.SceneObject.Layer & layerMask) != 0
            && Vector3.LessThanOrEqualAll(
                Vector3.Abs(Vector3.Transform(actor.Transform.Position - position, Quaternion.Inverse(Angles.ToRotation(rotation)))),
                size
            )
        );
}

/// <summary>Asked at every step of the battle.</summary>
public sealed class SituationTrigger : GameTrigger
{
    protected override ISubject SubjectIn(GameTriggerManager manager) => GameStepSubject.Instance;
}

public sealed class UIStateTrigger : GameTrigger
{
    public eUIType uiName = eUIType.max;
    public eUIState state;

    protected override ISubject SubjectIn(GameTriggerManager manager) => manager.UIEventSubject;
    protected override bool Accepts(ReadOnlySpan<object> args) =>
        args is [eUIState now, UIBase window] && now == state && window.UIType == uiName;
}

public sealed class UnitHitTrigger : GameTrigger
{
    public string unitTag = "";

    /// <summary>The most of its health, as a share, that the hit may leave.</summary>
    public float hpPercent = 1;

    protected override ISubject SubjectIn(GameTriggerManager manager) => UnitHitSubject.Instance;
    protected override bool Accepts(ReadOnlySpan<object> args) =>
        args is [ZORBattleObject unit] && UnitTags.Of(unit) == unitTag && unit.HP <= hpPercent * unit.MaxHP;
}

public sealed class UnitStateTrigger : GameTrigger
{
    public BattleSystem.Events.IDs actionID;
    public string unitTag = "";

    protected override ISubject SubjectIn(GameTriggerManager manager) => UnitStateSubject.Instance;

    protected override bool Accepts(ReadOnlySpan<object> args) =>
        args is [BattleSystem.Events.IDs id, ZORBattleObject unit]
        && id == actionID
        && unitTag.Length > 0
        && (UnitTags.Of(unit) == unitTag || unit is BattleHero && unitTag == UnitTags.AllHeroes);
}

public sealed class TutorialTrigger : GameTrigger
{
    public TutorialEventNotify.eNotify noti;

    protected override ISubject SubjectIn(GameTriggerManager manager) => manager.TutorialEventSubject;
    protected override bool Accepts(ReadOnlySpan<object> args) => args is [TutorialEventNotify.eNotify kind] && kind == noti;
}
