/*
 * Keeps an on/off state, shows it by switching a mark's object, and lets a ToggleGroup hold
 * several toggles to one choice. Clicks, IsOn and SetSilently end in Turn, which asks the group
 * before turning off and has it turn the others off after turning on. Toggles are in the group's
 * list only while they run, joining and leaving through OnRunning or the Group setter.
 */
namespace Host;

/// <summary>On or off. In a group, turning one on turns the others off.</summary>
public class Toggle : Selectable, IPointerClick
{
    [Set] private bool isOn;
    [Set] private Graphic? mark;
    [Set] private ToggleGroup? group;
    [Set] private UIEvent<bool> onValueChanged = new();
    [Set] private UIEvent onTurnedOn = new();

    public bool IsOn { get => isOn; set => Turn(value, tell: true); }

    /// <summary>Seen, with all that is below it, only while the toggle is on.</summary>
    public Graphic? Mark { get => mark; set { mark = value; ShowMark(); } }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group != null) group!.Leave(this);
            group = value;
            if (group != null && IsActiveAndEnabled) group!.Join(this);
        }
    }

    public UIEvent<bool> OnValueChanged => onValueChanged;

    /// <summary>For tabs, which care only about the one that is chosen.</summary>
    public UIEvent OnTurnedOn => onTurnedOn;

    public void SetSilently(bool on) => Turn(on, tell: false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanReact) IsOn = !isOn;
    }

    public void Click() => OnPointerClick(new PointerEvent(Pointer.Mouse));

    /// <summary>The toggle looks different now.</summary>
    protected virtual void OnShown(bool on) { }

    private void Turn(bool on, bool tell)
    {
        if (isOn == on) return;
        // In a group that doesn't allow none, the only toggle that is on refuses to go off, so
        // clicking it changes nothing.
        if (group != null && IsActiveAndEnabled && !on && !group!.MayTurnOff(this)) return;
        // Set before the others are turned off: each of them asks MayTurnOff, which has to find
        // this one on. The others' events therefore come before this toggle's own.
        isOn = on;
        if (on && group != null && IsActiveAndEnabled) group!.TurnOthersOff(this, tell);
        ShowMark();
        if (!tell) return;
        onValueChanged.Invoke(on);
        if (on) onTurnedOn.Invoke();
    }

    private void ShowMark()
    {
        if (mark != null) mark!.SceneObject.SetActive(isOn);
        OnShown(isOn);
    }

    private protected override void OnRunning(bool now)
    {
        base.OnRunning(now);
        if (group != null) { if (now) group!.Join(this); else group!.Leave(this); }
        if (now) ShowMark();
    }
}

public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    [Set] private bool allowsNone;

    /// <summary>The chosen one can be turned off again.</summary>
    public bool AllowsNone { get => allowsNone; set => allowsNone = value; }

    public IReadOnlyList<Toggle> Toggles => toggles;

    public Toggle? Chosen => toggles.Find(static t => t.IsOn);

    public void TurnAllOff()
    {
        // The last toggle that is on would refuse otherwise; the group's own rule returns
        // afterwards.
        bool before = allowsNone;
        allowsNone = true;
        foreach (var t in toggles.ToArray()) t.IsOn = false;
        allowsNone = before;
    }

    internal void Join(Toggle toggle) { if (!toggles.Contains(toggle)) toggles.Add(toggle); }
    internal void Leave(Toggle toggle) => toggles.Remove(toggle);
    internal bool MayTurnOff(Toggle toggle) => allowsNone || toggles.Exists(t => t != toggle && t.IsOn);

    internal void TurnOthersOff(Toggle chosen, bool tell)
    {
        // Goes through a copy, since listeners called on the way may make toggles join or leave.
        foreach (var t in toggles.ToArray())
            if (t != chosen && t.IsOn) { if (tell) t.IsOn = false; else t.SetSilently(false); }
    }
}
