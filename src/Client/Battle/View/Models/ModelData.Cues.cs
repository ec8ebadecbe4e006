using System.Numerics;
using Host;

// What a model shows at the events of its movements.
public partial class ModelData
{
    private const string Missing = "effects, sounds and jumps of a model's movements";

    public bool StopJumpCoroutine { private get; set; }

    /// <summary>A new movement with events has begun.</summary>
    public void NotifyPlayAnim(eAniPrefix aniType) => StopLoopEffect();

    [Pending(Missing)]
    public void StopLoopEffect(ClipEvent? evt = null) => Pending.Note();

    [Pending(Missing)]
    public void OutlineStop(ClipEvent? evt) => Pending.Note();

    public void UltimateSkillStart(ClipEvent? evt)
    {
        if (BattleObject == null) QelDebug.LogError("[QEL] : ModelData : UltimateSkillStart : battle object is null");
        else if (CutsceneCameraActorController.instance != null) CutsceneCameraActorController.instance.Play(BattleObject, CameraClip.Named("ultimate"));
    }

    [Pending(Missing)]
    public void UltimateSkillEnd(ClipEvent? evt) => Pending.Note();

    /// <summary>Every kind that its owner doesn't answer himself.</summary>
    [Pending(Missing)]
    public void OnClipEvent(ClipEvent evt) => Pending.Note();

    public void EffectOn(ClipEvent evt, Action<ZORGlint>? callback) => GlintManager.SpawnEffectByClipEvent(this, GetEffectScale(), evt, callback);

    [Pending(Missing)]
    public void LineEffectOn(ClipEvent evt, Action<LineEffect>? callback) => Pending.Note();

    [Pending(Missing)]
    public void PlayKnockback(Vector3 offset, float time, EaseType easing) => Pending.Note();

    [Pending(Missing)]
    public void PlayJump(Vector3 offset, float time) => Pending.Note();

    [Pending(Missing)]
    public void PlayJumpCamera(Vector3 offset, float time) => Pending.Note();

    [Pending("effects that belong to a model")]
    public void CreateBattleEffects() => Pending.Note();

    [Pending("effects that belong to a model")]
    public void ReleaseEffects(float delay) => Pending.Note();
}
