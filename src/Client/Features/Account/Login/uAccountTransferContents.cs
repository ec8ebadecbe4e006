using Host;
using Qel.Logics;

/// <summary>Id and password of a transfer, within a dialog.</summary>
[Template("UI/kor/popup_accounttransfer", Frame.Panel, Width = 500, Height = 130)]
public class uAccountTransferContents : QelScenelet, IDesigned, ISample
{
    private const int Moved = 4656, Failed = 4657;

    [Ui] private InputField idField;
    [Ui] private InputField pwField;

    /// <summary>Only to be read.</summary>
    public void Init(string id, string pw)
    {
        idField.Interactable = pwField.Interactable = false;
        (idField.Value, pwField.Value) = (id, pw);
    }

    /// <summary>To be filled in.</summary>
    public void Init() => idField.Interactable = pwField.Interactable = true;

    public void OnClickTransferAccount()
    {
        if (IsFilled(idField, pwField)) Account.instance.SetTransferAccount(idField.Value, pwField.Value, static () =>
        {
            QelDebug.Log("Change Done:: ");
            uPopupCommon.OpenUI(PopupType.Default, Moved.zorLoginString(), static _ => Utill.Restart());
        }, static () =>
        {
            QelDebug.LogError("Transfer Action Fault");
            uPopupCommon.OpenUI(PopupType.Default, Failed.zorLoginString(), null);
        });
    }

    public void ShowTransferCode() =>
        Account.instance.GetTransferAccount((id, pw) => (idField.Value, pwField.Value) = (id, pw), static () => QelDebug.LogError("Get Transfer action Fault"));

    internal static bool IsFilled(InputField id, InputField pw)
    {
        if (id.Value.Length == 0) QelDebug.LogError("Id field is Empty");
        else if (pw.Value.Length == 0) QelDebug.LogError("pw field is Empty");
        return id.Value.Length > 0 && pw.Value.Length > 0;
    }

    void IDesigned.Design()
    {
        idField.Put(SceneObject, Alignment.UpperCenter, 0, 0, 420, 52);
        pwField.Put(SceneObject, Alignment.UpperCenter, 0, -64, 420, 52);
    }

    void ISample.Fill() => Init("QEL-2231-8874", "lantern");
}
