/*
 * Names the numbers of the market messages from 2900 to 2917: an even number is a request and the
 * next odd one its response, as with 2908 and 2909. The Message attributes of the auction messages
 * repeat these numbers as literals, so both places must change together.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class AuctionEventType
{
    public const int SearchListReq = 2900;
    public const int SearchListResp = 2901;
    public const int AvgPriceReq = 2902;
    public const int AvgPriceResp = 2903;
    public const int RegistItemReq = 2904;
    public const int RegistItemResp = 2905;
    public const int CancelRegistReq = 2906;
    public const int CancelRegistResp = 2907;
    public const int PurchaseItemReq = 2908;
    public const int PurchaseItemResp = 2909;
    public const int MyListReq = 2910;
    public const int MyListResp = 2911;
    public const int SellBuyLogReq = 2912;
    public const int SellBuyLogResp = 2913;
    public const int WithdrawReq = 2914;
    public const int WithdrawResp = 2915;
    public const int GetRegistCountReq = 2916;
    public const int GetRegistCountResp = 2917;
}
