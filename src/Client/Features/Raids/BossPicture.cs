using Host;
using static Kit;

/// <summary>The boss at his place, in his own light, above what is told of him.</summary>
public class BossPicture : Component, ILook
{
    private const float Height = 150, Width = 300;

    [Ui] private Image place_, boss_;

    Box ILook.Look()
    {
        var boss = Picture(out boss_).Inside();
        // He is larger than the picture, which ends below his face.
        var rect = boss.Element.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0.5f, -0.16f), new(0.5f, 1.34f), new(0.5f));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Width, 0), default);
        return Layers(Place(boss).Clipped()).On("well").Before(out place_).Height(Height);
    }

    /// <param name="panel">Wears his colour.</param>
    internal void Show(RaidBoss boss, Component panel)
    {
        BossColours.Light(place_, boss.Dungeon, Looks.LargeView);
        panel.SceneObject.GetOrAddComponent<Livery>().Colour = BossColours.Of(boss.Dungeon);
        Looks.Show(boss_, IconAtlases.Whole(boss.Skin.Model));
    }
}
