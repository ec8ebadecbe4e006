using Qel.Objects;
using Qel.Shared;
using QelMessenger;

namespace Qel.Events.WorldRaid;

/// <summary>The player wants to take part, but the season is over.</summary>
public class SeasonClosed : Messenger<SeasonClosed>
{
    public static void Tell() => TempInstance.BroadCast();
}

/// <summary>The last season's reward is the player's.</summary>
public class SeasonRewardCame : Messenger<SeasonRewardCame>
{
    public WorldRaidSeasonRewardResp? reward;

    public static void Tell(WorldRaidSeasonRewardResp reward)
    {
        TempInstance.reward = reward;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => reward = null;
}

/// <summary>The server has counted a battle against the boss.</summary>
public class BossFought : Messenger<BossFought>
{
    public List<BattlePlayer> players = [];
    public Rewards? rewards;

    public static void Tell(List<BattlePlayer> players, Rewards? rewards)
    {
        (TempInstance.players, TempInstance.rewards) = (players, rewards);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (players, rewards) = ([], null);
}
