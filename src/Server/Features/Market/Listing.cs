namespace Server.Features;

/// <summary>Something on sale, kept under its registration number. It belongs to nobody until it is bought or taken back.</summary>
[Saved("market-listings")]
internal sealed class Listing
{
    public long RegNum { get; set; }
    public long Seller { get; set; }

    /// <summary>An <see cref="AuctionSearchType"/>.</summary>
    public byte Kind { get; set; }

    public int ItemId { get; set; }
    public int Count { get; set; } = 1;
    public int Price { get; set; }
    public DateTime Created { get; set; }
    public DateTime Expires { get; set; }
    public long Serial { get; set; }
    public int Evolve { get; set; }
    public EquipItem? Piece { get; set; }

    public AuctionItem ToRecord()
    {
        var record = Kind switch
        {
            AuctionSearchType.SearchHero when UnitTable.GetData(ItemId) is var unit =>
                new AuctionHero { HeroId = Serial, Evolve = (byte)Evolve, Tier = (byte)unit.Tier, Level = 1, Skin = unit.Skin, SubType = unit.BattleType },
            AuctionSearchType.SearchEquip when Piece is { } piece => new AuctionEquip
            {
                Serial = Serial, Level = (byte)piece.Level, Upgrade = (byte)piece.Upgrade, WStatus = (byte)piece.WStatus, WValue = piece.WValue, Evolve = (byte)Evolve,
                RandomStatus1 = (byte)piece.RandomStatus1, RandomStatus2 = (byte)piece.RandomStatus2, RandomStatus3 = (byte)piece.RandomStatus3,
                RandomStatus4 = (byte)piece.RandomStatus4, RandomStatus5 = (byte)piece.RandomStatus5, SubType = ItemTable.GetData(ItemId).SubType,
            },
            _ => new AuctionItem { SubType = ItemTable.GetData(ItemId).SubType },
        };
        (record.RegNum, record.UserId, record.ItemId, record.ItemCount) = (RegNum, Seller, ItemId, Count);
        (record.Price, record.CreateTime, record.ExpTime) = (Price, Created, Expires);
        return record;
    }

    /// <summary>Takes the thing that a request names from its owner. Only what is sealed is traded.</summary>
    public static Listing TakeFrom(Player seller, AuctionRegistItemReq request)
    {
        var listing = new Listing { Seller = seller.Id, Kind = request.SearchType, ItemId = request.ItemId, Serial = request.Serial, Price = request.Price };
        switch (request.SearchType)
        {
            case AuctionSearchType.SearchHero:
                Require(seller.Hero(request.Serial) is { Seal: true } hero && hero.Unit == request.ItemId, ResultCode.AuctionRegistHero);
                listing.Evolve = seller.GiveUpHeroes([request.Serial])[0].Evolve;
                break;
            case AuctionSearchType.SearchEquip:
                listing.Piece = seller.GiveUp([request.Serial])[0];
                Require(listing.Piece.Seal && listing.Piece.Id == request.ItemId, ResultCode.AuctionRegistEquip);
                listing.Evolve = listing.Piece.Evolve;
                break;
            case AuctionSearchType.SearchInven:
                Require(seller.Items.Exists(stack => stack.Id == request.ItemId && stack.Seal) && request.ItemCount <= MarketRules.MostPieces, ResultCode.AuctionRegistInven);
                seller.Pay(request.ItemId, listing.Count = request.ItemCount, Reason.AuctionRegistered);
                break;
            default: throw Refuse(ResultCode.NotFoundAuction);
        }
        return listing;
    }

    /// <summary>Ends the listing. A hero or a piece has a new serial from now on and counts as just gained, also if it comes back.</summary>
    public void HandTo(Player player, int reason)
    {
        player.Realm.Store.Remove<Listing>(RegNum);
        if (Kind == AuctionSearchType.SearchHero) Serial = player.AddHero(UnitTable.GetData(ItemId), Evolve, seal: true).HeroId;
        else if (Piece is null) player.Grant(ItemId, Count, reason);
        else
        {
            Serial = Piece.Serial = player.NextSerial();
            Piece.RegTime = player.Realm.Now;
            player.Equipment.Add(Piece);
        }
    }
}

/// <summary>A player's latest trades, and all sales whose proceeds wait for him.</summary>
[Saved("market-trades")]
internal sealed class TradeLog
{
    public List<AuctionHistory> Sold { get; set; } = [];
    public List<AuctionHistory> Bought { get; set; } = [];
}

/// <summary>What one piece of a thing has fetched lately.</summary>
[Saved("market-prices")]
internal sealed class PriceLog
{
    public List<int> Prices { get; set; } = [];
}

/// <summary>The search that a player is leafing through.</summary>
[Saved("market-search", OnDisk = false)]
internal sealed class MarketSearch
{
    public List<int> Items { get; set; } = [];
    public long LastShown { get; set; }
}

internal sealed record Traded(Listing Listing, Player Buyer) : Deed;
