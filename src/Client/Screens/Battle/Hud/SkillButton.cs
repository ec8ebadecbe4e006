using System.Collections;
using Host;
using static HudLooks;

/// <summary>One skill of a hero or a spirit: its picture, cool-down, lock and effects. A press that is held is no click.</summary>
public class SkillButton : QelUIScenelet
{
    /// <summary>The width of the ring around the picture of an ultimate.</summary>
    internal const float Ring = 7;

    private const float LongPress = 0.66f, LossSwings = 30, LossSwingWidth = 9;

    // What can't be used yet: a number is read on a dark picture only.
    private static readonly Color counting = Color.Hex("6A6A7E"), charging = Color.Hex("5C5A78"), lossLight = Color.Hex("D06AFF");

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

    public void SetIcon(SkillTable skill) => QelIcon?.At(skill.SkillIconFolder).Get(skill.Picture(), icon_);

    /// <param name="rate">How much of the wait is over, from 0 to 1.</param>
    public void ShowCooling(float rate, string time)
    {
        (cover_.Enabled, cover_.Fill, coolTime_.text) = (true, 1 - rate, time);
        icon_.Color = time.Length > 0 ? counting : Color.White;
        SetReady(false);
    }

    /// <summary>The ring around an ultimate closes, from 0 to 1.</summary>
    public void ShowCharge(float share)
    {
        if (ring_ != null) ring_.Fill = share;
    }

    /// <summary>What had been gathered for it has been taken away.</summary>
    /// <param name="share">How much of that is still seen, from 1 to 0.</param>
    public void ShowChargeLoss(float share)
    {
        icon_.Rect.AnchoredPosition = new(MathF.Sin(share * LossSwings) * share * LossSwingWidth, 0);
        icon_.Color = Color.Lerp(charging, lossLight, share);
        if (ring_ != null) ring_.Color = Color.Lerp(Mana, lossLight, share);
    }

    public void SetReady(bool isReady)
    {
        IsReady = isReady;
        readyFrame_.SetActive(isReady && Glows);
        if (ring_ != null) ring_.Color = isReady ? Theme.Gold : Mana;
        if (isReady) (cover_.Enabled, coolTime_.text, icon_.Color) = (false, "", Color.White);
        else readyEffect.Hide();
        if (ring_ != null && !isReady) icon_.Color = charging;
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

    internal static SkillButton Design(SceneObject place) => Design(place, static (made, area) =>
    {
        made.readyFrame_ = Plate(area, nameof(readyFrame_), "selected").SceneObject;
        (made.icon_, made.cover_) = (Icon(area, nameof(icon_)), Cover(area, nameof(cover_)));
    });

    /// <summary>A button that fills up instead of cooling down, in a ring, and shines when it is ready.</summary>
    internal static SkillButton DesignUltimate(SceneObject place, out Image gauge)
    {
        var made = Design(place, DrawUltimate);
        gauge = made.ring_!;
        return made;
    }

    private static void DrawUltimate(SkillButton made, SceneObject area)
    {
        made.readyFrame_ = Plate(area, nameof(readyFrame_), "halo").SceneObject;
        Plate(area, "rim", "gauge-fill", margin: -1).Color = Theme.Ink;
        Whole(area, "groove", "charge").Color = Color.Hex("4E468C");
        made.ring_ = Whole(area, nameof(ring_), "charge");
        (made.ring_.Type, made.ring_.FillWay, made.ring_.Fill) = (ImageType.Filled, FillWay.Radial, 0);
        made.icon_ = Icon(area, nameof(icon_), margin: Ring);
        made.cover_ = Cover(area, nameof(cover_));
        made.cover_.Enabled = false;
    }

    /// <param name="draw">Draws the picture, its cover and what shows that it is ready.</param>
    private static SkillButton Design(SceneObject place, Action<SkillButton, SceneObject> draw)
    {
        var made = place.AddComponent<SkillButton>();
        var area = Layer(place, "area").AddComponent<Image>();
        area.Color = Color.Clear;
        made.button_ = Pressable(area, made.OnClick);
        area.SceneObject.AddComponent<UIPressEvent>();
        draw(made, area.SceneObject);
        made.readyFrame_.Hidden();
        made.coolTime_ = Words(area.SceneObject, nameof(coolTime_), 26);

        var locked = Plate(place, nameof(lock_), "inset");
        Pressable(locked, made.OnClick).Name = nameof(lock_);
        (made.lock_ = locked.SceneObject.Hidden()).AddComponent<UIPressEvent>();
        Icon(made.lock_, "icon", "lock").At(Alignment.MiddleCenter, 0, 0, 24, 24).Color = Color.White with { A = 0.5f };
        made.effectPosition_ = Layer(place, nameof(effectPosition_)).Transform;
        return made;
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
