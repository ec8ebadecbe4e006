using Host;
using Qel.Logics;
using static Kit;

/// <summary>Id and password of a transfer, within a dialog.</summary>
[Template("UI/kor/popup_accounttransfer")]
public partial class uAccountTransferContents : QelScenelet, ILook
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
            uPopupCommon.OpenUI(PopupType.Default, Failed.zorLoginString());
        });
    }

    internal static bool IsFilled(InputField id, InputField pw)
    {
        if (id.Value.Length == 0) QelDebug.LogError("Id field is Empty");
        else if (pw.Value.Length == 0) QelDebug.LogError("pw field is Empty");
        return id.Value.Length > 0 && pw.Value.Length > 0;
    }

    Box ILook.Look() => Row(
            Teller("meadow_harbour", "m_lancer_water_204", 190, 204),
            Column(
                    Label("idField").Sized(Letters.Large).Tint(Theme.Gold),
                    Input(out idField).Height(56),
                    Label("pwField").Sized(Letters.Large).Tint(Theme.Gold),
                    Input(out pwField).Height(56)
                )
                .Tight()
                .Grow()
        )
        .Loose()
        .Width(620);
}
