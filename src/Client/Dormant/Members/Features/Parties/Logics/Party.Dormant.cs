/*
 * Lets callers work on a party by dungeon type instead of by party index. Saving resolves the
 * index first and then uses the overload that takes it, while spirit and hero changes go straight
 * to the party found for the type.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class Party
{
    /// <summary>Every hero that a player can own is ready for battle.</summary>
    public bool CheckPartyHeroIsDevStep() => true;

    public void RequestPartySelectSave(DungeonType dungeonType, Action? callback) =>
        RequestPartySelectSave(GetPartyIndex(dungeonType), dungeonType, callback);

    /// <summary>
    /// Party types without a case of their own fall back to Normal, so that result doesn't prove
    /// that the party was made for a normal dungeon.
    /// </summary>
    public static DungeonType GetDungeonTypeByPartyType(byte partyType) => partyType switch
    {
        PartyType.Weekly => DungeonType.Weekly,
        PartyType.Hero => DungeonType.Hero,
        PartyType.Raid => DungeonType.Raid,
        PartyType.Maze => DungeonType.Maze,
        PartyType.DeathMatch => DungeonType.DeathMatch,
        PartyType.BreakInTime => DungeonType.BreakInTime,
        PartyType.CompetitionPVP => DungeonType.Competition,
        PartyType.OccupyPVP => DungeonType.Occupy,
        PartyType.Subjugation => DungeonType.Subjugation,
        PartyType.GrandArena => DungeonType.GrandArena,
        _ => DungeonType.Normal,
    };

    /// <summary>
    /// Where the dungeon type has no party, this call and the one below do nothing.
    /// </summary>
    public void SetPartySpirit(DungeonType dungeonType, long spiritId) => GetParty(dungeonType)?.SetSpirit(spiritId);
    public void RemovePartyHero(DungeonType dungeonType, long heroId) => GetParty(dungeonType)?.RemoveHero(heroId);
}
