/*
 * Looks up the limits and point values of friendship in the global table at each access, keeping
 * no copy in this class. The properties share one helper, which casts the enum key to the integer
 * that Global.Int takes.
 */
using Qel.Shared;

namespace Qel.Consts;

/// <summary>How many friends there may be, and what gifts between them are worth.</summary>
public static class FriendConst
{
    public static int FriendMemberMax => Of(eGlobalTableKey.FriendMemberMax);
    public static int FriendSendPoint => Of(eGlobalTableKey.FriendSendPoint);
    public static int FriendReceivePoint => Of(eGlobalTableKey.FriendReceivePoint);
    public static int FriendPointLimit => Of(eGlobalTableKey.FriendPointLimit);
    public static int FriendShowPoint => Of(eGlobalTableKey.FriendShowPoint);
    public static int FriendShowMax => Of(eGlobalTableKey.FriendShowMax);
    public static int FriendDeleteCountMax => Of(eGlobalTableKey.FriendDeleteCountMax);

    private static int Of(eGlobalTableKey key) => Global.Int((int)key);
}
