using QelNotify.Lobby;
using BattleType = Qel.Shared.BattleType;
using Hero = Qel.Objects.Hero;

public partial class HeroFilter : ListFilter
{
    private const int battleTypeID = 0, evolveID = 1, tierID = 2, rankID = 3;
    private const int Classes = 5, MaterialToggle = 6;

    // Where the lists keep their filters in the local store
    public const string HeroDetailFilterKey = "HeroDetail";
    public const string TeamEditFilterKey = "TeamEditFilter";
    public const string HeroLevelUpMaterialFilterKey = "HeroLevelUpMaterialKey";
    public const string HeroDisassembleMaterialFilterKey_ = "HeroDisassembleMaterialKey";

    /// <summary>The usual filter for who is used up: for experience the sprites, which nobody misses; else whoever has few stars.</summary>
    public static readonly List<int> Sprites = [1 << (MaterialToggle - 1)], FewStars = [0, 0b11];

    /// <summary>Hears how many heroes were left.</summary>
    public Action<int>? ApplyAction;

    public HeroFilter() : this(0, 0, 0, 0) { }
    public HeroFilter(int battleType, int evolve, int tier, int rank) : base(battleType, evolve, tier, rank, 0) { }

    public void ApplyHeroFilter(ref List<Hero> heroes)
    {
        heroes = heroes.FindAll(hero => ShowsClass((int)(hero.UnitTable?.eBattleType ?? BattleType.None))
            && Shows(evolveID, hero.Evolve) && Shows(tierID, hero.Tier) && Shows(rankID, hero.Rank + 1));
        ApplyAction?.Invoke(heroes.Count);
    }

    /// <summary>In the collection book, where heroes have no evolve of their own, those toggles stand for tiers.</summary>
    public void ApplyHeroFilter(ref List<UnitTable> units) =>
        units = units.FindAll(unit => Shows(battleTypeID, unit.BattleType) && Shows(evolveID, unit.Tier));

    // Materials have a toggle of their own, and those for experience are shown with their class too.
    private bool ShowsClass(int battleType) => battleType <= Classes ? Shows(battleTypeID, battleType)
        : Shows(battleTypeID, MaterialToggle) || battleType <= Classes * 2 && Shows(battleTypeID, battleType - Classes);

    protected override void Announce() => UpdateHeroFilter.TempInstance.BroadCast();
}
