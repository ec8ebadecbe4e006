/*
 * Lets a player search the market, ask for prices, offer, cancel and buy entries, and collect the
 * money from sales. Each request is followed by the response numbered one higher. SearchType
 * selects heroes, equipment or other items, and together with a registration number it names one
 * entry. An offer starts with AuctionRegistItemReq, whose response brings the RegNum, and ends in
 * a cancellation or a purchase; after a purchase the seller claims the proceeds with
 * AuctionWithdrawReq.
 */
using Halvex;

namespace Qel.Shared;

[Message(2900)] public partial class AuctionSearchListReq : Request
{
    public partial byte SearchType { get; set; } // an AuctionSearchType
    public partial int PageNum { get; set; }
    public partial List<int>? SearchItems { get; set; } // codes of what to look for, empty for everything
    public partial int SubType { get; set; }
    public partial byte Evolve { get; set; }
    public partial byte Tier { get; set; }
    public partial byte BattleType { get; set; }
}

[Message(2901)] public partial class AuctionSearchListResp : Response
{
    public partial int PageNum { get; set; }
    public partial List<AuctionHero>? Heroes { get; set; }
    public partial List<AuctionEquip>? Equips { get; set; }
    public partial List<AuctionItem>? Invens { get; set; }
}

[Message(2902)] public partial class AuctionAvgPriceReq : Request
{
    public partial byte SearchType { get; set; }
    public partial int ItemId { get; set; }
}

[Message(2903)] public partial class AuctionAvgPriceResp : Response
{
    public partial byte SearchType { get; set; }
    public partial int ItemId { get; set; }
    /// <summary>
    /// An entry's price compares with these three only after a division: 10 pieces offered for 500
    /// cost 50 each, and 50 is the number to hold against them.
    /// </summary>
    public partial int AvgPrice { get; set; } // prices of a single piece
    public partial int HighPrice { get; set; }
    public partial int LowPrice { get; set; }
}

[Message(2904)] public partial class AuctionRegistItemReq : Request
{
    public partial byte SearchType { get; set; }
    public partial long Serial { get; set; } // a hero id or equipment serial
    public partial int ItemId { get; set; }
    public partial int ItemCount { get; set; }
    public partial int Price { get; set; } // for the whole entry
}

[Message(2905)] public partial class AuctionRegistItemResp : Response
{
    public partial byte SearchType { get; set; }
    public partial long Serial { get; set; }
    public partial int ItemId { get; set; }
    public partial int ItemCount { get; set; }
    /// <summary>
    /// Goes into AuctionSerial when the entry is cancelled or bought; Serial names the goods, not
    /// the entry.
    /// </summary>
    public partial long RegNum { get; set; }
    public partial long NewSerial { get; set; } // when refused: the serial that the thing has from now on
}

[Message(2906)] public partial class AuctionCancelRegistReq : Request
{
    public partial byte SearchType { get; set; }
    public partial long AuctionSerial { get; set; } // the entry's registration number
}

[Message(2907)] public partial class AuctionCancelRegistResp : Response
{
    public partial int CancelFee { get; set; }
    /// <summary>
    /// The old serial finds the record that the client knew, which must then take SerialNew before
    /// the thing is referred to again.
    /// </summary>
    public partial long SerialOld { get; set; }
    public partial long SerialNew { get; set; } // the returned thing has a new serial
}

[Message(2908)] public partial class AuctionPurchaseItemReq : Request
{
    public partial byte SearchType { get; set; }
    public partial long AuctionSerial { get; set; } // the entry's registration number
}

[Message(2909)] public partial class AuctionPurchaseItemResp : Response
{
    public partial byte SearchType { get; set; } // an AuctionSearchType, which tells the one record that follows
    /// <summary>
    /// SearchType 1 goes with Hero, 2 with Equip and 3 with Inven, so a reader chooses by
    /// SearchType and uses just that record.
    /// </summary>
    public partial AuctionHero? Hero { get; set; }
    public partial AuctionEquip? Equip { get; set; }
    public partial AuctionItem? Inven { get; set; }
}

[Message(2910)] public partial class AuctionMyListReq : Request;

[Message(2911)] public partial class AuctionMyListResp : Response
{
    /// <summary>
    /// Each line holds the SearchType and RegNum that an AuctionWithdraw asks for, so claims can be
    /// built from this list.
    /// </summary>
    public partial List<AuctionHistory>? SellHistories { get; set; }
    public partial List<AuctionHero>? Heroes { get; set; }
    public partial List<AuctionEquip>? Equips { get; set; }
    public partial List<AuctionItem>? Invens { get; set; }
}

[Message(2912)] public partial class AuctionSellBuyLogReq : Request;

[Message(2913)] public partial class AuctionSellBuyLogResp : Response
{
    public partial List<AuctionHistory>? SellHistories { get; set; }
    public partial List<AuctionHistory>? BuyHistories { get; set; }
}

[Message(2914)] public partial class AuctionWithdrawReq : Request
{
    public partial List<AuctionWithdraw>? Withraws { get; set; }
}

[Message(2915)] public partial class AuctionWithdrawResp : Response
{
    /// <summary>
    /// Results inherit SearchType and RegNum from AuctionWithdraw, so they can be matched to the
    /// claims by that pair instead of by position.
    /// </summary>
    public partial List<AuctionWithdrawResult>? WithrawResults { get; set; }
    public partial int GainGreenDia { get; set; }
    public partial int FeeGreenDia { get; set; }
}

[Message(2916)] public partial class AuctionGetRegistCountReq : Request
{
    public partial byte SearchType { get; set; }
    public partial List<int>? SearchIdList { get; set; }
}

[Message(2917)] public partial class AuctionGetRegistCountResp : Response
{
    /// <summary>
    /// Three offers of code 501 come back as ItemId 501 with ItemCount 3. ItemCount starts at 1, so
    /// a code without offers needs an explicit 0.
    /// </summary>
    public partial List<AuctionItem>? SelectedList { get; set; } // one entry for each code, with its number of offers as the count
}
