using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("relationship rewards")]
public class Relationship : BaseLogic<Relationship>
{
    public bool IsSetting { get; set; }

    public Repositories.Relationship? Repository => QelLogic.Repository<Repositories.Relationship>();

    [Pending("relationship rewards")]
    public static void RequestRelationship(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    public void AddRelationshipReward(RelationshipRewardInfo reward)
    {
        if (Repository?.RelationshipRewards is { } rewards && !rewards.Contains(reward)) rewards.Add(reward);
        IsSetting = true;
    }
}
