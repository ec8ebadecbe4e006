using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Other heroes become experience for one.</summary>
[Template("uis/kor/lobby/lobby_herolevelup"), Window(eUIType.lobby_HeroLevelUp, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_LevelUp : PickingScreen, ILook
{
    private const int MaxSlotCount = GrowthRules.MostLevelUpMaterials;
    private const int TitleText = 4059, HintText = 3804, ReachesCapText = 4602, Question = 1051005, RareQuestion = 1051014;
    private const float spacingPlayTime_ = 0.4f, EffectTime = 0.3f, ShowTime = 0.8f, SlotSize = 50;

    [Ui] private Transform heart_;
    [Ui] private HeroMarks marks_;
    [Ui] private uHeroInfos_MaterialHeroSlot[] materialSlots_;
    [Ui] private uHeroInfos_GrowthSteps heroStatus_;
    [Ui] private ExpGauge heroExpGauge_;
    [Ui] private QelText heroName_, materialExp_;
    [Ui] private LargeBeforeAfter level_;
    [Ui] private SceneObject materialDesc_, chooseMany_, skipObj_;
    private readonly WindowEffects effects = new();
    private int changeLevel_, prevLevel_, cost_;
    private long prevExp_;
    private bool isDirection_, isSkip_;

    protected override string Heading => TitleText.zorSystemString();
    protected override int HelpIndex => 30;
    protected override bool? Descending => false;
    protected override bool IsOnStage => true;

    private bool ReachesCap => Target?.IsMaxLevel(changeLevel_) != false;

    Box ILook.Look() => Stage(
        Column(
            Who(out heroName_, out marks_),
            Row(Widget(out level_)),
            Row(Widget(out heroExpGauge_).Width(StepsWidth)),
            Row(Widget(out heroStatus_).Width(StepsWidth))
        ), out heart_,
        Widget(out materialHeroInventory_),
        Layers(Row([.. Enumerable.Range(0, MaxSlotCount).Select(static _ => new Box("place").On("inset").Size(SlotSize))]).Tight(),
            Row([.. Several(out materialSlots_, MaxSlotCount).Select(static slot => slot.Size(SlotSize))]).Tight()),
        Row(Layers(Button(OnOpenFilter, "PickingScreen.chooseAll").Neutral().As(out chooseMany_),
                Button(OnClickSkip, "GrowthStage.skip").Neutral().As(out skipObj_).Hidden()).Hug(),
            Layers(Value(out materialExp_).Tint(Theme.Gold).Center(), Note(HintText).Center().As(out materialDesc_)).Grow(),
            StepButton(OnLevelUp, TitleText)));

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        (prevLevel_, prevExp_, heroName_.text) = (hero.Level, hero.Exp, hero.GetName());
        marks_.Show(hero);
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
        foreach (var (place, slot) in materialSlots_.Index())
            slot.SceneObject.SetActive(slot.Init(Chosen.ElementAtOrDefault(place), false));
        materialDesc_.SetActive(Chosen.Count == 0);
        if (Target is not { } hero) return;
        (int gain, cost_) = GrowthRules.Worth(hero.BattleType,
            Chosen.Select(Logic.GetHero).OfType<Hero>().Select(static material => (material.BattleType, material.Evolve, material.Exp)));
        (changeLevel_, long exp) = HeroRules.AfterGain(hero.Evolve, hero.Upgrade, hero.Level, hero.Exp, gain);
        materialExp_.text = gain > 0 ? $"+{Utill.GetNumericString(gain)} {Texts.Exp.zorSystemString()}" : "";
        level_.Show(HeroHelper.GetLevelText(hero.Level), HeroHelper.GetLevelText(changeLevel_));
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
        if (ReachesCap) Dialog.Note(ReachesCapText);
        else if (Chosen.Count >= MaxSlotCount) Dialog.Note(Texts.PlacesTaken);
        else Offer(hero);
    }

    public void OnAutoRegistMaterialHeroSlot(long heroId)
    {
        if (!ReachesCap && !isDirection_ && !HeroHelper.IsUnusable(heroId)) Add(heroId);
    }

    public void OnOpenFilter() =>
        materialHeroInventory_.OpenFilter(HeroFilter.HeroLevelUpMaterialFilterKey, OnAutoRegistMaterialHeroSlot, MaxSlotCount);
    public void OnClickSkip() => isSkip_ = true;

    public void OnLevelUp()
    {
        if (Target is not { } hero) return;
        if (hero.IsMaxLevel()) Dialog.Note(HeroHelper.GetLevelCapText(hero));
        else if (Qel.Logics.Tutorial.instance.IsLed
            && Chosen.TrueForAll(static id => Logic.GetHero(id)?.IsLevelUpMaterialHero() == true)) Send();
        else Dialog.Ask(LastQuestion(Question, RareQuestion), Send);
    }

    private void Send() => Logic.RequestHeroExpUp(heroId_, Chosen, Refresh);

    private void Refresh(HeroExpResp resp)
    {
        if (resp.Result && this != null && IsShow) StartTask(ShowResultEffect());
    }

    private IEnumerator ShowResultEffect()
    {
        (isDirection_, isSkip_, button_.Interactable) = (true, false, false);
        ShowSkip(true);
        for (float time = 0; time < spacingPlayTime_ && !isSkip_; time += QelTime.DeltaTime)
        {
            Gather(time / spacingPlayTime_);
            yield return null;
        }
        Gather(1);
        effects.Play(eEffectTag.ItemUpgrade_SlotEffect_01, heart_);
        QelUISoundPlayer.LoadAndPlaySound(eUISound.Hero_ExpUp);
        yield return Wait(EffectTime);
        if (!isSkip_) effects.Play(eEffectTag.ItemUpgrade_TargetEffect_01, heart_);
        yield return Wait(ShowTime - EffectTime);
        EndShow();
        // Whoever wanted to go back meanwhile can do so now.
        uContentTopFrame.SetBackButtonAction(OnClose);
        long gained = (Target?.Exp ?? prevExp_) - prevExp_;
        UIManager.OpenUI(eUIType.lobby_HeroLevelUpResult, new Hero_LevelUpResultInfo(heroId_, prevLevel_, gained));
        Init(heroId_);
    }

    private IEnumerator Wait(float seconds)
    {
        for (float time = 0; time < seconds && !isSkip_; time += QelTime.DeltaTime) yield return null;
    }

    /// <summary>The chosen cards fly so far to the hero, into whom they vanish.</summary>
    private void Gather(float share)
    {
        foreach (var slot in materialSlots_.Where(static slot => slot.HoreId > 0))
        {
            var card = slot.itemSlot.Transform;
            card.LocalPosition = default;
            if (share > 0) card.Position = Vector3.Lerp(card.Position, heart_.Position, share * share);
            card.LocalScale = new(share < 1 ? 1 - share / 2 : 0);
        }
    }

    private void EndShow()
    {
        Gather(0);
        isDirection_ = false;
        effects.Clear();
        ShowSkip(false);
    }

    /// <summary>Shows the button to skip in the place of the one that chooses, which has nothing to do meanwhile.</summary>
    private void ShowSkip(bool isShown)
    {
        skipObj_.SetActive(isShown);
        chooseMany_.SetActive(!isShown);
    }
}
