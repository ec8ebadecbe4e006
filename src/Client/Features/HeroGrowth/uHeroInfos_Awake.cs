using System.Collections;
using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A hero of the highest rank becomes his awakened self; to become a myth he also needs a twin.</summary>
[Template("uis/kor/lobby/heroinfos_awaken"), Window(eUIType.lobby_HeroAwake, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_Awake : PickingScreen, ILook
{
    public enum AwakeType { NormalAwake, MythologyAwake }

    private const int Question = 11204;
    private const float TwinSize = 116, CardRoom = 40, LitHeight = 214, LitTop = 14, PastGrey = 0.85f, AllWidth = 300;
    private const float PhotoWidth = 372, PhotoHeight = 270, PhotoAngle = -3.5f;

    [Ui] private HeroMarks marks_;
    [Ui] private HeroStars pastStars_;
    [Ui] private HeroShowcase awakeHeroInfo_;
    [Ui] private QelText heroName_, heroTitle_, curTier_, nextTier_, curLevel_, nextLevel_, curUpgrade_, nextUpgrade_, reason_, pastName_;
    [Ui] private QelText pastTitle_;
    [Ui] private uHeroInfos_GrowthStatus heroStatus_;
    [Ui] private SceneObject mytholgyFrame_, now_;
    [Ui] private Image home_;
    [Ui] private uHeroInfos_MaterialHeroSlot materialHeroSlot_;
    [Ui] private MaterialCards materialSlots_;
    private AwakeType eAwakeType_;

    protected override string Heading => (IsMyth ? Texts.MythicAwakening : Texts.Awakening).zorSystemString();
    protected override int HelpIndex => IsMyth ? 110 : 100;
    protected override bool IsOnStage => true;

    private bool IsMyth => eAwakeType_ == AwakeType.MythologyAwake;
    private Hero? Awakened => Target is { } hero ? Hero.MakeAwakeHero(GrowthRules.Awakened(hero.UnitTable), hero) : null;

    Box ILook.Look() => Stage(
        AllWidth,
        Column(
            Column(Label(out heroTitle_).Left().Edged(), Who(out heroName_, out marks_)).Flush(),
            Row(Value(out curTier_).Edged(), Picture("next", 24), Title(out nextTier_).Edged()).Tight(),
            BeforeAfter(Label("level"), out curLevel_, out nextLevel_),
            BeforeAfter(Label("rank"), out curUpgrade_, out nextUpgrade_),
            Label("best").Edged(),
            Widget(out heroStatus_)
        ), out _,
        Layers(
                Place(
                        Photograph(),
                        Leaning(
                            Row(Tag(Label("now"), Letters.Large))
                                .At(Alignment.MiddleCenter, 24 - PhotoWidth / 2, PhotoHeight / 2 - 10, 160, 40)
                        )
                    )
                    .As(out now_),
                Widget(out materialHeroInventory_).Hidden()
            )
            .Grow(),
        MaterialCards.Lit(
            Row(
                    Row(
                            Widget(out materialHeroSlot_).Size(TwinSize),
                            Button(OnMaterialHeroRegist).Neutral(),
                            new Box("room").Width(CardRoom)
                        )
                        .Hug()
                        .As(out mytholgyFrame_),
                    MaterialCards.Hanging(out materialSlots_).Hug()
                )
                .Aligned(Alignment.UpperCenter)
                .Pad(0, LitTop),
            LitHeight,
            SHeroInfoView.PromisedHall
        ),
        Row(Button(OnHeroPopup).Neutral(), Reason(out reason_), StepButton(OnAwake, "awaken").Width(StepWidth)));

    /// <summary>What he leaves behind is only a picture.</summary>
    private Box Photograph()
    {
        var photo = Column(
                Layers(Widget(out awakeHeroInfo_).Grow())
                    .Before(out home_)
                    .Grow(),
                Row(Widget(out pastStars_)).Center(),
                Column(Label(out pastTitle_).Center().Inked(), Heading(out pastName_).Center().Inked()).Flush()
            )
            .Tight()
            .On("paper")
            .Pad(14, 12)
            .At(Alignment.MiddleCenter, 0, 0, PhotoWidth, PhotoHeight);
        return Leaning(photo);
    }

    private static Box Leaning(Box box)
    {
        box.Element.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, PhotoAngle * Angles.Degree);
        return box;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        heroId_ = param as long? ?? 0;
        eAwakeType_ =
            Target is { } hero && HeroHelper.IsMythologyAwakeHero(hero.UnitTable) ? AwakeType.MythologyAwake : AwakeType.NormalAwake;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowMaterialInventory(false);
        mytholgyFrame_.SetActive(IsMyth);
        if (Expected() is not { } hero || Awakened is not { } next) return;
        // The preview tells no steps beyond the limit.
        marks_.Show(next, 1, next.Evolve, Math.Min(next.Upgrade, HeroConst.MaxEvolve));
        pastStars_.Show(hero);
        (heroName_.text, heroTitle_.text) = (next.GetName(), next.GetTitle());
        HeroMarks.ShowGrade(curTier_, hero);
        HeroMarks.ShowGrade(nextTier_, next);
        (curLevel_.text, nextLevel_.text) = (HeroHelper.GetLevelText(hero.Level), HeroHelper.GetLevelText(1));
        (curUpgrade_.text, nextUpgrade_.text) = ($"+{hero.Rank}", "+0");
        nextLevel_.Color = nextUpgrade_.Color = Theme.Cream;
        heroStatus_.ShowAwakening(hero, next.HeroUnit);
        (pastName_.text, pastTitle_.text) = (hero.GetName(), hero.GetTitle());
        awakeHeroInfo_.ShowNow(hero);
        home_.ShowHome(hero.HeroUnit);
        // What he leaves behind has lost its colour.
        (home_.Grey, awakeHeroInfo_.Grey) = (PastGrey, PastGrey);
        RefreshSlots();
    }

    /// <summary>Shows on the stage who the hero can become.</summary>
    public override void Enter(SHeroInfoView stage)
    {
        base.Enter(stage);
        if (Awakened is { SkinTable: { } skin }) stage.ShowAwakened(heroId_, skin);
    }

    protected override void Leave(SHeroInfoView stage)
    {
        base.Leave(stage);
        stage.HideAwakened();
    }

    public override void OnHideUI()
    {
        awakeHeroInfo_.Release();
        base.OnHideUI();
    }

    protected override void ListCandidates()
    {
        if (materialHeroInventory_.SceneObject.ActiveSelf) materialHeroInventory_.RefreshHeroesForMythologyAwake(heroId_);
    }

    protected override void RefreshSlots()
    {
        materialHeroSlot_.Show(Chosen.FirstOrDefault());
        SetCost();
    }

    protected override void SetCost()
    {
        if (Target is not { } hero) return;
        ShowPrice(materialSlots_, HeroHelper.GetUnitGrowthTable(GrowthType.HeroAwake, hero.Tier));
        int hindrance =
            hero.Rank < HeroConst.MaxRank ? Texts.HighestRankFirst
            : materialSlots_.IsShort ? Texts.MaterialsMissing
            : price_.IsShort ? FewGoldText
            : 0;
        reason_.text = hindrance > 0 ? hindrance.zorSystemString() : "";
        button_.Interactable = hindrance == 0 && hero.UnitTable.HeroAwake > 0 && (!IsMyth || Chosen.Count > 0);
    }

    protected override void Pick(Hero hero)
    {
        if (Expected()?.IsMaxRank() == false) Dialog.Note(Texts.HighestRankFirst);
        else Offer(hero, instead: Chosen.FirstOrDefault());
    }

    public void OnMaterialHeroRegist()
    {
        ShowMaterialInventory(true);
        StartOver();
    }

    public void OnHeroPopup()
    {
        if (Awakened is { } next)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, next), false);
    }

    public void OnAwake()
    {
        Qel.Logics.Promotion.PlacementShow("OnAwakeHero");
        Dialog.Ask(
            Question,
            () => Logic.RequestHeroAwake(new(heroId_, IsMyth ? Chosen.FirstOrDefault() : 0, awakeHeroInfo_.Release, RefreshUI))
        );
    }

    private void RefreshUI()
    {
        RefreshSlots();
        ShowMaterialInventory(false);
        HeroEvent.OnChangeAwakeHeroModel(heroId_);
    }

    private void ShowMaterialInventory(bool isShown)
    {
        materialHeroInventory_.SceneObject.SetActive(isShown);
        now_.SetActive(!isShown);
    }
}
