using Host;
using Qel.Shared;
using static Kit;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>Gives the active mastery preset its own words as a name, or asks the player for others.</summary>
public class uMasteryPresetName : QelScenelet, ILook
{
    [Ui] private QelText name_;

    private bool isCustom_;
    private Action? callback_;

    Box ILook.Look() => Layers(Button(OnClick, out name_).Neutral().Height(46).Width(220));

    public void Init(string name, bool isCustom, Action callback) => (name_.text, isCustom_, callback_) = (name, isCustom, callback);

    public void OnClick()
    {
        if (isCustom_) AskForName();
        else MasteryLogic.instance.SetPresetName(MasteryLogic.instance.ActivePresetIndex, name_.text);
        callback_?.Invoke();
    }

    private static void AskForName()
    {
        uNameChangeContents? form = null;
        uPopupCommon.OpenUI<uNameChangeContents>(
            PopupType.ContentsTitleConfirmNotClose,
            Texts.NamePreset,
            confirm: Texts.Change,
            contents: made =>
            {
                form = made;
                made.Init(uNameChangeContents.ChangeType.MasteryName);
            },
            callback: confirmed =>
            {
                if (confirmed && form != null && form.OnChangeNick())
                    UIManager.CloseUI(eUIType.common_CommonPopup);
            }
        );
    }
}
