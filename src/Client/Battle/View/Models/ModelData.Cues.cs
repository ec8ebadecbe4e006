using BattleSystem;
using Host;
using Rendering;

// What a model shows at the events of its movements.
public partial class ModelData
{
    private const float LoopEffectFade = 0.25f, LineLingers = 0.5f;

    /// <summary>The flight of the camera around the model when it casts its ultimate skill.</summary>
    [Set] public string eventCameraClip_ = "ultimate";

    private readonly List<ZORGlint> loopEffects_ = [];
    private readonly List<LineEffect> lineEffects_ = [];

    /// <summary>A new movement with events has begun.</summary>
    public void NotifyPlayAnim() => StopLoopEffect();

    /// <summary>Every kind that its owner doesn't answer himself.</summary>
    public void OnClipEvent(ClipEvent evt)
    {
        switch (evt.effectType_)
        {
            case eEffectType.EffectOn: EffectOn(evt, null); break;
            case eEffectType.SoundOn: SoundOn(evt); break;
            case eEffectType.KnockbackPoint: PlayKnockback(evt.knockbackOffSet_, evt.knockbackTime_, evt.knockbackTween_); break;
            case eEffectType.CameraOn: CameraOn(evt); break;
            case eEffectType.JumpPoint: PlayJump(evt.knockbackOffSet_, evt.knockbackTime_); break;
            case eEffectType.JumpCameraPoint: PlayJumpCamera(); break;
            case eEffectType.TimeScaleOn: TimeScaleOn(evt); break;
            case eEffectType.AfterImgOn: AfterImgOn(evt); break;
            case eEffectType.StopLoopEffect: StopLoopEffect(); break;
            case eEffectType.StopLineEffect: StopLineEffect(); break;
            case eEffectType.OutlineStart: OutlineStart(evt); break;
            case eEffectType.OutlineStop: OutlineStop(); break;
            case eEffectType.Stealth: Stealth(evt); break;
        }
    }

    /// <param name="callback">Gets an effect that is channelled.</param>
    public void EffectOn(ClipEvent evt, Action<ZORGlint>? callback)
    {
        // Nobody threatens the player in the town.
        if (BattleObject == null && evt.prefabName_.EndsWith(StrokeEffects.Foe, StringComparison.Ordinal)) return;
        // In raids marked ground tells whom a blow reaches.
        if (evt.prefabName_.Contains(StrokeEffects.Quake, StringComparison.Ordinal) && BattleMode.IsRaid)
        {
            Stomp();
            return;
        }
        var glint = GlintManager.SpawnEffectByClipEvent(this, GetEffectScale(), evt);
        if (glint == null) return;
        var effect = glint.GetOrAddComponent<ZORGlint>();
        if (BattleObject == null) effect.Glint.SetLayer(SceneObject.Layer);
        else if (evt.prefabName_.StartsWith(StrokeEffects.Folder, StringComparison.Ordinal))
            glint.Striker = BattleObject;
        if (effect.Glint.lifeTime > 0) return;
        loopEffects_.Add(effect);
        if (evt.IsShowChannelingEffectInfo) callback?.Invoke(effect);
    }

    // The ground shakes under a great one's blow, and dust flies up around him.
    private void Stomp()
    {
        const float Strength = 0.8f, Pace = 6, Time = 0.45f;
        if (BattleObject == null || CameraManager.instance is not { } camera) return;
        camera.ShakeCamera(eCameraShakeType.XY, Strength, Pace, Time, ignoreOption: false);
        string dust = StrokeEffects.Named(StrokeEffects.Stomp, "white");
        GlintManager.SpawnAtFeet(this, dust, GetEffectScale());
    }

    public void StopLoopEffect()
    {
        foreach (var effect in loopEffects_)
            if (effect != null) effect.Glint.StopSmoothly(LoopEffectFade);
        loopEffects_.Clear();
    }

    public void LineEffectOn(ClipEvent evt, Action<LineEffect>? callback) =>
        LineEffectManager.instance!.DequeueObject<LineEffect>(
            evt.prefabName_,
            line =>
            {
                lineEffects_.Add(line);
                callback?.Invoke(line);
            }
        );

    public void StopLineEffect()
    {
        foreach (var line in lineEffects_)
            if (line != null) LineEffectManager.instance!.EnqueueObject(line, LineLingers);
        lineEffects_.Clear();
    }

