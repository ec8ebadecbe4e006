/*
 * Holds the relationship rewards already taken, asking the server while none are known and adding
 * new ones as they come.
 */
using Qel.Shared;

namespace Qel.Logics;

public class Relationship : BaseLogic<Relationship>
{
    public bool IsSetting { get; set; }

    public Repositories.Relationship? Repository => QelLogic.Repository<Repositories.Relationship>();

    /// <summary>Asks for the rewards that were taken, unless some are known.</summary>
    public static void RequestRelationship(Action? callback)
    {
        // An empty list counts as unknown, so it is asked for again.
        if (instance.Repository?.RelationshipRewards is { Count: > 0 }) callback?.Invoke();
        else Halvex.Coroutine.Start(ProtocolLobby.RequestRelationship, callback);
    }

    public void AddRelationshipReward(RelationshipRewardInfo reward)
    {
        // Without a repository the reward isn't kept, yet IsSetting still becomes true.
        if (Repository?.RelationshipRewards is { } rewards && !rewards.Contains(reward)) rewards.Add(reward);
        IsSetting = true;
    }
}
