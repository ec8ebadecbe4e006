public partial class uUserInfo : ISample
{
    private const int SampleGreeting = 60195990;

    object? ISample.Parameter() => new Param(0, true, true);

    void ISample.Fill()
    {
        var player = SamplePlayer.Profile;
        player.UserProfile!.Greetings = SampleGreeting.zorSystemString();
        RespPlayerDetail(
            new()
            {
                PlayerProfile = player,
                GuildId = 7,
                GuildName = "Hearthside",
                GuildDonateGolds = 125_000,
                GuildDonateItems = 48,
                GuildAttendance = true,
                CompetitionPvpScore = 1_640,
                GArenaScore = 1_285,
                OccupyPvpRank = 12,
            }
        );
    }
}
