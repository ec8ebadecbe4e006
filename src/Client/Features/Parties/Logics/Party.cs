/*
 * Keeps the player's presets and the choice of preset for the contents, and finds the party that a
 * content uses. Presets and choices live in the repository and are filled from server records by
 * SetPartyList and SetContentsPartyIndex. Lookups go through GetParty, which picks between the
 * tutorial party, the guild war's parties, a team's decks and the presets. Choices are keyed by
 * party type rather than by content, so GetPartyType translates first. Preset objects come from a
 * pool and go back to it in OnCleanUp.
 */
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>Which party fights in which content: one of the player's presets, or a party that the content keeps itself.</summary>
public partial class Party : BaseLogic<Party>
{
    /// <summary>
    /// Arrives in a choice record in place of an index; SetContentsPartyIndex stores it as 0, the
    /// first preset.
    /// </summary>
    private const byte NoChoice = 255;

    /// <summary>An empty one while no host of the logics exists. A log-out takes it away, and the choices of the contents with
    /// it.</summary>
    public Repositories.Party PartyRepository => QelLogic.Repository<Repositories.Party>() ?? (field ??= new());

    public Dictionary<byte, int> ContentsOfPartyIndexDic => PartyRepository.ContentsOfPartyIndexDic;
    /// <summary>
    /// The first read takes a party from the pool and keeps it in the repository until
    /// ReleaseTutorialParty.
    /// </summary>
    public Objects.Party TutorialParty => PartyRepository.TutorialParty ??= Objects.Party.Pop();

    /// <summary>The presets, but while a guild war is prepared its own parties.</summary>
    public List<Objects.Party> Parties => Content == DungeonType.GuildWar ? GuildWar.GetMyParties() : Presets;
    public int PartyCount => Presets.Count;

    /// <summary>The place of the hero whom the town shows.</summary>
    public int LobbySelectedHero { get; set; }

    private List<Objects.Party> Presets => PartyRepository.Parties;
    private static DungeonType Content => Dungeon.instance.BattleDungeonType;

    public override void OnCleanUp()
    {
        // The parties go back to the pool before the list is cleared, as the list is what still
        // refers to them.
        Presets.ForEach(Objects.Party.Push);
        Presets.Clear();
        ReleaseTutorialParty();
    }

    /// <summary>A preset's index is its place in the list.</summary>
    public void SetPartyList(List<HeroParty>? list)
    {
        // A null list is logged and leaves the present presets as they are, while an empty one
        // removes them.
        if (IsMissing(list, nameof(SetPartyList))) return;
        Presets.Clear();
        foreach (var record in list) AddPreset().Set(record);
    }

    /// <summary>Choices that are known already stay.</summary>
    public void SetContentsPartyIndex(List<PartyContentsIndex>? list)
    {
        if (IsMissing(list, nameof(SetContentsPartyIndex))) return;
        // TryAdd skips a party type that already has an entry, so a later record can't overwrite a
        // choice made in the meantime.
        foreach (var choice in list) ContentsOfPartyIndexDic.TryAdd(choice.PType, choice.PIndex == NoChoice ? 0 : choice.PIndex);
    }

    private static bool IsMissing([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] object? list, string where)
    {
        if (list is null) QelDebug.LogError($"[QEL] : Qel.Logics.Party : {where}() : Not exist setting party info");
        return list is null;
    }

    /// <summary>A new preset, which starts with the leader.</summary>
    public void AddPartySlot()
    {
        if (Hero.instance.GetHero(User.instance.LeaderHeroId) is not { } leader) return;
        var slots = Objects.Party.EmptyParty;
        // EmptyParty builds a new list on each call, so the leader can be written straight into
        // it.
        slots[Helpers.HeroHelper.GetFormationFirstPos(leader.BattleType)] = leader.HeroId;
        AddPreset().Set(new HeroParty { Heroes = slots });
    }

    private Objects.Party AddPreset()
    {
        var preset = Objects.Party.Pop();
        // Party.OnReset doesn't touch IsModified or the accepted state, so a party reused from the
        // pool could still carry both from its earlier use.
        preset.SetModifiedFalse();
        Presets.Add(preset);
        return preset;
    }

    public static byte GetPartyType(DungeonType dungeonType) => PartyRules.TypeOf(dungeonType);

    /// <summary>
    /// A type without an entry gives 0, so the result alone doesn't tell a missing choice from the
    /// first preset.
    /// </summary>
    public int GetPartyIndex(DungeonType dungeonType) => ContentsOfPartyIndexDic.GetValueOrDefault(GetPartyType(dungeonType));

    public void SetContentsPartyIndexChange(byte partyType, int index)
    {
        // Only a type that already has an entry is changed. GetParty answers null for a type
        // without one, and this call doesn't alter that.
        if (ContentsOfPartyIndexDic.ContainsKey(partyType)) ContentsOfPartyIndexDic[partyType] = index;
    }

    public void SetContentsPartyIndexChange(DungeonType dungeonType, int index)
    {
        SetContentsPartyIndexChange(GetPartyType(dungeonType), index);
        // Raised after the index is stored, so that listeners which look up the party find the new
        // one.
        BuffEvent.OnEventItemBuffRefresh();
    }

