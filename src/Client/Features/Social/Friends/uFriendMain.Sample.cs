using Host;

public partial class uFriendMain : ISample
{
    void ISample.Fill()
    {
        Logic.Friends =
        [
            .. ((string[])["Amberfinch", "Brightwater", "Mossquill", "Thornwing", "Rainsong"]).Select(
                static (name, i) =>
                    new Qel.Shared.Friend
                    {
                        FriendId = 100 + i,
                        Name = name,
                        Level = 70 - 9 * i,
                        Image = 101 + i,
                        BattlePoint = 210_000 / (i + 1),
                        OccupyPvpRank = 12 * i,
                        IsOnline = i == 0,
                        CompetitionPvpScore = 1500 - 90 * i,
                        GrandArenaScore = 1320 - 75 * i,
                        GuildId = i % 2,
                        GuildName = i % 2 == 0 ? "" : "Hearthside",
                        LastLogoffTime = Qel.Helpers.TimeHelper.GetUtcNow().AddMinutes(-Math.Pow(9, i)),
                        IsPointSend = i > 1,
                        IsPointRecv = i % 2 == 0,
                    }
            ),
        ];
        friends.Refresh();
        OnRefreshMemverCount();
    }
}
