using Host;
using Qel.Logics;

/// <summary>Shows id and password with which the account moves to another device, or takes those of another account.</summary>
[Template("UI/kor/start/AccountTransfer", Frame.Popup, Width = 560, Height = 350)]
public class uPopupAccountTransfer : UIBase, IDesigned, ISample
{
    public enum Type { ShowTransfer, InputTransfer }

    [Ui(Sheet = true)] private SceneObject sheet_;
    [Ui] private InputField idField;
    [Ui] private InputField pwField;
    [Ui] private QelText confirmLabel;

    private Type currentType;

    public void ShowType() => SetType(Type.ShowTransfer);
    public void ChangeType() => SetType(Type.InputTransfer);

    private void SetType(Type type)
    {
        currentType = type;
        idField.Value = pwField.Value = "";
        confirmLabel.Caption = $"{nameof(uPopupAccountTransfer)}.{type}";
    }

    [Click]
    public void OnClickTransferAccount()
    {
        if (currentType == Type.ShowTransfer)
        {
            Account.instance.GetTransferAccount((id, pw) => (idField.Value, pwField.Value) = (id, pw), () => Fail("Get Transfer action Fault"));
            return;
        }
        if (uAccountTransferContents.IsFilled(idField, pwField)) Account.instance.SetTransferAccount(idField.Value, pwField.Value, () =>
        {
            QelDebug.Log("Change Done:: ");
            OnClickClose();
        }, () => Fail("Transfer Action Fault"));
    }

    [Click] public void OnClickClose() => UIManager.CloseUI(this);

    public void OnClickCopy() { }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClickClose();
        return eUIBackProcess.done;
    }

    private void Fail(string reason)
    {
        QelDebug.LogError(reason);
        OnClickClose();
    }

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClickClose)));
        idField.Put(sheet_, Alignment.UpperCenter, 0, -92, 420, 52);
        pwField.Put(sheet_, Alignment.UpperCenter, 0, -156, 420, 52);
        var confirm = Looks.ButtonOf(sheet_, nameof(OnClickTransferAccount));
        confirm.Put(sheet_, Alignment.LowerCenter, 0, 26, 220, 58);
        Looks.Label(confirm, confirmLabel, ButtonTone.Main);
    }

    void ISample.Fill() => ShowType();
}
