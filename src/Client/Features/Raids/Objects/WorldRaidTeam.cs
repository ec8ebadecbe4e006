namespace Qel.Objects;

/// <summary>The decks for the world raid.</summary>
public class WorldRaidTeam : GroupParty;
