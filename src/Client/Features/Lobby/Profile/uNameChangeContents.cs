using Host;
using Qel.Logics;
using static Kit;

/// <summary>Asks for another name in a dialog: the player's own or that of a preset of masteries.</summary>
[Template("uis/kor/common/namechangecontents")]
public partial class uNameChangeContents : Component
{
    public enum ChangeType { UserNick, MasteryName }

    private const int ShortestNick = 2, ShortestPreset = 1, Longest = 10;

    [Ui] private QelText oldName_;
    [Ui] private InputField inputField_;
    [Set] private Text? placeHolder_;

    private ChangeType changeType_;

    private string newName_ => inputField_.Value;

    public void Init(ChangeType type)
    {
        changeType_ = type;
        bool isPreset = type == ChangeType.MasteryName;
        if (placeHolder_ != null)
            (placeHolder_.Caption, placeHolder_.Content) = (null, (isPreset ? Texts.NameThisPreset : 901).zorSystemString());
        oldName_.text = (isPreset ? Mastery.instance.GetPresetName(Mastery.instance.ActivePresetIndex) : User.instance.Nickname).AsPlain();
        inputField_.Value = "";
    }

    /// <summary>Whether the name has the right length and only letters that names may have; the player hears why not.</summary>
    public bool IsValide(ChangeType type) => type switch
    {
        ChangeType.UserNick => Utill.CheckInputString(newName_, ShortestNick, Longest),
        ChangeType.MasteryName => Utill.CheckInputString(newName_, ShortestPreset, Longest),
        _ => false,
    };

    public bool IsUsableNickname(ChangeType type) => type == ChangeType.UserNick && IsUsableNickname(inputField_);

    /// <summary>Whether a nickname is valid, another one and a decent one. If not, the player hears why and goes on typing.</summary>
    public static bool IsUsableNickname(InputField field)
    {
        string name = field.Value;
        if (name == User.instance.Nickname) Dialog.Note(Texts.SameName);
        else if (Utill.CheckInputString(name, ShortestNick, Longest))
        {
            if (SlangManager.NameSlang?.IsNotSlang(name) != false) return true;
            Dialog.Note(Texts.NameRefused);
        }
        field.Focus();
        return false;
    }

    /// <summary>Renames the preset. False when the name can't be taken and the dialog has to stay.</summary>
    public bool OnChangeNick()
    {
        inputField_.Focus();
        if (!IsValide(changeType_)) return false;
        Mastery.instance.SetPresetName(Mastery.instance.ActivePresetIndex, newName_);
        return true;
    }

    /// <summary>The change for which an item is used up.</summary>
    public void OnChangeNickname(Action? completed)
    {
        if (changeType_ == ChangeType.UserNick)
            Qel.ClientCoroutine.Start(ProtocolLobby.ChangeNickname, newName_, completed, inputField_.Focus);
    }
}
