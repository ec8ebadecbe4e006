/*
 * Announces package menu choices and refreshes in the lobby; the two refresh classes carry no
 * values, so their arrival is the whole message.
 */
using QelMessenger;

namespace QelNotify.Lobby;

public class SelectPackageMenu : Messenger<SelectPackageMenu>
{
    /// <summary>
    /// -1 stands for no menu, which leaves 0 free as an index.
    /// </summary>
    public int index_ = -1;
    public bool refresh_;

    protected override void OnReset()
    {
        index_ = -1;
        refresh_ = false;
    }
}

public class Select_PackagePopupMenu : Messenger<Select_PackagePopupMenu>
{
    public int index;
}

public class Refresh_CheckConditionPackageMenuList : Messenger<Refresh_CheckConditionPackageMenuList>;

public class RefreshPackageGroup : Messenger<RefreshPackageGroup>
{
    public static void RefreshPackageGroupNotify() => TempInstance.BroadCast();
}
