using Qel.Shared;

namespace Qel.Objects;

/// <summary>Something that is on sale, or could be.</summary>
public class ExchangeItem
{
    public eExchangeType type;
    public long regNum;
    public int itemId;
    public long data; // a hero's id or a gear's serial
    public int count;
    public int level;
    public int evolve;
    public int rank;
    public DateTime endTime;

    public int upgrade, wStatus, wValue;
    public int randomStatus1, randomStatus2, randomStatus3, randomStatus4, randomStatus5;
    public int randomValue1, randomValue2, randomValue3, randomValue4, randomValue5;
    public DateTime RegTime { get; set; }

    public long UserId { get; private set; }
    public int Price { get; private set; }
    public DateTime CreateTime { get; private set; }
    public DateTime BuyTime { get; private set; }
    public Logics.Exchange.HistoryType HistoryType { get; private set; }

    public string Name => NameOf(type, itemId);
    public bool IsExpired => HistoryType == Logics.Exchange.HistoryType.None && endTime <= Helpers.TimeHelper.GetUtcNow();

    public static string NameOf(eExchangeType kind, int id) =>
        (kind == eExchangeType.Hero ? UnitTable.GetData(id).Name : ItemTable.GetData(id).ItemName).zorLevelString();

    public static ExchangeItem Of(AuctionItem record)
    {
        var entry = record switch
        {
            AuctionHero hero => new ExchangeItem
            {
                type = eExchangeType.Hero,
                data = hero.HeroId,
                evolve = hero.Evolve,
                rank = hero.Rank,
                upgrade = hero.Upgrade,
                level = hero.Level,
            },
            AuctionEquip piece => new ExchangeItem
            {
                type = eExchangeType.EquipItem,
                data = piece.Serial,
                level = piece.Level,
                upgrade = piece.Upgrade,
                wStatus = piece.WStatus,
                wValue = piece.WValue,
                evolve = piece.Evolve,
                randomStatus1 = piece.RandomStatus1,
                randomStatus2 = piece.RandomStatus2,
                randomStatus3 = piece.RandomStatus3,
                randomStatus4 = piece.RandomStatus4,
                randomStatus5 = piece.RandomStatus5,
            },
            _ => new ExchangeItem { type = eExchangeType.GenericItem, count = record.ItemCount },
        };
        (entry.regNum, entry.UserId, entry.itemId) = (record.RegNum, record.UserId, record.ItemId);
        (entry.Price, entry.CreateTime, entry.endTime) = (record.Price, record.CreateTime, record.ExpTime);
        return entry;
    }

    public static ExchangeItem Of(AuctionHistory line, Logics.Exchange.HistoryType side) =>
        new()
        {
            type = (eExchangeType)line.SearchType,
            regNum = line.RegNum,
            UserId = line.UserId,
            itemId = line.ItemId,
            count = line.ItemCount,
            data = line.Serial,
            evolve = line.Evolve,
            rank = line.Rank,
            upgrade = line.Upgrade,
            level = line.Level,
            Price = line.Price,
            BuyTime = line.BuyTime,
            HistoryType = side,
        };

    public static ExchangeItem Of(Hero hero) =>
        new()
        {
            type = eExchangeType.Hero,
            data = hero.HeroId,
            itemId = hero.HeroUnit,
            evolve = hero.Evolve,
            rank = hero.Rank,
            upgrade = hero.Upgrade,
            level = hero.Level,
            RegTime = hero.RegTime,
        };

    public static ExchangeItem Of(EquipItem piece) =>
        new()
        {
            type = eExchangeType.EquipItem,
            data = piece.Serial,
            itemId = piece.ItemIndex,
            level = piece.Level,
            upgrade = piece.Upgrade,
            evolve = piece.Evolve,
            wValue = piece.Transcend,
            randomStatus1 = piece.RandomStatus1,
            randomStatus2 = piece.RandomStatus2,
            randomStatus3 = piece.RandomStatus3,
            randomStatus4 = piece.RandomStatus4,
            randomStatus5 = piece.RandomStatus5,
            RegTime = piece.RegTime,
        };

    public static ExchangeItem Of(Shared.Item stack) =>
        new()
        {
            type = eExchangeType.GenericItem,
            itemId = stack.Id,
            count = stack.Count,
            RegTime = stack.RegTime,
        };

    public void SetRegistItem(long number, int pieces, int price)
    {
        (regNum, count, Price, CreateTime) = (number, pieces, price, Helpers.TimeHelper.GetUtcNow());
        endTime = CreateTime + MarketRules.Duration;
    }

    /// <summary>As it is traded: sealed and without experience.</summary>
    public Shared.EquipItem ToEquipItem(long serial) => new()
    {
        Serial = serial, Id = itemId, Level = level, Upgrade = upgrade, WStatus = wStatus, WValue = wValue, Evolve = evolve,
        RandomStatus1 = randomStatus1, RandomStatus2 = randomStatus2, RandomStatus3 = randomStatus3, RandomStatus4 = randomStatus4,
        RandomStatus5 = randomStatus5, RandomValue1 = randomValue1, RandomValue2 = randomValue2, RandomValue3 = randomValue3,
        RandomValue4 = randomValue4, RandomValue5 = randomValue5, RegTime = RegTime, Seal = true,
    };
}

/// <summary>A name that is suggested for a search.</summary>
public sealed record ExchangeSearchItem(eExchangeType eType, int Index);
