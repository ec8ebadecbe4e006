namespace Qel.Shared;

/// <summary>Adds up the results of test draws.</summary>
public static class RandomBoxRewardHelper
{
    public static Dictionary<RandomBoxReward, RandomBoxRewardCount>? ToDictionary(List<RandomBoxRewardResult>? results) =>
        results?.ToDictionary(result => result.Reward!, result => result.RewardCount!);

    public static void AddResult(
        Dictionary<RandomBoxReward, RandomBoxRewardCount> sum, Dictionary<RandomBoxReward, RandomBoxRewardCount> more)
    {
        foreach (var (reward, count) in more)
            AddResult(sum, reward, count);
    }

    public static void AddResult(Dictionary<RandomBoxReward, RandomBoxRewardCount> sum, List<RandomBoxRewardResult> more)
    {
        foreach (var result in more)
            AddResult(sum, result.Reward!, result.RewardCount!);
    }

    static void AddResult(Dictionary<RandomBoxReward, RandomBoxRewardCount> sum, RandomBoxReward reward, RandomBoxRewardCount count)
    {
        if (!sum.TryGetValue(reward, out var total))
            sum.Add(reward, total = new RandomBoxRewardCount());
        total.PickedCount += count.PickedCount;
        total.TotalCount += count.TotalCount;
    }

    /// <summary>Adds up what each shop number gave, by reward id.</summary>
    public static void AddResult(Dictionary<int, List<Reward>> sum, List<EventRewardSettingResult> more)
    {
        foreach (var result in more)
        {
            if (!sum.TryGetValue(result.ShopNum, out var rewards))
                sum.Add(result.ShopNum, rewards = []);
            foreach (var reward in result.Reward ?? [])
            {
                if (rewards.Find(held => held.Id == reward.Id) is { } held)
                    held.Count += reward.Count;
                else
                    rewards.Add(new Reward { Id = reward.Id, Count = reward.Count });
            }
        }
    }
}
