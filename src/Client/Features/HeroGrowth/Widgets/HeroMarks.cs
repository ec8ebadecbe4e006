using Host;
using Qel.Helpers;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>The class, grade and stars of whoever takes a step: they decide who helps him best.</summary>
public class HeroMarks : Component, ILook
{
    internal static readonly Color Awakened = Color.Hex("7FE8E0");

    [Ui] private Image class_;
    [Ui] private QelText grade_, level_;
    [Ui] private HeroStars stars_;

    Box ILook.Look() => Column(
        Row(Picture(out class_, size: 26), Label(out grade_).Edged(), Label(out level_).Edged()).Tight().Hug(),
        Widget(out stars_)).Flush().Left();

    /// <param name="tellsLevel">For a step that doesn't show it by itself.</param>
    public void Show(Hero hero, bool tellsLevel = false)
    {
        Show(hero, hero.Level, hero.Evolve, hero.Upgrade);
        level_.SceneObject.SetActive(tellsLevel);
    }

    /// <summary>Shows a hero as he was, or will be.</summary>
    public void Show(Hero hero, int level, int stars, int upgrade)
    {
        Looks.Show(class_, CommonSprites.GetCardBattleType(hero.BattleType));
        ShowGrade(grade_, hero);
        level_.text = HeroHelper.GetLevelText(level);
        stars_.Show(stars, upgrade);
    }

    /// <summary>Writes a hero's grade in the colour that his card has.</summary>
    public static void ShowGrade(QelText text, Hero hero)
    {
        text.text = HeroHelper.GetHeroTierText(hero.Tier);
        text.Color = hero.IsAwakeHero()
            ? Awakened
            : Color.Lerp(HeroHelper.GetHeroTierColor(hero.Tier), Color.White, 0.45f) with { A = 1 };
    }
}
