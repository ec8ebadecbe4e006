using DesignConfig;
using Host;

namespace Rendering;

public static partial class RenderManager
{
    private const float GuestsShare = 0.35f;

    /// <summary>The element isn't kept, so the caller may fill it again for the next hit.</summary>
    public static void ApplyHitEffect(ModelData? collide, RenderElement? element)
    {
        if (collide == null) QelDebug.Log("Failed, void ApplyHitEffect() - collide is null");
        if (collide == null || element is not HitElement hit) return;
        if (RenderingConfig.Config.hitElement_.GetHitMethodType((int)hit.methodType_) is { } method)
            HitElement.DirectlyRun(collide, hit, method);
        else
            QelDebug.Log("Failed, void ApplyHitEffect() - methodType is null");
    }

    /// <summary>A scene need not have a light of its own for units.</summary>
    public static void ApplyFillLight(ModelData actor)
    {
        if (FillLightAgent.Current != null) FillLightAgent.Current.ApplyEffect(actor);
    }

    public static void ApplyDisslove(ModelData actor, Action? callback, float cycleTime, float delayTime, bool puffs = false) =>
        new DissolveElement
        {
            cyleTime_ = cycleTime,
            delayTime_ = delayTime,
            puffs_ = puffs,
            ramp_ = RenderingConfig.Config.dissloveElement_.ramp_,
        }.Run(actor, callback);

    /// <summary>The outline that tells one party of heroes from the other.</summary>
    public static void ShowSide(ModelData actor, Color? color)
    {
        foreach (var body in actor.usedMeshRenderer_) body.SideColor = color;
    }

    /// <summary>The rim that marks the target of a skill.</summary>
    public static void SwitchRimLight(Renderer body, bool isOn)
    {
        ShaderConstant.Clear(body, ShaderConstant.Type.RimThickness);
        if (!isOn) return;
        ShaderConstant.SetColor(body, ShaderConstant.Type.RimColor, RenderingConfig.Config.hitElement_.targetColor_);
        ShaderConstant.SetFloat(body, ShaderConstant.Type.RimThickness, RenderingConfig.Config.hitElement_.targetThickness_);
    }

    /// <summary>A unit comes from its pool without the lights of its last life.</summary>
    public static void StopHitAndRim(Component unit)
    {
        foreach (var hit in unit.GetComponentsInChildren<HitUpdator>(includeInactive: true)) hit.Stop();
        foreach (var rim in unit.GetComponentsInChildren<RimUpdater>(includeInactive: true)) rim.Stop();
        foreach (var body in unit.GetComponentsInChildren<ModelRenderer>(includeInactive: true))
        {
            SwitchRimLight(body, false);
            body.Lifted = false;
        }
    }

    /// <summary>A unit that has faded out of the picture is back at once.</summary>
    public static void StopFade(ModelData? actor)
    {
        if (actor != null && actor.GetComponent<CharacterFadeUpdater>() is { } fade) fade.Stop();
    }

    /// <summary>The model stands in front of the darkened field.</summary>
    public static void ChangeLayer(ModelData actor) => Lift(actor, true);

    public static void RecoveryLayer(ModelData actor) => Lift(actor, false);

    public static void SetSeeThrough(ModelData actor, float opacity)
    {
        foreach (var body in actor.usedMeshRenderer_)
        {
            if (opacity < 1) ShaderConstant.SetFloat(body, ShaderConstant.Type.AlphablendFactor, opacity);
            else ShaderConstant.Clear(body, ShaderConstant.Type.AlphablendFactor);
        }
    }

    /// <summary>What kind of shadow it is follows from the quality: a dark spot, or his shape as well.</summary>
    public static void AddActorShadow(ModelData? actor) => CastShadow(actor, true);

    public static void RemoveActorShadow(ModelData? actor) => CastShadow(actor, false);

    /// <summary>The colour with which an effect is dimmed while the field is dark and its caster isn't in front of it.</summary>
    public static Color CalcColor(Glint effect)
    {
        if (IsOfGuest(effect)) return Color.White.WithAlpha(GuestsShare);
        if (
            effect.caster_ == null
            || effect.caster_.ignoreDarkEffect_
            || CameraManager.instance == null
            || !CameraManager.instance.isDarkScene
        )
            return Color.White;
        float left = RenderingConfig.Config.darkEffectFactor_ * (effect.isProjectile_ ? 1 : 0.7f);
        return Color.Lerp(SkillFadeColour, Color.White, left) with { A = 1 };
    }

    // Where parties fight side by side, only the player's own effects are in full colours.
    private static bool IsOfGuest(Glint effect) =>
        (effect.caster_ != null ? effect.caster_.BattleObject : effect.battleObject_)
            is { BattleActor: { Param: not null, IsGuest: true } };

    private static void Lift(ModelData actor, bool lifted)
    {
        actor.ignoreDarkEffect_ = lifted;
        foreach (var body in actor.usedMeshRenderer_) body.Lifted = lifted;
    }

    private static void CastShadow(ModelData? actor, bool casts)
    {
        if (actor == null) return;
        foreach (var body in actor.usedMeshRenderer_)
            if (body != null) body.CastsShadow = casts;
    }
}
