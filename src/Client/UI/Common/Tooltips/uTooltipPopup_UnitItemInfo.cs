using Host;
using Qel.Consts;
using Qel.Shared;
using Hero = Qel.Objects.Hero;
using static Kit;

/// <summary>A hero who can be bought: card, names, stars, status and a few words.</summary>
[Template("uis/kor/common/common_info_popup_hero")]
public partial class uTooltipPopup_UnitItemInfo : QelUIScenelet, ILook
{
    public const int MaxStars = 6;

    [Ui] private Transform slotTrans_;
    [Ui] private QelText heroNick_;
    [Ui] private QelText heroName_;
    [Ui] private SceneObject[] objStarsEmpty_;
    [Ui] private SceneObject[] objStars_;
    [Ui] private uTooltipPopup_UnitStatInfo unitStatInfo_;
    [Ui] private QelText unitIntroduceDesc_;
    [Ui] private SceneObject introduction_;
    [Ui] private SceneObject objBtnClose_;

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
        for (int i = 0; i < objStars_.Length; i++)
        {
            objStars_[i].SetActive(i < hero.Evolve);
            // As on his card, those of transcending take the places of the first, and those beyond the limit theirs.
            objStars_[i].GetComponent<Image>()!.Sprite =
                i < hero.Upgrade - HeroConst.MaxEvolve ? "panel/star-red"
                : i < hero.Upgrade ? "panel/star-violet"
                : Theme.Icon("star");
        }
        unitStatInfo_.Init(hero);
        unitIntroduceDesc_.text = UnitTooltips.Introduction(unit, isDungeonMonster_);
        introduction_.SetActive(unitIntroduceDesc_.text.Length > 0);
    }

    public void SetActive_BtnClose(bool isOn) => objBtnClose_.SetActive(isOn);

    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => (heroSlot_, hero_) = (null, null);

    Box ILook.Look()
    {
        objStarsEmpty_ = new SceneObject[MaxStars];
        return Details(540, Corner(OnClose).As(out objBtnClose_),
            Row(
                    Card(out slotTrans_, 132),
                    Column(
                            Label(out heroNick_),
                            Heading(out heroName_).Sized(Letters.Title),
                            Row(Several(out objStars_, MaxStars, Star)).Flush().Hug()
                        )
                        .Tight()
                        .Left()
                )
                .Loose(),
            Widget(out unitStatInfo_),
            Panel(Paragraph(out unitIntroduceDesc_).Sized(Letters.Large)).As(out introduction_));
    }

    private Box Star(out SceneObject star, int i) =>
        Row(Picture(out Image _, "star", 26).Tint(Theme.Ink).As(out objStarsEmpty_[i]))
            .Over(Picture(out Image _, "star", 26).As(out star))
            .Hug();
}
