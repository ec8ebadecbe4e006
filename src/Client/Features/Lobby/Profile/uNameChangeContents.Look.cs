using Host;
using static Kit;

public partial class uNameChangeContents : ILook
{
    Box ILook.Look()
    {
        var look = PaperLooks.With(
                "hall_ink", "m_mage_light_352?carries=quill", "greeting", 240,
                Row(
                        Label("oldName_").Sized(Letters.Large).Faded(),
                        Value(out oldName_).Sized(Letters.Heading).Inked()
                    )
                    .Gap(14)
                    .Left(),
                PaperLooks.Rule(),
                Widget(out inputField_).OnPaper(inputField_)
            )
            .Width(720);
        placeHolder_ = inputField_.Placeholder as Text;
        return look;
    }
}
