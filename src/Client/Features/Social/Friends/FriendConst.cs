namespace Qel.Consts;

/// <summary>What gifts between friends are worth.</summary>
public static class FriendConst
{
    public static int FriendSendPoint => Global.Int(1755);
    public static int FriendReceivePoint => Global.Int(1756);
}
