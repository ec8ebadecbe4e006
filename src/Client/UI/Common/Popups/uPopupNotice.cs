using System.Collections;
using Host;
using Qel.Logics;
using static Kit;

/// <summary>The banner that shows the waiting system notices, one after the other.</summary>
[Template("UI/kor/popup_simple_notice")]
public partial class uPopupNotice : UIBase, ILook
{
    /// <summary>Seconds in full sight.</summary>
    public const float PopupTime = 5;
    private const float Width = 760;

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

    public void SetNoticeText(string message) => text_.text = message;

    private IEnumerator ProcessPopup()
    {
        SetNoticeText(Chat.instance.PopNotice() ?? "");
        yield return FadingNote.Play(canvasGroup_, PopupTime, Lie);
        UIManager.CloseUI(this);
        ShowNotice();

        void Lie() => FreePlace.Lay(this, frameTransform_, Width);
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
                Row(Picture("bell", 20), Label(out text_))
                    .OnNote()
                    .Pad(16, 4)
                    .Center()
                    .Afloat(Width)
                    .At(new(0.5f), Width, FreePlace.Height)
                    .As(out frameTransform_)
            )
            .As(out canvasGroup_);
        canvasGroup_.BlocksInput = false;
        return look;
    }
}
