using Host;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <summary>How the growth screens fill their cards.</summary>
public static class GrowthCards
{
    private const int ShortageText = 966;

    /// <summary>Shows a hero without the marks for seal, leader, party and lock.</summary>
    public static void ShowGrowing(this uItemCard card, Hero hero)
    {
        uItemCardFunc.InitHero(card, hero, false);
        card.SetCheck(false);
        card.SetSeal(false);
        card.SetLeader(false);
        card.SetParty(false);
        card.SetLock(false);
    }

    /// <summary>Shows a hero with the marks that say why he can't be spent.</summary>
    public static void ShowMaterial(this uItemCard card, Hero hero)
    {
        card.ShowGrowing(hero);
        card.SetSeal(hero.Seal);
        if (hero.Seal) return;
        card.SetLeader(Qel.Logics.User.instance.LeaderHeroId == hero.HeroId);
        card.SetParty(Qel.Logics.Party.instance.IsExistHero(hero.HeroId, false));
        card.SetLock(hero.Lock);
    }

    public static void ShowChosen(this uItemCard card, bool isOn)
    {
        card.SetCheck(isOn);
        card.SetSelectEffect(isOn);
    }

    public static void ShowSkill(this uItemCard card, SkillTable? skill)
    {
        card.SetOnlyIconReset();
        if (skill is null) card.SetNonePortrait();
        else card.SetItemIcon(skill.SkillIconFolder, skill.Picture());
    }

    public static int Held(int item) => (int)Math.Min(int.MaxValue, ItemRow.Owned(item));

    public static string OutOf(int held, int needed) =>
        string.Format(
            held < needed ? ShortageText.zorSystemString() : "{0}/{1}",
            Utill.GetNumericString(held),
            Utill.GetNumericString(needed)
        );

    /// <summary>A system text with its values.</summary>
    public static string With(this int text, params object[] values) => string.Format(text.zorSystemString(), values);
}
