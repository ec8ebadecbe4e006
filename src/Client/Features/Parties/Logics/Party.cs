using System.Collections;
using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's party presets.</summary>
[Pending("parties")]
public class Party : BaseLogic<Party>
{
    private const byte NoParty = 255;

    private readonly Dictionary<byte, int> presetOf = [];

    public List<Objects.Party> Parties { get; } = [];

    public int PartyCount => Parties.Count;

    public int LobbySelectedHero { get; set; }

    public override void OnCleanUp()
    {
        Parties.Clear();
        presetOf.Clear();
    }

    public void SetPartyList(List<HeroParty>? list)
    {
        Parties.Clear();
        foreach (var record in list ?? [])
        {
            var party = new Objects.Party();
            party.Set(record);
            Parties.Add(party);
        }
    }

    public void SetContentsPartyIndex(List<PartyContentsIndex>? list)
    {
        presetOf.Clear();
        foreach (var entry in list ?? []) presetOf[entry.PType] = entry.PIndex;
    }

    public static byte GetPartyType(DungeonType dungeonType) => dungeonType switch
    {
        DungeonType.Normal => 1,
        DungeonType.Weekly => 2,
        DungeonType.Hero => 3,
        DungeonType.PVP or DungeonType.Occupy => 9,
        DungeonType.Raid or DungeonType.Guild_Raid => 4,
        DungeonType.Maze => 5,
        DungeonType.DeathMatch => 6,
        DungeonType.BreakInTime => 7,
        DungeonType.Competition => 8,
        DungeonType.Subjugation => 13,
        DungeonType.GrandArena => 14,
        DungeonType.WorldRaid => 15,
        DungeonType.Friendly => 0,
        DungeonType.GuildWar => 16,
        DungeonType.Infinity => 17,
        _ => NoParty,
    };

    public int GetPartyIndex(DungeonType dungeonType) => presetOf.GetValueOrDefault(GetPartyType(dungeonType));

    public void SetContentsPartyIndexChange(byte partyType, int index)
    {
        if (presetOf.ContainsKey(partyType)) presetOf[partyType] = index;
    }

    [Pending("the refresh of event item buffs")]
    public void SetContentsPartyIndexChange(DungeonType dungeonType, int index) => SetContentsPartyIndexChange(GetPartyType(dungeonType), index);

    public Objects.Party? GetParty(DungeonType dungeonType) => GetParty(dungeonType, GetPartyIndex(dungeonType));

    [Pending("the teams of arena, world raid and guild war")]
    public Objects.Party? GetParty(DungeonType dungeonType, int slotIndex) => Parties.ElementAtOrDefault(slotIndex);

    public List<long> GetPartyHeroes(DungeonType dungeonType) => GetParty(dungeonType)?.HeroPartyList() ?? Objects.Party.EmptyParty;

    [Pending("parties")]
    public bool CheckAnyPartyEmpty()
    {
        Pending.Note();
        return default;
    }

    [Pending("parties")]
    public bool IsExistHero(long heroId, bool notify)
    {
        Pending.Note();
        return default;
    }

    [Pending("parties")]
    public void RequestPartySelectSave(int partyIndex, DungeonType dungeonType, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("parties")]
    public IEnumerator SaveParties(DungeonType dungeonType, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
        yield break;
    }
}
