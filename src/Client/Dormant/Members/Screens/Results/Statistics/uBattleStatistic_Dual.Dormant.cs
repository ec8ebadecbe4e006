/*
 * Turns death match logs into the records that InitTeams takes.
 */
using Qel.Shared;

public partial class uBattleStatistic_Dual
{
    /// <summary>
    /// User values are copied one by one, so a new one has to be added here too.
    /// </summary>
    public void Init_DeathMatch(List<PvPGameUserLog> players, List<PvPGameHeroLog> heroes) => InitTeams(
        players.ConvertAll(static log => new UserBattleStatistics
        {
            UserId = log.UserId, BattlePower = log.BattlePower, Image = log.Image, Level = log.Level, NickName = log.NickName,
            RegTime = log.RegTime, Score = log.Score, Team = log.Team, WinsTeam = log.WinsTeam,
        }),
        heroes.ConvertAll(RecordOf));
}
