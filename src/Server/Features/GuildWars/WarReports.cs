/*
 * Answers requests for the records, attack logs, contributions and rankings of the guild war, and
 * changes none of them itself. Attacks are stored only with the guild that made them, so a guild's
 * defences are read from its opponent's log. WarRooms books the fights of players that appear
 * here.
 */
using Qel.Shared;

namespace Server.Features;

/// <summary>Scores, logs and rankings of the war.</summary>
internal sealed class WarReports : WarFeature
{
    private const int LongestPage = 100;

    protected override void Open()
    {
        // Without an opponent the answer carries an empty record instead of null.
        OnWar<GuildWarBattleRecordReq>(static (_, army, _) =>
            new GuildWarBattleRecordResp { MyGuildRecord = army.State.Record, OpponentGuildRecord = army.Opponent?.State.Record ?? new() });
        OnWar<GuildWarBattleAttackLogListReq>(static (_, army, request) =>
            new GuildWarBattleAttackLogListResp { BattleLogList = Attacks(army.Side(request.TargetGuildId), request.TargetUserId) });
        OnWar<GuildWarBattleDefenseLogListReq>(static (_, army, request) =>
            new GuildWarBattleDefenseLogListResp { BattleLogList = Defences(army.Side(request.TargetGuildId), request.TargetUserId) });
        OnWar<GuildWarBattleScoreLogListReq>(static (_, army, request) =>
            new GuildWarBattleScoreLogListResp { BattleLogList = [.. Attacks(army.Side(request.TargetGuildId), 0), .. Defences(army.Side(request.TargetGuildId), 0)] });
        OnWar<GuildWarUserRankingReq>(static (_, army, _) => new GuildWarUserRankingResp { UserRanking = army.Contributions() });
        OnWar<GuildWarSeasonLogListReq>(static (_, army, _) => new GuildWarSeasonLogListResp { SeasonLogList = army.State.History });
        OnWar<GuildWarSeasonUserLogListReq>(static (player, _, _) => new GuildWarSeasonUserLogListResp { UserLog = player.Own<GuildWarPlayer>().Rounds });
        OnWar<GuildWarRankingReq>((_, _, request) => Ranking(request));
    }

    /// <summary>
    /// Member 0 stands for the whole guild, which the score log uses. User1 is the attacker in a
    /// log, and User2 the one attacked.
    /// </summary>
    private static List<GuildWarBattleLog> Attacks(Army army, long member) => army.State.Attacks.FindAll(log => member == 0 || log.User1!.Id == member);

    private static List<GuildWarBattleLog> Defences(Army army, long member) => army.Opponent?.State.Attacks.FindAll(log => member == 0 || log.User2!.Id == member) ?? [];

    private GuildWarRankingResp Ranking(GuildWarRankingReq request)
    {
        // In the first season the previous one is 0, as seasons count from 1.
        int season = Phase.Season - (request.IsPrevRanking ? 1 : 0);
        // Rows are numbered before the page is cut, so ranks count through the whole ranking: with
        // an offset of 20 the first row has index 20 and gets rank 21. A count of 500 is cut to
        // 100.
        var page = Army.Ranking(Realm, season).Index().Skip(request.Offset).Take(Math.Min(request.Count, LongestPage));
        return new() { Ranking = [.. page.Select(row => row.Item.Army.Describe(season, row.Index + 1))] };
    }
}
