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

    Box ILook.Look() => Column(
            Row(
                    Picture("quill", 42),
                    Heading(out nickname_).Sized(Letters.Title).Inked().Grow(),
                    Label(out actionHistory_).Sized(Letters.Large).Faded().Right()
                )
                .Gap(14)
                .Grow(),
            PaperLooks.Rule()
        )
        .Flush()
        .Pad(14, 0)
        .Height(66);
}
