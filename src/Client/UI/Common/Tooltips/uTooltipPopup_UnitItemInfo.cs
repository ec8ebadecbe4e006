using Host;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <summary>A hero who can be bought: card, names, stars, status and a few words.</summary>
[Template("uis/kor/common/common_info_popup_hero", Frame.Bare, Width = 520, Height = 420)]
public class uTooltipPopup_UnitItemInfo : QelUIScenelet, IDesigned, ISample
{
    public const int MaxStars = 6;

    [Ui] private Transform slotTrans_;
    [Ui] private QelText heroNick_;
    [Ui] private QelText heroName_;
    [Ui(MaxStars)] private SceneObject[] objStarsEmpty_ = [];
    [Ui(MaxStars)] private SceneObject[] objStars_ = [];
    [Ui] private uTooltipPopup_UnitStatInfo unitStatInfo_;
    [Ui] private QelText unitIntroduceDesc_;
    [Set] private SceneObject objBtnClose_ = null!;

    private uItemCard? heroSlot_;
    private Hero? hero_;
    private bool isDungeonMonster_;

    public void Init(long heroId) => Init(Qel.Logics.Hero.instance.GetHero(heroId));

    /// <summary>Without words: they belong to heroes that somebody owns.</summary>
    public void Init(int unit, int level, int evolve)
    {
        isDungeonMonster_ = true;
        hero_ = Hero.MakeHero(UnitTable.GetData(unit));
        if (hero_ is null) return;
        hero_.Evolve = evolve;
        hero_.SetLevel(level);
        Fill(hero_);
    }

    public void Init(HeroProfile? heroProfile) => Init(Hero.MakeHero(heroProfile));

    public void Init(HeroBrief? heroBrief) => Init(Hero.MakeHero(heroBrief));

    public void Init(Hero? hero)
    {
        isDungeonMonster_ = false;
        hero_ = hero;
        if (hero is not null) Fill(hero);
    }

    private void Fill(Hero hero)
    {
        if (hero.UnitTable is not { } unit) return;
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(slotTrans_, uItemCard.Size.Small);
        if (heroSlot_ != null) UnitTooltips.Fill(heroSlot_, hero);
        heroNick_.text = hero.GetTitle();
        heroName_.text = hero.GetName();
        for (int i = 0; i < objStars_.Length; i++) objStars_[i].SetActive(i < hero.Evolve);
        unitStatInfo_.Init(hero, isDungeonMonster_);
        unitIntroduceDesc_.text = UnitTooltips.Introduction(unit, isDungeonMonster_);
    }

    public void SetActive_BtnClose(bool isOn) => objBtnClose_.SetActive(isOn);

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => (heroSlot_, hero_) = (null, null);

    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        objBtnClose_ = Looks.ButtonOf(SceneObject, nameof(OnClose)).SceneObject;
        slotTrans_.Put(SceneObject, Alignment.UpperLeft, 28, -28, 112, 112);
        TooltipLooks.Bare(slotTrans_);
        heroNick_.Band(SceneObject, 30, 22, 160, 60);
        Looks.Write(heroNick_, TextRole.Note, 16, Alignment.MiddleLeft);
        heroName_.Band(SceneObject, 54, 34, 160, 30);
        TooltipLooks.Title(heroName_, 26);
        for (int i = 0; i < MaxStars; i++)
        {
            Star(objStarsEmpty_[i], "panel/star-empty", i);
            Star(objStars_[i], "panel/star", i);
        }
        unitStatInfo_.Band(SceneObject, 164, 46, 28, 28);
        var words = Looks.Plate(SceneObject, "words", "inset");
        words.Fill(SceneObject, 28, 226, 28, 28);
        unitIntroduceDesc_.Fill(words, 18, 12, 18, 12);
        TooltipLooks.Body(unitIntroduceDesc_);

        void Star(SceneObject star, string image, int place)
        {
            Looks.Show(star.GetOrAddComponent<Image>(), image);
            star.Put(SceneObject, Alignment.UpperLeft, 160 + 24 * place, -98, 26, 26);
        }
    }

    void ISample.Fill() => Init(3);
}
