using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using static GlintManager;
using static Kit;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>The screen over a summon's result: the cards, and the words and buttons of each step of the reveal.</summary>
[Template("uis/kor/lobby/herorandombox_rewardspopup_new"), Window(eUIType.lobby_GachaHeroModelInfo)]
public partial class uHeroRewards : UIBase, ILook
{
    private const int ChooseHint = 1300481;
    private const float GuideTime = 2.29f, TitleDelay = 1, TitleFade = 2.5f, TitleStay = 1, CoverTime = 3.5f;

    [Ui] private CardTable table_;
    [Ui] private SceneObject objMainButtons_, objHeroInfo_, closeBtn_, reBuyBtn_, skipBtn_, repickBtn_, acceptBtn_, userInteractionBtn_;
    [Ui] private SceneObject leaveBtn_;
    [Ui] private SceneObject centerHeroTitleObj_, dragImageObj_, clickHint_, choosePlace_;
    [Ui] private Button showBtn_;
    [Ui] private Image priceIcon_, heroTierGround_;
    [Ui] private QelText price_, heroTitle_, heroName_, centerHeroTitle_, heroTier_;
    [Ui] private Transform effectTrans_;

    private int flipCount_;
    private bool isRebuy_;
    private StepTask? coHeroTitle_, arrowTask_, coverTask;
    private ZORGlint? ancientTitleEffect_;

    public CardTable Table => table_;

    Box ILook.Look()
    {
        var table = Box.Backdrop("cards");
        var ground = table.AddComponent<Image>();
        (ground.Color, ground.RaycastTarget, table_) = (Color.Clear, true, table.AddComponent<CardTable>());
        table_.AddHalo();
        table.AddComponent<uCardDragPanel>();
        return Layers(
            Column(Space(), Row(Tag(Label("touch")).Height(48)).Center()).Pad(40).OnClick(OnNextStep).As(out userInteractionBtn_).Hidden(),
            SummonWidgets
                .Introduction(
                    SummonWidgets.TierRibbon(out heroTier_, out heroTierGround_),
                    SummonWidgets.NamePlate(out heroTitle_, out heroName_)
                )
                .OnClick(OnHeroCover)
                .As(out objHeroInfo_)
                .Hidden(),
            Column(
                    Space(),
                    Row(Picture("star", 90).As(out effectTrans_)).Center(),
                    Title(out centerHeroTitle_).Edged().Height(120),
                    Space()
                )
                .Center()
                .On("glass")
                .Pad(120)
                .As(out centerHeroTitleObj_)
                .Hidden(),
            Column(
                Layers(
                    Row(Tag(Label(ChooseHint), Letters.Large).As(out choosePlace_).Hidden()).Center(),
                    Row(Space(), Button(OnClickSkip).Neutral().As(out skipBtn_).Hidden())
                ),
                Space(),
                Layers(Row(Tag(Label("swipe"), Letters.Large).As(out dragImageObj_).Hidden()).Center(),
                    Row(Tag(Label("click"), Letters.Large).As(out clickHint_).Hidden()).Center(),
                    Row(
                            Space(),
                            Button(OnFriendBoast).Neutral().As(out showBtn_).Hidden(),
                            Button(OnReBuy).WithPrice(out price_, out priceIcon_).As(out reBuyBtn_).Hidden(),
                            Button(OnLeave).Neutral().As(out leaveBtn_).Hidden(),
                            Button(OnRepick).As(out repickBtn_).Hidden(),
                            Button(OnAccept).Main().As(out acceptBtn_).Hidden(),
                            Button(OnClose).Main().As(out closeBtn_).Hidden(),
                            Space()
                        )
                        .As(out objMainButtons_)).Height(60)).Pad(24, 14))
            .Width(1280, SummonWidgets.WidestScreen).Height(720);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (!isListening)
        {
            Listen<Drawing_TreasureResp>(OnReward);
            Listen<GachaNotify>(OnGachaNotify);
            (isListening, isRebuy_) = (true, false);
        }
        ResetUI();
    }

    private bool isListening;

    public override void OnHideUI()
    {
        ListenNoMore();
        isListening = false;
        StopAllTasks();
        ClearGlint(ref ancientTitleEffect_);
        base.OnHideUI();
    }

    /// <summary>Does what the step under way offers, and never leaves cards unseen.</summary>
    public override eUIBackProcess OnProcessBackButton()
    {
        if (skipBtn_.ActiveInHierarchy) OnClickSkip();
        else if (objHeroInfo_.ActiveInHierarchy) OnHeroCover();
        else if (closeBtn_.ActiveInHierarchy) OnClose();
        else if (leaveBtn_.ActiveInHierarchy) OnLeave();
        return eUIBackProcess.done;
    }

    public void OnClickSkip() => GachaNotify.BroadCast(Step.CutSceneSkip);

