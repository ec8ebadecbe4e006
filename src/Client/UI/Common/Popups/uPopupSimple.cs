using System.Collections;
using Host;
using static Kit;

/// <summary>The toast: one short text that fades in, stays for a moment and goes. A newer one takes its place at once.</summary>
[Template("UI/kor/popup_simple"), Window(eUIType.common_PopupSimple)]
public partial class uPopupSimple : UIBase, ILook
{
    /// <summary>Seconds in full sight.</summary>
    public const float PopupTime = 1;

    private const float WidestText = 1000;

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private QelText text_;
    [Ui] private Image sign_;
    [Ui] private UIRect plate_;

    public uPopupSimple() => layer_ = eUILayer.layer_popup;

    public static void ShowSimplePopup(int systemStringIndex) => ShowSimplePopup(systemStringIndex.zorSystemString(), systemStringIndex);

    /// <param name="number">Of the text, which tells what drawing goes with it.</param>
    public static void ShowSimplePopup(string message, int number = 0)
    {
        ShownMessages.Add(message);
        UIManager.OpenUI<uPopupSimple>(eUIType.common_PopupSimple, window =>
        {
            QelDebug.Log($"PopupSimple message!! (Message: <color=red>{message}</color>)");
            if (window != null) window.ShowPopup(message, number);
        });
    }

    public void ShowPopup(string message, int number = 0)
    {
        text_.text = message;
        Looks.Show(sign_, DialogSigns.OfNote(number));
        // As wide as its text, and from some width on in several lines.
        text_.GetComponent<LayoutElement>()!.PreferredWidth = MathF.Min(text_.PreferredWidth, WidestText);
        OnSortingOrder(SortingOrder);
        StopAllTasks();
        StartTask(ProcessPopup(FreePlace.Height * MathF.Ceiling(text_.PreferredWidth / WidestText)));
    }

    private IEnumerator ProcessPopup(float height)
    {
        yield return FadingNote.Play(canvasGroup_, PopupTime, Lie, endsWithWindow: true);
        UIManager.CloseUI(this);

        void Lie() => FreePlace.Lay(this, plate_, height);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        PopupCount.Raise();
    }

    public override void OnHideUI()
    {
        PopupCount.Lower();
        base.OnHideUI();
    }

    public override void OnSortingOrder(int order)
    {
        if (canvas_ != null) canvas_!.SortingOrder = UIManager.GetTopSortOrder() + 1;
    }

    Box ILook.Look()
    {
        var look = Place(
                Row(Picture(out sign_, "bell", 22), Value(out text_).Tint(Theme.Cream).Center())
                    .OnNote()
                    .Pad(FadingNote.Across, FadingNote.Down)
                    .Afloat(400)
                    .At(new(0.5f), 400, FreePlace.Height)
                    .As(out SizeFitter fit)
                    .As(out plate_)
            )
            .As(out canvasGroup_);
        (canvasGroup_.BlocksInput, fit.Horizontal) = (false, FitMode.Preferred);
        return look;
    }
}
