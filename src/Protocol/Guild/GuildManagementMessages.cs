using Halvex;

namespace Qel.Shared;

/// <summary>Changes something about the guild or a member; only the changed properties are set.</summary>
[Message(2302)] public partial class GuildManagerReq : Request
{
    public partial byte ActionCode { get; set; } // a GuildType from 11 on
    public partial GuildRecord? Guild { get; set; }
    public partial GuildUserRecord? User { get; set; }
}

[Message(2303)] public partial class GuildManagerResp : Response
{
    public partial short DeportNum { get; set; }
}

/// <summary>Asks for the player's own guild.</summary>
[Message(2314)] public partial class GuildIGetInfoReq : Request;

[Message(2315)] public partial class GuildIGetInfoResp : Response
{
    public partial GuildRecord? Guild { get; set; }
    public partial GuildUserDetail? UserDetail { get; set; }
    public partial int Rank { get; set; }
}

/// <summary>Hands the guild over to another master.</summary>
[Message(2322)] public partial class GuildPassMasterClassReq : Request
{
    public partial long TargetUserId { get; set; }
}

[Message(2323)] public partial class GuildPassMasterClassResp : Response;

[Message(2328)] public partial class GuildRankingReq : Request
{
    public partial int Page { get; set; }
}

[Message(2329)] public partial class GuildRankingResp : Response
{
    public partial List<GuildBrief>? Guilds { get; set; }
    public partial List<int>? RankList { get; set; } // one rank for each guild
}

[Message(2354)] public partial class GuildInfoReq : Request
{
    public partial int GuildId { get; set; }
    public partial byte Flags { get; set; } // GuildInfoFlag bits: what to answer
}

[Message(2355)] public partial class GuildInfoResp : Response
{
    public partial GuildBrief? Guild { get; set; }
    public partial List<GuildUserBase>? UserList { get; set; }
    public partial int Rank { get; set; }
    public partial int GuildWarRank { get; set; }
}

[Message(2356)] public partial class GuildLogReq : Request;

[Message(2357)] public partial class GuildLogResp : Response
{
    public partial List<GuildLog>? GuildLogList { get; set; }
}
