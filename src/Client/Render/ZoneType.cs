namespace Rendering;

/// <summary>The kinds of places, each with its light.</summary>
public enum ZoneType { None = -1, Lobby, Formation, ChapterMap, Game, Raid, Login, CombatLobby, Hero, PVP, Gacha, Scenario, Max_Types }
