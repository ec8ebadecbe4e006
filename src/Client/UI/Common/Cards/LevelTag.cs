using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;

/// <summary>The class, the level and the stars of somebody who stands there as a figure. Each star begins anew at the first level, so one
/// says little without the other.</summary>
public class LevelTag : Component, ILook
{
    public const float Width = 86, Height = 42;
    private const float Star = 12;

    /// <summary>Pixels of a canvas unit from which on the stars stand in a row. With fewer, one star with a number says the same.</summary>
    private const float ShowsRow = 0.9f;
    private const float LargeClass = 24, OneStar = 15, Beside = 44, Rim = 5;

    private const int MostStars = 7;

    private static readonly Sprite? gold = "panel/star", violet = "panel/star-violet", red = "panel/star-red";

    [Ui] private Image class_, ground_;
    [Ui] private Image[] stars_;
    [Ui] private QelText level_;
    [Ui] private SceneObject whole_, short_;
    [Ui] private Image largeClass_, oneStar_;
    [Ui] private QelText largeLevel_, count_;

    Box ILook.Look() =>
        Layers(
                Place(
                    Row(Picture(out class_, "sword", 20), Note(out level_).Sized(18f).Tint(Theme.Cream))
                        .Flush()
                        .Center()
                        .At(Alignment.UpperCenter, 0, -4, Width, 21),
                    Row(Several(out stars_, MostStars, static (out star, _) => Picture(out star, "star", Star)))
                        .Flush()
                        .Center()
                        .At(Alignment.LowerCenter, 0, 5, Width, Star)
                ).As(out whole_),
                Place(
                    Picture(out largeClass_, "sword").At(Alignment.MiddleLeft, Rim, 0, LargeClass, LargeClass),
                    Note(out largeLevel_).Tint(Theme.Cream).Center().At(Alignment.UpperRight, -Rim, -4, Beside, 19),
                    Row(Picture(out oneStar_, "star", OneStar), Note(out count_).Tint(Theme.Cream))
                        .Flush()
                        .Center()
                        .At(Alignment.LowerRight, -Rim, 4, Beside, 17)
                ).As(out short_).Hidden()
            )
            .On("pill")
            .As(out ground_)
            .Width(Width)
            .Height(Height);

    /// <summary>Whoever holds it has a plate, with more on it.</summary>
    public void LieOnPlate() => ground_.Enabled = false;

    /// <summary>One star of the highest colour, with the number of those.</summary>
    private static void ShowStar(Image star, QelText count, int evolve, int upgrade)
    {
        int above = upgrade - HeroConst.MaxEvolve;
        star.Sprite = above > 0 ? red : upgrade > 0 ? violet : gold;
        count.text = NumberTexts.Of(above > 0 ? above : upgrade > 0 ? upgrade : evolve);
    }

    /// <param name="level">0 for those who have none.</param>
    /// <param name="upgrade">How many stars have turned violet, and beyond those red.</param>
    public void Show(UnitTable unit, int level, int evolve, int upgrade = 0, bool isFirst = false)
    {
        bool isShort = Canvas.PixelsPerUnit < ShowsRow;
        whole_.SetActive(!isShort);
        short_.SetActive(isShort);
        foreach (var sign in (ReadOnlySpan<Image>)[class_, largeClass_])
        {
            sign.SceneObject.SetActive(unit.eBattleType != BattleType.None);
            if (unit.eBattleType != BattleType.None) sign.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        }
        level_.text = largeLevel_.text = level > 0 ? Qel.Helpers.HeroHelper.GetLevelText(level) : "";
        level_.Color = largeLevel_.Color = isFirst ? Theme.Gold : Theme.Cream;
        int above = upgrade - HeroConst.MaxEvolve;
        ShowStar(oneStar_, count_, evolve, upgrade);
        foreach (var (place, star) in stars_.Index())
        {
            star.SceneObject.SetActive(place < Math.Max(evolve, upgrade));
            star.Sprite = place < above ? red : place < upgrade ? violet : gold;
        }
    }
}
