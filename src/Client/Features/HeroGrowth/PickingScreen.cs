using Host;
using Qel.Events.Hero;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A growth screen on which the player chooses heroes to spend.</summary>
public abstract class PickingScreen : GrowthScreen
{
    [Ui] protected uHeroInfos_MaterialHeroInventory materialHeroInventory_;
    [Set] protected QelText? lack_;

    protected static List<long> Chosen => Logic.MaterialRegistList;

    /// <summary>How the chosen are sorted: up, down, or not at all.</summary>
    protected virtual bool? Descending => null;

    public override void OnShowUI()
    {
        base.OnShowUI();
        Logic.ClearMaterialHeroList();
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
        Listen<HeroEvent>(OnHeroEvent);
    }

    public override void OnHideUI()
    {
        Logic.ClearMaterialHeroList();
        base.OnHideUI();
    }

    public void OnSelectMaterialHeroSlot(long heroId)
    {
        if (Logic.IsExistMaterialHeroList(heroId)) Drop(heroId);
        else if (Logic.GetHero(heroId) is { } hero) Pick(hero);
    }

    /// <summary>Fills the picker.</summary>
    protected abstract void ListCandidates();

    /// <summary>Shows who is chosen, and what follows from that.</summary>
    protected abstract void RefreshSlots();

    /// <summary>The player wants to spend a hero who isn't chosen yet.</summary>
    protected abstract void Pick(Hero hero);

    /// <summary>Begins anew with nobody chosen.</summary>
    protected virtual void StartOver()
    {
        Logic.ClearMaterialHeroList();
        ListCandidates();
        RefreshSlots();
    }

    /// <summary>The button can be pressed when all is there; else the words beside it say what isn't.</summary>
    protected void ShowLack(bool hasHeroes, MaterialCards cards)
    {
        int lack = !hasHeroes ? Texts.HeroesMissing : cards.IsShort ? Texts.MaterialsMissing : price_.IsShort ? FewGoldText : 0;
        button_.Interactable = lack == 0;
        if (lack_ != null) lack_.text = lack == 0 ? "" : lack.zorSystemString();
    }

    /// <summary>A filter chooses heroes without a question about each, so this one says what would be missed.</summary>
    protected static DialogText LastQuestion(int usual, int withRare)
    {
        var question = DialogText.Naming(Logic.CheckMaterialHeroTier() ? withRare : usual, Logic.StrongMaterials);
        if (!Chosen.Exists(Logic.GetHeroEquiped)) return question;
        return question with { Text = $"{question}\n{Texts.ChosenWearGear.zorSystemString()}" };
    }

    /// <summary>Says so where the hero is in use. A lock is no hindrance: the player is asked to open it.</summary>
    protected static bool IsInUse(long heroId)
    {
        var reason = HeroHelper.CheckUnusable(heroId);
        if (reason is eUnusableType.Usable or eUnusableType.Locked) return false;
        HeroHelper.ShowUnusableNotiPopup(reason);
        return true;
    }

    /// <summary>Chooses him once the player has answered what there is to ask.</summary>
    /// <param name="instead">One who gives up his place for him.</param>
    protected void Offer(Hero hero, long instead = 0)
    {
        if (IsInUse(hero.HeroId)) return;
        HeroHelper.CheckUseMaterialHero(hero.HeroId, () =>
        {
            if (Logic.DeleteMaterialHeroList(instead)) HeroInfoNotify.OnUnregistMaterialHeroSlot(instead);
            Add(hero.HeroId);
        });
    }

    protected void Add(long heroId)
    {
        if (!Logic.AddMaterialHeroList(heroId, Descending is not null, Descending == true)) return;
        HeroInfoNotify.OnRegistMaterialHeroSlot(heroId);
        RefreshSlots();
    }

    protected virtual void Drop(long heroId)
    {
        Logic.DeleteMaterialHeroList(heroId);
        HeroInfoNotify.OnUnregistMaterialHeroSlot(heroId);
        RefreshSlots();
    }

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (message.Notify == HeroInfoNotify.eNotify.SelectMaterialHeroSlot) OnSelectMaterialHeroSlot(message.HeroId);
        else if (message.Notify == HeroInfoNotify.eNotify.UnregistMaterialAll) StartOver();
    }

    private void OnHeroEvent(HeroEvent message)
    {
        if (message.heroEventType == HeroEventType.AddHero) ListCandidates();
    }
}
