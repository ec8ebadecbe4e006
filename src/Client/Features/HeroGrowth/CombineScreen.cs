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
    private const float SumSize = 154;

    [Ui] protected uHeroInfos_MaterialHeroSlot materialheroSlot_, resultheroSlot_;
    [Ui] protected SceneObject resultQuestionMark_, missing_;
    [Ui] protected QelText informText_;
    [Ui] protected MaterialCards materialSlots_;

    protected override int HelpIndex => 70;

    protected abstract Hero? First { get; }
    protected abstract Hero? Second { get; }
    protected abstract CombineType eCombineType_ { get; }

    /// <summary>What comes of the two.</summary>
    protected Box Told() => Row(Tag(Label(out informText_), Letters.Body)).Center();

    protected Box Sum(Box first) => Row(first.Size(SumSize), Picture("plus", 30),
        Widget(out materialheroSlot_).Size(SumSize).Over(Picture("plus", 40).As(out missing_).Hidden()), Picture("next", 34),
        Shining(Widget(out resultheroSlot_).Size(SumSize + 24))
            .Over(Title("uHeroInfos_Combine_JPN.unknown").Sized(54f).Edged().As(out resultQuestionMark_))).Center();

    /// <summary>Light behind the place of the one who will come.</summary>
    private static Box Shining(Box place)
    {
        const float Reach = 74;
        var rays = new Box("rays").As(out Image light);
        place.Covered(rays);
        rays.Element.Rect.Fill(-Reach);
        rays.Element.Transform.SetAsFirstSibling();
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/rays", Theme.Gold with { A = 0.55f }, false);
        return place;
    }

    protected static int StarMore(Hero hero) => Math.Min(hero.Evolve + 1, HeroConst.MaxEvolve);

    protected override void ListCandidates()
    {
        materialHeroInventory_.Picture.ShowSecret(PossibleOnes(First?.Tier ?? 1));
        materialHeroInventory_.RefreshHeroes(eCombineType_, First?.HeroId ?? 0);
    }

    /// <summary>Of each class another, so that their shapes differ.</summary>
    private static IEnumerable<int> PossibleOnes(int tier) => UnitTable.table_.Values
        .Where(unit => unit.eType == UnitType.Hero && unit.eSubType != SubType.Awake && unit.Tier == tier)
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
        materialSlots_.SceneObject.SetActive(!materialSlots_.IsEmpty);
        ShowLack(Second is not null, materialSlots_);
    }

    /// <summary>The last questions, and the request.</summary>
    protected void Combine()
    {
        if (First is not { HeroId: var first } || Second is not { HeroId: var second }) return;
        var type = (short)eCombineType_;
        if (HeroHelper.IsUnusable(first)) HeroHelper.ShowUnusableNotiPopup(HeroHelper.CheckUnusable(first));
        else Dialog.Ask(Question, () => Logic.RequestHeroCombine(type, first, second));
    }
}
