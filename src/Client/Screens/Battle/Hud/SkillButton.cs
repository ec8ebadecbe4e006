using System.Collections;
using Host;
using static HudLooks;

/// <summary>One skill of a hero or a spirit: its picture, cool-down, lock and effects. A press that is held is no click.</summary>
public class SkillButton : QelUIScenelet
{
    private const float LongPress = 0.66f;

    private static readonly Color counting = Color.Hex("6A6A7E");

    [Set] private Button button_ = null!;
    [Set] private Image icon_ = null!, cover_ = null!;
    [Set] private QelText coolTime_ = null!;
    [Set] private SceneObject lock_ = null!, readyFrame_ = null!;
    [Set] private Transform effectPosition_ = null!;
    [Set] private Image? ring_;

    private readonly HudEffect readyEffect = new(GlintManager.eEffectTag.ActiveReady), fireEffect = new(GlintManager.eEffectTag.ActiveFire);
    private StepTask? holding;
    private bool wasHeld;

    public Action? Clicked { get; set; }

    /// <summary>Called with true once a press has lasted, and with false when it ends.</summary>
    public Action<bool>? Held { get; set; }

    public bool IsReady { get; private set; }

    /// <summary>Whether it calls for a click when it is ready.</summary>
    public bool Glows
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            readyFrame_.SetActive(IsReady && value);
            if (!value) readyEffect.Hide();
        }
    } = true;

    public bool Interactable { get => button_.Interactable; set => button_.Interactable = value; }
    public bool IsLocked { get => lock_.ActiveSelf; set => lock_.SetActive(value); }
    public Transform EffectPosition => effectPosition_;

    public void SetIcon(SkillTable skill) => QelIcon?.At(skill.SkillIconFolder).Get(skill.Sign(), icon_);

    /// <param name="rate">How much of the wait is over, from 0 to 1.</param>
    public void ShowCooling(float rate, string time)
    {
        (cover_.Enabled, cover_.Fill, coolTime_.text) = (true, 1 - rate, time);
        // A number is read on a dark picture only.
        icon_.Color = time.Length > 0 ? counting : Color.White;
        SetReady(false);
    }

    /// <summary>Fills the ring around an ultimate's icon, from 0 to 1.</summary>
    public void ShowCharge(float share)
    {
        if (ring_ != null) ring_.Fill = share;
    }

    public void SetReady(bool isReady)
    {
        IsReady = isReady;
        readyFrame_.SetActive(isReady && Glows);
        if (ring_ != null) ring_.Color = isReady ? Theme.Gold : Mana;
        if (isReady) (cover_.Enabled, coolTime_.text, icon_.Color) = (false, "", Color.White);
        else readyEffect.Hide();
    }

    /// <summary>A skill that is ready sparkles while this says so.</summary>
    public void ShowReadyEffect(bool shown) => readyEffect.Show(effectPosition_, shown && IsReady && Glows);

    public void PlayFireEffect() => fireEffect.Play(effectPosition_);

    public void HideEffects()
    {
        readyEffect.Hide();
        fireEffect.Hide();
    }

    public void OnClick()
    {
        if (!wasHeld) Clicked?.Invoke();
    }

    /// <param name="picture">What is pressed: the skill's own icon unless there is another.</param>
    internal static SkillButton Design(SceneObject place, Image? picture = null)
    {
        var made = place.AddComponent<SkillButton>();
        var area = Layer(place, "area").AddComponent<Image>();
        area.Color = Color.Clear;
        made.button_ = Pressable(area, made.OnClick);
        area.SceneObject.AddComponent<UIPressEvent>();
        if (picture == null) (made.icon_, made.cover_) = (Icon(area.SceneObject, nameof(icon_)), Cover(area.SceneObject, nameof(cover_)));
        else made.DrawCorner(area.SceneObject);
        made.coolTime_ = Words(area.SceneObject, nameof(coolTime_), 26);
        made.readyFrame_ = Plate(area.SceneObject, nameof(readyFrame_), "selected").SceneObject.Hidden();
        made.readyFrame_.Transform.SetAsFirstSibling();

        var locked = Plate(place, nameof(lock_), "inset");
        Pressable(locked, made.OnClick).Name = nameof(lock_);
        (made.lock_ = locked.SceneObject.Hidden()).AddComponent<UIPressEvent>();
        Icon(made.lock_, "icon", "lock").At(Alignment.MiddleCenter, 0, 0, 24, 24).Color = Color.White with { A = 0.5f };
        made.effectPosition_ = Layer(place, nameof(effectPosition_)).Transform;
        return made;
    }

    // The icon in the corner of a picture, with a ring that fills up around it.
    private void DrawCorner(SceneObject picture)
    {
        var ground = Plate(picture, "corner", "gauge-fill").At(Alignment.LowerRight, -3, -3, 42, 42);
        ground.Color = Theme.Ink;
        ring_ = Plate(ground.SceneObject, nameof(ring_), "gauge-fill", margin: 1);
        (ring_.Type, ring_.FillWay, ring_.Fill) = (ImageType.Filled, FillWay.Radial, 0);
        icon_ = Icon(ground.SceneObject, nameof(icon_), margin: 3);
        cover_ = Cover(icon_.SceneObject, nameof(cover_));
        cover_.Color = Theme.Ink with { A = 0.1f };
    }

    protected override void OnCreated()
    {
        foreach (var press in GetComponentsInChildren<UIPressEvent>(includeInactive: true))
        {
            press.onPointDown_ = _ => Press();
            press.onPointUp_ = press.onPointExit_ = _ => LetGo();
        }
    }

    protected override void OnDisabled()
    {
        LetGo();
        HideEffects();
    }

    private void Press()
    {
        LetGo();
        wasHeld = false;
        if (Held is not null) holding = StartTask(Hold());
    }

    private IEnumerator Hold()
    {
        yield return new WaitSeconds(LongPress);
        wasHeld = true;
        Held?.Invoke(true);
    }

    private void LetGo()
    {
        if (holding is null) return;
        StopTask(holding);
        holding = null;
        if (wasHeld) Held?.Invoke(false);
    }
}
