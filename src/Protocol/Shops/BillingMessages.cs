using Halvex;

namespace Qel.Shared;

/// <summary>Turns a store purchase into goods.</summary>
[Message(3200)] public partial class DeliveryReq : Request
{
    [Secret] public partial string StampToken { get; set; } // the store's proof of purchase
    public partial string ProductId { get; set; }
    public partial int ProductIndex { get; set; }
    public partial string PriceCurrencyCode { get; set; }
    public partial float RealCash { get; set; } // the price in the store's currency
    public partial string PaymentSeq { get; set; }
    public partial string PackageName { get; set; }
    public partial bool IsConsumable { get; set; } // true for a purchase that was left over from before
}

[Message(3201)] public partial class DeliveryResp : Response
{
    [Secret] public partial string StampToken { get; set; }
    public partial string OrderId { get; set; } // to be consumed in the store
    public partial Rewards? Rewards { get; set; }
    public partial string ProductId { get; set; }
}

[Message(3202)] public partial class RestoreReq : Request
{
    public partial string Qzsn { get; set; } // the account's serial at the publisher
}

[Message(3203)] public partial class RestoreResp : Response
{
    public partial bool RestoreRequired { get; set; }
}

[Message(3204)] public partial class CouponUseReq : Request
{
    public partial string CouponNum { get; set; }
    public partial string Qzsn { get; set; } // the account's serial at the publisher
    public partial string ServiceCode { get; set; }
    [Secret] public partial string PimToken { get; set; }
}

[Message(3205)] public partial class CouponUseResp : Response
{
    public partial string ResultMessage { get; set; }
    public partial string CouponNum { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(3218)] public partial class OfferwallRewardReq : Request
{
    public partial string Qzsn { get; set; } // the account's serial at the publisher
    public partial int SvcID { get; set; }
}

[Message(3219)] public partial class OfferwallRewardResp : Response
{
    public partial int AdIndex { get; set; }
    public partial Rewards? Rewards { get; set; }
}
