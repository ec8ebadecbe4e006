using Host;
using Qel.Logics;
using Qel.Shared;

/// <summary>
/// Decides who stands in the town: while the panel is seen, the chosen one of the party, otherwise a hero by the
/// player's wish. The wish is kept on the device.
/// </summary>
public partial class uTownHeroes : Component
{
    public enum eHeroSelectWay { Leader, Random, CurrentParty, Max }

    private const string WayKey = "TownHeroSelectWay";
    private const int FineTier = 3; // heroes above it are worth being seen

    [Set] private List<uTownHeroSlot> heroSlots_ = [];
    [Set] private uTownHeroTag townHeroTag_ = null!;
    [Ui] private Transform selectSlotPos_;
    [Ui] private Canvas selectSlotCanvas_;
    [Ui] private Transform fxPos_;

    private int sortingOrder_;
    private ZORGlint? fx1_, fx2_;

    public eHeroSelectWay HeroSelectWay { get; private set; }

    private static Qel.Objects.Party? CurrentParty => Party.instance.GetParty(DungeonType.Normal);

    internal uTownHeroTag Tag { set => townHeroTag_ = value; }

    public void SetSortingOrder(int order)
    {
        sortingOrder_ = order;
        selectSlotCanvas_.SortingOrder = order + 7;
        townHeroTag_.SetSortingOrder(order);
    }

    public void SetHeroes()
    {
        if (!SceneObject.ActiveInHierarchy)
        {
            HeroSelectWay = (eHeroSelectWay)(Preferences.GetInt(WayKey) % (int)eHeroSelectWay.Max);
            SetHero_BySelectWay(HeroSelectWay);
            return;
        }
        var heroes = CurrentParty?.HeroList() ?? [];
        long spirit = CurrentParty?.Spirit ?? 0;
        int selected = Party.instance.LobbySelectedHero = FindValidSelectHero(heroes, spirit, Party.instance.LobbySelectedHero);
        for (int i = 0; i < heroSlots_.Count; i++)
        {
            var slot = heroSlots_[i];
            if (i >= GlobalVariable.maxPartyMember_) slot.SetSpirit(spirit);
            else slot.SetHero(i < heroes.Count ? heroes[i] : 0);
            Place(slot, i, slot.SetSelect(i == selected));
        }
        if (selected >= 0) return;
        SetHero_BySelectWay(HeroSelectWay);
        ClearEffects();
    }

    /// <summary>The player has touched a place.</summary>
    public void SetSelect(int selected)
    {
        if (!heroSlots_[selected].IsValidSlot) return;
        for (int i = 0; i < heroSlots_.Count; i++) Place(heroSlots_[i], i, heroSlots_[i].SetSelect(i == selected));
        Party.instance.LobbySelectedHero = selected;
    }

    public void ToggleHeroSelectWay()
    {
        HeroSelectWay = (eHeroSelectWay)(((int)HeroSelectWay + 1) % (int)eHeroSelectWay.Max);
        Preferences.SetInt(WayKey, (int)HeroSelectWay);
    }

    public void SetHero_BySelectWay(eHeroSelectWay way)
    {
        long leader = Qel.Logics.User.instance.LeaderHeroId;
        long chosen = way switch
        {
            eHeroSelectWay.Leader => leader,
            eHeroSelectWay.Random => OneOf(
                [.. Qel.Logics.Hero.instance.HeroList.Where(static h => h.Tier > FineTier).Select(static h => h.HeroId)],
                leader
            ),
            eHeroSelectWay.CurrentParty => OneOfParty(),
            _ => 0,
        };
        if (chosen > 0) ShowSelectHero(chosen);
    }

    private static long OneOfParty()
    {
        if (CurrentParty is not { } party)
        {
            QelDebug.LogError($"Cannot find party (DungeonType: Normal, PartyIndex: {Party.instance.GetPartyIndex(DungeonType.Normal)})");
            return 0;
        }
        var heroes = party.HeroList();
        long chosen = OneOf(heroes, 0);
        // The panel, if it is seen next, finds the same hero chosen.
        Party.instance.LobbySelectedHero = heroes.IndexOf(chosen);
        return chosen;
    }

    private static long OneOf(List<long> heroes, long otherwise) => heroes.Count == 0 ? otherwise : heroes[Dice.Range(0, heroes.Count)];

    private static int FindValidSelectHero(List<long> heroes, long spirit, int selected) =>
        spirit > 0 && selected >= GlobalVariable.maxPartyMember_ || CheckValidSelectHero(heroes, selected) >= 0
            ? selected
            : heroes.FindIndex(static id => id > 0);

    private static int CheckValidSelectHero(List<long> heroes, int selected) => heroes.ElementAtOrDefault(selected) > 0 ? selected : -1;

    private void ShowSelectHero(long heroId)
    {
        townHeroTag_.SetHero(heroId);
        SetTownViewHero(heroId);
    }

    private static void SetTownViewHero(long heroId)
    {
        if (TownView.Current is { } stage) stage.SetupHero(heroId);
    }

    private void Place(uTownHeroSlot slot, int index, bool selected)
    {
        slot.Transform.SetParent(selected ? selectSlotPos_ : Transform, keepWorldPlace: true);
        if (!selected) return;
        if (index >= GlobalVariable.maxPartyMember_) townHeroTag_.SetSpirit(slot.Id);
        else townHeroTag_.SetHero(slot.Id);
        ShowEffects(slot.Transform);
    }

    private void ShowEffects(Transform node)
    {
        fxPos_.SetParent(node, keepWorldPlace: false);
        Play(ref fx1_, GlintManager.eEffectTag.Lobby_Hero_1, sortingOrder_ + 8);
        Play(ref fx2_, GlintManager.eEffectTag.Lobby_Hero_2, sortingOrder_ + 5);
    }

    private void Play(ref ZORGlint? effect, GlintManager.eEffectTag tag, int order)
    {
        if (effect == null) GlintManager.GetGlintOnSortingOrder(true, tag, order, fxPos_, out effect, true);
        if (effect == null) return;
        effect.Glint.ChanageSortingOrder("UI", order);
        effect.Glint.Active();
    }

    private void ClearEffects()
    {
        GlintManager.ClearGlint(ref fx1_);
        GlintManager.ClearGlint(ref fx2_);
    }

    protected override void OnEnabled() => SetHeroes();
    protected override void OnDisabled() => ClearEffects();
    protected override void OnDestroyed() => ClearEffects();
}
