using System.Collections;
using Host;
using Qel.Logics;
using QelNotify;
using static Kit;

/// <summary>Where the player chooses a name, the first time and later on.</summary>
[Template("UI/kor/start/nickname_change_popup"), Window(eUIType.common_ChangeNickname)]
public class uChangeNickName : UIBase, ILook
{
    private const int NameKind = 2;

    public enum ChangeType { FirstChange, Change }

    public class Param
    {
        public ChangeType changeType = ChangeType.Change;
        public Action? callback;
    }

    [Ui] public InputField inputFieldNickname_;
    [Ui] public SceneObject cancelButton_;
    [Ui] public SceneObject accountChange;

    private Param param_ = new();

    public override IEnumerator OnOpenUI(object? param)
    {
        param_ = param as Param ?? new();
        cancelButton_.SetActive(param_.changeType == ChangeType.Change);
        accountChange.SetActive(Account.instance.CanChange);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        inputFieldNickname_.Focus();
    }

    /// <summary>Keeps the window open with what was typed until the name is taken.</summary>
    public void OnCinfirm()
    {
        if (!uNameChangeContents.IsUsableNickname(inputFieldNickname_)) return;
        User.RequestUserProfileChange(NameKind, inputFieldNickname_.Value, answer =>
        {
            if (answer.Result)
            {
                UIManager.CloseUI(this);
                param_.callback?.Invoke();
            }
            else inputFieldNickname_.Focus();
        });
    }

    public void OnCancel() => UIManager.CloseUI(this);

    public void OnAccountChange()
    {
        if (Account.instance.IsGuest) return;
        uPopupCommon.OpenUI(PopupType.ConfirmMulti, Texts.LogOutQuestion, static confirmed =>
        {
            if (confirmed) LogOut.Broad();
        });
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        // A first name has to be chosen.
        if (param_.changeType == ChangeType.Change) OnCancel();
        return eUIBackProcess.done;
    }

    public uChangeNickName() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup((PopupSize)800, Title("title"), null,
            PaperLooks.With(
                "hall_ink", "m_mage_light_352?carries=quill", "greeting", 232,
                Label("welcome").Sized(26f).Inked(),
                Input(out inputFieldNickname_).OnPaper(inputFieldNickname_)
            ),
            Buttons(
                Button(OnAccountChange, "accountChange").Neutral().Large().As(out accountChange).Named(nameof(accountChange)),
                Button(OnCancel, "cancelButton_").Neutral().Large().As(out cancelButton_).Named(nameof(cancelButton_)),
                Button(OnCinfirm).Main()
            ));
        inputFieldNickname_.OnSubmit.Bind(this, nameof(OnCinfirm));
        return look;
    }
}
