/*
 * Announces the choice of a menu or of a spirit slot over one channel, with notify_ telling which.
 * Both senders fill TempInstance and broadcast at once, and OnReset empties it when the handlers
 * are done.
 */
using QelMessenger;

namespace QelNotify.Lobby;

public class SpiritInfoNotify : Messenger<SpiritInfoNotify>
{
    public enum eNotify { None, SelectMenu, SelectSpiritSlot }

    public eNotify notify_;
    public int menuIdx_;
    public long spiritID_;

    public eNotify Notify => notify_;
    public int SpiritMenu => menuIdx_;
    public long SpiritId => spiritID_;

    public static void OnSelectMenu(int spiritMenu, long spiritId)
    {
        TempInstance.spiritID_ = spiritId;
        TempInstance.notify_ = eNotify.SelectMenu;
        TempInstance.menuIdx_ = spiritMenu;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Leaves menuIdx_ unwritten, so SpiritMenu counts only when Notify is SelectMenu.
    /// </summary>
    public static void OnSelectSpiritSlot(long spiritId)
    {
        TempInstance.spiritID_ = spiritId;
        TempInstance.notify_ = eNotify.SelectSpiritSlot;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notify_ = eNotify.None;
        menuIdx_ = 0;
        spiritID_ = 0;
    }
}
