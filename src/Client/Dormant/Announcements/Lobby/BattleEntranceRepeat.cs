/*
 * SetRepeat stores the choice before broadcasting it, so receivers read the new value; a reset
 * means no repeat.
 */
using QelMessenger;

namespace QelNotify.Lobby;

public class BattleEntranceRepeat : Messenger<BattleEntranceRepeat>
{
    public bool isRepeat_;

    public bool IsRepeat => isRepeat_;

    public static void SetRepeat(bool isRepeat)
    {
        TempInstance.isRepeat_ = isRepeat;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => isRepeat_ = false;
}
