using Host;
using static Kit;

public partial class uLoading
{
    /// <summary>Height of the band with tip and bar.</summary>
    internal const float Foot = 92;

    Box ILook.Look()
    {
        // Nothing of the old screen may be seen or touched before the picture is there.
        return Place(
            Place(
                    Place().As(out loadImage_),
                    Place().As(out Image foot).Tint(Theme.Ink with { A = 0.9f }).AtFoot(Foot, 0, 0),
                    Place().As(out Image edge).Tint(Theme.Gold with { A = 0.55f }).AtFoot(2, 0, Foot),
                    Row(Picture("book", 34), Value(out tipText_))
                        .Center()
                        .As(out tipObject_)
                        .At(Alignment.LowerCenter, 0, 45, 1100, 40),
                    Filling(out progressImage_, Theme.Gold).At(Alignment.LowerCenter, 0, 20, 1126, 16)
                )
                .As(out Image ground)
                .Tint(Theme.Ink)
                .As(out window_)
                .Hidden()
        );
    }
}
