using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A try at the next rank, for other heroes, materials and gold.</summary>
public abstract partial class RankUpScreen : PickingScreen
{
    private const int AtCeilingText = 1424, MoreStarsText = 1426, Question = 1051008, TopRankText = 11122;

    [Ui] protected HeroMarks marks_;
    [Ui] protected uHeroInfos_GrowthSteps heroStatus_;
    [Ui] protected uHeroInfos_MaterialHeroSlot materialHeroSlot_;
    [Ui] protected MaterialCards materialSlots_;
    [Ui] protected Altar altar_;
    [Ui] protected QelText heroName_, textBlock_;
    [Ui] protected LargeBeforeAfter rank_;
    [Ui] protected Image currentMedal_, nextMedal_;
    [Ui] protected SceneObject objectBlock_, chance_;

    protected override string Heading => Texts.HeroRank.zorSystemString();
    protected override int HelpIndex => 60;
    protected override bool IsOnStage => true;

    /// <summary>Whether all the heroes that a try takes are chosen.</summary>
    protected abstract bool IsComplete { get; }

    protected Box Screen(Box odds, params Box[] helpers) => Stage(
        Column(Who(out heroName_, out marks_),
            Row(Picture(out currentMedal_, size: 40), Widget(out rank_), Picture(out nextMedal_, size: 64)).Tight(),
            Row(Widget(out heroStatus_).Width(StepsWidth)), Row(odds.Width(StepsWidth)).As(out chance_)).Gap(6), out _,
        uHeroInfos_MaterialHeroInventory.Below(
            Altar.In(
                out altar_,
                out materialSlots_,
                AltarHeight,
                [new(Widget(out materialHeroSlot_), "uHeroInfos_Upgrade_JPN.twin"), .. helpers.Select(static slot => new Altar.Spot(slot))]
            ),
            out materialHeroInventory_
        ).Covered(Column(Space(), Heading(out textBlock_).Center(), Space()).On("glass").As(out objectBlock_).Hidden()),
        Row(Reason(out lack_), StepButton(OnUpgrade, "uHeroInfos_Upgrade_JPN.rankUp").Width(StepWidth)));

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        heroName_.text = hero.GetName();
        marks_.Show(hero);
        StartOver();
    }

    /// <summary>Shows the chosen heroes and the chance.</summary>
    protected abstract void ShowTry(Hero target);

    protected abstract void Pick(Hero hero, Hero target);

    protected virtual void Send() => Logic.RequestHeroRankup(heroId_, Chosen, Refresh);

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroes(heroId_, Target?.HeroUnit ?? 0);

    private static int NextRank(int rank) => Math.Min(rank + 1, HeroConst.MaxRank);

    protected override void RefreshSlots()
    {
        if (Target is not { } hero) return;
        int next = NextRank(hero.Rank);
        rank_.Show($"+{hero.Rank}", $"+{next}");
        currentMedal_.SceneObject.SetActive(hero.Rank > 0);
        Looks.Show(currentMedal_, CommonSprites.GetHeroRankIconPanel(hero.Rank));
        Looks.Show(nextMedal_, CommonSprites.GetHeroRankIconPanel(next));
        heroStatus_.Init(eUIType.lobby_HeroRankUp, heroId_, next);
        chance_.SetActive(!hero.IsMaxRank());
        objectBlock_.SetActive(hero.IsMaxRank());
        textBlock_.text = hero.IsMaxEvolve() ? "" : MoreStarsText.With(hero.Evolve + 1);
        ShowTry(hero);
        SetCost();
    }

    protected override void SetCost()
    {
        if (Target is not { } hero) return;
        ShowPrice(materialSlots_, hero.IsMaxRank() ? null : HeroHelper.GetUnitGrowthTable(GrowthType.RankUp, hero.BattleType, hero.Rank));
        ShowLack(IsComplete, materialSlots_);
        // What stands in the way then isn't that something is missing.
        if (hero.IsMaxRank()) lack_!.text = "";
        int next = NextRank(hero.Rank);
        altar_.Show(CommonSprites.GetHeroRankIconPanel(next), $"+{next}", hero.SkinTable, isMedal: true);
    }

    protected override void Pick(Hero hero)
    {
        if (Expected() is not { } target) return;
        if (target.IsMaxRank()) Dialog.Note(AtCeilingText);
        else Pick(hero, target);
    }

    public void OnUpgrade() => Dialog.Ask(Question, Send);

    /// <summary>Called after the result was closed.</summary>
    private void Refresh(HeroRankUpResp resp)
    {
        if (this == null || Expected() is not { } hero) return;
        StartOver();
        if (hero.Rank < HeroConst.MaxRank) return;
        if (resp.SkinItem is not { Id: > 0 } skin) SayTopRank();
        else UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null) return;
            popup.SetTitle(Texts.NewCostume);
            popup.SetRewards(Qel.Objects.Item.ItemType.Item, skin.Id, skin.Count, SayTopRank);
        });
    }

    private void SayTopRank() => Dialog.Tell(TopRankText, OnClose);
}
