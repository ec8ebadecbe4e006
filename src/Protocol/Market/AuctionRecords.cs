using Halvex;

namespace Qel.Shared;

/// <summary>An entry of the market; heroes and equipment have their own.</summary>
[Record] public partial class AuctionItem : Cell
{
    public partial long RegNum { get; set; } // names the entry together with its kind
    public partial long UserId { get; set; } // the seller
    public partial int ItemId { get; set; } // the unit code of a hero, otherwise the item code
    public partial int SubType { get; set; } // the BattleType of a hero, otherwise the sub type of the item
    [Initial(1)] public partial int ItemCount { get; set; } // in an answer about counts: how many entries there are
    public partial DateTime CreateTime { get; set; }
    public partial int Price { get; set; } // for the whole entry
    public partial DateTime ExpTime { get; set; }
    public partial byte BundleType { get; set; }
}

[Record] public partial class AuctionHero : AuctionItem
{
    public partial long HeroId { get; set; }
    public partial byte Evolve { get; set; }
    public partial byte Tier { get; set; }
    public partial byte Rank { get; set; }
    public partial byte Upgrade { get; set; }
    public partial byte Level { get; set; }
    public partial int Skin { get; set; }
}

[Record] public partial class AuctionEquip : AuctionItem
{
    public partial long Serial { get; set; }
    public partial byte Level { get; set; }
    public partial byte Upgrade { get; set; }
    public partial byte WStatus { get; set; }
    public partial int WValue { get; set; }
    public partial byte Evolve { get; set; }
    public partial byte Tier { get; set; }
    public partial byte RandomStatus1 { get; set; }
    public partial string RandomValue1 { get; set; }
    public partial sbyte RandomType1 { get; set; }
    public partial byte RandomStatus2 { get; set; }
    public partial string RandomValue2 { get; set; }
    public partial sbyte RandomType2 { get; set; }
    public partial byte RandomStatus3 { get; set; }
    public partial string RandomValue3 { get; set; }
    public partial sbyte RandomType3 { get; set; }
    public partial byte RandomStatus4 { get; set; }
    public partial string RandomValue4 { get; set; }
    public partial sbyte RandomType4 { get; set; }
    public partial byte RandomStatus5 { get; set; }
    public partial string RandomValue5 { get; set; }
    public partial sbyte RandomType5 { get; set; }
}

/// <summary>A line of the trade log.</summary>
[Record] public partial class AuctionHistory : Cell
{
    public partial long UserId { get; set; }
    public partial byte SearchType { get; set; } // an AuctionSearchType
    public partial long RegNum { get; set; }
    public partial long Serial { get; set; } // of the hero or piece of equipment
    public partial int ItemId { get; set; }
    [Initial(1)] public partial int ItemCount { get; set; }
    public partial int Evolve { get; set; }
    public partial int Rank { get; set; }
    public partial int Upgrade { get; set; }
    public partial int Level { get; set; }
    public partial int Price { get; set; }
    public partial DateTime BuyTime { get; set; }
    public partial long BuyUserId { get; set; }
    public partial string BuyUserName { get; set; }
    public partial byte WithDraw { get; set; }
}

/// <summary>Asks for the proceeds of one sold entry.</summary>
[Record] public partial class AuctionWithdraw : Cell
{
    public partial byte SearchType { get; set; } // an AuctionSearchType
    public partial long RegNum { get; set; }
}

[Record] public partial class AuctionWithdrawResult : AuctionWithdraw
{
    public partial long SellLogId { get; set; }
    public partial long Serial { get; set; }
    public partial int ItemId { get; set; }
    [Initial(1)] public partial int ItemCount { get; set; }
    public partial int Evolve { get; set; }
    public partial int Rank { get; set; }
    public partial int Upgrade { get; set; }
    public partial int Level { get; set; }
    public partial int GainGreenDia { get; set; } // in the market's currency, whichever it is
    public partial int FeeGreenDia { get; set; }
    public partial long BuyerId { get; set; }
    public partial string BuyUserName { get; set; }
}
