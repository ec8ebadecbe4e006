using Host;
using static Kit;

/// <summary>A change of name: when, and what it became.</summary>
[Template("uis/kor/common/nicknamehistoryslot")]
public class uNicknameHistorySlot : QelUIScenelet, ILook
{
    private const int None = 912;

    [Ui] private QelText actionHistory_;
    [Ui] private QelText nickname_;
    [Ui] private Image sign_;
    [Ui] private SceneObject light_;

    public void SetDefault() => SetNicknameHistory(None.zorSystemString(), "--");

    public void SetNicknameHistory(string action, string nickname)
    {
        SceneObject.SetActive(true);
        (actionHistory_.text, nickname_.text) = (action, nickname.AsPlain());
    }

    /// <summary>The name that holds lies in the light, with the quill that wrote it; those before it are rolled up.</summary>
    public void ShowAge(bool isNewest)
    {
        light_.SetActive(isNewest);
        Looks.Show(sign_, Theme.Icon(isNewest ? "quill" : "scroll"));
    }

    Box ILook.Look() => Column(
            Row(
                    Picture(out sign_, "quill", 46),
                    Heading(out nickname_).Sized(Letters.Title).Inked().Grow(),
                    Label(out actionHistory_).Sized(Letters.Large).Faded().Right()
                )
                .Gap(14)
                .Grow(),
            PaperLooks.Rule()
        )
        .Flush()
        .Pad(14, 0)
        .Height(69)
        .WithOwnLight(out light_);
}
