/*
 * Queries for the history of the guild war, by battle, by round, by season and by member. Four of
 * the answers carry the same GuildWarBattleLog rows and differ in what was asked: the general log,
 * attacks, defences or scores. The receiver therefore has to keep the lists apart by message type.
 */
using Halvex;

namespace Qel.Shared;

[Message(1437)] public partial class GuildWarBattleLogListReq : Request
{
    public partial bool IsMyGuild { get; set; }
    public partial long TargetUserId { get; set; }
}

[Message(1438)] public partial class GuildWarBattleLogListResp : Response
{
    public partial List<GuildWarBattleLog>? BattleLogList { get; set; }
}

[Message(1439)] public partial class GuildWarSeasonLogListReq : Request;

[Message(1440)] public partial class GuildWarSeasonLogListResp : Response
{
    public partial List<GuildWarSeasonLog>? SeasonLogList { get; set; }
}

[Message(1441)] public partial class GuildWarBattleRecordReq : Request;

[Message(1442)] public partial class GuildWarBattleRecordResp : Response
{
    /// <summary>
    /// The two sides come as separate records and either may be null, so check each before
    /// comparing them.
    /// </summary>
    public partial GuildWarRoundRecord? MyGuildRecord { get; set; }
    public partial GuildWarRoundRecord? OpponentGuildRecord { get; set; }
}

[Message(1444)] public partial class GuildWarBattleAttackLogListReq : Request
{
    /// <summary>
    /// An int here, while the member and party messages carry TargetGuildId as long; narrowing from
    /// those needs a cast.
    /// </summary>
    public partial int TargetGuildId { get; set; }
    /// <summary>
    /// With 0 the log covers the whole guild, so an id that was never filled in widens the query
    /// instead of failing it.
    /// </summary>
    public partial long TargetUserId { get; set; } // 0: all members
}

[Message(1445)] public partial class GuildWarBattleAttackLogListResp : Response
{
    public partial List<GuildWarBattleLog>? BattleLogList { get; set; }
}

[Message(1446)] public partial class GuildWarBattleDefenseLogListReq : Request
{
    public partial int TargetGuildId { get; set; }
    public partial long TargetUserId { get; set; } // 0: all members
}

[Message(1447)] public partial class GuildWarBattleDefenseLogListResp : Response
{
    public partial List<GuildWarBattleLog>? BattleLogList { get; set; }
}

[Message(1452)] public partial class GuildWarSeasonUserLogListReq : Request;

[Message(1453)] public partial class GuildWarSeasonUserLogListResp : Response
{
    public partial List<GuildWarUserRecordLog>? UserLog { get; set; }
}

[Message(1454)] public partial class GuildWarBattleScoreLogListReq : Request
{
    /// <summary>
    /// Asks by guild alone; unlike the attack and defence logs it cannot be narrowed to one member.
    /// </summary>
    public partial int TargetGuildId { get; set; }
}

[Message(1455)] public partial class GuildWarBattleScoreLogListResp : Response
{
    public partial List<GuildWarBattleLog>? BattleLogList { get; set; }
}
