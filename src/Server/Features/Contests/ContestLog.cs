/*
 * Keeps finished games for players to look up. Contest.Settle has Of build one game from the seats
 * and the referee's outcome, and puts it into the log of each real player who counted. HeroesOf
 * reads one player's heroes back out of it.
 */
using Server.Fights;

namespace Server.Features;

/// <summary>A player's last games of both contests, the newest first.</summary>
[Saved("contest-log")]
internal sealed class ContestLog
{
    /// <summary>
    /// Both contests share this list; Contest.GamesOf picks out one by battle type.
    /// </summary>
    public List<ContestGame> Games { get; set; } = [];
}

/// <summary>
/// Number is also the BattleIdx by which a client asks for the heroes of a game.
/// </summary>
internal sealed record ContestGame(int Number, sbyte BattleType, List<PvPGameUserLog> Players, List<PvPGameHeroLog> Heroes)
{
    /// <summary>With the referee's figures, and the scores as they are after the game.</summary>
    public static ContestGame Of(sbyte battleType, Realm realm, List<Seat> seats, FightOutcome outcome, ScoreLadder ladder)
    {
        var game = new ContestGame((int)realm.NextId("contest"), battleType, [], []);
        foreach (var seat in seats)
        {
            // Each seat must have its profile by now, with user and heroes.
            var (party, team) = (seat.Member.PlayerProfile!, (sbyte)(seat.IsATeam ? FightOutcome.TeamA : FightOutcome.TeamB));
            game.Players.Add(new()
            {
                BattleIdx = game.Number, RegTime = realm.Now, WinsTeam = (sbyte)outcome.WinsTeam, Team = team, UserId = seat.UserId, Score = ladder.Of(seat.UserId).Score,
                NickName = party.UserProfile!.Nickname, Level = party.UserProfile.Level, Image = party.UserProfile.Image, BattlePower = party.BattlePower,
            });
            // Empty places are dropped before counting, so heroes in places 0, 2 and 3 are logged
            // as 0, 1 and 2.
            foreach (var (place, hero) in party.HeroProfiles!.Where(static hero => hero.HeroId > 0).Index())
            {
                // A hero whom the outcome doesn't list gets a fresh record, so he is still logged.
                var done = outcome.Units.FirstOrDefault(unit => unit.HeroId == hero.HeroId) ?? new();
                game.Heroes.Add(new()
                {
                    HeroIdx = (sbyte)place, UserId = seat.UserId, Team = team, HeroId = (int)hero.HeroId, Unit = hero.Unit, Upgrade = (sbyte)hero.Upgrade,
                    Level = (byte)hero.Level, Evolve = (sbyte)hero.Evolve, Rank = (sbyte)hero.Rank, Attack = done.Dealt, Damage = done.Taken, Healing = done.Healed,
                });
            }
        }
        return game;
    }

    /// <summary>
    /// Keeps the logged order, and is empty for somebody who wasn't in the game.
    /// </summary>
    public List<HeroBrief> HeroesOf(long userId) => [.. Heroes.Where(hero => hero.UserId == userId).Select(static hero => new HeroBrief
    {
        HeroId = hero.HeroId, Unit = hero.Unit, Level = hero.Level, Upgrade = hero.Upgrade, Evolve = hero.Evolve, Rank = hero.Rank,
    })];
}
