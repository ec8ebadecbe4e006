using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The best result of a stage.</summary>
public class StageStars : Component, ILook
{
    [Ui] private List<Image> stars_;

    Box ILook.Look() =>
        Row(Several(out stars_, DungeonRules.MostStars, static (out star, _) => Picture(out star, "star-off", 24))).Flush().Hug();

    public static Sprite GetStarSprite(bool gain) => Theme.Icon(gain ? "star" : "star-off");

    public void Show(int dungeonIndex) => SetStars(Dungeon.instance.GetDungeonRecord(dungeonIndex)?.Stars ?? 0);

    public void SetStars(int count)
    {
        foreach (var (index, star) in stars_.Index()) star.Sprite = GetStarSprite(index < count);
    }
}
