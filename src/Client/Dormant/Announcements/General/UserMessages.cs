/*
 * Messages about the user's image and the town's notifications; the latter falls back to None on
 * reset.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class UserImageChangeReady : Messenger<UserImageChangeReady>
{
    public int tableID;
}

public class TownContentsNotificationUpdate : Messenger<TownContentsNotificationUpdate>
{
    public TownContents townContentType;

    protected override void OnReset() => townContentType = TownContents.None;
}
