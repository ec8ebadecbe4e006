using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;

/// <summary>The class, the level and the stars of somebody who stands there as a figure. Each star begins anew at the first level, so one
/// says little without the other.</summary>
public class LevelTag : Component, ILook
{
    public const float Width = 78, Height = 36;
    private const float Star = 18, StarScale = 0.6f, StarFoot = 5;

    [Ui] private Image class_, stars_, violetStars_, redStars_;
    [Ui] private QelText level_;

    Box ILook.Look()
    {
        return Layers(
                Place(
                    Row(Picture(out class_, "sword", 18), Note(out level_).Tint(Theme.Cream))
                        .Flush()
                        .Center()
                        .At(Alignment.UpperCenter, 0, -2, Width, 20),
                    Stars(out stars_, "panel/star"),
                    Stars(out violetStars_, "panel/star-violet"),
                    Stars(out redStars_, "panel/star-red")
                )
            )
            .On("pill")
            .Width(Width)
            .Height(Height);

        static Box Stars(out Image stars, string drawing)
        {
            var line = new Box("stars").As(out stars).At(Alignment.LowerCenter, 0, StarFoot, 0, Star);
            stars.Transform.LocalScale = new(StarScale);
            (stars.Sprite, stars.Type, stars.RaycastTarget) = (new Sprite(drawing, new(Star)), ImageType.Tiled, false);
            return line;
        }
    }

    /// <param name="level">0 for those who have none.</param>
    /// <param name="upgrade">Stars of a second and a third kind, which lie over the first.</param>
    public void Show(UnitTable unit, int level, int evolve, int upgrade = 0, bool isFirst = false)
    {
        class_.SceneObject.SetActive(unit.eBattleType != BattleType.None);
        if (unit.eBattleType != BattleType.None) class_.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        level_.text = level > 0 ? Qel.Helpers.HeroHelper.GetLevelText(level) : "";
        level_.Color = isFirst ? Theme.Gold : Theme.Cream;
        Count(stars_, evolve);
        Count(violetStars_, Math.Min(upgrade, HeroConst.MaxEvolve));
        Count(redStars_, upgrade - HeroConst.MaxEvolve);

        void Count(Image stars, int count)
        {
            stars.Rect.Width = Star * Math.Max(0, count);
            stars.Rect.AnchoredPosition = new((stars.Rect.Width - Star * evolve) / 2 * StarScale, StarFoot);
        }
    }
}
