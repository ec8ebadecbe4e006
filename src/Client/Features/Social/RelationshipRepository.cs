using Qel.Shared;

namespace Qel.Repositories;

public class Relationship : IRepository
{
    public List<RelationshipRewardInfo> RelationshipRewards { get; set; } = [];
}
