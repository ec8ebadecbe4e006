using System.Collections;
using Host;

namespace Ripple;

/// <summary>
/// Gives a button or toggle an answer to being pressed: a shape grows out of it, the button itself moves,
/// and what it does waits until that has been seen. Its parts are switched on one by one.
/// </summary>
public partial class uRipple : Component
{
    public const string rippleName_ = "Ripple";
    public const int canvasTop_ = 30000;

    [Set] public eModuleEnable moduleEnable_;

    /// <summary>What moves and what is clicked, where it isn't this object.</summary>
    [Set] public SceneObject? motionTarget_;
    [Set] public SceneObject? clickableObj_;

    /// <summary>Runs when it is switched on instead of when it is clicked, and switches itself off at the end.</summary>
    [Set] public bool playOnEnable_;
    [Set] public bool disableAtCompletion_;

    /// <summary>No touch is taken while it runs.</summary>
    [Set] public bool uiBlock_ = true;
    [Set] public UIEvent OnStart_ = new();
    [Set] public UIEvent OnComplate_ = new();
    [Set] public DelayClickModule delayClickData_;
    [Set] public MainModule mainData_;
    [Set] public RippleModule rippleData_;
    [Set] public AlphaModule rippleAlphaData_;
    [Set] public RippleModule subRippleData_;
    [Set] public AlphaModule subRippleAlphaData_;

    private readonly Queue<PointerEvent?> OnClickRippleQ_ = new(), OnEndRippleQ_ = new();
    private Action<PointerEvent?>? startEvent_, delayClickEvent_;
    private Action<PointerEvent?, int>? endEvent_;
    private float delayClick_, delayEndRipple_;
    private bool isBlocking;

    private bool Has(eModuleEnable module) => (moduleEnable_ & module) != 0;

    public void OnPointerClick(PointerEvent? eventData)
    {
        if (!IsActiveAndEnabled) return;
        if (rippleDelayClickModuleImpl_ != null) HeldClick.Pass(rippleDelayClickModuleImpl_, eventData);
        Begin(eventData);
        OnClickRippleQ_.Enqueue(eventData);
        StartTask(CoDelayClick());
        StartTask(CoEnd(eventData, null));
    }

    public void Action() => Action(null);

    /// <summary>Runs without a click; the callback gets the number of runs that go on.</summary>
    public void Action(Action<int>? callback)
    {
        if (!IsActiveAndEnabled) return;
        Begin(null);
        StartTask(CoEnd(null, callback));
    }

    private void Begin(PointerEvent? eventData)
    {
        if (Has(eModuleEnable.EnableAction) && uiBlock_ && !isBlocking)
        {
            isBlocking = true;
            UIBlocking.On(false);
        }
        if (Has(eModuleEnable.Event)) OnStart_.Invoke();
        startEvent_?.Invoke(eventData);
    }

    private IEnumerator CoDelayClick()
    {
        if (delayClick_ > 0) yield return new WaitSeconds(delayClick_);
        if (OnClickRippleQ_.TryDequeue(out var clicked)) delayClickEvent_?.Invoke(clicked);
    }

    private IEnumerator CoEnd(PointerEvent? eventData, Action<int>? callback)
    {
        OnEndRippleQ_.Enqueue(eventData);
        yield return new WaitSeconds(delayEndRipple_);
        OnEndRippleQ_.TryDequeue(out _);
        int left = OnEndRippleQ_.Count;
        endEvent_?.Invoke(eventData, left);
        callback?.Invoke(left);
        if (left > 0) yield break;
        if (Has(eModuleEnable.Event)) OnComplate_.Invoke();
        Unblock();
        if (Has(eModuleEnable.EnableAction) && disableAtCompletion_) Enabled = false;
    }

    private void Unblock()
    {
        if (!isBlocking) return;
        isBlocking = false;
        UIBlocking.Off();
    }

    public void CopyEnableAction(uRipple other)
    {
        if (Take(other, eModuleEnable.EnableAction))
            (playOnEnable_, disableAtCompletion_) = (other.playOnEnable_, other.disableAtCompletion_);
    }

    public void CopyClick(uRipple other)
    {
        if (Take(other, eModuleEnable.Click)) delayClickData_ = other.delayClickData_;
    }

    public void CopyMain(uRipple other)
    {
        if (Take(other, eModuleEnable.Main)) mainData_ = other.mainData_;
    }

    public void CopyRipple(uRipple other)
    {
        if (Take(other, eModuleEnable.Ripple)) (rippleData_, rippleAlphaData_) = (other.rippleData_, other.rippleAlphaData_);
    }

    public void CopySubRipple(uRipple other)
    {
        if (Take(other, eModuleEnable.SubRipple)) (subRippleData_, subRippleAlphaData_) = (other.subRippleData_, other.subRippleAlphaData_);
    }

    private bool Take(uRipple other, eModuleEnable module)
    {
        if (!other.Has(module)) return false;
        moduleEnable_ |= module;
        return true;
    }
}
