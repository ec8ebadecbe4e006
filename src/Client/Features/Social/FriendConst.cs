/*
 * Gives the friendship points for sending and receiving, both 0.
 */
using Host;

namespace Qel.Consts;

[Pending("the settings of friendship points")]
public static class FriendConst
{
    public static int FriendSendPoint => 0;
    public static int FriendReceivePoint => 0;
}
