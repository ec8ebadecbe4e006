using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>Says for a moment how the battle power of a hero, or of the whole order, has changed.</summary>
[Template("uis/kor/lobby/damage_notice_popup"), Window(eUIType.lobby_HeroBattlePowerChangePopup, UILoadInfo.ParamFlag.multi)]
public partial class uHeroBattlePowerChangePopup : UIBase, ILook
{
    public const float PopupTime = 1;
    private const int HeroTitle = Texts.BattlePower;

    private const float Height = 90, SignSize = 62, ArrowSize = 32, Pad = 24, Apart = 18, RunTime = 0.35f, LightSize = 330;

    /// <summary>Below the hero where one stands on his stage, else over the middle of the screen.</summary>
    private static readonly Vector2 belowHero = new(0.375f, 0.08f), overAll = new(0.5f, 0.8f);

    /// <param name="Value">By how much; never negative.</param>
    public record struct Param(int BattlePower, int Value, bool IsIncline, bool IsAccount);

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private UIRect plate_;
    [Ui] private QelText title_, battlePower_, inclineValue_, declineValue_;
    [Ui] private ToggleBG inclineToggle_;
    [Ui] private SceneObject shine_;

    private bool isAccount;
    private Param shown;

    public uHeroBattlePowerChangePopup() => layer_ = eUILayer.layer_popup;

    public static void ShowChangePopup(int before, int after) => Open(before, after, isAccount: false);

    public static void ShowAccountChangePopup(int before, int after) => Open(before, after, isAccount: true);

    private static void Open(int before, int after, bool isAccount)
    {
        if (before != after)
            UIManager.OpenUI(
                eUIType.lobby_HeroBattlePowerChangePopup,
                new Param(after, Math.Abs(after - before), before < after, isAccount)
            );
    }

    Box ILook.Look() =>
        Place(
                Place(
                        Place(Radiance.At(0, 0, LightSize)).As(out shine_),
                        Row(
                                Picture("bolt", SignSize),
                                Column(Label(out title_), Value(out battlePower_).Sized(40f)).Flush().Left().Hug(),
                                Either(out inclineToggle_, Change("up", out inclineValue_, QelColor.UpDeltaColor),
                                    Change("down", out declineValue_, QelColor.DownDeltaColor))
                            )
                            .Gap(Apart)
                            .OnTip()
                            .Pad(Pad, 6)
                            .Center()
                            .Inside()
                    )
                    .At(new(0.5f), 0, Height)
                    .As(out plate_)
            )
            .As(out canvasGroup_);

    private static Box Change(string arrow, out QelText value, Color colour) =>
        Row(Picture(arrow, ArrowSize), Value(out value).Sized(32f).Tint(colour)).Tight();

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is Param change) Init(change);
        yield break;
    }

    public void Init(Param change)
    {
        (isAccount, shown) = (change.IsAccount, change);
        title_.SetSystemString(change.IsAccount ? Texts.OrderPower : HeroTitle);
        battlePower_.text = Utill.GetNumericString(change.BattlePower);
        inclineToggle_.OnToggle(change.IsIncline);
        shine_.SetActive(change.IsIncline);
        var difference = change.IsIncline ? inclineValue_ : declineValue_;
        difference.text = Utill.GetNumericString(change.Value);
        float words = MathF.Max(title_.PreferredWidth, battlePower_.PreferredWidth) + difference.PreferredWidth;
        plate_.Width = words + SignSize + ArrowSize + 2 * (Pad + Apart) + Apart;
    }

    public override void OnShowUI()
    {
        // What it was before no longer matters.
        foreach (var older in UILayerSystem.GetLayerItems().OfType<uHeroBattlePowerChangePopup>().ToArray())
            if (older != this && older.isAccount == isAccount) UIManager.CloseUI(older);
        base.OnShowUI();
        canvasGroup_.BlocksInput = false;
        StopAllTasks();
        StartTask(ProcessPopup());
        StartTask(RunUp());
    }

    private IEnumerator ProcessPopup()
    {
        yield return FadingNote.Play(canvasGroup_, PopupTime, Lie, endsWithWindow: true);
        UIManager.CloseUI(this);

        void Lie()
        {
            var stage = SHeroInfoView.Current;
            bool hasHero = !isAccount && stage != null && stage.SceneObject.ActiveInHierarchy;
            FreePlace.LayNear(this, plate_, new(plate_.Width, Height), hasHero ? belowHero : overAll);
        }
    }

    /// <summary>Counts up from what the power was.</summary>
    private IEnumerator RunUp()
    {
        int before = shown.BattlePower + (shown.IsIncline ? -shown.Value : shown.Value);
        for (float passed = 0; passed < RunTime; passed += QelTime.DeltaTime)
        {
            battlePower_.text = Utill.GetNumericString((int)float.Lerp(before, shown.BattlePower, passed / RunTime));
            yield return null;
        }
        battlePower_.text = Utill.GetNumericString(shown.BattlePower);
    }
}
