/*
 * Fills one line with the example friend, already chosen and without callbacks.
 */
using Qel.Shared;

public partial class uInviteUserSlot : ISample
{
    void ISample.Fill() => Init([Sample.FriendId], uInviteList.Entry(static entry => entry.SetFriend(Sample)), null, null);
}
