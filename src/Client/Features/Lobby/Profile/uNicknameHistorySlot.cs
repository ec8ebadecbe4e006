using Host;
using static Kit;

/// <summary>A change of name: when, and what it became.</summary>
[Template("uis/kor/common/nicknamehistoryslot")]
public class uNicknameHistorySlot : QelUIScenelet, ILook
{
    private const int None = 912;

    [Ui] private QelText actionHistory_;
    [Ui] private QelText nickname_;

    public void SetDefault() => SetNicknameHistory(None.zorSystemString(), "--");

    public void SetNicknameHistory(string action, string nickname)
    {
        SceneObject.SetActive(true);
        (actionHistory_.text, nickname_.text) = (action, nickname.AsPlain());
    }

    Box ILook.Look() => Row(
            Label(out actionHistory_).Tint(Theme.Muted).Grow(),
            Heading(out nickname_).Tint(Theme.Cream).Right()
        )
        .On("inset")
        .Pad(16, 2)
        .Height(62);
}
