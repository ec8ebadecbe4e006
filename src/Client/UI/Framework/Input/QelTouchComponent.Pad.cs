/*
 * Adds the direction pad and the touch effects to the touch surface. Each frame OnFrame calls
 * ShowTouches, on the current instance only, and then MovePad, which turns the pad's axes into
 * calls of the move and stop callbacks. Timeline events switch the touch effects off and on
 * through ShowtouchEffect.
 */
using System.Numerics;
using Host;
using QelMessenger;
using QelNotify;
using QelNotify.Lobby;

public partial class QelTouchComponent
{
    /// <summary>The place in the order of drawing: above all windows.</summary>
    private const int EffectOrder = 32000;

    private bool isProcessDpad_;

    [Set] public VirtualJoystick? dpad_;

    /// <summary>Gets the direction in every frame in which the pad is held off its middle.</summary>
    public Action<Vector2>? onMoveDpad;
    public Action? onStopDpad;

    /// <summary>Touches are seen and heard.</summary>
    public bool ShowtouchEffect { get; set; } = true;

    public static void ShowDpad(bool isShow)
    {
        if (instance is { dpad_: { } pad } && pad != null) pad.SceneObject.SetActive(isShow);
        else QelDebug.LogWarning($"Can't ShowDpad because null : {isShow}");
    }

    public static bool IsActiveDpad() => instance is { dpad_: { } pad } && pad != null && pad.IsActiveAndEnabled;

    public static Vector2 GetDpadAxises() => IsActiveDpad() ? instance!.dpad_!.Axes : Vector2.Zero;

    protected override void OnStart()
    {
        // The pad stays hidden until ShowDpad(true) is called.
        if (dpad_ != null) dpad_.SceneObject.SetActive(false);
        TimeLineEvent.Regist(OnTimeLine);
    }

    protected override void OnDestroyed()
    {
        // Undoes the registration from OnStart, so that no timeline event reaches a destroyed
        // surface.
        TimeLineEvent.UnRegist(OnTimeLine);
        base.OnDestroyed();
    }

    // Nothing covers a cut scene.
    private void OnTimeLine(IMessenger message) => ShowtouchEffect = message is not TimeLineEvent { start_: true };

    private void MovePad()
    {
        if (onMoveDpad is null || dpad_ == null || !dpad_.IsActiveAndEnabled) return;
        var axes = dpad_.Axes;
        if (axes != Vector2.Zero)
        {
            isProcessDpad_ = true;
            onMoveDpad(axes);
        }
        else if (isProcessDpad_)
        {
            // Cleared before the callback, so the stop is told once for each movement and not in
            // every frame at rest.
            isProcessDpad_ = false;
            onStopDpad?.Invoke();
        }
    }

    private void ShowTouches()
    {
        var touches = Controls.Pointers;
        for (int i = 0; ShowtouchEffect && i < touches.Count; i++)
        {
            // A finger that stays down is listed in later frames too; only its first phase may
            // sound and glint.
            if (touches[i].Phase != PointerPhase.Began) continue;
            QelUISoundPlayer.PlaySound(eUISound.TouchBegin, false);
            // The sound needs no pool, but the effect does.
            if (Pool.PoolAgent.GetPool(Pool.PoolItem.Type.UI) != null) ShowTouch(touches[i].Position);
        }
        // Stands outside the loop, so the end of the first touch is broadcast even while the
        // effects are off.
        if (touches.Count > 0 && touches[0].Phase == PointerPhase.Ended) TouchEvent.TempInstance.BroadCast();
    }

    private void ShowTouch(Vector2 at)
    {
        GlintManager.GetGlintOnSortingOrderFromResources(
            true,
            GlintManager.eEffectTag.Touch,
            EffectOrder,
            Transform,
            out var effect,
            reuse: true
        );
        if (effect == null) return;
        // The touch comes in screen coordinates and has to be converted into those of this
        // rectangle.
        effect.transform.LocalPosition = new(((UIRect)Transform).FromScreen(at), 0);
        // Hands the effect back to the pool once its lifetime is over.
        Pool.PoolHelper.SetWillDespawn(effect.gameObject, effect.Glint.lifeTime);
    }
}
