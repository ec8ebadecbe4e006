using Qel.Shared;
using static Kit;

public partial class uBattleResult_Raid : ISample
{
    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        Qel.Logics.BattleRewardsSave.instance.SetMultiplayGameRewardInfos(
            uBattleResult_Raid_Slot.Party.ConvertAll(static line => new MultiplayGameRewardInfo
            {
                UserId = line.Player.UserID,
                Rewards =
                [
                    .. SampleResults.Finds.Take(2).Select(static item => new Reward
                    {
                        Type = RewardType.Item,
                        Id = item.Id,
                        Count = item.Count,
                    }),
                ],
            })
        );
        Show(uBattleResult_Raid_Slot.Party, true, SampleResults.Rewards);
    }
}

public partial class uBattleResult_Raid_Slot : ISample
{
    private static UserProfile Me
    {
        get
        {
            var me = Qel.Logics.User.instance.Profile;
            return new()
            {
                Id = Qel.Logics.User.MyId,
                Nickname = me.Nickname,
                Level = me.Level,
                Image = me.Image,
            };
        }
    }

    /// <summary>The player has done most.</summary>
    internal static List<RaidStatistic> Party =>
        [
            new(new(Me, []), 184_250, 0.54f, 0),
            new(new(SampleDuels.Face(31), []), 102_400, 0.3f, 1),
            new(new(SampleDuels.Face(38), []), 54_600, 0.16f, 2),
        ];

    void ISample.Fill() => Init(Party[0], true, SampleResults.Rewards);
}
