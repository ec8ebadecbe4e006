using Host;
using static Kit;

public partial class uNameChangeContents : ILook
{
    Box ILook.Look()
    {
        var look = PaperLooks.Page(
                Row(
                        Label("oldName_").Sized(Letters.Large).Faded(),
                        Value(out oldName_).Sized(Letters.Heading).Inked()
                    )
                    .Gap(14)
                    .Left(),
                PaperLooks.Rule(),
                Widget(out inputField_).OnPaper(inputField_)
            )
            .Width(660);
        placeHolder_ = inputField_.Placeholder as Text;
        return look;
    }
}