    /// <summary>The party that fights in the content.</summary>
    public Objects.Party? GetParty(DungeonType dungeonType) => dungeonType switch
    {
        DungeonType.Intro or DungeonType.Intro_Raid => TutorialParty,
        DungeonType.GrandArena => GetArenaParty(Arena.instance.CurrentRound),
        DungeonType.WorldRaid => GetParty(dungeonType, 0),
        DungeonType.GuildWar => GetParty(dungeonType, GetPartyIndex(dungeonType)),
        _ => ContentsOfPartyIndexDic.TryGetValue(GetPartyType(dungeonType), out int index) ? GetParty(dungeonType, index) : null,
    };

    /// <summary>
    /// Presets answer null for an index outside the list. A team instead creates its missing decks
    /// up to the index, and answers null from GroupParty.DeckCount on.
    /// </summary>
    public Objects.Party? GetParty(DungeonType dungeonType, int slotIndex) =>
        dungeonType == DungeonType.GuildWar ? GuildWar.GetMyParty((byte)slotIndex)
        : TeamOf(dungeonType) is { } team ? team.GetParty((byte)slotIndex) : Presets.ElementAtOrDefault(slotIndex);

    /// <summary>A party of the content that is being prepared.</summary>
    public Objects.Party? GetParty(int slotIndex) => GetParty(Content, slotIndex);
    public Objects.Party? GetArenaParty(int slotIndex) => GetParty(DungeonType.GrandArena, slotIndex);

    /// <summary>
    /// For presets and teams this is the live list, not a copy. A team's list holds just the decks
    /// that were asked for so far, so it can be shorter than DeckCount.
    /// </summary>
    public List<Objects.Party> GetParties(DungeonType dungeonType) =>
        dungeonType == DungeonType.GuildWar ? GuildWar.GetMyParties() : TeamOf(dungeonType)?.Parties ?? Presets;

    /// <summary>Null for the contents that are fought with one party.</summary>
    public static Objects.GroupParty? TeamOf(DungeonType dungeonType) => dungeonType switch
    {
        DungeonType.GrandArena => Arena.instance.MyArenaTeam,
        DungeonType.WorldRaid => WorldRaid.instance.MyWorldRaidTeam,
        _ => null,
    };

    /// <summary>Every slot; 0 is an empty one.</summary>
    public List<long> GetPartyHeroes(DungeonType dungeonType) => GetParty(dungeonType)?.HeroPartyList() ?? Objects.Party.EmptyParty;
    public List<Objects.Hero> GetPartyHeroObjectListOfDungeonType(DungeonType dungeonType) => HeroesOf(GetParty(dungeonType));
    public List<Objects.Hero> GetPartyHeroObjects(DungeonType dungeonType, int slotIndex) => HeroesOf(GetParty(dungeonType, slotIndex));
    public long GetPartySpirit(DungeonType dungeonType) => GetParty(dungeonType)?.Spirit ?? 0;
    public int GetPartyHeroCount(DungeonType dungeonType) => GetParty(dungeonType)?.HeroCount ?? 0;
    public bool GetPartyIsEmpty(DungeonType dungeonType) => GetPartyHeroCount(dungeonType) == 0;

    /// <summary>
    /// Replaces all slots at once without raising IsModified, and does nothing when the content has
    /// no party.
    /// </summary>
    public void SetPartyHeroes(DungeonType dungeonType, List<long> heroes) => GetParty(dungeonType)?.Set(heroes);

    /// <summary>
    /// Empty slots and ids that GetHero doesn't find are dropped, so a place in the result is not a
    /// slot number.
    /// </summary>
    private static List<Objects.Hero> HeroesOf(Objects.Party? party) =>
        [.. (party?.HeroList() ?? []).Select(Hero.instance.GetHero).OfType<Objects.Hero>()];

    public void AddHeroListForLoad(int partyIndex, List<int> units)
    {
        if (GetParty(partyIndex) is not { } party) return;
        // In the maze the opponents' heroes are added to the same list, after the party's own.
        // Their empty entries are skipped.
        var opponents = Content == DungeonType.Maze ? Maze.instance.PvPHeroObjectList : null;
        units.AddRange(HeroesOf(party).Concat(opponents?.OfType<Objects.Hero>() ?? []).Select(static hero => hero.HeroUnit));
    }

    public void AddSpiritForLoad(int partyIndex, List<int> units)
    {
        if (GetParty(partyIndex) is { } party && Spirit.instance.GetSpirit(party.Spirit) is { } spirit) units.Add(spirit.SpiritUnit);
    }

    public void SetTutorialPartyHero(long heroId, int slotIndex)
    {
        // HeroPartyList returns a copy, so the change reaches the party only through Set below.
        var slots = TutorialParty.HeroPartyList();
        slots[slotIndex] = heroId;
        TutorialParty.Set(slots);
    }

    public void ReleaseTutorialParty()
    {
        PartyRepository.TutorialParty?.PushSelf();
        // Cleared so that the next read of TutorialParty takes a party from the pool instead of
        // using the one just returned.
        PartyRepository.TutorialParty = null;
    }
}