    public void OnNextStep()
    {
        if (GachaResultStage.Current is not { IsLoopCutScenePlay: true }) return;
        userInteractionBtn_.SetActive(false);
        GachaNotify.BroadCast(Step.CutSceneLoopEnd);
    }

    public void OnHeroCover()
    {
        StopTask(coverTask);
        if (GachaResultStage.Current is not { } stage) GachaNotify.BroadCast(Step.ShowCardResult);
        else if (!stage.IsLoadingHeroModel) stage.SkipCardFlipAction();
    }

    public void OnEndHeroTitle()
    {
        ClearGlint(ref ancientTitleEffect_);
        GachaNotify.BroadCast(Step.HideHeroTitle);
    }

    private void ResetUI()
    {
        (flipCount_, showBtn_.Interactable) = (0, true);
        foreach (
            var part in (SceneObject[])
                [closeBtn_, leaveBtn_, reBuyBtn_, repickBtn_, acceptBtn_, userInteractionBtn_, skipBtn_, showBtn_.SceneObject, choosePlace_]
        )
            part.SetActive(false);
        ShowOnly(objMainButtons_);
    }

    private void OnReward(Drawing_TreasureResp message)
    {
        if (message.Notify != Drawing_TreasureResp.eNotify.PostProcess) return;
        treasureTableIndex_ = message.TableIndex;
        ResetUI();
        skipBtn_.SetActive(true);
    }

    private void OnGachaNotify(GachaNotify message)
    {
        switch (message.Notify)
        {
            case Step.CutSceneDirectionEnd: userInteractionBtn_.SetActive(true); break;
            case Step.CutSceneEnd:
                skipBtn_.SetActive(false);
                userInteractionBtn_.SetActive(false);
                break;
            case Step.CardAnimEnd:
                choosePlace_.SetActive(Offer.eTreasureType == TreasureType.SelectHero);
                dragImageObj_.SetActive(!isRebuy_ && table_.Cards.Count > 1 && !choosePlace_.ActiveSelf);
                clickHint_.SetActive(table_.Cards.Count == 1 && GachaResultStage.Current is not { IsIdle: false });
                StopTask(arrowTask_);
                arrowTask_ = StartTask(After(GuideTime, () => dragImageObj_.SetActive(false)));
                break;
            case Step.OneCardFlip when ++flipCount_ == table_.Cards.Count:
                ShowOnly(null);
                OnAllFaceUp();
                break;
            case Step.AllCardFlip or Step.OpenCard or Step.HideHero or Step.HideCardResult or Step.ShowCardResult: ShowOnly(null); break;
            case Step.ShowHeroTitle when DrawnHero.Of(message.HeroId) is { } hero:
                ShowOnly(centerHeroTitleObj_);
                coHeroTitle_ = StartTask(ShowHeroCenterTitle(hero));
                break;
            case Step.ShowHero when DrawnHero.Of(message.HeroId) is { } hero:
                ShowOnly(objHeroInfo_);
                heroTitle_.text = hero.Title;
                SummonWidgets.ShowName(heroName_, hero.Name, hero.Tier);
                SummonWidgets.ShowTier(heroTier_, heroTierGround_, hero.Tier);
                if (GachaResultStage.Current is not { IsProgressOpenAllCards: false }) coverTask = StartTask(After(CoverTime, OnHeroCover));
                break;
            case Step.End:
                ShowOnly(GachaResultStage.Current is SGachaResultView_JPN { ShowModelHeroList.Count: > 0 } ? null : objMainButtons_);
                break;
        }
    }

    /// <summary>The card of a hero says his name itself.</summary>
    public void HideCover() => ShowOnly(null);

    private void ShowOnly(SceneObject? shown)
    {
        StopTask(coHeroTitle_);
        StopTask(coverTask);
        foreach (var part in (SceneObject[])[objMainButtons_, objHeroInfo_, centerHeroTitleObj_, dragImageObj_, clickHint_])
            part.SetActive(part == shown);
    }

    private IEnumerator ShowHeroCenterTitle(DrawnHero hero)
    {
        (centerHeroTitle_.text, centerHeroTitle_.Alpha) = (hero.Unit.SummonDialog > 0 ? hero.Unit.SummonDialog.zorLevelString() : "", 0);
        effectTrans_.Shine(ref ancientTitleEffect_, eEffectTag.GachaAncientTitleEffect);
        QelUISoundPlayer.PlaySound(eUISound.Gacha_Ancitent_Summon, false);
        yield return new WaitForSecondsQelTime(TitleDelay);
        QelSkillSound.PlaySkillVoice(hero.Skin.ChaVoice, eSkillSound.start_voice);
        for (float time = 0; time <= TitleFade; time += QelTime.DeltaTime)
        {
            centerHeroTitle_.Alpha = MathF.Pow(time / TitleFade, 2);
            yield return null;
        }
        yield return After(TitleStay, OnEndHeroTitle);
    }

    private static IEnumerator After(float seconds, Action act)
    {
        yield return new WaitForSecondsQelTime(seconds);
        act();
    }
}
