using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Two heroes become one: with a star more, a higher sprite, or one of the next tier. Who is chosen first decides which.</summary>
[Template("uis/kor/lobby/heroinfos_combine"), Window(eUIType.lobby_HeroCombine, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_Combine_JPN : CombineScreen, ILook
{
    public record Param(long heroID_, CombineType combineType_);

    private const int TierTitleText = 20000418, ChooseText = 6005, StarText = 1300085, TierText = 20000280;
    private const int GoneText = 1300087, TierGoneText = 1300089, HintLevelText = 3145, TierHintText = 20000281;
    private const int TopStarsText = 60110007, NoneFreeText = 60192800;

    private const float ButtonWidth = 300;

    [Ui] private uHeroInfos_MaterialHeroSlot currentHeroSlot_;
    [Ui] private QelText descText_, tooltip_;
    private bool upgradesTier;

    protected override string Heading => (upgradesTier ? TierTitleText : TitleText).zorSystemString();

    protected override Hero? First => Logic.GetHero(Chosen.FirstOrDefault());
    protected override Hero? Second => Logic.GetHero(Chosen.ElementAtOrDefault(1));

    protected override CombineType eCombineType_ => upgradesTier ? CombineType.TierUpgrade
        : First is not { } hero ? CombineType.None : hero.IsRankUpMaterialHero() ? CombineType.Unit_Rank_Evolve : CombineType.HeroEvolve;

    Box ILook.Look() =>
        Circle(
            Widget(out currentHeroSlot_),
            [OutcomeNote()],
            Row(
                    Tag(Label(out tooltip_)),
                    Row(Label(out descText_).Tint(QelColor.notEnoughTextColor)).On("tooltip").Pad(14, 6).Hug()
                )
                .Center(),
            Row(StepButton(OnCombine, TitleText).Width(ButtonWidth)).Center()
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        (heroId_, upgradesTier) = param is Param given ? (given.heroID_, given.combineType_ == CombineType.TierUpgrade) : (0, false);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<HeroInfosCombineResult>(_ => StartOver());
        if (Target is not null) Logic.AddMaterialHeroList(heroId_, false, false);
        RefreshSlots();
    }

    /// <summary>The second goes with the first.</summary>
    protected override void Drop(long heroId)
    {
        if (heroId == Chosen[0]) HeroInfoNotify.OnUnregistMaterialAll();
        else base.Drop(heroId);
    }

    protected override void RefreshSlots()
    {
        if (Second is null)
        {
            ListCandidates();
            if (eCombineType_ == CombineType.HeroEvolve) materialHeroInventory_.TellIfNoneIsFree(NoneFreeText, First!.Evolve);
        }
        currentHeroSlot_.Show(Chosen.FirstOrDefault());
        missing_.SetActive(Second is null);
        materialheroSlot_.Show(Chosen.ElementAtOrDefault(1), eCombineType_ == CombineType.HeroEvolve ? First!.Evolve : 0);
        informText_.text = (
            eCombineType_ switch
            {
                CombineType.HeroEvolve => First!.IsMaxEvolve() ? TopStarsText : StarText,
                CombineType.Unit_Rank_Evolve => SpriteText,
                CombineType.TierUpgrade => TierText,
                _ => ChooseText,
            }
        ).zorSystemString();
        descText_.text = (upgradesTier ? TierGoneText : GoneText).zorSystemString();
        tooltip_.text = upgradesTier ? TierHintText.zorSystemString() : HintLevelText.zorString(eZorStringType.Level);
        SetCombineResultInfo();
        SetCost();
    }

    private void SetCombineResultInfo()
    {
        int known = upgradesTier && First is { } hero ? RarestOutcome(hero) : 0;
        ShowOutcome(
            known,
            known > 0 ? uHeroInfos_MaterialHeroSlot.PreviewStars
                : eCombineType_ == CombineType.HeroEvolve ? NextStars(First!)
                : 0
        );
    }

    /// <summary>Who is rarer than all others in the box of his tier upgrade; 0 where several are equally rare.</summary>
    private static int RarestOutcome(Hero hero)
    {
        if (RandomBoxTable.table_.FindData(HeroHelper.GetCombineTable(hero.HeroUnit, hero.Tier)?.Reward1 ?? 0) is not { } box) return 0;
        var units = ItemHelper.GetRandomBoxRewards(box, false).FindAll(static entry => entry.RewardType == TableType.UnitTable);
        var rarest = units.GroupBy(static entry => entry.probability).MinBy(static alike => alike.Key);
        return rarest?.Count() == 1 ? rarest.First().TableIndex : 0;
    }

    public void OnCombine() => Combine();
}
