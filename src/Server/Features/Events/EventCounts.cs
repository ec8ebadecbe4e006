/*
 * Listens for deeds that players report and turns them into progress on event records. Achievement
 * contents, treasure types and spent item codes are each mapped to event kinds, and Add raises the
 * record of every kind that the player's EventBook finds, passing over the others. A purchase can
 * also count for an event and re-deal the wheel or board that sells the goods. A won battle has a
 * longer path: it may count a raid, drop an event item, and pay extra gold and hero experience
 * worked out from the battle's own rewards.
 */
using static Qel.Shared.EventData;

namespace Server.Features;

/// <summary>What events count, and what they add to battles.</summary>
internal sealed class EventCounts : Feature
{
    protected override void Open()
    {
        When<Counted>((player, deed) => Add(player, deed.Amount, Following(deed.Contents)));
        When<Summoned>((player, deed) => Add(player, deed.Offer.Cards(), Summoning(deed.Type)));
        When<Spent>((player, deed) => Add(player, deed.Count, Spending(deed.Code)));
        When<GameWon>(OnWon);
        When<Answered>((player, deed) =>
        {
            if (deed.Request is ShopProductBuyReq purchase) OnPurchase(player, purchase);
        });
    }

    public static void Add(Player player, long amount, params ReadOnlySpan<EventData> kinds)
    {
        // Deeds that map to no event arrive with an empty span, so no EventBook is built for them.
        if (kinds.IsEmpty) return;
        var book = new EventBook(player);
        // The sum is made as a long and capped before the cast: a record at 2,147,483,640 that
        // gains 100 stops at 2,147,483,647 instead of wrapping to a negative number.
        foreach (var kind in kinds)
            if (book.Find(kind) is { } record) record.Progress = (int)Math.Min(record.Progress + amount, int.MaxValue);
    }

    private static EventData[] Following(AchievementContents contents) => contents switch
    {
        AchievementContents.A_HeroSummon_AllCount => [Mission_Summon_hero],
        AchievementContents.A_EquipAlchemy_AllCount => [Mission_Gear_Alchemy],
        AchievementContents.A_GuildAttendance_AllCount => [Mission_Guild_Attendance],
        AchievementContents.A_PVPCoin_Get => [Mission_Knight_Tokens_Acquire],
        AchievementContents.A_WorldRaidDungeon_Try => [Mission_WorldRaid_Try],
        AchievementContents.A_HeroLvUp_AllCount => [Mission_Hero_Enhancement_Try, ServiceTransfer_LevelAchievement_Hero],
        AchievementContents.A_BeyondEquipment => [ServiceTransfer_Transcendence_Equipment],
        AchievementContents.A_Attendance_AllCount => [ServiceTransfer_ServiceTransfer_Complete],
        _ => [],
    };

    private static EventData[] Summoning(TreasureType type) => type switch
    {
        TreasureType.SealHero or TreasureType.ProbUpSealHero => [SealSummonNum, ServiceTransfer_Summon_AncientHero],
        TreasureType.SealEquip or TreasureType.ProbUpSealEquip => [SealEquipSummonNum, ServiceTransfer_Get_AncientEquipment],
        TreasureType.SealAccessories or TreasureType.ProbUpSealAccessories => [SealAccessoriesSummonNum],
        _ => [],
    };

    private static EventData[] Spending(int code) => code switch
    {
        ItemCode.Energy => [Mission_Adventure_Wings, ServiceTransfer_Adventure_Wings],
        ItemCode.Gold => [Mission_Gold, ServiceTransfer_Gold],
        ItemCode.BlueDia => [Mission_Blue_Crystals_Use],
        ItemCode.Dia => [Mission_Red_Crystals_Use],
        _ => [],
    };

    /// <summary>A prize that is bought off a wheel or board ends that one.</summary>
    private static void OnPurchase(Player player, ShopProductBuyReq purchase)
    {
        // A shop type can map to an event by number, where zero or less means none. A BuyCount of
        // 0 still counts as one purchase.
        var goods = ContentsShopTable.GetData(purchase.ShopId);
        if (EventShopPurchase.ShopTypeToEventData(goods.ShopType) is > 0 and var list) Add(player, Math.Max(1, purchase.BuyCount), (EventData)list);
        if (EventGame.SellingIn(goods.eShopType) is not { } game) return;
        var book = new EventBook(player);
        // Dealt may lay out new prizes first, so the goods are checked against the prizes that
        // stand now and not against those of an ended wheel.
        var record = EventGame.Dealt(book, game.Kind);
        // One piece at most, because the deal that follows replaces the prizes this purchase was
        // checked against.
        Require(game.Sells(record, goods) && purchase.BuyCount <= 1, ResultCode.IllegalCondition);
        game.Deal(book, record);
    }

    private void OnWon(Player player, GameWon deed)
    {
        if (deed.Stage.eDungeonType is DungeonType.Raid or DungeonType.Raid_Solo) Add(player, 1, Mission_Raid_Clear);
        var (book, rewards) = (new EventBook(player), deed.Rewards);
        // Two conditions must meet: the stage's drop row names an event item, and at least one
        // running event allows item drops.
        if (DungeonDropTable.table_.FindData(deed.Stage.Droplink) is { EventItem: > 0 } drop && book.Running.Any(static row => row.EventItemDrop))
            DropEventItem(book, drop, deed);
        if (deed.Stage.eDungeonType != DungeonType.Normal) return;

        // Gives only the part above the usual amount. With a rate of 1.5 and 1000 gold it is 1000
        // * 0.5 = 500. The subtraction binds before the ??, so with no running event the factor is
        // 0 and nothing is added.
        int More(EventData kind, long usual) => (int)Math.Round(usual * (book.Announced.GetRunning((short)kind, Now)?.EventRate - 1 ?? 0));
        if (More(HotTimeGold, rewards.GameMoney) is > 0 and var gold) player.Grant([new Prize(ItemCode.Gold, gold)], Reason.NormalDungeonReward, rewards);
        if (More(HotTimeExp, rewards.HeroExp) is > 0 and var exp)
        {
            // The rewards get the extra added to what they already show, while the party is given
            // the extra alone.
            rewards.HeroExp += exp;
            player.GainHeroExp(deed.Party, exp);
        }
    }

    /// <summary>A guest of honour in the party raises the chance.</summary>
    private void DropEventItem(EventBook book, DungeonDropTable drop, GameWon deed)
    {
        // Each running buff row whose unit is in the party adds its rate, so rows add up: two rows
        // of 50 make 100 percent, which doubles the drop probability below. Ids that match no hero
        // of the player count for nothing.
        double percent = book.Running.Where(row => row.eEventData == EventHeroBuff && deed.Party.Heroes!.Exists(id => book.Player.Hero(id)?.Unit == row.EventDataValue01))
            .Sum(static row => (double)BuffTable.GetData(row.EventDataValue02).BuffRateValue);
        if (Chance.Happens(drop.EventItemProb * (1 + percent / 100)) && Chance.Between(drop.EventItemMin, drop.EventItemMax) is > 0 and var count)
            book.Player.Grant([new Prize(drop.EventItem, count)], Reason.DungeonReward, deed.Rewards);
    }
}
