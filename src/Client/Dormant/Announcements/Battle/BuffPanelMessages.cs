/*
 * Messages that open or release buff information.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class BuffInfoOpen : Messenger<BuffInfoOpen>
{
    public int guid;

    protected override void OnReset() => guid = -1;
}

public class ReleaseBuffConditionInfo : Messenger<ReleaseBuffConditionInfo>
{
    public bool isAll;
    public ZORBattleObject? agent;

    protected override void OnReset()
    {
        agent = null;
        // A sender that means a single agent must set this to false.
        isAll = true;
    }
}
