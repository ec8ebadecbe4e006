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

    /// <param name="casterGuid">Above 0, the effect lies on the side of the body that faces this unit, unless it stands on the
    /// ground.</param>
    /// <param name="by">Whose help it shows, if it is over at once: it is quiet while another one leads.</param>
    public static ZORGlint? DequeueSkillEffect(
        BattleActor actor,
        SkillResultTable? result,
        float angle,
        int casterGuid,
        bool isAttach,
        bool isHitEffect,
        int by = -1
    )
    {
        // Where parties fight side by side, blows at the others would hide the player's own heroes.
        if (BattleMode.IsRaid && (isHitEffect && actor.IsOfOtherParty || IsBlowOfOthers(actor, casterGuid)))
            return null;
        var effect = Take(LookOf(result?.Effect, casterGuid));
        if (effect == null) return null;
        if (isHitEffect) effect.Glint.SetHitEffect();
        effect.Glint.SetNotCheckEffectCount(result!);
        var bone = GetModelBone(result!.eEffectBone);
        // An effect before a giant isn't attached to him: it would turn with him when he is drawn with his face to the camera.
        bool isBeforeGiant =
            casterGuid <= 0 && bone is (eModelBone.Bip001_Spine or eModelBone.Bip001_Spine1) && FootEffects.Suit(actor.Agent);
        PutOn(effect, actor, bone, isAttach && !isBeforeGiant);
        var caster = casterGuid > 0 && bone != eModelBone.Dummy_Root ? BattleActorAgent.FindActor(casterGuid) : null;
        if (caster != null)
            effect.transform.Position = actor.Agent.ModelData.CharCollider.WorldBounds.ClosestPoint(caster.Agent.ModelData.GetHitPoint());
        effect.Glint.caster_ = actor.Agent.ModelData;
        // What a skill leaves is quiet as soon as another one leads.
        int owner = isAttach ? by : casterGuid;
        bool isShort = !isAttach || effect.Glint.lifeTime > 0;
        if (!isHitEffect && isShort && owner > 0 && BattleActorAgent.FindActor(owner) is { } whose)
            effect.Glint.Striker = whose.Agent;
        if (isHitEffect && caster != null) actor.Agent.ShowBlow(effect.Glint, caster.Agent);
        var lasting = Play(effect, actor, angle);
        if (caster != null && BattleMode.IsRaid && FootEffects.Suit(actor.Agent))
            effect.Glint.SetWorldScale(FootEffects.SizeOfHead(actor.Agent) * (isHitEffect ? PlainBlow : 1));
        if (isBeforeGiant) FootEffects.PlaceBefore(effect, actor.Agent);
        return lasting;
    }

    // A creature's great blow breaks the ground and throws up what the creature consists of, or fire alone.
    private static string? LookOf(string? effect, int casterGuid) =>
        effect != null
        && effect.StartsWith(GreatBlow, StringComparison.Ordinal)
        && casterGuid > 0
        && BattleActorAgent.FindActor(casterGuid) is { Agent: BattleMonster { ModelData.matter_: { Length: > 0 } matter } }
            ? $"{ProjectileTemplates.Shots}{(effect.EndsWith(Fire, StringComparison.Ordinal) ? Flames : matter)}_{ProjectileTemplates.Slam}"
            : effect;

    private static bool IsBlowOfOthers(BattleActor target, int casterGuid) =>
        target.IsGuest
        || casterGuid > 0 && target.IsTeam(BattleActor.Team.Enemy) && BattleActorAgent.FindActor(casterGuid) is { IsGuest: true };

    public static ZORGlint? DequeueSkillEffect(string? effectName, Vector3 position, Quaternion rotation)
    {
        var effect = Take(effectName);
        if (effect == null) return null;
        (effect.transform.Position, effect.transform.Rotation) = (position, rotation);
        return Play(effect, (int)eLayer.BattleEffect);
    }

    /// <summary>Answers with the effect, also with one that goes back by itself.</summary>
    public static ZORGlint? DequeueSkillEffect(
        BattleActor actor,
        string? effectName,
        eModelBone attackBone,
        float angle,
        int casterGuid,
        bool isAttach
    )
    {
        var effect = BattleMode.IsRaid && actor.IsGuest ? null : Take(effectName);
        if (effect == null) return null;
        effect.Glint.caster_ = actor.Agent.ModelData;
        PutOn(effect, actor, attackBone, isAttach);
        var caster = casterGuid > 0 ? BattleActorAgent.FindActor(casterGuid) : null;
        if (caster != null)
        {
            float reach = actor.Agent.Radius * actor.Agent.Radius * 0.5f;
            var towardsCaster = Vectors.MoveTowards(effect.transform.Position, caster.Agent.ModelData[eModelBone.Bip001].Position, reach);
            effect.transform.Position = towardsCaster + reach * Dice.InsideSphere();
        }
        Play(effect, actor, angle);
        return effect;
    }

    public static void DequeueSkillEffects(
        BattleActor actor,
        List<ZORGlint>? list,
        SkillHitTable hit,
        float angle,
        int casterGuid,
        bool isAttach,
        bool isHitEffect,
        int by = -1
    )
    {
        for (int slot = 0; slot < ConditionHitEffect.MaxResult; slot++)
        {
            var looping = DequeueSkillEffect(
                actor,
                ResultOf(hit, slot),
                slot == 0 ? angle : 0,
                slot == 0 ? casterGuid : -1,
                isAttach,
                isHitEffect,
                by
            );
            if (looping != null && list != null) list.Add(looping);
            else EnqueueSkillEffect(looping, UnownedFade);
        }
    }

    /// <summary>For whoever shows a result once and keeps nothing of it.</summary>
    public static void ShowResultOnce(BattleActor actor, SkillResultTable? result) =>
        EnqueueSkillEffect(DequeueSkillEffect(actor, result, 0, -1, isAttach: true, isHitEffect: false), UnownedFade);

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

    public static void EnqueueSkillEffect(BattleActor actor, ZORGlint? effect, float time) => EnqueueSkillEffect(effect, time);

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
