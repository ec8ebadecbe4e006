/*
 * Numbers the four battle array exchanges from 2700 to 2707; each request is even and its response
 * is the next number.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class BattleArrayEventType
{
    public const int BattleArrayInfoReq = 2700, BattleArrayInfoResp = 2701;
    public const int BattleArraySelectReq = 2702, BattleArraySelectResp = 2703;
    public const int BattleArrayUpgradeReq = 2704, BattleArrayUpgradeResp = 2705;
    public const int BattleArrayChooseReq = 2706, BattleArrayChooseResp = 2707;
}
