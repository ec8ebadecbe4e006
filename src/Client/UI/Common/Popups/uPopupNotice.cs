using System.Collections;
using Host;
using Qel.Logics;

/// <summary>The banner that shows the waiting system notices, one after the other.</summary>
[Template("UI/kor/popup_simple_notice", Frame.Bare)]
public class uPopupNotice : UIBase, IDesigned, ISample
{
    /// <summary>Seconds in full sight.</summary>
    public const float PopupTime = 5;

    /// <summary>Above and below the text together.</summary>
    public const float FrameHeight = 30;

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private UIRect frameTransform_;
    [Ui(On = nameof(text_))] private UIRect textTransform_;
    [Ui] private QelText text_;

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
        textTransform_.Height = text_.PreferredHeight + 1;
        frameTransform_.Height = textTransform_.Height + FrameHeight;
    }

    private IEnumerator ProcessPopup()
    {
        SetNoticeText(Chat.instance.PopNotice() ?? "");
        yield return FadingNote.Play(canvasGroup_, PopupTime);
        UIManager.CloseUI(this);
        ShowNotice();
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

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        canvasGroup_.BlocksInput = false;
        frameTransform_.Put(window_, Alignment.UpperCenter, 0, -70, 860, 58);
        frameTransform_.Pivot = new(0.5f, 1);
        Looks.Panel(frameTransform_.SceneObject, "glass");
        var bell = Looks.Icon(frameTransform_.SceneObject, "bell", Theme.Icon("bell"));
        bell.Put(frameTransform_.SceneObject, Alignment.MiddleLeft, 14, 0, 34, 34);
        text_.Put(frameTransform_.SceneObject, Alignment.MiddleCenter, 16, 0, 740, 28);
        Looks.Write(text_, TextRole.Label, 19);
    }

    object? ISample.Parameter()
    {
        Qel.Logics.Chat.instance.AddNotice(1015.zorLoginString());
        return null;
    }
}
