using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A try at the next rank, for a twin, some helpers of the same tier, materials and gold.</summary>
[Template("uis/kor/lobby/heroinfos_rankup")]
public class uHeroInfos_Upgrade_JPN : PickingScreen, ILook, ISample
{
    private const int MostHelpers = 5;
    private const int TitleText = 3747, AtCeilingText = 1424, MoreStarsText = 1426, TwinFirstText = 3807, FullText = 9419, SecondTwinQuestion = 1759;
    private const int Question = 1051008, SkinTitle = 1416, TopRankText = 11122;

    [Ui] private uHeroInfos_GrowthHeroSlot heroSlot_;
    [Ui] private uHeroInfos_GrowthStatus heroStatus_;
    [Ui] private uHeroInfos_MaterialHeroSlot materialHeroSlot_;
    [Ui] private uHeroInfos_MaterialHeroSlot[] subMaterialHeroSlots_;
    [Ui] private MaterialCards materialSlots_;
    [Ui] private OddsPanel odds_;
    [Ui] private QelText heroName_, currentRank_, nextRank_, needSubHeroCountText_, textBlock_;
    private int needSubHeroCount_;

    /// <summary>The twin; all others who are chosen are helpers.</summary>
    private long materialHeroId_;

    protected override string Heading => TitleText.zorSystemString();
    protected override int HelpIndex => 60;

    Box ILook.Look() => Frame(Column(
        Row(Column(Widget(out heroSlot_).Size(112), Kit.Heading(out heroName_),
                Row(Value(out currentRank_), Picture("next", 24), Value(out nextRank_).Tint(Theme.Gold)).Center()).Flush().Center().Width(190),
            Widget(out heroStatus_).Grow()),
        Widget(out odds_),
        Panel(Row(
            Column(Note("twin"), Widget(out materialHeroSlot_).Size(76)).Flush().Center().Width(120),
            Column(Row(Note("helpers"), Note(out needSubHeroCountText_)), Row([.. Several(out subMaterialHeroSlots_, MostHelpers).Select(static slot => slot.Size(76))]).Tight()).Flush())),
        Space(),
        Row(Widget(out materialSlots_).Grow(), Note(out textBlock_), StepButton(OnUpgrade, "rankUp"))));

    void ISample.Fill() => Init(SampleHero(static hero => !hero.IsMaxRank()));

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        heroName_.text = hero.GetName();
        heroSlot_.Init(heroId);
        StartOver();
    }

    public int GetSubMaterialCount() => Chosen.Count(id => id != materialHeroId_);

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroes(heroId_, Target?.HeroUnit ?? 0);

    protected override void RefreshSlots()
    {
        if (Target is not { } hero) return;
        if (!Chosen.Contains(materialHeroId_)) materialHeroId_ = 0;
        int next = Math.Min(hero.Rank + 1, HeroConst.MaxRank);
        needSubHeroCount_ = GrowthRules.HelpersForRank(hero.Rank);
        (currentRank_.text, nextRank_.text) = ($"+{hero.Rank}", $"+{next}");
        heroStatus_.Init(eUIType.lobby_HeroRankUp, heroId_, next);
        odds_.Show(GrowthRules.RankUpOdds(hero.Rank, hero.Tier, hero.CubeEnchantBonus));
        materialHeroSlot_.Show(materialHeroId_);
        foreach (var (place, slot) in subMaterialHeroSlots_.Index())
        {
            slot.SceneObject.SetActive(place < needSubHeroCount_);
            slot.Show(Chosen.Where(id => id != materialHeroId_).ElementAtOrDefault(place));
        }
        needSubHeroCountText_.text = needSubHeroCount_ > 0 ? GrowthCards.OutOf(GetSubMaterialCount(), needSubHeroCount_) : "";
        textBlock_.text = hero.IsMaxRank() && !hero.IsMaxEvolve() ? MoreStarsText.With(hero.Evolve + 1) : "";
        SetCost();
    }

    protected override void SetCost()
    {
        if (Target is not { } hero) return;
        ShowPrice(materialSlots_, hero.IsMaxRank() ? null : HeroHelper.GetUnitGrowthTable(GrowthType.RankUp, hero.BattleType, hero.Rank));
        button_.Interactable = materialHeroId_ > 0 && GetSubMaterialCount() >= needSubHeroCount_ && !materialSlots_.IsShort && !price_.IsShort;
    }

    protected override void Pick(Hero hero)
    {
        if (Expected() is not { } target) return;
        bool isTwin = hero.HeroUnit == target.HeroUnit;
        if (target.IsMaxRank()) uPopupSimple.ShowSimplePopup(AtCeilingText);
        else if (isTwin && materialHeroId_ == 0) OfferAsTwin(hero.HeroId);
        else if (GetSubMaterialCount() >= needSubHeroCount_) uPopupSimple.ShowSimplePopup(materialHeroId_ == 0 ? TwinFirstText : FullText);
        else if (isTwin) CheckSubHeroSameUnit(hero.HeroId);
        else Offer(hero);
    }

    private void OfferAsTwin(long heroId)
    {
        if (!IsInUse(heroId)) HeroHelper.CheckUseMaterialHero(heroId, () => Add(materialHeroId_ = heroId));
    }

    private void CheckSubHeroSameUnit(long heroId)
    {
        if (!IsInUse(heroId)) HeroHelper.AskAboutMaterial(PopupType.TitleConfirm, SecondTwinQuestion, () => HeroHelper.Unlock(heroId, () => Add(heroId)));
    }

    public void OnUpgrade() => GrowthQuestion.Ask(Question, () =>
    {
        Logic.RequestHeroRankup(heroId_, Chosen, Refresh);
        Qel.Logics.PlayLog.Event("EnhanceHero", false);
        Qel.Logics.PlayLog.Event("Unique-EnhanceHero", false);
    });

    /// <summary>After the result was closed.</summary>
    private void Refresh(HeroRankUpResp resp)
    {
        if (this == null || Expected() is not { } hero) return;
        StartOver();
        if (hero.Rank < HeroConst.MaxRank) return;
        if (resp.SkinItem is not { Id: > 0 } skin) SayTopRank();
        else UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null) return;
            popup.SetTitle(SkinTitle);
            popup.SetRewards(Qel.Objects.Item.ItemType.Item, skin.Id, skin.Count, SayTopRank, false);
        });
    }

    private void SayTopRank() => GrowthQuestion.Tell(TopRankText, OnClose);
}
