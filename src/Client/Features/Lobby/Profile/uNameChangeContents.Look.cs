using Host;
using static Kit;

public partial class uNameChangeContents : ILook
{
    private const string Scribe = "m_mage_fire_305";

    Box ILook.Look()
    {
        var look = Row(
                Teller("hall_tales", Scribe, 150, 168),
                Column(Note("oldName_"), Value(out oldName_).Sized(Letters.Heading).Tint(Theme.Gold), Widget(out inputField_).Height(56))
                    .Grow()
            )
            .Loose()
            .Width(568);
        placeHolder_ = inputField_.Placeholder as Text;
        return look;
    }
}
