using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Two heroes become one.</summary>
public abstract class CombineScreen : PickingScreen
{
    protected const int TitleText = Texts.Combine, SpriteText = 1300084;
    private const int Question = 1051007, TopTierText = 5108;
    /// <summary>The tier of the shapes that are seen before anybody is chosen.</summary>
    private const int TierBefore = 3;

    private const float PickerWidth = 580, Feet = -154, BelowFigure = 178, ResultSize = 52, StarsAlone = 1.45f;

    [Ui] protected PageBackdrop hall_;
    [Ui] protected uHeroInfos_MaterialHeroSlot materialheroSlot_, resultheroSlot_;
    [Ui] protected SceneObject missing_;
    [Ui] protected QelText informText_;
    [Ui] protected MaterialCards materialSlots_;
    [Ui] protected Altar altar_;
    [Ui] protected HeroStars resultStars_;

    protected override int HelpIndex => 70;

    protected abstract Hero? First { get; }
    protected abstract Hero? Second { get; }
    protected abstract CombineType eCombineType_ { get; }

    /// <summary>What comes of the two.</summary>
    protected Box OutcomeNote() => Row(Tag(Label(out informText_), Letters.Body)).Center();

    /// <summary>The two stand beside whoever they will become, on the floor of the hall; the choice lies beside it.</summary>
    /// <param name="above">Over him.</param>
    /// <param name="below">Before his feet, where his stars are.</param>
    protected Box Circle(Box first, Box[] above, params Box[] below)
    {
        var second = Widget(out materialheroSlot_).Over(Picture("plus", 40).As(out missing_).Hidden());
        var result = Row(Widget(out resultheroSlot_).Size(ResultSize), Widget(out resultStars_)).Center();
        var stage = Layers(
            Altar.Around(out altar_, out materialSlots_, [new(first), new(second)]),
            Column([.. above, Space(), Column([result, Space(), .. below]).Height(BelowFigure)])
        );
        return HeroPage.Beside(out hall_, PickerWidth, Feet, stage, Widget(out materialHeroInventory_).InLightTheme());
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        hall_.Cover(eUIType.lobby_HeroDetails);
    }

    /// <summary>Shows who may come of the two, with his stars.</summary>
    /// <param name="unit">0 while that isn't known.</param>
    /// <param name="tier">Of somebody unknown; 0 where that isn't known either.</param>
    protected void ShowOutcome(int unit, int stars, int tier = 0)
    {
        hall_.ShowDais(First?.SkinTable is { } looks ? SHeroInfoView.HallOf(looks) : Looks.Stage);
        resultStars_.Show(stars, 0);
        // The card of a known hero tells what his figure doesn't; of others only the stars are known.
        bool isKnown = unit > 0 && resultheroSlot_.InitUnit(unit), hasCard = isKnown || tier > 0;
        if (hasCard && !isKnown) resultheroSlot_.SetEmptyHeroSlot(tier, 0);
        resultheroSlot_.SceneObject.SetActive(hasCard);
        resultStars_.Transform.LocalScale = new(new Vector2(hasCard ? 1 : StarsAlone), 1);
        if (unit > 0) altar_.ShowKnown(UnitTable.GetData(unit).Skin);
        else altar_.ShowSecret(First is { } first && first.IsRankUpMaterialHero() ? HigherSprite(first) : PossibleOnes());
    }

    protected static int NextStars(Hero hero) => Math.Min(hero.Evolve + 1, HeroConst.MaxEvolve);

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroes(eCombineType_, First?.HeroId ?? 0);

    private IEnumerable<int> HigherSprite(Hero sprite) => UnitTable.table_.Values
        .Where(unit => unit.eBattleType == sprite.UnitTable.eBattleType && unit.Tier == TierOfOutcome)
        .Select(static unit => unit.Skin)
        .Take(1);

    /// <summary>What comes of two tiers goes by the lower one.</summary>
    private int TierOfOutcome => First is not { } first ? TierBefore
        : Math.Min(first.Tier, (Second ?? first).Tier) + (eCombineType_ is CombineType.TierUpgrade or CombineType.Unit_Rank_Evolve ? 1 : 0);

    /// <summary>Units who may come of the two, one of each class, so that their shapes differ.</summary>
    private IEnumerable<int> PossibleOnes() => UnitTable.table_.Values
        .Where(unit => unit.eType == UnitType.Hero && unit.eSubType != SubType.Awake && unit.Tier == TierOfOutcome)
        .DistinctBy(static unit => unit.eBattleType)
        .Select(static unit => unit.Skin);

    protected override void Pick(Hero hero)
    {
        int refusal = First is not { } first ? 0 : eCombineType_ switch
        {
            CombineType.HeroEvolve when !hero.IsMaxLevel() || hero.Evolve != first.Evolve => Texts.HeroesAtLevelLimit,
            CombineType.Unit_Rank_Evolve when hero.IsMaxTier() || first.IsMaxTier() => TopTierText,
            CombineType.HeroTier when hero.Tier != first.Tier => Texts.HeroesOfOneGrade,
            _ => 0,
        };
        if (refusal != 0) Dialog.Note(refusal);
        else if (hero != First) Offer(hero, instead: Second?.HeroId ?? 0);
    }

    protected override void SetCost()
    {
        ShowPrice(
            materialSlots_,
            First is { } hero ? GrowthRules.CombineCost(eCombineType_, hero.Evolve, hero.Tier, (Second ?? hero).Tier) : null
        );
        altar_.Arrange();
        ShowLack(Second is not null, materialSlots_);
    }

    /// <summary>The last questions, and the request.</summary>
    protected void Combine()
    {
        if (First is not { HeroId: var first } || Second is not { HeroId: var second }) return;
        var type = (short)eCombineType_;
        if (HeroHelper.IsUnusable(first)) HeroHelper.ShowUnusableNotiPopup(HeroHelper.CheckUnusable(first));
        else Dialog.Ask(Question, () => Logic.RequestHeroCombine(type, first, second), confirm: Texts.Combine);
    }
}
