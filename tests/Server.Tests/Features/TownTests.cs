/*
 * Compares the alarms of a new player with those after a free summon, a sale and new catalogue
 * entries. Each read of Alarms sends a request, so before and after are separate snapshots.
 */
using Server.Features;

namespace Server.Tests.Features;

public class TownTests : ServerWorld
{
    private const int OneHero = 2500;

    private GetAlramStatisticsResp Alarms => Ask<GetAlramStatisticsResp>(new GetAlramStatisticsReq());

    [Fact]
    public void What_waits_has_an_alarm_until_it_is_taken()
    {
        var before = Alarms;
        Assert.Equal((true, true, true), (before.Astrology, before.Alchemy, before.AccesoriesAlchemy));
        Assert.Equal((false, false, false, false), (before.MonsterCatalog, before.RelationShip, before.AuctionSelled, before.AuctionExpired));

        Ask<TreasurePurchaseResp>(new TreasurePurchaseReq { TreasureId = OneHero, Free = true });
        Me.Own<TradeLog>().Sold.Add(new());
        // Adds all heroes the first relationship asks for, so that it is complete and raises its
        // alarm.
        Me.Catalog.Heroes.AddRange(LearningBooks.MembersOf(RelationShipTable.table_.Values.First(static row => row.Index > 0)));
        // Picks a monster whose first learning step exists, as others could never raise the alarm.
        int monster = UnitTable.table_.Values.First(static unit => unit.HeroInfo > 0 && LearningBooks.Step(unit.HeroInfo, 1) is not null).Index;
        Me.Catalog.Monsters.Add(new() { Unit = monster, Count = 1000 });

        var after = Alarms;
        Assert.Equal((false, true), (after.Astrology, after.Alchemy));
        Assert.Equal((true, true, true, false), (after.MonsterCatalog, after.RelationShip, after.AuctionSelled, after.AuctionExpired));
    }
}
