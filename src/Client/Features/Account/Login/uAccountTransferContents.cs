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

    /// <summary>Shows the words only to be read.</summary>
    public void Init(string id, string pw)
    {
        idField.Interactable = pwField.Interactable = false;
        (idField.Value, pwField.Value) = (id, pw);
    }

    /// <summary>Lets the player fill in the words.</summary>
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

    Box ILook.Look() => Form(out idField, out pwField).Width(680);

    /// <summary>Both fields with their names, beside somebody who takes his book aboard.</summary>
    internal static Box Form(out InputField id, out InputField pw) => PaperLooks.With(
        "meadow_harbour", "m_lancer_water_204?carries=book", "bringing", 264,
        Column(Label("idField").Sized(Letters.Large).Inked(), Field(out id, nameof(idField), "key")).Tight(),
        Column(Label("pwField").Sized(Letters.Large).Inked(), Field(out pw, nameof(pwField), "lock")).Tight()
    );

    /// <summary>A field in which nobody can write, until there is something to read.</summary>
    internal static void ShowVacant(InputField field, bool isVacant)
    {
        Theme.Paint(field.SceneObject, isVacant ? "panel/pill-day" : "panel/blank");
        field.Placeholder!.SceneObject.SetActive(isVacant);
    }

    /// <summary>A field for a word, with its name above it in place of a hint.</summary>
    private static Box Field(out InputField field, string name, string icon)
    {
        const float Size = 34, Gap = 12;
        var box = Input(out field, "uPopupAccountTransfer.appears", name: name);
        box.OnPaper(field);
        field.Placeholder!.SceneObject.SetActive(false);
        foreach (var text in (ReadOnlySpan<Graphic>)[field.TextComponent!, field.Placeholder!])
            text.Rect.OffsetMin = text.Rect.OffsetMin with { X = Size + 2 * Gap };
        Looks.Icon(box.Element, "icon", Theme.Icon(icon)).Put(box.Element, Alignment.MiddleLeft, Gap, 1, Size, Size);
        return box;
    }
}
