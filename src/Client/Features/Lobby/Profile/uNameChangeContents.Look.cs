using Host;
using static Kit;

public partial class uNameChangeContents : ILook
{
    private const string Scribe = "m_mage_fire_305";

    Box ILook.Look()
    {
        var look = Row(
                Teller("hall_tales", Scribe, 190, 196),
                Column(
                        Space(),
                        Note("oldName_"),
                        Value(out oldName_).Sized(Letters.Title).Tint(Theme.Gold),
                        Widget(out inputField_).Height(60),
                        Space()
                    )
                    .Grow()
            )
            .Loose()
            .Width(640);
        placeHolder_ = inputField_.Placeholder as Text;
        return look;
    }
}
