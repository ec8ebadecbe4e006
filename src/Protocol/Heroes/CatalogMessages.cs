/*
 * Carries the hero and monster catalogs and the relationship rewards. Each request has an even
 * number and its response the next odd one, so 3004 is answered by 3005. The lists are loaded by
 * requests without fields, while a monster rank-up or a relationship reward names its target and
 * gets the outcome back.
 */
using Halvex;

namespace Qel.Shared;

[Message(3000)] public partial class HeroCatalogReq : Request;

[Message(3001)]
public partial class HeroCatalogResp : Response
{
    public partial List<int>? UnitLists { get; set; }
}

[Message(3004)] public partial class MonsterCatalogReq : Request;

[Message(3005)]
public partial class MonsterCatalogResp : Response
{
    public partial List<MonsterInfo>? MonsterLists { get; set; }
}

[Message(3006)]
public partial class MonsterCatalogRankUpReq : Request
{
    public partial int MonsterUnit { get; set; }
    public partial byte Rank { get; set; } // the rank before the step
}

[Message(3007)]
public partial class MonsterCatalogRankUpResp : Response
{
    public partial int MonsterUnit { get; set; }
    public partial byte Rank { get; set; }
}

[Message(3008)] public partial class RelationshipRewardListReq : Request;

[Message(3009)]
public partial class RelationshipRewardListResp : Response
{
    public partial List<RelationshipRewardInfo>? RelationshipRewards { get; set; }
}

[Message(3010)]
public partial class RelationshipRewardAddReq : Request
{
    public partial int RelationId { get; set; }
    /// <summary>
    /// An int, whereas an owned hero's HeroId is a long, so none of these five fields can hold a
    /// full HeroId.
    /// </summary>
    public partial int Hero1 { get; set; }
    public partial int Hero2 { get; set; }
    public partial int Hero3 { get; set; }
    public partial int Hero4 { get; set; }
    public partial int Hero5 { get; set; }
}

[Message(3011)]
public partial class RelationshipRewardAddResp : Response
{
    public partial int RelationId { get; set; }
    public partial int RewardItemId { get; set; }
    public partial int RewardItemCount { get; set; }
}

[Record]
public partial class MonsterInfo : Cell
{
    public partial int Unit { get; set; }
    /// <summary>
    /// Spending on a rank lowers this, so it is no lifetime total and has to be read together with
    /// Rank.
    /// </summary>
    public partial int Count { get; set; } // defeats not yet spent on ranks
    public partial byte Rank { get; set; }
}

[Record]
public partial class RelationshipRewardInfo : Cell
{
    public partial int Unit { get; set; } // the relationship, a RelationShipTable key
    public partial DateTime RewardTime { get; set; }
    public partial int ItemId { get; set; }
    public partial int ItemCount { get; set; }
}
