using Host;
using static Kit;

public partial class uContentTopFrame : ILook
{
    // The bar lies exactly where screens have their own title.
    Box ILook.Look()
    {
        var look = Kit.Place(
            Kit.Place().As(out Image shade).As(out topFrameGradient_).Across(0, 110),
            Kit.Place().On("tooltip").As(out topFrame_).At(Alignment.UpperLeft, 56, -18, 300, 60),
            Row(Picture(out contentImage_, "star", 30), Title(out contentName_).Sized(26f).Left().Edged().Grow())
                .Pad(16, 4)
                .At(Alignment.UpperLeft, 56, -18, 300, 56),
            IconButton("back", OnBack).At(Alignment.UpperLeft, 6, -24, 46, 46),
            IconButton("question", OnGuideWeb).As(out helpButton_).Named(nameof(helpButton_)).At(Alignment.UpperLeft, 364, -24, 46, 46));
        (shade.Color, shade.LowerColor, shade.RaycastTarget) = (Theme.Ink with { A = 0.75f }, Theme.Ink with { A = 0 }, false);
        SetDefaultColor();
        return look;
    }
}
