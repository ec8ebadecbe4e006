using Host;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A hero as he is and as a step leaves him, with a line below each card.</summary>
public class StepPreview : Component, ILook
{
    [Ui] private uHeroInfos_GrowthHeroSlot curHeroSlot_, nextHeroSlot_;
    [Ui] private QelText curText_, nextText_, heroName_;

    public uItemCard Next => nextHeroSlot_.itemSlot;

    Box ILook.Look() => Row(
        Column(Widget(out curHeroSlot_).Size(120), Label(out curText_).Edged()).Tight().Center().Width(170),
        Column(Heading(out heroName_).Edged(), Picture("next", 44)).Center().Width(210),
        Column(Widget(out nextHeroSlot_).Size(120), Label(out nextText_).Tint(Theme.Gold).Edged()).Tight().Center().Width(170)).Center();

    public void Show(Hero hero, string now, string then)
    {
        foreach (var slot in new[] { curHeroSlot_, nextHeroSlot_ })
        {
            slot.SetNotEvent();
            slot.Init(hero.HeroId);
        }
        (heroName_.text, curText_.text, nextText_.text) = (hero.GetName(), now, then);
    }

    /// <summary>The next transcend step, up to the last one that the screen offers.</summary>
    public void ShowTranscend(Hero hero, int last)
    {
        int next = Math.Min(hero.Upgrade + 1, last);
        Show(hero, LevelLine(hero, hero.Upgrade), LevelLine(hero, next));
        Next.SetTranscendStars(next);
    }

    /// <summary>His level, and the cap at a transcend step.</summary>
    public static string LevelLine(Hero hero, int upgrade) =>
        Texts.OutOf.With(hero.Level, HeroConst.GetMaxLevel(HeroConst.MaxEvolve, upgrade));
}
