using Host;
using Qel.Objects;
using Qel.Shared;
using Hero = Qel.Objects.Hero;
using static Kit;

/// <summary>A hero or monster: card, marks, status, skills and a few words.</summary>
[Template("uis/kor/common/common_info_popup_unit")]
public partial class uTooltipPopup_UnitInfo : QelUIScenelet, ILook
{
    [Ui] private Transform slotTrans_;
    [Ui] private QelText heroName_, title_;
    [Ui] private Image heroDamageType_;
    [Ui] private Image heroArmorType_;
    [Ui] private QelText damageName_, armorName_;
    [Ui] private NamedUnitStats unitStatInfo_;
    [Ui] private uTooltipPopup_UnitSkillInfo unitSkillInfo_;
    [Ui] private SceneObject objectIntroduceBg_;
    [Ui] private QelText unitIntroduceDesc_;

    private const float CardWidth = 222;

    /// <summary>Gold that can be read on paper.</summary>
    private static readonly Color signed = Color.Hex("A8620C");

    private uItemCard? heroSlot_;
    private Hero? hero_;
    private bool isDungeonMonster_;

    public void Init(long heroId) => Init(Qel.Logics.Hero.instance.GetHero(heroId));

    public void Init(int unit, int level, int evolve)
    {
        var row = UnitTable.GetData(unit);
        isDungeonMonster_ = row.eType == UnitType.Monster;
        hero_ = UnitTooltips.MakeHero(row, level, evolve);
        Fill();
    }

    public void Init(HeroProfile? heroProfile) => Init(Hero.MakeHero(heroProfile));

    public void Init(HeroBrief? heroBrief) => Init(Hero.MakeHero(heroBrief));

    public void Init(Hero? hero)
    {
        isDungeonMonster_ = false;
        hero_ = hero;
        Fill();
    }

    private void Fill()
    {
        if (hero_ is not { UnitTable: { } unit } hero) return;
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(slotTrans_, uItemCard.Size.Medium);
        if (heroSlot_ != null)
        {
            UnitTooltips.Fill(heroSlot_, hero);
            heroSlot_.LeaveOutNames();
        }
        title_.text = (hero.SkinTable?.Title ?? 0).zorLevelString();
        title_.SceneObject.SetActive(title_.text.Length > 0);
        heroName_.text = hero.GetName();
        heroDamageType_.Sprite = CommonSprites.GetHeroDamageType(unit.eDamageType);
        heroArmorType_.Sprite = CommonSprites.GetHeroArmorType(unit.eArmorType);
        damageName_.SetSystemString(uTooltipPopup_HeroDamageArmorTypeInfo.FirstDamageText + (int)unit.eDamageType - 1);
        armorName_.SetSystemString(uTooltipPopup_HeroDamageArmorTypeInfo.FirstArmorText + (int)unit.eArmorType - 1);
        unitStatInfo_.Init(hero);
        unitSkillInfo_.Init(hero, isDungeonMonster_);
        unitIntroduceDesc_.text = UnitTooltips.Introduction(unit, isDungeonMonster_);
        unitIntroduceDesc_.SceneObject.SetActive(unitIntroduceDesc_.text.Length > 0);
        objectIntroduceBg_.SetActive(unitIntroduceDesc_.text.Length + title_.text.Length > 0);
    }

    public void OnClickHeroDamageType() => ShowMark(true);

    public void OnClickHeroArmorType() => ShowMark(false);

    public void OnClose() => uTooltipPopup.CloseAround(this);

    private void ShowMark(bool isDamage)
    {
        if (hero_?.UnitTable is { } unit)
            uTooltipPopup.OpenUI(
                uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.HeroDamageArmorTypeInfo, unit, isDamage),
                true
            );
    }

    protected override void OnDestroyed() => (heroSlot_, hero_) = (null, null);

    // What he says comes from his portrait.
    Box ILook.Look() => DetailsOf(Title(out heroName_), 1016, Corner(OnClose),
        Row(
                Column(
                        Card(out slotTrans_).Width(CardWidth).Height(CardWidth * 4 / 3),
                        Mark(out heroDamageType_, out damageName_, OnClickHeroDamageType),
                        Mark(out heroArmorType_, out armorName_, OnClickHeroArmorType)
                    )
                    .Tight()
                    .Width(CardWidth),
                Column(
                    Column(
                            Label(out unitIntroduceDesc_).Sized(Letters.Large).Tint(Theme.Ink).Center(),
                            Label(out title_).Tint(signed).Center()
                        )
                        .Flush().On("bubble").Pad(28, 9).As(out objectIntroduceBg_),
                    Widget(out unitStatInfo_),
                    Widget(out unitSkillInfo_)
                )
            )
            .Top());

    private static Box Mark(out Image sign, out QelText name, Action click) =>
        Strip(Picture(out sign, size: 30), Label(out name).Grow()).Pad(10, 4).Gap(8).Height(44).OnClick(click);
}
