/*
 * Pays a player for what his catalog holds. Record spends counted defeats of a monster to raise
 * its rank by one, and Claim grants the gift of a relation whose heroes he has all had. HasStep
 * and HasGift tell whether something is waiting, and HasGift uses the same two tests as Claim.
 */
namespace Server.Features;

/// <summary>What the collection pays: steps in the learning book, and a gift for each relation.</summary>
internal sealed class CollectionRewards : Feature
{
    protected override void Open()
    {
        On<MonsterCatalogRankUpReq>(Record);
        On<RelationshipRewardListReq>((p, _) => new RelationshipRewardListResp { RelationshipRewards = p.Catalog.Relations });
        On<RelationshipRewardAddReq>(Claim);
    }

    public static bool HasStep(Player player) => player.Catalog.Monsters.Exists(LearningBooks.IsReady);

    public static bool HasGift(Player player) => RelationShipTable.table_.Values.Any(row => row.Index > 0 && !IsPaid(player, row) && IsComplete(player, row));

    /// <summary>
    /// A paid relation is stored with its row's Index in the field Unit, which is what Claim writes
    /// there.
    /// </summary>
    private static bool IsPaid(Player player, RelationShipTable row) => player.Catalog.Relations.Exists(paid => paid.Unit == row.Index);

    private static bool IsComplete(Player player, RelationShipTable row) =>
        LearningBooks.MembersOf(row).TrueForAll(player.Catalog.Heroes.Contains);

    /// <summary>The request names the rank before the step.</summary>
    private static MonsterCatalogRankUpResp Record(Player player, MonsterCatalogRankUpReq request)
    {
        var entry = player.Catalog.Monsters.Find(monster => monster.Unit == request.MonsterUnit) ?? throw Refuse(ResultCode.ErrMonsterUnit);
        int book = UnitTable.GetData(entry.Unit).HeroInfo;
        // The rank must match, so a repeated request is refused once the first has gone through.
        Require(entry.Rank == request.Rank && LearningBooks.Step(book, entry.Rank + 1) is not null, ResultCode.ErrMonsterRank);
        // The price stands in the step of the old rank, while the check above wants the next step
        // to exist: going from 2 to 3 needs a step 3 and costs the InfoValue of step 2.
        entry.Count -= LearningBooks.Step(book, entry.Rank++)!.InfoValue;
        Require(entry.Count >= 0);
        return new() { MonsterUnit = entry.Unit, Rank = entry.Rank };
    }

    /// <summary>The row says who belongs to it, whatever the request names.</summary>
    private RelationshipRewardAddResp Claim(Player player, RelationshipRewardAddReq request)
    {
        var row = RelationShipTable.table_.FindData(request.RelationId) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(!IsPaid(player, row), ResultCode.HeroRewardReceived);
        Require(IsComplete(player, row));
        player.Grant(row.RewardItem01, row.RewardItemNum01, Reason.RelationHeroReward);
        player.Catalog.Relations.Add(new() { Unit = row.Index, ItemId = row.RewardItem01, ItemCount = row.RewardItemNum01, RewardTime = Now });
        return new() { RelationId = row.Index, RewardItemId = row.RewardItem01, RewardItemCount = row.RewardItemNum01 };
    }
}
