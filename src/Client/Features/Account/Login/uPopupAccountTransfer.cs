using Host;
using Qel.Logics;
using static Kit;

/// <summary>Shows id and password with which the account moves to another device, or takes those of another account.</summary>
[Template("UI/kor/start/AccountTransfer"), Window(eUIType.account_Transfer)]
public partial class uPopupAccountTransfer : UIBase, ILook
{
    public enum Type { ShowTransfer, InputTransfer }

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
        // The account's own code is only read.
        foreach (var field in (ReadOnlySpan<InputField>)[idField, pwField])
        {
            field.Interactable = type == Type.InputTransfer;
            uAccountTransferContents.ShowVacant(field, type == Type.ShowTransfer);
        }
        confirmLabel.Caption = $"{nameof(uPopupAccountTransfer)}.{type}";
    }

    public void OnClickTransferAccount()
    {
        if (currentType == Type.ShowTransfer)
        {
            Account.instance.GetTransferAccount(
                (id, pw) =>
                {
                    (idField.Value, pwField.Value) = (id, pw);
                    foreach (var field in (ReadOnlySpan<InputField>)[idField, pwField])
                        uAccountTransferContents.ShowVacant(field, false);
                },
                () => Fail("Get Transfer action Fault")
            );
            return;
        }
        if (uAccountTransferContents.IsFilled(idField, pwField)) Account.instance.SetTransferAccount(idField.Value, pwField.Value, () =>
        {
            QelDebug.Log("Change Done:: ");
            OnClickClose();
        }, () => Fail("Transfer Action Fault"));
    }

    public void OnClickClose() => UIManager.CloseUI(this);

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

    public uPopupAccountTransfer() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(
        (PopupSize)820,
        Title("title"),
        OnClickClose,
        uAccountTransferContents.Form(out idField, out pwField),
        Buttons(Button(OnClickTransferAccount, out confirmLabel, "confirmLabel").Main())
    ).AtTitle(this);
}
