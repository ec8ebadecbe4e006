using System.Collections;
using Host;
using Qel;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The hero on a stage of his own after a great step, with what the step has brought.</summary>
[Template("uis/kor/lobby/hero_growth_result"), Window(eUIType.lobby_HeroGrowthResult)]
public partial class uHeroInfos_GrowthResult : UIBase, ILook
{
    public enum GrowthType { Evolution, Combine, Transcend, Awake, LimitTranscend }

    public const int TranscendedText = 1040008;
    private const int EvolvedText = 1040010, BeyondText = 11434, FailedText = 11436, AllStarsText = 1457, AwakenedText = 11207;
    private const int AwakeTitleText = 50_013_003;
    private const float waitComplete_ = 2, GainTime = 1;

    [Set] private HeroTriumph triumph_ = null!;
    [Ui] private QelText title_, awakeHeroTierText_, heroName_, heroTitle_;
    [Ui] private uHeroInfos_GrowthHeroSlot itemSlot_;
    [Ui] private uHeroInfos_GrowthStatus evolutionStatus_;
    [Ui] private uHeroInfos_CurrentStatus combineStatus_;
    [Ui] private uHeroInfos_TranscendLevelInfo transcend_;
    [Ui] private OddsPanel limitTranscendFailInfo_;
    [Ui] private uHeroInfos_GrowthGainSkill skillInfo_;
    [Ui] private ItemAmount combineGainItemObj_;
    [Ui] private HeroStars stars_;
    [Ui] private Image battleIcon_, awakeTierFrameImg_, ribbon_;
    [Ui] private SceneObject evolveSkinText_, beside_, bgCloseButton_;
    [Ui] private Button close_;
    [Ui] private CanvasGroup wayOut_;
    [Ui] private Transform spark_;
    private readonly WindowEffects effects = new();
    private Hero_GrowthResultInfo info = new(0, GrowthType.Evolution, null);

    // Over the currencies too.
    public uHeroInfos_GrowthResult() => layer_ = eUILayer.layer4;

    Box ILook.Look()
    {
        triumph_ = HeroTriumph.Behind();
        return Layers(
            Cover(OnClose).As(out bgCloseButton_).Hidden(),
            HeroTriumph.Page(
                        HeroTriumph.Plate(Widget(out itemSlot_), out heroTitle_, out heroName_),
                        ResultHeading.WithWords(out title_, out ribbon_),
                        Row(Picture(out battleIcon_, size: 52), HeroStars.Large(out stars_, out spark_)).Center(),
                        Row(
                                Row(Heading(out awakeHeroTierText_)).On("tier6-frame").Pad(24, 10).Hug().As(out awakeTierFrameImg_),
                                Note("skin").As(out evolveSkinText_),
                                Widget(out combineGainItemObj_)
                            )
                            .Center()
                            .As(out beside_),
                        Column(
                                Widget(out evolutionStatus_),
                                Widget(out combineStatus_),
                                Widget(out transcend_),
                                Widget(out limitTranscendFailInfo_),
                                Widget(out skillInfo_)
                            )
                            .On("glass")
                            .Pad(18, 14),
                        Buttons(Button(OnClose, "Kit.Confirm").Main().As(out close_)).As(out wayOut_)
            )
        );
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        info = param as Hero_GrowthResultInfo ?? info;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowClose(true);
        if (HeroLogic.instance.GetHero(info.heroId) is not { } hero) QelDebug.LogError($"not exist hero! [ heroId : {info.heroId} ]");
        else StartTask(Play(hero));
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        effects.Clear();
        stars_.ResetStars();
        triumph_.Release();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        if (!close_.Interactable) return;
        UIManager.CloseUI(this);
        (info.isSuccess ? info.callback : info.failCallback)?.Invoke();
        if (info.growthType == GrowthType.Awake) Dialog.Tell(AwakenedText, static () => UIManager.CloseUI(eUIType.lobby_HeroAwake));
        else if (info.growthType == GrowthType.Evolution && HeroLogic.instance.GetHero(info.heroId)?.IsMaxEvolve() == true)
            Dialog.Tell(AllStarsText, static () => UIManager.CloseUI(eUIType.lobby_HeroEvolve));
    }

