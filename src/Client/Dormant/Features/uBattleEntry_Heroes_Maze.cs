/*
 * Makes one small card for each position on the first Init and hides them all. RefreshSlots, which
 * Redraw also calls, then fills those beyond the usual party size.
 */
using Host;
using Qel.Shared;

/// <summary>Small cards for those of a party in the maze who go beyond the usual five.</summary>
public class uBattleEntry_Heroes_Maze : PartyWidget
{
    [Set] public List<Transform> heroSlotPos_ = [];
    private readonly List<uBattleEntry_SmallHeroSlot> heroSlots_ = [];

    public void Init()
    {
        dungeonType_ = DungeonType.Maze;
        // A second Init keeps the cards that it has instead of laying more on top.
        if (heroSlots_.Count == 0) heroSlots_.AddRange(heroSlotPos_.Select(uBattleEntry_SmallHeroSlot.Create));
        HideAll();
    }

    public void HideAll() => heroSlots_.ForEach(static slot => slot.Hide());

    public void RefreshSlots()
    {
        if (Party?.HeroPartyList() is not { } heroes) return;
        // Card i belongs to hero i, so the cards below the limit stay hidden. A place past the end
        // of the party gives the default value and does not throw.
        for (int i = GameConsts.MaxPartyMembers; i < heroSlots_.Count; i++) heroSlots_[i].InitHero(heroes.ElementAtOrDefault(i), false);
    }

    protected override void Redraw() => RefreshSlots();
}
