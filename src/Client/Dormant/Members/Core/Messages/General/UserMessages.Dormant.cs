/*
 * Carries a rank and PVP points to the subscribers of its Messenger.
 */
using QelMessenger;

namespace QelNotify;

public class UpdateMyRank : Messenger<UpdateMyRank>
{
    public int myRank;
    public int myPVPPoint;
}
