/*
 * Script steps that show, lend, move, kill, push and animate battle units. UnitAction.DoAction
 * asks Units for the units behind the tag and calls Act on each; subclasses override Act and,
 * where the choice differs, Units. Acts that last hand a coroutine to Await, which checks after
 * its pauses whether the unit is still there. A move, push or animation takes EnableAttack away
 * and gives it back at its end, unless the unit has died.
 */
using System.Collections;
using System.Numerics;
using BattleSystem;
using DesignConfig;
using Host;
using Rendering;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using Move = BattleSystem.Actions.Actor.IDs;
using Step = BattleSystem.Actions.Game.IDs;

namespace Qel.GameTrigger.Battle;

/// <summary>Does the same to each unit that its tag names.</summary>
public abstract class UnitAction : GameAction
{
    private const float FadeTime = 1;

    public string tag = "";

    protected virtual List<ZORBattleObject> Units => UnitTags.Living(tag);

    /// <summary>
    /// Units builds a new list, in the overrides too, so an Act that kills a unit doesn't disturb
    /// this loop.
    /// </summary>
    protected override void DoAction() => Units.ForEach(Act);

    protected abstract void Act(ZORBattleObject unit);

    protected static IEnumerator Fade(ZORBattleObject unit, bool appears, Action? done)
    {
        unit.ModelData.ShowShadow(appears);
        // The unit may be destroyed between frames, so it is checked at each turn. After 0.25
        // seconds the value is 0.25 for a unit that appears and 0.75 for one that vanishes.
        for (float passed = 0; passed < FadeTime && unit != null; passed += Clock.Delta)
        {
            RenderManager.SetSeeThrough(unit.ModelData, appears ? passed / FadeTime : 1 - passed / FadeTime);
            yield return null;
        }
        if (unit == null) yield break;
        // Comes before the value returns to 1: a vanishing unit is hidden first and doesn't flash
        // up, and its next showing starts opaque.
        done?.Invoke();
        RenderManager.SetSeeThrough(unit.ModelData, 1);
    }
}

public sealed class UnitShowAction : UnitAction
{
    public enum Effect { None, FadeInOut, Death }

    /// <summary>
    /// Seconds for the dissolve when the death animation reports no length above zero.
    /// </summary>
    private const float UsualDeath = 2;

    public bool show, autoBattle = true;
    public Effect effect;

    /// <summary>
    /// Either group tag brings in the same summoned units; a single name such as Hero1 brings none.
    /// </summary>
    protected override List<ZORBattleObject> Units =>
        [
            .. base.Units,
            .. tag is UnitTags.AllHeroes or UnitTags.AllMonsters && BattleSummonManager.instance != null
                ? BattleSummonManager.instance.AliveObjects
                : [],
        ];

    protected override void Act(ZORBattleObject unit)
    {
        unit.Switch(show, ActorTag.EnableBeTarget, ActorTag.EnableAttack, ActorTag.Battle);
        // Tags are counted, so ForDirecting is switched only when it differs from what is wanted:
        // off for a shown monster, on for a hidden one. A second show in a row leaves it as it is.
        if (unit.IsTeam(BattleActor.Team.Monster) && unit.BattleActor.Machine.Tag.IsOn((int)ActorTag.ForDirecting) == show)
            unit.Switch(!show, ActorTag.ForDirecting);
        if (show && autoBattle && BattleGame.Instance!.Machine.IsInAction(Step.GroupStart))
            unit.BattleActor.Sequence_DoAction(Move.BattleLogic);

        // A unit hidden with an effect stays visible for now; the callback of the effect hides it
        // at the end.
        if (show || effect == Effect.None) unit.ShowObject(show);
        if (effect == Effect.FadeInOut) Run(Fade(unit, show, () => unit.ShowObject(show)));
        else if (effect == Effect.Death && !show)
            RenderManager.ApplyDisslove(
                unit.ModelData,
                () => unit.ShowObject(false),
                unit.AnimPlayer.GetAnimationLength(eAniPrefix.death) is > 0 and var length ? length : UsualDeath,
                0
            );
    }
}

/// <summary>Lends the player a hero for a lesson, from the loading of its pack to its end.</summary>
public sealed class UnitCreateAction : GameAction
{
    public int heroIndex, unitID;

    /// <summary>
    /// Counted down from the top of the range: heroIndex 2 gives 9223372036854775805. PreLoad and
    /// Release must arrive at the same id, so heroIndex mustn't change between them.
    /// </summary>
    private long HeroId => long.MaxValue - heroIndex;

    public override void PreLoad()
    {
        // The hero is added before the party refers to it; Release undoes the two in reverse
        // order.
        Logics.Hero.instance.AddHero(HeroId, unitID, evolve: -1, useAutoLockOption: false);
        Logics.Party.instance.SetTutorialPartyHero(HeroId, heroIndex);
    }

    public override void Release()
    {
        base.Release();
        Logics.Party.instance.ReleaseTutorialParty();
        Logics.Hero.instance.DeleteHero(HeroId);
    }

    protected override void DoAction() { }
}

public sealed class UnitMoveAction : UnitAction
{
    /// <summary>
    /// LongestWay is a time, not a distance: after 20 seconds of QelTime the wait gives up, so a
    /// blocked unit can't hold up the script for ever.
    /// </summary>
    private const float Settle = 0.1f, LongestWay = 20;

    public Vector3 pos;
    public float angle = -1;

    /// <summary>Heroes and spirits go to their places around it.</summary>
    public bool formation;

