using Host;
using Qel.Events.Hero;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A combined hero in a small popup. The combine screen shows its result on the growth stage instead.</summary>
[Template("uis/kor/lobby/herodetails_combineresult"), Window(eUIType.lobby_HeroCombineResult)]
public partial class uHeroDetails_CombineResult : UIBase, ILook
{
    [Set] private HeroTriumph triumph_ = null!;
    [Ui] private QelText title_, heroName_, heroTitle_;
    [Ui] private uHeroInfos_CombineResultHeroSlot heroSlot_;
    [Ui] private uHeroInfos_CurrentStatus status_;
    [Ui] private Image class_;
    [Ui] private HeroStars stars_;
    private long heroId_;

    Box ILook.Look()
    {
        triumph_ = HeroTriumph.Behind();
        return HeroTriumph.Page(
                HeroTriumph.Plate(Widget(out heroSlot_), out heroTitle_, out heroName_),
                ResultHeading.WithWords(out title_, out _),
                Row(Picture(out class_, size: 52), HeroStars.Large(out stars_, out _)).Center(),
                Column(Widget(out status_)).On("glass").Pad(18, 14),
                Buttons(Button(OnContinue), Button(OnConfirm, "Kit.Confirm").Main())
        );
    }

    public override void OnHideUI()
    {
        triumph_.Release();
        base.OnHideUI();
    }

    public void Init(long heroId)
    {
        if (HeroLogic.instance.GetHero(heroId_ = heroId) is not { } hero)
        {
            QelDebug.LogError($"not exist hero! [ heroId : {heroId} ]");
            return;
        }
        Looks.Show(class_, CommonSprites.GetCardBattleTypeLarge(hero.BattleType));
        stars_.Show(hero);
        heroSlot_.Init(heroId);
        heroSlot_.SetNotEvent();
        status_.Init(eUIType.lobby_HeroGrowthResult, heroId);
        (title_.text, heroName_.text, heroTitle_.text) = (Texts.Combined.zorSystemString(), hero.GetName(), hero.GetTitle());
        triumph_.Show(hero, Feat.Combined, false, true);
    }

    public void OnContinue()
    {
        if (HeroLogic.instance.GetHero(heroId_) is not { } hero) return;
        if (!hero.Seal)
            OnConfirm();
        else
            uPopupCommon.OpenUI(
                PopupType.Confirm,
                Texts.UnsealToSellQuestion,
                yes =>
                {
                    if (yes)
                        HeroLogic.instance.RequestHeroUnSeal(heroId_, GoOn);
                }
            );
    }

    public void OnConfirm()
    {
        HeroInfosCombineResult.TempInstance.BroadCast();
        UIManager.CloseUI(this);
    }

    private void GoOn()
    {
        (HeroDetailCombineResult.TempInstance.isShow, HeroDetailCombineResult.TempInstance.isContinue) = (false, true);
        HeroDetailCombineResult.TempInstance.BroadCast();
        UIManager.CloseUI(this);
    }
}

/// <summary>The card of a combined hero, which follows his further growth.</summary>
public class uHeroInfos_CombineResultHeroSlot : uHeroInfos_GrowthHeroSlot
{
    protected override bool Follows(HeroEventType change) =>
        change is HeroEventType.EvolveHero or HeroEventType.LevelUpHero or HeroEventType.RankUpHero;
}
