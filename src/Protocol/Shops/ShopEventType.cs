/*
 * Names the contents shop's message numbers, which must equal those in the Message attributes.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class ShopEventType
{
    public const int ShopProductListReq = 1100;
    public const int ShopProductListResp = 1101;
    public const int ShopProductBuyReq = 1102;
    public const int ShopProductBuyResp = 1103;
    /// <summary>
    /// Has no request before it: the message is a PlayerNotification, declared beside the cash shop
    /// messages.
    /// </summary>
    public const int UserServerProductStatUpdate = 1104;
}
