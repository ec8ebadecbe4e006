/*
 * Names the message numbers of the summons, each request even and its response one higher. They
 * must stay equal to the Message attributes in TreasureMessages.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class TreasureEventType
{
    public const int TreasurePurchaseReq = 1700;
    public const int TreasurePurchaseResp = 1701;
    public const int TreasureListReq = 1702;
    public const int TreasureListResp = 1703;
    public const int TreasureUnlimitDrawReq = 1704;
    public const int TreasureUnlimitDrawResp = 1705;
    public const int TreasureUnlimitAcceptReq = 1706;
    public const int TreasureUnlimitAcceptResp = 1707;
}
