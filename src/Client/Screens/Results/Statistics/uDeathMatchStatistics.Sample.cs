using Host;
using Qel.Shared;

public partial class uDeathMatchStatistics : ISample
{
    void ISample.Fill()
    {
        var players = SampleContests.Players(2);
        Init(
            players.ConvertAll(static player => new PvPGameUserLog
            {
                UserId = player.UserID,
                NickName = player.UserProfile.Nickname,
                Image = player.UserProfile.Image,
                BattlePower = player.BattlePowerBase,
                Team = player.IsATeam ? BattleSceneCloser.TeamA : BattleSceneCloser.TeamB,
                WinsTeam = BattleSceneCloser.TeamA,
            }),
            [
                .. players.SelectMany(static player =>
                    player.Heroes.Select(
                        (hero, i) =>
                            new PvPGameHeroLog
                            {
                                UserId = player.UserID,
                                HeroId = (int)hero.HeroId,
                                Unit = hero.HeroUnit,
                                Attack = player.BattlePowerBase / ((i + (int)player.UserID) % player.Heroes.Count + 2),
                                Damage = 900 * i,
                            }
                    )
                ),
            ]
        );
    }
}
