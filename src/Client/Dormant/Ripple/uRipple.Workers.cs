/*
 * Creates the workers of a ripple and ties them to its events. Init adds them to the objects that
 * move and are clicked, and Relese destroys them. OnEnabled works out the times and then
 * subscribes the workers of the modules in use to startEvent_, delayClickEvent_ and endEvent_,
 * which the click handling of uRipple raises. OnDisabled finishes what is still queued and clears
 * these events. Init has to run before OnEnabled, because Connect takes the workers as present.
 */
using Host;

namespace Ripple;

// Each part is the work of a component on the button.
public partial class uRipple
{
    private uRippleMainImpl? rippleMainImpl_;
    private uRippleMaskImpl? rippleMaskImpl_;
    private uRippleCreateImpl[] createImpls_ = [];
    private uRippleDelayClickModuleImpl? rippleDelayClickModuleImpl_;
    private uRippleClicktransferor? rippleClicktransferor_;

    protected override void OnCreated() => Init();

    protected override void OnDestroyed() => Relese();

    public void Init()
    {
        // The other object counts only when the Target module is on and the object is set;
        // otherwise this object is used.
        var target = Has(eModuleEnable.Target) && motionTarget_ != null ? motionTarget_ : SceneObject;
        var clickable = Has(eModuleEnable.Target) && clickableObj_ != null ? clickableObj_ : SceneObject;
        rippleMainImpl_ = target.AddComponent<uRippleMainImpl>();
        rippleMaskImpl_ = target.AddComponent<uRippleMaskImpl>();
        // The first serves the ripple and the second the sub ripple. Both are added whatever
        // modules are on, and Connect decides which of them work.
        createImpls_ = [target.AddComponent<uRippleCreateImpl>(), target.AddComponent<uRippleCreateImpl>()];
        rippleDelayClickModuleImpl_ = clickable.AddComponent<uRippleDelayClickModuleImpl>();
        // A ripple that plays on enabling gets no click forwarding.
        if (playOnEnable_) return;
        rippleClicktransferor_ = clickable.AddComponent<uRippleClicktransferor>();
        rippleClicktransferor_.OnClickPointerFunc = OnPointerClick;
    }

    public void Relese()
    {
        foreach (
            var worker in (Component?[])
                [rippleMainImpl_, rippleMaskImpl_, .. createImpls_, rippleDelayClickModuleImpl_, rippleClicktransferor_]
        )
            DestroyNow(worker);
        createImpls_ = [];
    }

    /// <summary>After the settings have changed.</summary>
    public void Represh()
    {
        // Disabling first lets the old workers finish and put the button back before they are
        // destroyed. The component ends up enabled even if it was disabled before.
        Enabled = false;
        Relese();
        Init();
        Enabled = true;
    }

    protected override void OnEnabled()
    {
        // This must come before Connect, which hands the workers copies of these structs; a time
        // set later would not reach them.
        rippleData_.maxRippleTime_ = subRippleData_.maxRippleTime_ = delayEndRipple_ = LongestTime();
        delayClick_ = Has(eModuleEnable.Click) ? delayClickData_.clickTime_ : 0;
        Connect();
        if (Has(eModuleEnable.EnableAction) && playOnEnable_) Action();
    }

    protected override void OnDisabled()
    {
        // Stopped tasks can no longer empty the queues or lift the block, so both are done here.
        StopAllTasks();
        Unblock();
        // What was clicked is done now, and the button finds its rest.
        while (OnClickRippleQ_.TryDequeue(out var clicked)) delayClickEvent_?.Invoke(clicked);
        while (OnEndRippleQ_.TryDequeue(out var ended)) endEvent_?.Invoke(ended, 0);
        // Cleared only after the queues have used them, and so that the next OnEnabled doesn't
        // subscribe the workers twice.
        startEvent_ = delayClickEvent_ = null;
        endEvent_ = null;
    }

    private void Connect()
    {
        // The ripple's mask setting wins over the sub ripple's when both are on.
        var masked =
            Has(eModuleEnable.Ripple) ? rippleData_.maskType_
            : Has(eModuleEnable.SubRipple) ? subRippleData_.maskType_
            : eMaskType.NoMask;
        if (masked == eMaskType.UseButtonMask)
        {
            startEvent_ += rippleMaskImpl_!.OnStart;
            endEvent_ += rippleMaskImpl_.OnEnd;
        }
        if (Has(eModuleEnable.Click))
        {
            rippleDelayClickModuleImpl_!.Init(delayClickData_.actionType_ == eActionType.Once);
            startEvent_ += rippleDelayClickModuleImpl_.OnStart;
            endEvent_ += rippleDelayClickModuleImpl_.OnEnd;
            // With notClick_ the worker still follows start and end, but the held click is never
            // let go by it.
            if (!delayClickData_.notClick_) delayClickEvent_ += rippleDelayClickModuleImpl_.OnDelayClick;
        }
        if (Has(eModuleEnable.Main))
        {
            rippleMainImpl_!.Init(mainData_);
            startEvent_ += rippleMainImpl_.OnStart;
            endEvent_ += rippleMainImpl_.OnEnd;
        }
        if (Has(eModuleEnable.Ripple)) Connect(createImpls_[0], rippleData_, rippleAlphaData_);
        if (Has(eModuleEnable.SubRipple)) Connect(createImpls_[1], subRippleData_, subRippleAlphaData_);
    }

    private void Connect(uRippleCreateImpl worker, RippleModule ripple, AlphaModule alpha)
    {
        worker.Init(ripple, alpha);
        startEvent_ += worker.OnStart;
        endEvent_ += worker.OnEnd;
    }

    /// <summary>
    /// The slowest module in use decides. Main with 0.1 + 0.3, a ripple with 0.5 + 0.2 for hiding
    /// and a click at 0.3 give 0.7 seconds.
    /// </summary>
    private float LongestTime()
    {
        float longest = 0;
        if (Has(eModuleEnable.Main)) longest = MathF.Max(longest, mainData_.deleyTime_ + mainData_.actionTime_);
        if (Has(eModuleEnable.Ripple)) longest = MathF.Max(longest, TimeOf(rippleData_, rippleAlphaData_));
        if (Has(eModuleEnable.SubRipple)) longest = MathF.Max(longest, TimeOf(subRippleData_, subRippleAlphaData_));
        if (Has(eModuleEnable.Click)) longest = MathF.Max(longest, delayClickData_.clickTime_);
        return longest;
    }

    /// <summary>
    /// Hiding time counts only with alpha enabled, since uRippleChild skips the fade otherwise.
    /// </summary>
    private static float TimeOf(RippleModule ripple, AlphaModule alpha) =>
        ripple.deleyTime_ + ripple.rippleTime_ + (alpha.enabled_ ? alpha.rippleHideTime_ : 0);
}
