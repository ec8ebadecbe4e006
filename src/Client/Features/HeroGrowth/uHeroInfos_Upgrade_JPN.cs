/*
 * Runs the rank-up screen, where a hero needs one twin of the same unit and a number of helpers
 * set by its rank. The base screen holds all chosen ids in one list, and materialHeroId_ marks
 * which of them is the twin, so every count of helpers leaves that id out. Pick decides which role
 * a tapped hero gets, and ShowTry draws both roles again from the list.
 */
using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>The rank-up for a twin and some helpers of the same tier.</summary>
[Template("uis/kor/lobby/heroinfos_rankup"), Window(eUIType.lobby_HeroRankUp, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_Upgrade_JPN : RankUpScreen, ILook
{
    private const int MostHelpers = 5, TwinFirstText = 3807, SecondTwinQuestion = 1759;

    [Ui] private uHeroInfos_MaterialHeroSlot[] subMaterialHeroSlots_;
    [Ui] private SceneObject[] missing_;
    [Ui] private SceneObject helpersPlate_;
    [Ui] private OddsPanel odds_;
    [Ui] private QelText needSubHeroCountText_;

    private const float PlateWidth = 300;

    /// <summary>
    /// Set by ShowTry from the target's rank; IsComplete and Pick rely on it, so ShowTry has to run
    /// before them.
    /// </summary>
    private int needSubHeroCount_;

    /// <summary>The twin; all others who are chosen are helpers.</summary>
    private long materialHeroId_;

    protected override bool IsComplete => materialHeroId_ > 0 && GetSubMaterialCount() >= needSubHeroCount_;

    Box ILook.Look()
    {
        var free = Several(out missing_, MostHelpers, static (out plus, _) => Picture("plus", 26).As(out plus));
        // Each slot carries the plus sign of the same index, which lets ShowTry switch slot and
        // sign by one place number.
        var helpers = Several(out subMaterialHeroSlots_, MostHelpers).Select((slot, i) => slot.Over(free[i]));
        var screen = Screen(Widget(out odds_), [.. helpers]);
        // Below all of them, as they are of one kind.
        var plate = Row(Label("helpers").Sized(Letters.Small), Label(out needSubHeroCountText_).Sized(Letters.Small))
            .On("pill")
            .Pad(14, 0)
            .Center();
        plate.As(out helpersPlate_);
        // Placed by hand on the altar, which exists only after Screen has run.
        plate.Element.Put(altar_.SceneObject, Alignment.LowerCenter, 0, 12, PlateWidth, 30);
        return screen;
    }

    /// <summary>
    /// With no twin marked the id is 0, so every chosen hero counts as a helper.
    /// </summary>
    public int GetSubMaterialCount() => Chosen.Count(id => id != materialHeroId_);

    protected override void ShowTry(Hero target)
    {
        // A twin that was taken out of the choice loses its mark here, before the counting below
        // uses it.
        if (!Chosen.Contains(materialHeroId_)) materialHeroId_ = 0;
        needSubHeroCount_ = GrowthRules.HelpersForRank(target.Rank);
        odds_.Show(GrowthRules.RankUpOdds(target.Rank, target.Tier, target.CubeEnchantBonus));
        materialHeroSlot_.ShowHeroOrPlaceholder(materialHeroId_, target.HeroUnit);
        foreach (var (place, slot) in subMaterialHeroSlots_.Index())
        {
            // With three helpers needed and a twin, A and B chosen, places 0 and 1 show A and B,
            // place 2 gets 0 and shows the plus sign, and places 3 and 4 are hidden.
            slot.SceneObject.SetActive(place < needSubHeroCount_);
            long helper = Chosen.Where(id => id != materialHeroId_).ElementAtOrDefault(place);
            slot.Show(helper);
            missing_[place].SetActive(helper == 0);
        }
        helpersPlate_.SetActive(needSubHeroCount_ > 0);
        needSubHeroCountText_.text = needSubHeroCount_ > 0 ? GrowthCards.OutOf(GetSubMaterialCount(), needSubHeroCount_) : "";
    }

    protected override void Pick(Hero hero, Hero target)
    {
        // The first hero of the same unit becomes the twin, even when all helper places are taken.
        // Any other needs a free place: with two of two taken it is refused, and the note asks for
        // the twin if that is still open. A second hero of the same unit may serve as a helper,
        // but only after a question.
        bool isTwin = hero.HeroUnit == target.HeroUnit;
        if (isTwin && materialHeroId_ == 0)
            OfferAsTwin(hero.HeroId);
        else if (GetSubMaterialCount() >= needSubHeroCount_)
            Dialog.Note(materialHeroId_ == 0 ? TwinFirstText : Texts.PlacesTaken);
        else if (isTwin)
            CheckSubHeroSameUnit(hero.HeroId);
        else
            Offer(hero);
    }

    private void OfferAsTwin(long heroId)
    {
        // The mark is set inside the callback, so it stays 0 until the check lets the hero
        // through. The argument is worked out before Add runs, so Add already finds the twin
        // marked.
        if (!IsInUse(heroId)) HeroHelper.CheckUseMaterialHero(heroId, () => Add(materialHeroId_ = heroId));
    }

    private void CheckSubHeroSameUnit(long heroId)
    {
        // Two steps in a row: the question about spending a second twin, then the usual check of a
        // material hero. Add runs only at the end of both.
        if (!IsInUse(heroId))
            HeroHelper.AskAboutMaterial(SecondTwinQuestion, () => HeroHelper.CheckUseMaterialHero(heroId, () => Add(heroId)));
    }

    protected override void Send()
    {
        // Both events are logged as soon as the base call returns, whatever the rank-up's outcome.
        base.Send();
        Qel.Logics.PlayLog.Event("EnhanceHero", false);
        Qel.Logics.PlayLog.Event("Unique-EnhanceHero", false);
    }
}
