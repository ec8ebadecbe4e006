using System.Numerics;
using Host;
using Pool;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <remarks>What is seen of a hit. Effects with a lifetime go back by themselves; a looping one is handed to the caller, who gives it
/// back.</remarks>
public static partial class ConditionUtil
{
    /// <summary>Seconds after which a looping effect that nobody keeps is gone.</summary>
    private const float UnownedFade = 1;

    // How large a plain blow is drawn on a raid's boss, as a share of the size of a skill.
    private const float PlainBlow = 0.6f;

    private const string GreatBlow = "effect/burst_", Fire = "fire", Flames = "flame_fire";

    public static SkillResultTable? ResultOf(SkillHitTable hit, int slot) =>
        slot switch
        {
            0 => hit.AddSkillResult1,
            1 => hit.AddSkillResult2,
            2 => hit.AddSkillResult3,
            _ => hit.AddSkillResult4,
        }
            is > 0
                and int index
            ? SkillResultTable.table_.FindData(index)
            : null;

    public static eModelBone GetModelBone(EffectBone effectBone) => effectBone switch
    {
        EffectBone.NameTag => eModelBone.Dummy_NameTag_New,
        EffectBone.Eff1 => eModelBone.Dummy_Eff1,
        EffectBone.Eff2 => eModelBone.Dummy_Eff2,
        EffectBone.Eff3 => eModelBone.Dummy_Eff3,
        EffectBone.Head => eModelBone.Bip001_Head,
        EffectBone.Spine => eModelBone.Bip001_Spine,
        EffectBone.Spine1 => eModelBone.Bip001_Spine1,
        EffectBone.R_Foot => eModelBone.Bip001_R_Foot,
        EffectBone.L_Foot => eModelBone.Bip001_L_Foot,
        EffectBone.Prop1 => eModelBone.Bip001_Prop1,
        EffectBone.Prop2 => eModelBone.Bip001_Prop2,
        EffectBone.R_Hand => eModelBone.Bip001_R_Hand,
        EffectBone.L_Hand => eModelBone.Bip001_L_Hand,
        EffectBone.GroundTag => eModelBone.Dummy_GroundTag,
        EffectBone.NonRotSpine => eModelBone.Dummy_NonRotSpine,
        _ => eModelBone.Dummy_Root,
    };

    public static string? GetOverTimeHitEffect(SkillResultTable? result) => result?.eImageFont switch
    {
        ImageFont.Burn => GlintManager.GetEffectTag(GlintManager.eEffectTag.BurnDamage),
        ImageFont.Poison => GlintManager.GetEffectTag(GlintManager.eEffectTag.PoisonDamage),
        ImageFont.Bleeding => GlintManager.GetEffectTag(GlintManager.eEffectTag.BleedingDamage),
        ImageFont.Healing => GlintManager.GetEffectTag(GlintManager.eEffectTag.Healing),
        _ => null,
    };

    /// <summary>What a condition shows on its unit, which carries it along.</summary>
    /// <param name="by">Whose help it shows, if it is over at once: it is quiet while another one leads.</param>
    public static ZORGlint? DequeueSkillEffect(BattleActor actor, SkillResultTable? result, int by = -1)
    {
        var effect = BattleMode.IsRaid && actor.IsGuest ? null : Take(result?.Effect);
        if (effect == null) return null;
        // An effect before a giant isn't attached to him: it would turn with him when he is drawn with his face to the camera.
        bool isBeforeGiant = IsBeforeGiant(actor, result!);
        Prepare(effect, actor, result!, isAttach: !isBeforeGiant);
        if (effect.Glint.lifeTime > 0 && by > 0 && BattleActorAgent.FindActor(by) is { } helper) effect.Glint.Striker = helper.Agent;
        var lasting = Play(effect, actor, 0);
        if (isBeforeGiant) FootEffects.PlaceBefore(effect, actor.Agent);
        return lasting;
    }

    /// <summary>What a blow leaves on whom it strikes, on the side that faces the caster.</summary>
    /// <param name="caster">None for what only goes with the blow.</param>
    public static void DequeueBlowEffect(BattleActor actor, SkillResultTable? result, float angle, BattleActor? caster, bool isPlain)
    {
        // Where parties fight side by side, blows at the others would hide the player's own heroes.
        bool isOfOthers = actor.IsGuest || isPlain && actor.IsOfOtherParty
            || caster is { IsGuest: true } && actor.IsTeam(BattleActor.Team.Enemy);
        var effect = BattleMode.IsRaid && isOfOthers ? null : Take(LookOf(result?.Effect, caster));
        if (effect == null) return;
        if (isPlain) effect.Glint.SetHitEffect();
        Prepare(effect, actor, result!, isAttach: false);
        bool isAtSide = caster != null && GetModelBone(result!.eEffectBone) != eModelBone.Dummy_Root;
        if (isAtSide)
            effect.transform.Position = actor.Agent.ModelData.CharCollider.WorldBounds.ClosestPoint(caster!.Agent.ModelData.GetHitPoint());
        if (isAtSide && isPlain) actor.Agent.ShowBlow(effect.Glint, caster!.Agent);
        else if (!isPlain && caster != null) effect.Glint.Striker = caster.Agent;
        EnqueueSkillEffect(Play(effect, actor, angle), UnownedFade);
        if (isAtSide && BattleMode.IsRaid && FootEffects.Suit(actor.Agent))
            effect.Glint.SetWorldScale(FootEffects.SizeOfHead(actor.Agent) * (isPlain ? PlainBlow : 1));
        if (caster == null && IsBeforeGiant(actor, result!)) FootEffects.PlaceBefore(effect, actor.Agent);
    }