    private IEnumerator Play(Hero hero)
    {
        ShowClose(false);
        SetHeroInfo(hero);
        triumph_.Show(hero, FeatOf(info.growthType), info.growthType == GrowthType.Evolution && hero.IsMaxEvolve(), info.isSuccess);
        if (info.growthType == GrowthType.Evolution && hero.IsMaxEvolve() && EvolveSkinOf(hero) is { } skin)
            heroTitle_.text = skin.Title.zorLevelString();
        var (title, sound, effect) = info.growthType switch
        {
            GrowthType.Evolution => (EvolvedText, eUISound.HeroEvolveUp_Success, eEffectTag.ResultStarLobby),
            GrowthType.Combine => (Texts.Combined, eUISound.HeroCombine_Success, eEffectTag.HeroCombine_Get_HeroPotential),
            GrowthType.Transcend => (TranscendedText, eUISound.HeroTranscend_Success, eEffectTag.ResultTranscendStarLobby),
            GrowthType.Awake => (
                AwakeTitleText,
                eUISound.HeroEvolveUp_Success,
                hero.IsMythlogyAwakeHero() ? eEffectTag.GachaResultUITextMyth : eEffectTag.GachaResultUITextAcient
            ),
            _ => (info.isSuccess ? BeyondText : FailedText, eUISound.HeroTranscend_Success, eEffectTag.ResultLimitTranscendStarPupple),
        };
        title_.text = title.zorSystemString();
        ribbon_.Sprite = info.isSuccess ? "panel/arch" : "panel/arch-lost";
        QelUISoundPlayer.PlaySound(sound, false);
        if (info.isSuccess) effects.Play(eEffectTag.CombineHeroResult, triumph_.Above);
        if (info.growthType == GrowthType.Combine) StartTask(CoShowGain(effect));
        else if (info.growthType == GrowthType.Awake) effects.Play(effect, awakeTierFrameImg_.Transform);
        else if (info.isSuccess) StartTask(stars_.DropStar(NewestStar, () => effects.Play(effect, spark_)));
        yield return new WaitForSecondsQelTime(waitComplete_);
        ShowClose(true);
    }

    private static Feat FeatOf(GrowthType step) => step switch
    {
        GrowthType.Evolution => Feat.Star,
        GrowthType.Combine => Feat.Combined,
        GrowthType.Awake => Feat.Awakened,
        GrowthType.LimitTranscend => Feat.Beyond,
        _ => Feat.Transcended,
    };

    /// <summary>The button comes once the moment has been seen.</summary>
    private void ShowClose(bool isOver) => (close_.Interactable, wayOut_.Alpha) = (isOver, isOver ? 1 : 0);

    private IEnumerator CoShowGain(eEffectTag effect)
    {
        yield return new WaitForSecondsQelTime(GainTime);
        if (info is { gainItemId: > 0, gainItemCount: > 0 }) effects.Play(effect, combineGainItemObj_.Transform);
    }

    private Transform NewestStar => info.growthType == GrowthType.Evolution ? stars_.NewestStar : stars_.Newest;

    private static UnitSkinTable? EvolveSkinOf(Hero hero) =>
        ItemTable.table_.FindData(hero.UnitTable.EvolveSkin) is { } costume ? UnitSkinTable.table_.FindData((int)costume.TypeValue) : null;

    private void SetHeroInfo(Hero hero)
    {
        var kind = info.growthType;
        (heroName_.text, heroTitle_.text) = (hero.GetName(), hero.GetTitle());
        itemSlot_.Init(hero.HeroId);
        if (kind == GrowthType.Evolution && EvolveSkinOf(hero) is { } skin) itemSlot_.itemSlot.SetHeroPortrait(skin.Icon);
        stars_.Show(hero);
        Looks.Show(battleIcon_, CommonSprites.GetCardBattleTypeLarge(hero.BattleType));
        bgCloseButton_.SetActive(kind == GrowthType.Awake);
        if (Shows(awakeTierFrameImg_, kind == GrowthType.Awake))
            awakeTierFrameImg_.Sprite = CommonSprites.GetCardTierFrameLarge(hero.Tier, true);
        awakeHeroTierText_.text = HeroHelper.GetHeroTierText(hero.Tier);
        evolveSkinText_.SetActive(kind == GrowthType.Evolution && hero.IsMaxEvolve() && EvolveSkinOf(hero) is not null);
        combineGainItemObj_.Show(info.gainItemId, info.gainItemCount);
        beside_.SetActive(kind == GrowthType.Awake || evolveSkinText_.ActiveSelf || combineGainItemObj_.SceneObject.ActiveSelf);
        if (Shows(evolutionStatus_, kind == GrowthType.Evolution))
            evolutionStatus_.InitPrevValue(
                eUIType.lobby_HeroGrowthResult,
                hero.HeroId,
                hero.Evolve - 1,
                HeroConst.GetMaxLevel(hero.Evolve - 1, hero.Upgrade)
            );
        if (Shows(skillInfo_, kind == GrowthType.Evolution && !hero.IsMaxEvolve())) skillInfo_.Show(hero.HeroId);
        if (Shows(combineStatus_, kind is GrowthType.Combine or GrowthType.Awake))
            combineStatus_.Init(eUIType.lobby_HeroGrowthResult, hero.HeroId);
        if (Shows(transcend_, kind is GrowthType.Transcend or GrowthType.LimitTranscend && info.isSuccess)) transcend_.Init(hero.HeroId);
        if (Shows(limitTranscendFailInfo_, !info.isSuccess))
            limitTranscendFailInfo_.Show(GrowthRules.LimitOdds(hero.Upgrade, hero.Tier, hero.HeroLimitTranscendBonus));
    }

    private static bool Shows(Component part, bool isShown)
    {
        part.SceneObject.SetActive(isShown);
        return isShown;
    }
}
