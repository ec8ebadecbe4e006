using System.Collections;
using Host;
using static Kit;

/// <summary>Says for a moment how the battle power of a hero, or of the whole order, has changed.</summary>
[Template("uis/kor/lobby/damage_notice_popup")]
public partial class uHeroBattlePowerChangePopup : UIBase, ILook
{
    public const float PopupTime = 1;
    private const int HeroTitle = Texts.BattlePower;

    /// <summary>Of its pictures and of what lies between the words.</summary>
    private const float Between = 124;

    /// <param name="Value">By how much; never negative.</param>
    public record struct Param(int BattlePower, int Value, bool IsIncline, bool IsAccount);

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private UIRect plate_;
    [Ui] private QelText title_, battlePower_, inclineValue_, declineValue_;
    [Ui] private ToggleBG inclineToggle_;

    private bool isAccount;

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
                Row(
                        Picture("sword", 20),
                        Note(out title_),
                        Value(out battlePower_),
                        Either(
                            out inclineToggle_,
                            Row(Picture("up", 18), Value(out inclineValue_).Tint(QelColor.UpDeltaColor)).Tight(),
                            Row(Picture("down", 18), Value(out declineValue_).Tint(QelColor.DownDeltaColor)).Tight()
                        )
                    )
                    .OnNote()
                    .Pad(16, 4)
                    .Center()
                    .At(new(0.5f), 0, FreePlace.Height)
                    .As(out plate_)
            )
            .As(out canvasGroup_);

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is Param change) Init(change);
        yield break;
    }

    public void Init(Param change)
    {
        isAccount = change.IsAccount;
        title_.SetSystemString(change.IsAccount ? Texts.OrderPower : HeroTitle);
        battlePower_.text = Utill.GetNumericString(change.BattlePower);
        inclineToggle_.OnToggle(change.IsIncline);
        var difference = change.IsIncline ? inclineValue_ : declineValue_;
        difference.text = Utill.GetNumericString(change.Value);
        plate_.Width = Between + title_.PreferredWidth + battlePower_.PreferredWidth + difference.PreferredWidth;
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
    }

    private IEnumerator ProcessPopup()
    {
        yield return FadingNote.Play(canvasGroup_, PopupTime, Lie, endsWithWindow: true);
        UIManager.CloseUI(this);

        void Lie() => FreePlace.Lay(this, plate_, plate_.Width);
    }
}
