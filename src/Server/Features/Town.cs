/*
 * Registers on the desk one handler for each request that it answers for the town. Attendance and
 * buffs come from the player's own state, and the season dates are worked out by Contents from the
 * UTC date. The other answers are fixed, such as empty lists, except that a question about the
 * guild is refused with GuildNoUser.
 */
using Qel.Shared;
using Server.Lobby;

namespace Server.Features;

/// <summary>What the town asks for when it opens.</summary>
internal sealed class Town : IFeature
{
    public void Open(Desk desk)
    {
        // The date is taken anew for each request, so the seasons move on at UTC midnight without
        // a restart.
        desk.On<ContentsStatusReq>((_, _) => Contents(DateTime.UtcNow.Date));
        desk.On<GetAlramStatisticsReq>((p, _) => new GetAlramStatisticsResp { Result = true, Attendance = p.Attendance.IsAttendance });
        desk.On<BuffListReq>((p, _) => new BuffListResp { Result = true, BuffList = p.Buffs });
        desk.On<RelationshipRewardListReq>((_, _) => new RelationshipRewardListResp { Result = true, RelationshipRewards = [] });
        desk.On<CashShopStatListReq>((_, _) => new CashShopStatListResp { Result = true, StatList = [] });
        desk.On<FriendContextReq>((_, _) => new FriendContextResp { Result = true });
        desk.On<FriendListReq>((_, _) => new FriendListResp { Result = true });
        desk.On<MailBoxReq>((_, _) => new MailBoxResp { Result = true, MailBox = [] });
        desk.On<UIMoveNotiReq, UIMoveNotiResp>((_, _) => { });
        desk.On<GuildIGetInfoReq>((_, _) => throw new RefusedException(ResultCode.GuildNoUser));
    }

    /// <summary>Nothing is closed. A season of occupation is a day, the others begin on Mondays; there are no ranks to settle yet.</summary>
    private static ContentsStatusResp Contents(DateTime today)
    {
        // Sunday is 0 in DayOfWeek, so 6 is added before the remainder: Monday gives -7 % 7 = 0
        // days, Wednesday -9 % 7 = -2, Sunday -6.
        var monday = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        return new()
        {
            Result = true,
            Status = new() { DeathMatch = true, GuildBattle = true, GuildOccupy = true, GuildRaid = true },
            OccupyPvPSeasonStart = today, OccupyPvPSeasonEnd = today.AddDays(1),
            CompetitonPvPSeasonStart = monday, CompetitonPvPSeasonEnd = monday.AddDays(7),
            GrandArenaSeasonStart = monday, GrandArenaSeasonEnd = monday.AddDays(7),
        };
    }
}
