/*
 * Signals a refresh of buff information, and carries whether the default button shows.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class RefreshBuffInfo : Messenger<RefreshBuffInfo>;

public class ShowBuffDefaultButton : Messenger<ShowBuffDefaultButton>
{
    public bool isShow;

    protected override void OnReset() => isShow = false;
}
