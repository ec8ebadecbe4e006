/*
 * Fills the upper part of a hero's page: name, title, tier, rank, stars, damage and armour types,
 * and four strength values. The owner calls Show with a hero and a ready title, and must call it
 * again after a change, since nothing here listens for events. Show also keeps the unit row, which
 * the two type buttons later need for their tooltip.
 */
using Host;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>Who a hero is and how strong: the upper part of the info tab, for an owned hero and for one of the book.</summary>
public class HeroHeading : Component, ILook
{
    private const int PowerText = Texts.BattlePower;

    [Ui] private Image heroTypeIcon_, rank_, heroDamageType_, heroArmorType_;
    [Ui] private SceneObject heroDamageTypePanel_, heroArmorTypePanel_;
    [Ui] private HeroStars stars_;
    [Ui] private QelText heroTitleName_, heroName_, tier_, battlePoint_, attack_, defence_, hp_;

    /// <summary>
    /// Null until the first Show; a press on a type button does nothing until then.
    /// </summary>
    private UnitTable? unit;

    Box ILook.Look() => Column(
        Row(Picture(out heroTypeIcon_, size: 52), Column(Note(out heroTitleName_), Title(out heroName_).Left()).Flush().Grow(),
            Picture(out rank_, size: 44), Tag(Label(out tier_))),
        Row(
                Widget(out stars_),
                Space(),
                Sign(out heroDamageType_, OnClickHeroDamageType).As(out heroDamageTypePanel_),
                Sign(out heroArmorType_, OnClickHeroArmorType).As(out heroArmorTypePanel_)
            )
            .Tight(),
        Grid(2, Tile("bolt", out battlePoint_, PowerText), Tile("sword", out attack_, "HeroInfo.attack"),
            Tile("shield", out defence_, "HeroInfo.defence"), Tile("heart", out hp_, "HeroInfo.hp")).Tight()).Tight();

    private static Box Sign(out Image sign, Action click) =>
        IconButton("none", click).Size(42).Over(Picture(out sign, size: 28, name: "sign"));

    /// <summary>
    /// The strength values go through Number, which rounds down before formatting, so 1234.9 is
    /// shown as 1234 would be.
    /// </summary>
    public void Show(Hero hero, string title)
    {
        unit = hero.UnitTable;
        (heroName_.text, heroTitleName_.text) = (hero.GetName(), title);
        HeroMarks.ShowGrade(tier_, hero);
        Looks.Show(heroTypeIcon_, CommonSprites.GetCardBattleType(hero.BattleType));
        // Rank 0 has no icon to show, so the picture is hidden and the lookup skipped.
        rank_.SceneObject.SetActive(hero.Rank > 0);
        if (hero.Rank > 0) Looks.Show(rank_, CommonSprites.GetHeroRankIconPanel(hero.Rank));
        // A type of 0 hides the whole button, so no tooltip can be asked for it.
        heroDamageTypePanel_.SetActive(unit.eDamageType != 0);
        heroArmorTypePanel_.SetActive(unit.eArmorType != 0);
        Looks.Show(heroDamageType_, CommonSprites.GetHeroDamageType(unit.eDamageType));
        Looks.Show(heroArmorType_, CommonSprites.GetHeroArmorType(unit.eArmorType));
        stars_.Show(hero);
        (battlePoint_.text, attack_.text) = (Number(hero.GetBattlePoint()), Number(hero.GetStatusValue(StatusType.Attack)));
        (defence_.text, hp_.text) = (Number(hero.GetStatusValue(StatusType.Defence)), Number(hero.GetStatusValue(StatusType.HP)));
    }

    public void OnClickHeroDamageType() => Explain(isDamage: true);
    public void OnClickHeroArmorType() => Explain(isDamage: false);

    /// <summary>
    /// Both buttons open the same kind of tooltip from the same unit row; the flag alone tells
    /// damage from armour.
    /// </summary>
    private void Explain(bool isDamage)
    {
        if (unit is not null)
            uTooltipPopup.OpenUI(
                uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.HeroDamageArmorTypeInfo, unit, isDamage),
                false
            );
    }
}