    private static bool IsBeforeGiant(BattleActor actor, SkillResultTable result) =>
        result.eEffectBone is EffectBone.Spine or EffectBone.Spine1 && FootEffects.Suit(actor.Agent);

    private static void Prepare(ZORGlint effect, BattleActor actor, SkillResultTable result, bool isAttach)
    {
        effect.Glint.SetNotCheckEffectCount(result);
        effect.Glint.caster_ = actor.Agent.ModelData;
        PutOn(effect, actor, GetModelBone(result.eEffectBone), isAttach);
    }

    // A creature's great blow breaks the ground and throws up what the creature consists of, or fire alone.
    private static string? LookOf(string? effect, BattleActor? caster) =>
        effect != null
        && effect.StartsWith(GreatBlow, StringComparison.Ordinal)
        && caster is { Agent: BattleMonster { ModelData.matter_: { Length: > 0 } matter } }
            ? $"{ProjectileTemplates.Shots}{(effect.EndsWith(Fire, StringComparison.Ordinal) ? Flames : matter)}_{ProjectileTemplates.Slam}"
            : effect;

    public static ZORGlint? DequeueSkillEffect(string? effectName, Vector3 position, Quaternion rotation)
    {
        var effect = Take(effectName);
        if (effect == null) return null;
        (effect.transform.Position, effect.transform.Rotation) = (position, rotation);
        return Play(effect, (int)eLayer.BattleEffect);
    }

    /// <summary>Answers with the effect, also with one that goes back by itself.</summary>
    public static ZORGlint? DequeueSkillEffect(BattleActor actor, string? effectName, eModelBone attackBone)
    {
        var effect = BattleMode.IsRaid && actor.IsGuest ? null : Take(effectName);
        if (effect == null) return null;
        effect.Glint.caster_ = actor.Agent.ModelData;
        PutOn(effect, actor, attackBone, true);
        Play(effect, actor, 0);
        return effect;
    }

    /// <summary>For whoever shows a hit's results once and keeps nothing of them.</summary>
    public static void DequeueSkillEffects(BattleActor actor, SkillHitTable hit, int by = -1)
    {
        for (int slot = 0; slot < ConditionHitEffect.MaxResult; slot++) ShowResultOnce(actor, ResultOf(hit, slot), by);
    }

    public static void ShowResultOnce(BattleActor actor, SkillResultTable? result, int by = -1) =>
        EnqueueSkillEffect(DequeueSkillEffect(actor, result, by), UnownedFade);

    public static ZORGlint? DequeueSkillExtraEffect(BattleActor actor, SkillResultTable? result, float angle, bool isAttach)
    {
        var effect = Take(result?.ExtraEffect);
        if (effect == null) return null;
        PutOn(effect, actor, GetModelBone(result!.eExtraEffectBone), isAttach);
        return Play(effect, actor, angle);
    }

    public static void SpawnDeathEffect(BattleActor actor, SkillResultTable? result)
    {
        var effect = Take(result?.DeathEffect);
        if (effect == null) return;
        PutOn(effect, actor, eModelBone.Dummy_Root, false);
        effect.Glint.SetScaleCustom(1);
        effect.Glint.battleObject_ = actor.Agent;
        EnqueueSkillEffect(Play(effect, actor.Agent.gameObject.Layer), 0);
    }

    /// <param name="time">Seconds over which it fades first.</param>
    public static void EnqueueSkillEffect(ZORGlint? effect, float time)
    {
        if (effect == null || GlintManager.instance == null) return;
        if (time <= 0)
        {
            PoolAgent.Despawn(effect.transform, false);
            return;
        }
        effect.Glint.StopSmoothly(time);
        PoolHelper.SetWillDespawn(effect.gameObject, time);
    }

    private static ZORGlint? Take(string? path)
    {
        var spawned = string.IsNullOrEmpty(path) ? null : PoolAgent.Spawn(PoolItem.Type.Effect, path, false);
        if (spawned == null) return null;

        // An effect is counted against the limits when it appears, and by then it must know whose it is.
        spawned.SceneObject.SetActive(false);
        return spawned.GetOrAddComponent<ZORGlint>();
    }

    private static void PutOn(ZORGlint effect, BattleActor actor, eModelBone boneName, bool isAttach)
    {
        var bone = actor.Agent.ModelData[boneName];
        if (isAttach) effect.transform.SetParent(bone, true);
        (effect.transform.Position, effect.transform.Rotation) = (bone.Position, bone.Rotation);
    }

    private static ZORGlint? Play(ZORGlint effect, BattleActor actor, float angle)
    {
        var unit = actor.Agent;
        if (angle != 0) effect.transform.LocalAngles = effect.transform.LocalAngles with { Y = CameraYaw + angle };
        effect.Glint.SetWorldScale(unit.EffectScale * unit.ModelData.forceGlintScale_);
        effect.Glint.battleObject_ = unit;
        return Play(effect, unit.gameObject.Layer);
    }

    private static ZORGlint? Play(ZORGlint effect, int layer)
    {
        effect.Glint.Active();
        effect.SetLayerRecursively(layer);
        if (effect.Glint.lifeTime <= 0) return effect;
        PoolHelper.SetWillDespawn(effect.gameObject, effect.Glint.lifeTime);
        return null;
    }
}
