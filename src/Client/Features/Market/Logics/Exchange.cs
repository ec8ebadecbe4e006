using Host;
using Qel.Flags.Logic;

namespace Qel.Logics;

[Pending("the market")]
public class Exchange : BaseLogic<Exchange>
{
    [Pending("the market")]
    public static void RequestAuctionMyList()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.AuctionMyList);
    }
}
