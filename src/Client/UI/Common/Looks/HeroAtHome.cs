using Host;
using static Kit;

/// <summary>Somebody from the hips up before the place of his story, for cards and panels that are about a player or his hero.</summary>
internal static class HeroAtHome
{
    private const float Near = 1.58f, Far = 1.15f, Below = 0.15f;

    // What the figure holds and who is with it stay whole in a narrow frame.
    private const float RoomAtSides = 1.6f;

    public static Box Look(out Image figure, out Image home, float width, float height)
    {
        float near = Math.Clamp(RoomAtSides * width / height, Far, Near), size = height * near;
        float below = Below * (near - Far) / (Near - Far);
        return Layers(
                Place(Picture(out figure, name: "figure").At(Alignment.LowerCenter, 0, -below * size, size * 704 / 512, size)).Clipped()
            )
            .On("well")
            .Before(out home, name: "home")
            .Width(width)
            .Height(height);
    }

    public static void Show(int skin, Image figure, Image home, PictureKind? view = null)
    {
        figure.Sprite = PictureKinds.Presenter.Of("waving", skin);
        home.ShowHome(UnitSkinTable.GetData(skin).Unit, view ?? PictureKinds.Landmark);
    }
}
