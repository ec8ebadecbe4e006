using Host;
using static Kit;

public partial class uContentTopFrame : ILook
{
    private const float PlateHeight = 50, BesidePurse = 382;

    // On one line with the purse and the shortcuts at the right.
    Box ILook.Look()
    {
        var title = Row(Picture(out contentImage_, "star", 30), Title(out contentName_).Sized(26f).Left().Edged()).Pad(16, 4).Hug()
            .Covered(new Box(nameof(topFrame_)).On("pennant").As(out topFrame_));
        // A long one gets smaller letters.
        (contentName_.Style, contentName_.Wraps) = (LetterStyle.Great, false);
        title.Element.GetComponent<LayoutGroup>()!.Padding = new(16, 34, 4, 4);
        topFrame_.Transform.SetAsFirstSibling();
        var look = Kit.Place(
            Kit.Place().As(out Image shade).As(out topFrameGradient_).Across(0, 110),
            Row(
                IconButton("back", OnBack),
                title.Height(PlateHeight),
                IconButton("question", OnGuideWeb).As(out helpButton_).Named(nameof(helpButton_))
            ).Gap(6).At(Alignment.UpperLeft, PageEdge, -12, BesidePurse, PlateHeight));
        (shade.Color, shade.LowerColor, shade.RaycastTarget) = (Theme.Ink with { A = 0.75f }, Theme.Ink with { A = 0 }, false);
        SetDefaultColor();
        return look;
    }
}