    protected override void Act(ZORBattleObject unit)
    {
        // The event data of the level is read only for a formation; otherwise places is null and
        // the unit goes to pos itself.
        var (places, who) = (formation ? Logics.Battle.instance.GetLevelEventData()!.BattleFormation : null, unit.BattleActor.Param);
        var offset = places == null ? Vector3.Zero
            : unit is BattleHero hero ? places.GetHeroOffset(who.UserID, who.PartyIndex, hero.HeroPos)
            : unit.IsSpirit ? places.GetSpiritOffset(who.UserID) : Vector3.Zero;
        unit.Switch(false, ActorTag.EnableAttack);
        // The offset is turned by angle around the y axis, so the formation turns as a whole and
        // keeps its shape.
        unit.BattleActor.Sequence_BattleActorEventMove(pos + Vector3.Transform(offset, Angles.ToRotation(0, angle, 0)), angle);
        Await(Arrive(unit));
    }

    private static IEnumerator Arrive(ZORBattleObject unit)
    {
        // Gives the move just ordered time to begin before the vehicle is asked whether it has
        // arrived.
        yield return GameSeconds(Settle);
        for (
            float left = LongestWay;
            left > 0 && UnitTags.IsAlive(unit) && unit.BattleActor.Vehicle is { Enable: true, IsEndPosition: false };
            left -= QelTime.DeltaTime
        )
            yield return null;
        yield return GameSeconds(Settle);
        if (UnitTags.IsAlive(unit)) unit.Switch(true, ActorTag.EnableAttack);
    }
}

public sealed class UnitTeleportAction : UnitAction
{
    /// <summary>How far it is moved, and how it then stands; zero changes nothing.</summary>
    public Vector3 pos, rot;

    protected override void Act(ZORBattleObject unit)
    {
        var vehicle = unit.BattleActor.Vehicle;
        // pos is added to the present place, while rot replaces the rotation: from (1, 0, 3), a
        // pos of (0, 0, 2) leads to (1, 0, 5).
        if (pos != Vector3.Zero) vehicle.Warp(vehicle.Position + pos);
        if (rot != Vector3.Zero) vehicle.SetRotation(Angles.ToRotation(rot));
    }
}

public sealed class UnitKillAction : UnitAction
{
    /// <summary>Whether the unit fades away instead of falling.</summary>
    public bool despawn_;

    protected override void Act(ZORBattleObject unit)
    {
        var actor = unit.BattleActor;
        if (actor.IsTeam(BattleActor.Team.Natural))
        {
            // A neutral unit is first counted among the monsters again, so that it dies as one of
            // them.
            actor.Param.SetTeam(BattleActor.Team.Monster);
            BattleGame.Instance!.BattleInfo.Record_Revival(actor);
        }
        // An inactive unit can't be seen fading, so with despawn_ it dies at once. Only the fade
        // is awaited.
        if (despawn_ && unit.SceneObject.ActiveInHierarchy)
            Await(Fade(unit, appears: false, () => actor.Sequence_BattleActorDead(isImmediate: true)));
        else
            actor.Sequence_BattleActorDead(isImmediate: despawn_);
    }
}

public sealed class UnitKnockBackAction : UnitAction
{
    /// <summary>
    /// One list serves both switches, so the counted tags come back exactly as they were taken.
    /// </summary>
    private static readonly ActorTag[] held =
    [
        ActorTag.EnableMove,
        ActorTag.EnableAttack,
        ActorTag.EnablePassiveSkill,
        ActorTag.EnableUltimateSkill,
        ActorTag.EnableActiveSkill,
    ];

    public float time = 1, distance = 1;

    protected override List<ZORBattleObject> Units => base.Units.FindAll(static unit => !unit.IsSpirit);

    protected override void Act(ZORBattleObject unit)
    {
        var push = BattleSkillConfig.Config.knockbackProperties;
        unit.AnimPlayer.Play(eAniPrefix.hit, push.knockbackHitAniSpeed_);
        unit.Switch(false, held);
        unit.PlayKnockback(new(0, 0, -distance), time, push.knockbackThrustTween_);
        // The wait is as long as the push. A unit that dies meanwhile gets neither its tags nor
        // the idle animation back.
        Await(Then(GameSeconds(time), () =>
        {
            if (!UnitTags.IsAlive(unit)) return;
            unit.Switch(true, held);
            unit.AnimPlayer.Play(eAniPrefix.idle);
        }));
    }
}

public sealed class UnitAnimationAction : UnitAction
{
    public eAniPrefix ani;
    public int playCount = 1;
    public bool autoIdle = true, ignoreAnimationBlend;

    protected override void Act(ZORBattleObject unit) => Await(Play(unit));

    private IEnumerator Play(ZORBattleObject unit)
    {
        var player = unit.AnimPlayer;
        unit.Switch(false, ActorTag.EnableAttack);
        yield return null;
        // A Play that returns false ends the repeats, and a playCount of 0 plays nothing; a living
        // unit still gets its attack back below.
        for (int i = 0; i < playCount && UnitTags.IsAlive(unit) && player.Play(ani, isNotify: true, ignoreAnimationBlend); i++)
        {
            // A looping animation has no end to wait for, so its turns pass within one frame;
            // autoIdle must then be off, or idle replaces it at once.
            while (UnitTags.IsAlive(unit) && player.CurrentAniInfo is { Loop: false } now && now.AniType == ani && !player.IsAnimationEnd)
            {
                player.UpdateAnimationSpeed();
                yield return null;
            }
            // Another animation has taken over, so the remaining repeats are dropped.
            if (player.CurrentAniInfo.AniType != ani) break;
        }
        if (!UnitTags.IsAlive(unit)) yield break;
        unit.Switch(true, ActorTag.EnableAttack);
        if (autoIdle) player.Play(eAniPrefix.idle);
    }
}
