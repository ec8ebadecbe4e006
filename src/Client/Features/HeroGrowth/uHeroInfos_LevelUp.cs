using System.Collections;
using Host;
using Qel;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Other heroes become experience for one.</summary>
[Template("uis/kor/lobby/lobby_herolevelup")]
public class uHeroInfos_LevelUp : PickingScreen, ILook, ISample
{
    public const int AtCapText = 1444;
    private const int MaxSlotCount = GrowthRules.MostLevelUpMaterials;
    private const int TitleText = 4059, HintText = 3804, ExpText = 7506, ReachesCapText = 4602, FullText = 9419, Question = 1051005, RareQuestion = 1051014;
    private const float spacingPlayTime_ = 0.3f, EffectTime = 0.3f, ShowTime = 1;

    [Ui] private uHeroInfos_GrowthHeroSlot heroSlot_;
    [Ui] private uHeroInfos_MaterialHeroSlot[] materialSlots_;
    [Ui] private uHeroInfos_GrowthStatus heroStatus_;
    [Ui] private ExpGauge heroExpGauge_;
    [Ui] private QelText heroName_, curLevelText_, nextLevelText_, materialExp_;
    [Ui] private SceneObject materialDesc_, skipObj_;
    private readonly WindowEffects effects = new();
    private int changeLevel_, prevLevel_, cost_;
    private bool isDirection_, isSkip_;

    protected override string Heading => TitleText.zorSystemString();
    protected override int HelpIndex => 30;
    protected override bool? Descending => false;

    private bool ReachesCap => Target?.IsMaxLevel(changeLevel_) != false;

    Box ILook.Look() => Frame(Column(
        Row(Widget(out heroSlot_).Size(120), Column(BeforeAfter(Kit.Heading(out heroName_), out curLevelText_, out nextLevelText_), Widget(out heroExpGauge_))),
        Widget(out heroStatus_),
        Panel(Layers(Tiles(76, 76, Several(out materialSlots_, MaxSlotCount)), Note(HintText).Center().As(out materialDesc_)).Grow()).Grow(),
        Row(Button(OnOpenFilter, "PickingScreen.chooseAll").Neutral(), Value(out materialExp_).Tint(Theme.Gold), Space(),
            Button(OnClickSkip, "GrowthStage.skip").Neutral().As(out skipObj_).Hidden(), StepButton(OnLevelUp, TitleText))));

    void ISample.Fill()
    {
        Init(SampleHero(static hero => !hero.IsMaxLevel()));
        materialHeroInventory_.OnRegistMaterialHeroAll(OnAutoRegistMaterialHeroSlot, 3);
    }

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        (prevLevel_, heroName_.text, curLevelText_.text) = (hero.Level, hero.GetName(), HeroHelper.GetLevelText(hero.Level));
        heroSlot_.Init(heroId);
        heroExpGauge_.Show(hero, hero.Level, hero.Exp, runs: false);
        StartOver();
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        EndShow();
        base.OnHideUI();
    }

    public override void OnClose()
    {
        if (!isDirection_) base.OnClose();
    }

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroes(heroId_);

    protected override void RefreshSlots()
    {
        foreach (var (place, slot) in materialSlots_.Index()) slot.SceneObject.SetActive(slot.Init(Chosen.ElementAtOrDefault(place), false));
        materialDesc_.SetActive(Chosen.Count == 0);
        if (Target is not { } hero) return;
        (int gain, cost_) = GrowthRules.Worth(hero.BattleType,
            Chosen.Select(Logic.GetHero).OfType<Hero>().Select(static material => (material.BattleType, material.Evolve, material.Exp)));
        (changeLevel_, long exp) = HeroRules.AfterGain(hero.Evolve, hero.Upgrade, hero.Level, hero.Exp, gain);
        materialExp_.text = $"+{Utill.GetNumericString(gain)} {ExpText.zorSystemString()}";
        nextLevelText_.text = HeroHelper.GetLevelText(changeLevel_);
        heroExpGauge_.Show(hero, changeLevel_, exp, runs: true);
        heroStatus_.Init(eUIType.lobby_HeroLevelUp, heroId_, changeLevel_);
        SetCost();
    }

    protected override void SetCost()
    {
        price_.Show(eResrouceType.Gold, cost_);
        button_.Interactable = Chosen.Count > 0 && !price_.IsShort && !isDirection_;
    }

    protected override void Pick(Hero hero)
    {
        if (isDirection_) return;
        if (ReachesCap) uPopupSimple.ShowSimplePopup(ReachesCapText);
        else if (Chosen.Count >= MaxSlotCount) uPopupSimple.ShowSimplePopup(FullText);
        else Offer(hero);
    }

    public void OnAutoRegistMaterialHeroSlot(long heroId)
    {
        if (!ReachesCap && !isDirection_ && !HeroHelper.IsUnusable(heroId)) Add(heroId);
    }

    public void OnOpenFilter() => materialHeroInventory_.OpenFilter(HeroFilter.HeroLevelUpMaterialFilterKey, OnAutoRegistMaterialHeroSlot, MaxSlotCount);
    public void OnClickSkip() => isSkip_ = true;

    public void OnLevelUp()
    {
        if (Target is not { } hero) return;
        if (hero.IsMaxLevel()) uPopupSimple.ShowSimplePopup(AtCapText);
        else if (Qel.Logics.Tutorial.instance.IsTutorial) Send();
        else GrowthQuestion.Ask(Logic.CheckMaterialHeroTier() ? RareQuestion : Question, Send);
    }

    private void Send() => Logic.RequestHeroExpUp(heroId_, Chosen, Refresh);

    private void Refresh(HeroExpResp resp)
    {
        if (resp.Result && this != null && IsShow) StartTask(ShowResultEffect());
    }

    private IEnumerator ShowResultEffect()
    {
        (isDirection_, isSkip_, button_.Interactable) = (true, false, false);
        skipObj_.SetActive(true);
        for (float time = 0; time < spacingPlayTime_ && !isSkip_; time += QelTime.DeltaTime)
        {
            Gather(time / spacingPlayTime_);
            yield return null;
        }
        Gather(1);
        effects.Play(eEffectTag.ItemUpgrade_SlotEffect_01, materialSlots_[0].Transform);
        effects.Play(eEffectTag.ItemUpgrade_MaterialScroll, materialSlots_[0].Transform.Parent!);
        QelUISoundPlayer.LoadAndPlaySound(eUISound.Hero_ExpUp);
        yield return Wait(EffectTime);
        if (!isSkip_) effects.Play(eEffectTag.ItemUpgrade_TargetEffect_01, heroSlot_.Transform);
        yield return Wait(ShowTime - EffectTime);
        EndShow();
        UIManager.OpenUI(eUIType.lobby_HeroLevelUpResult, new Hero_LevelUpResultInfo(heroId_, prevLevel_));
        Init(heroId_);
    }

    private IEnumerator Wait(float seconds)
    {
        for (float time = 0; time < seconds && !isSkip_; time += QelTime.DeltaTime) yield return null;
    }

    /// <summary>Slides the chosen cards so far onto the first.</summary>
    private void Gather(float share)
    {
        var first = materialSlots_[0].Transform.LocalPosition;
        foreach (var slot in materialSlots_.Where(static slot => slot.HoreId > 0))
            slot.itemSlot.Transform.LocalPosition = (first - slot.Transform.LocalPosition) * share;
    }

    private void EndShow()
    {
        Gather(0);
        isDirection_ = false;
        effects.Clear();
        skipObj_.SetActive(false);
    }
}