    public void SoundOn(ClipEvent evt) =>
        CantorHelper.PlaySoundByClipEvent(evt, BattleObject != null ? this[eModelBone.Bip001_Spine].Position : default);

    /// <summary>An effect just in front of the lens.</summary>
    public void CameraOn(ClipEvent evt)
    {
        MakeCameraTag();
        if (this[eModelBone.Dummy_CameraTag].GetComponent<Camera>() is not { } camera) return;
        var onLens = evt.Copy();
        onLens.targetBone_ = eModelBone.Dummy_CameraTag;
        onLens.offSet_.Z += camera.Near;
        GlintManager.SpawnEffectByClipEvent(this, GetEffectScale(), onLens);
    }

    /// <summary>Outlines the model, except where casters get their rim from the darkened field.</summary>
    public void OutlineStart(ClipEvent evt)
    {
        if (DesignConfig.RenderingConfig.Config.isCasterRim_) return;
        new FlashElement
        {
            loop_ = evt.rimLoop_,
            color_ = evt.rimColor_,
            cycleTime_ = evt.rimCycleTime_,
            graph_ = evt.rimGraph_,
            thickness_ = evt.rimThickness_,
        }.Run(this);
    }

    public void OutlineStop() => FlashElement.DirectlyStop(this);

    public void TimeScaleOn(ClipEvent evt)
    {
        if (BattleObject != null) QelAniTimeEventManager.instance!.Add(BattleObject, evt.timeScale_, evt.timeScaleLifeTime_);
    }

    public void AfterImgOn(ClipEvent evt)
    {
        // Guests are many, and their images would look like more of them.
        if (BattleObject is { BattleActor: { Param: not null, IsGuest: true } }) return;
        if (usedMeshRenderer_ is [var first, ..])
            first
                .GetOrAddComponent<AfterImage>()
                .Play(evt.duration_, evt.interval_, evt.fadeTime_, evt.afRimColor_, evt.emissiveColor_, evt.scaleOffSet_);
    }

    public void Stealth(ClipEvent evt)
    {
        if (GetComponent<StealthUpdater>() != null) return;
        var stealth = new StealthElement
        {
            cycleTime_ = evt.stealthCycleTime_,
            fadeTime_ = evt.stealthFadeTime_,
            alpha_ = evt.stealthMinAlpha_,
        };
        SceneObject.AddComponent<StealthUpdater>().Run(stealth, this);
    }

    public void UltimateSkillStart()
    {
        if (BattleObject == null) QelDebug.LogError("[QEL] : ModelData : UltimateSkillStart : battle object is null");
        if (BattleObject == null || CutsceneCameraActorController.instance == null) return;
        // Time stands still while he presents himself, so a blow of this moment would stay before him.
        foreach (var passing in GetComponentsInChildren<Glint>())
            if (passing.lifeTime > 0) passing.DeActive(false);
        string light = StrokeEffects.Named(StrokeEffects.Limelight, BattleObject.Entrance);
        if (BattleObject.IsMyHero)
            GlintManager.SpawnAtFeet(this, light, follows: true);
        if (CameraManager.instance != null) CameraManager.instance.SetOrvaneWorking(false);
        CutsceneCameraActorController.instance.Play(BattleObject, CameraClip.Named(eventCameraClip_));
    }

    public void ChainLine(ClipEvent evt, IEnumerable<Transform> hits)
    {
        var chain = new SceneObject(Name + "_Chain", this[eModelBone.Dummy_Root].SceneObject)
        {
            Layer = SceneObject.Layer,
        }.AddComponent<ChainAgent>();
        (chain.typeChain_, chain.chainCount) = (evt.chainType_, evt.maxChainCount_);
        float modifyTime = evt.chainType_ is ChainEffect.ChainType.Lightning or ChainEffect.ChainType.LightningBolt
            ? evt.intervalTime_
            : evt.returnTime_;
        chain.RunChain(evt.chainWidth_, evt.arriveTime_, evt.lifeTime_, modifyTime, this, [.. hits], evt.chainColor_, evt.chainIntensity_);
    }

    public void CreateBattleEffects()
    {
        if (GetComponent<ModelEffect>() is { } own) own.ShowBattleEffects();
    }

    public void ReleaseEffects(float delay)
    {
        if (GetComponent<ModelEffect>() is { } own) own.ReleaseEffects(delay);
    }
}
