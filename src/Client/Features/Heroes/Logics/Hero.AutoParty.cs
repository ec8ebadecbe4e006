using Qel.Shared;
using PartyKind = Qel.View.Action.Formation.FormationInfo.PartyKind;

namespace Qel.Logics;

/// <remarks>Parties that the game chooses for the player. Each is a list of all slots, with 0 in the empty ones.</remarks>
public partial class Hero
{
    public List<Objects.Hero> GetUnSealHeroList() => SortedHeroes.FindAll(static hero => !hero.Seal && hero.IsHeroType());

    /// <summary>The toughest defenders in front, the hardest hitters at the back, and the toughest of the rest between them.</summary>
    public List<long> GetPartyAutoRegistHeroList()
    {
        var heroes = GetUnSealHeroList().FindAll(static hero => !IsDead(hero));
        var tough = heroes.OrderByDescending(static hero => hero.StatusCalculator.CalcHPPoint(0));
        var choice = new Choice();
        Fill(BattleArrayLine.Front, tough.ThenByDescending(static hero => hero.StatusCalculator.CalcDefencePoint(0)));
        Fill(BattleArrayLine.Back, heroes.OrderByDescending(Attack));
        Fill(BattleArrayLine.Middle, tough.ThenByDescending(Attack));
        return choice.Slots;

        static float Attack(Objects.Hero hero) => hero.StatusCalculator.CalcAttackPoint(0);

        void Fill(BattleArrayLine line, IEnumerable<Objects.Hero> ranked)
        {
            foreach (var hero in ranked.Where(hero => PartyRules.LinesOf(hero.BattleType).Best == line)) choice.Add(hero, line);
        }
    }

    /// <summary>The strongest heroes that are free for the content, of as many classes as the five best allow.</summary>
    public List<long> GetPartyAutoRegistHeroListOfBattlePoint(int presetIndex, PartyKind partyKind)
    {
        var choice = new Choice();
        List<Objects.Hero> taken = [], candidates = [];
        foreach (var hero in Strongest(FreeHeroes(presetIndex, partyKind)))
        {
            if (choice.IsFull) break;
            if (IsDead(hero) || taken.Exists(other => PartyRules.AreSame(hero.UnitTable, other.UnitTable))) continue;
            taken.Add(hero);
            candidates.Add(hero);
            if (candidates.Count >= GameConsts.MaxPartyMembers) SetAutoRegistHero(choice, candidates);
        }
        while (candidates.Count > 0 && !choice.IsFull) SetAutoRegistHero(choice, candidates);
        return choice.Slots;
    }

    /// <summary>Places the first candidate and those whose class is still missing; the others wait for the next round.</summary>
    private static void SetAutoRegistHero(Choice choice, List<Objects.Hero> candidates)
    {
        foreach (var (place, hero) in candidates.ToList().Index())
        {
            if (place > 0 && choice.Has(hero.BattleType)) continue;
            choice.Add(hero);
            candidates.Remove(hero);
        }
    }

    private IEnumerable<Objects.Hero> FreeHeroes(int presetIndex, PartyKind partyKind)
    {
        var content = Dungeon.instance.BattleDungeonType;
        var elsewhere = content switch
        {
            DungeonType.GrandArena => Arena.instance.MyArenaTeam.ExcludeIndexPartyHeroes(presetIndex),
            DungeonType.WorldRaid => WorldRaid.instance.MyWorldRaidTeam.ExcludeIndexPartyHeroes(presetIndex),
            DungeonType.GuildWar => GuildWar.ExcludeDefensePartySet(),
            _ => [],
        };
        return GetUnSealHeroList()
            .Where(hero =>
                !Party.instance.IsExistSameHeroUnit(elsewhere, hero.HeroId)
                && !(
                    content == DungeonType.GuildWar
                    && GuildWar.IsExistGuildWarParty(partyKind, hero.HeroId, false) != GuildWar.ExistGuildWarPartyType.None
                )
            );
    }

    private static IEnumerable<Objects.Hero> Strongest(IEnumerable<Objects.Hero> heroes) =>
        heroes.OrderByDescending(static hero => hero.GetBattlePoint());

    private static bool IsDead(Objects.Hero hero) =>
        Dungeon.instance.BattleDungeonType == DungeonType.Maze && Maze.instance.IsDieHero(hero.HeroId);

    /// <summary>A party in the making, which takes only heroes that keep it lawful.</summary>
    private sealed class Choice
    {
        private readonly List<Objects.Hero> placed = [];

        public List<long> Slots { get; } = PartyRules.EmptySlots();
        public bool IsFull => placed.Count >= GameConsts.MaxPartyMembers;

        public bool Has(BattleType type) => placed.Exists(hero => hero.BattleType == type);

        public void Add(Objects.Hero hero, BattleArrayLine? line = null)
        {
            if (IsFull || placed.Exists(other => PartyRules.AreSame(hero.UnitTable, other.UnitTable))) return;
            if (line is { } only ? PartyRules.PlaceOn(Slots, hero.HeroId, only) : PartyRules.Place(Slots, hero.HeroId, hero.BattleType))
                placed.Add(hero);
        }
    }
}
