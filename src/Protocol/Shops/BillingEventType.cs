/*
 * Names the message numbers of store purchases and the cash shop, each request even and its
 * response the next odd number. The same numbers stand as literals in the Message attributes of
 * BillingMessages and CashShopMessages, so a number changed here must be changed there too: 3200
 * is DeliveryReq in both places.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class BillingEventType
{
    public const int DeliveryReq = 3200;
    public const int DeliveryResp = 3201;
    public const int RestoreReq = 3202;
    public const int RestoreResp = 3203;
    public const int CouponUseReq = 3204;
    public const int CouponUseResp = 3205;
    public const int CashShopStatListReq = 3206;
    public const int CashShopStatListResp = 3207;
    public const int CashShopCheckReq = 3208;
    public const int CashShopCheckResp = 3209;
    public const int CashShopPurchaseListReq = 3210;
    public const int CashShopPurchaseListResp = 3211;
    public const int CashShopPackageRewardReq = 3212;
    public const int CashShopPackageRewardResp = 3213;
    public const int CashShopEventPopupReq = 3214;
    public const int CashShopEventPopupResp = 3215;
    public const int CashShopResourcePurchaseReq = 3216;
    public const int CashShopResourcePurchaseResp = 3217;
    public const int OfferwallRewardReq = 3218;
    public const int OfferwallRewardResp = 3219;
}
