using System.Collections;
using Host;
using Qel.Logics;
using static Kit;

/// <summary>The banner that shows the waiting system notices, one after the other.</summary>
[Template("UI/kor/popup_simple_notice"), Window(eUIType.common_NoticePopup)]
public partial class uPopupNotice : UIBase, ILook
{
    /// <summary>Seconds in full sight.</summary>
    public const float PopupTime = 5;
    private const float WidestText = 860;

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private UIRect frameTransform_;
    [Ui] private QelText text_;

    public uPopupNotice() => layer_ = eUILayer.layer_popup;

    /// <summary>Shows the next notice unless one is seen already; that one calls again when it has gone.</summary>
    public static void ShowNotice()
    {
        if (!Chat.instance.HasNotice()) return;
        var window = UIManager.GetUI(eUIType.common_NoticePopup);
        if (window == null || !window.IsOpen) UIManager.OpenUI(eUIType.common_NoticePopup);
    }

    public void SetNoticeText(string message)
    {
        text_.text = message;
        text_.GetComponent<LayoutElement>()!.PreferredWidth = MathF.Min(text_.PreferredWidth, WidestText);
    }

    private IEnumerator ProcessPopup()
    {
        SetNoticeText(Chat.instance.PopNotice() ?? "");
        yield return FadingNote.Play(canvasGroup_, PopupTime, Lie);
        UIManager.CloseUI(this);
        ShowNotice();

        void Lie() => FreePlace.Lay(this, frameTransform_);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        PopupCount.Raise();
        StopAllTasks();
        StartTask(ProcessPopup());
    }

    public override void OnHideUI()
    {
        PopupCount.Lower();
        base.OnHideUI();
    }

    Box ILook.Look()
    {
        var look = Place(
                Row(Picture("bell", 22), Label(out text_))
                    .OnNote()
                    .Pad(FadingNote.Across, FadingNote.Down)
                    .Center()
                    .Afloat(WidestText)
                    .At(new(0.5f), WidestText, FreePlace.Height)
                    .As(out SizeFitter fit)
                    .As(out frameTransform_)
            )
            .As(out canvasGroup_);
        (canvasGroup_.BlocksInput, fit.Horizontal) = (false, FitMode.Preferred);
        return look;
    }
}
