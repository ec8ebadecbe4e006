using Host;
using static Kit;

public partial class uNameChangeContents : ILook
{
    Box ILook.Look()
    {
        var look = Column(Row(Note("oldName_").Grow(), Value(out oldName_).Right()), Widget(out inputField_).Height(56)).Pad(30, 8);
        placeHolder_ = inputField_.Placeholder as Text;
        return look;
    }
}
