using Host;
using static Kit;

public partial class uLoading
{
    Box ILook.Look()
    {
        // Nothing of the old screen may be seen or touched before the picture is there.
        var look = Place(
            Place(
                    Place().As(out loadImage_),
                    Row(Picture("book", 34), Value(out tipText_).Edged())
                        .Center()
                        .As(out tipObject_)
                        .At(Alignment.LowerCenter, 0, 52, 1100, 40),
                    Filling(out progressImage_, Theme.Gold).At(Alignment.LowerCenter, 0, 26, 1126, 16)
                )
                .As(out Image ground)
                .Tint(Theme.Ink)
                .As(out window_)
                .Hidden()
        );
        Looks.Dusk(loadImage_.SceneObject, 210, 0.94f);
        return look;
    }
}
