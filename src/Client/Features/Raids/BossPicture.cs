using Host;
using static Kit;

/// <summary>The boss at his place, in his own light, above what is told of him.</summary>
public class BossPicture : Component, ILook
{
    private const float Height = 150, Size = 226;

    [Ui] private Image place_, boss_;

    Box ILook.Look() =>
        Layers(Place(Picture(out boss_).At(Alignment.UpperCenter, 0, -4, Size, Size)).Clipped())
            .On("well")
            .Before(out place_)
            .Height(Height);

    public void Show(RaidBoss boss)
    {
        BossColours.Show(place_, boss.Dungeon, Looks.LargeView);
        Looks.Show(boss_, IconAtlases.Whole(boss.Skin.Model));
    }
}
