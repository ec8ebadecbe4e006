/*
 * Names message numbers as constants for code that needs the number and not the class. The values
 * repeat those in the Message attributes, such as 3000 on HeroCatalogReq, so a renumbering has to
 * change both places.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class CatalogEventType
{
    public const int HeroCatalogReq = 3000, HeroCatalogResp = 3001;
    /// <summary>
    /// Takes up 3002 and 3003, so these are not free for a new catalog message.
    /// </summary>
    public const int EquipCatalogReq = 3002, EquipCatalogResp = 3003;
    public const int MonsterCatalogReq = 3004, MonsterCatalogResp = 3005;
    public const int MonsterCatalogRankUpReq = 3006, MonsterCatalogRankUpResp = 3007;
    public const int RelationshipRewardListReq = 3008, RelationshipRewardListResp = 3009;
    public const int RelationshipRewardAddReq = 3010, RelationshipRewardAddResp = 3011;
}

[Constants]
public static partial class RatingEventType
{
    public const int HeroRatingLoadReq = 2600, HeroRatingLoadResp = 2601;
    public const int HeroRatingSaveReq = 2602, HeroRatingSaveResp = 2603;
    public const int HeroCommentLoadReq = 2604, HeroCommentLoadResp = 2605;
    public const int HeroCommentWriteReq = 2606, HeroCommentWriteResp = 2607;
    public const int HeroCommentRemoveReq = 2608, HeroCommentRemoveResp = 2609;
    public const int HeroCommentLikeReq = 2610, HeroCommentLikeResp = 2611;
}
