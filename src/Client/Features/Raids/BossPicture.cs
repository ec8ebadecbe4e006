using Host;
using static Kit;

/// <summary>The boss at his place, in his own light, whole and beside his name.</summary>
internal static class BossPicture
{
    private const float Height = 190, Size = 184, Aside = 62, Middle = 0.65f;

    /// <param name="after">In the upper corner.</param>
    public static Box Head(out Image place, out Image boss, Box name, Box after) =>
        Layers(Place(Picture(out boss, name: "boss").At(Alignment.LowerCenter, Aside, 2, Size, Size)).Clipped())
            .On("well")
            .Before(out place)
            .Height(Height)
            .Over(name.On("glass").Pad(12, 6).Hug(), Alignment.LowerLeft, inset: 10)
            .Over(after, Alignment.UpperRight, inset: 8);

    /// <param name="panel">Wears his colour.</param>
    public static void Show(Image place, Image figure, RaidBoss boss, Component panel)
    {
        BossColours.Light(place, boss.Dungeon, Looks.LargeView, Middle);
        panel.SceneObject.GetOrAddComponent<Livery>().Colour = BossColours.Of(boss.Dungeon);
        Looks.Show(figure, IconAtlases.Whole(boss.Skin.Model));
    }
}
