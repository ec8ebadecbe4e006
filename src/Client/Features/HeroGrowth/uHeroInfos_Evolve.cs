using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A hero at his level cap gains a star and begins again at level 1.</summary>
[Template("uis/kor/lobby/heroinfos_evolve")]
public class uHeroInfos_Evolve : GrowthScreen, ILook, ISample
{
    private const int TitleText = 1039, StarsText = 2008, AllStarsText = 9392, Question = 1051009;

    private static readonly List<ItemSubType> itemSubTypeList_ = [ItemSubType.Chrome, ItemSubType.HeroEvolve];

    [Ui] private StepPreview preview_;
    [Ui] private uHeroInfos_GrowthStatus heroStatus_;
    [Ui] private MaterialCards materialSlots_;
    [Ui] private uHeroInfos_MaterialItemInventory materialItemInventory_;
    [Ui] private QelText desc_, notPossibleText_;
    private int notPossibleTextCode_;

    protected override string Heading => TitleText.zorSystemString();
    protected override int HelpIndex => 40;

    Box ILook.Look() => Frame(Column(Widget(out preview_), Widget(out heroStatus_), Panel(Widget(out materialSlots_)), Space(),
        Row(Label(out desc_), Space(), Note(out notPossibleText_), StepButton(OnEvolve, TitleText))), Widget(out materialItemInventory_));

    void ISample.Fill() => Init(SampleHero(static hero => !hero.IsMaxEvolve()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<RefreshUIOfHeroGrowh>(_ => Init(heroId_));
    }

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        int next = Math.Min(hero.Evolve + 1, HeroConst.MaxEvolve);
        preview_.Show(hero, HeroHelper.GetLevelText(hero.Level), HeroHelper.GetLevelText(1));
        preview_.Next.SetHeroLevel(1);
        preview_.Next.SetStars(next);
        desc_.text = StarsText.With(hero.Evolve, next);
        heroStatus_.Init(eUIType.lobby_HeroEvolve, heroId, next);
        SetCost();
    }

    protected override void SetCost()
    {
        if (Target is not { } hero) return;
        ShowPrice(materialSlots_, HeroHelper.GetUnitGrowthTable(GrowthType.Evolution, hero.BattleType, hero.Evolve));
        materialItemInventory_.RefreshItems(itemSubTypeList_, true);
        notPossibleTextCode_ = hero.IsMaxEvolve() ? AllStarsText : Hindrance(hero, materialSlots_);
        notPossibleText_.text = notPossibleTextCode_ > 0 ? notPossibleTextCode_.zorSystemString() : "";
    }

    public void OnEvolve()
    {
        if (notPossibleTextCode_ > 0) uPopupSimple.ShowSimplePopup(notPossibleTextCode_);
        else if (Expected() is not null) GrowthQuestion.Ask(Question, () => Logic.RequestHeroEvolveUp(heroId_, null));
    }
}
