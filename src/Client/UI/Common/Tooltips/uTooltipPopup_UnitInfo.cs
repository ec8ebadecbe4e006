using Host;
using Qel.Objects;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <summary>A hero or monster: card, marks, status, skills and a few words.</summary>
[Template("uis/kor/common/common_info_popup_unit", Frame.Bare, Width = 880, Height = 508)]
public class uTooltipPopup_UnitInfo : QelUIScenelet, IDesigned, ISample
{
    [Ui] private Transform slotTrans_;
    [Ui] private QelText heroName_;
    [Ui] private Image heroDamageType_;
    [Ui] private Image heroArmorType_;
    [Ui] private uTooltipPopup_UnitStatInfo unitStatInfo_;
    [Ui] private uTooltipPopup_UnitSkillInfo unitSkillInfo_;
    [Ui] private SceneObject objectIntroduceBg_;
    [Ui] private QelText unitIntroduceDesc_;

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
            heroSlot_.SetName(unit.Name.zorLevelString());
            heroSlot_.SetNickName((hero.SkinTable?.Title ?? 0).zorLevelString());
        }
        heroName_.text = hero.GetName();
        heroDamageType_.Sprite = CommonSprites.GetHeroDamageType(unit.eDamageType);
        heroArmorType_.Sprite = CommonSprites.GetHeroArmorType(unit.eArmorType);
        unitStatInfo_.Init(hero, isDungeonMonster_);
        unitSkillInfo_.Init(hero, isDungeonMonster_);
        unitIntroduceDesc_.text = UnitTooltips.Introduction(unit, isDungeonMonster_);
        objectIntroduceBg_.SetActive(unitIntroduceDesc_.text.Length > 0);
    }

    [Click(nameof(heroDamageType_))]
    public void OnClickHeroDamageType() => ShowMark(true);

    [Click(nameof(heroArmorType_))]
    public void OnClickHeroArmorType() => ShowMark(false);

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    private void ShowMark(bool isDamage)
    {
        if (hero_?.UnitTable is { } unit)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.HeroDamageArmorTypeInfo, unit, isDamage), true);
    }

    protected override void OnDestroyed() => (heroSlot_, hero_) = (null, null);

    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        slotTrans_.Put(SceneObject, Alignment.UpperLeft, 30, -30, 176, 236);
        TooltipLooks.Bare(slotTrans_);
        TooltipLooks.Mark(heroDamageType_, SceneObject, 44, -278);
        TooltipLooks.Mark(heroArmorType_, SceneObject, 124, -278);

        heroName_.Put(SceneObject, Alignment.UpperLeft, 232, -26, 560, 38);
        Looks.Write(heroName_, TextRole.Heading, 28, Alignment.MiddleLeft);
        unitStatInfo_.Put(SceneObject, Alignment.UpperLeft, 232, -74, 618, 48);
        unitSkillInfo_.Put(SceneObject, Alignment.UpperLeft, 232, -136, 618, 216);
        objectIntroduceBg_.Put(SceneObject, Alignment.LowerCenter, 0, 26, 820, 110);
        Looks.Panel(objectIntroduceBg_, "inset");
        unitIntroduceDesc_.Fill(objectIntroduceBg_, 20, 10, 20, 10);
        Looks.Write(unitIntroduceDesc_, TextRole.Note, 17, Alignment.MiddleLeft, Theme.Cream);
    }

    void ISample.Fill() => Init(2);
}
