/*
 * Carries a single-player game from start to end. GameStartResp hands out a GameToken, and the
 * resume, revival and end requests have to send it back, as they name the game in no other way.
 * GameRequest and GameResponse are the bases for party games and add a PartyId, which the
 * single-player messages lack. Success or failure comes from the Result that every answer inherits
 * from Response.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Base of the requests about a party's game.</summary>
[Message(500)]
public partial class GameRequest : Request
{
    public partial int PartyId { get; set; }
}

[Message(501)]
public partial class GameResponse : Response
{
    public partial int PartyId { get; set; }
}

/// <summary>Starts a single-player game. It carries no GameRequest part.</summary>
[Message(502)]
public partial class GameStartReq : Request
{
    public partial int DungeonId { get; set; }
    /// <summary>
    /// A list may be null as well as empty, so check for both before going through it.
    /// </summary>
    public partial List<long>? Heroes { get; set; }
    public partial byte PartyType { get; set; }
    public partial byte PartyIndex { get; set; }
    public partial bool WithCash { get; set; }
    public partial bool Continuously { get; set; } // repeats the dungeon that was just played
    public partial long FriendId { get; set; }
    public partial long FriendHeroId { get; set; }
}

[Message(503)]
public partial class GameStartResp : Response
{
    public partial string GameToken { get; set; } // names the game in all later requests about it
    public partial List<HeroStatus>? Status1 { get; set; }
}

[Message(504)]
public partial class GameEndReq : Request
{
    public partial string GameToken { get; set; }
    /// <summary>
    /// The outcome is told by this flag together with GiveUp, and not by a code from
    /// GameEndResults.
    /// </summary>
    public partial bool Complete { get; set; }
    public partial byte Stars { get; set; }
    public partial List<HeroStatus>? Status1 { get; set; }
    public partial int MonsterKillCnt { get; set; }
    public partial int BossKillCnt { get; set; }
    public partial float BossDamage { get; set; } // share of the boss's health, 0 to 1 in steps of 0.01
    public partial int UseItem1 { get; set; }
    public partial List<SpiritSkillUseLog>? SpiritSkillLog { get; set; }
    public partial bool GiveUp { get; set; }
}

[Message(505)]
public partial class GameEndResp : Response
{
    public partial Rewards? Rewards { get; set; }
    public partial List<int>? CatalogMonsters { get; set; }
}

[Message(530)]
public partial class GameResumeReq : Request
{
    public partial string GameToken { get; set; }
}

[Message(531)] public partial class GameResumeResp : Response;

[Message(532)]
public partial class GameRevivalReq : Request
{
    /// <summary>
    /// The revival names only the game and no hero.
    /// </summary>
    public partial string GameToken { get; set; }
}

[Message(533)] public partial class GameRevivalResp : Response;

[Constants]
public static partial class GameEndResults
{
    /// <summary>
    /// The value is 0, the default of an int, so a result that was never set reads as GameClear.
    /// </summary>
    public const int GameClear = 0;
    public const int GameFail = 1;
    public const int GameSurrender = 2;
    public const int NetworkDisconnect = 3;
    public const int Win = 4;
    public const int Defeat = 5;
    public const int Draw = 6;
}
