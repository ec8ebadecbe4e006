using Halvex;

namespace Qel.Shared;

[Message(340)]
public partial class PartySetAddReq : Request
{
    public partial sbyte PartySetStep { get; set; }
}

[Message(341)]
public partial class PartySetAddResp : Response
{
    public partial sbyte PartySetStep { get; set; }
    public partial int Cost { get; set; }
}

/// <summary>Which party set a kind of content uses.</summary>
[Record]
public partial class PartyContentsIndex : Cell
{
    public partial byte PType { get; set; } // a PartyType
    public partial byte PIndex { get; set; } // 255 while none was chosen
}

/// <summary>The kinds of content that keep a party of their own.</summary>
[Constants]
public static partial class PartyType
{
    public const byte Default = 1;
    public const byte Min = 0;
    public const byte Common = 0;
    public const byte Adventure = 1;
    public const byte Weekly = 2;
    public const byte Hero = 3;
    public const byte Raid = 4;
    public const byte Maze = 5;
    public const byte DeathMatch = 6;
    public const byte BreakInTime = 7;
    public const byte CompetitionPVP = 8;
    public const byte OccupyPVP = 9;
    public const byte Intro = 10;
    public const byte GuildRaid = 11;
    public const byte GuildBattle = 12;
    public const byte Subjugation = 13;
    public const byte GrandArena = 14;
    public const byte WorldRaid = 15;
    public const byte GuildWar = 16;
    public const byte Infinity = 17;
    public const byte Max = 18;
}
