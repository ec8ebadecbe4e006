/*
 * Announces friend, buff, category and completion-icon changes to whatever listens in the lobby.
 * FriendEvent and BuffEvent each send several kinds of news over one channel, so a handler looks
 * at the kind first and then at the values that go with it. The static senders write the shared
 * TempInstance and broadcast it, which calls the handlers before the sender returns.
 */
using Host;
using QelMessenger;

namespace QelNotify.Lobby;

public class FriendEvent : Messenger<FriendEvent>
{
    public enum EventType { None, RefreshFriendCount, ChangeSortMenu, News }

    public EventType eventType;
    public bool isDetailData;
    public bool isSortToggle;

    public static void OnEvent_RefreshFriendCount()
    {
        TempInstance.eventType = EventType.RefreshFriendCount;
        TempInstance.BroadCast();
    }

    /// <summary>There is a new friend, or somebody who wants to be one.</summary>
    public static void OnEvent_News()
    {
        TempInstance.eventType = EventType.News;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// The one sender that writes the two flags, so they have a meaning only when eventType is
    /// ChangeSortMenu.
    /// </summary>
    public static void OnEvent_ChangeToggleMenuDetail(bool isDetailData, bool isSortToggle)
    {
        TempInstance.eventType = EventType.ChangeSortMenu;
        TempInstance.isDetailData = isDetailData;
        TempInstance.isSortToggle = isSortToggle;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        isDetailData = false;
        eventType = EventType.None;
    }
}

public class BuffEvent : Messenger<BuffEvent>
{
    public enum Type { None, RequesList, Refresh, EventItemBuffRefresh }

    public Type type_;

    public static void OnRefresh()
    {
        TempInstance.type_ = Type.Refresh;
        TempInstance.BroadCast();
    }

    public static void OnRequestList()
    {
        TempInstance.type_ = Type.RequesList;
        TempInstance.BroadCast();
    }

    public static void OnEventItemBuffRefresh()
    {
        TempInstance.type_ = Type.EventItemBuffRefresh;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => type_ = Type.None;
}

public class SelectMainCategory : Messenger<SelectMainCategory>
{
    /// <summary>
    /// Goes back to -1 after each broadcast, so the category has to be read inside the handler.
    /// </summary>
    public int tableIndex = -1;

    public static void OnSelectCategory(int tableIndex)
    {
        TempInstance.tableIndex = tableIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => tableIndex = -1;
}

public class SetCategoryScrollPosition : Messenger<SetCategoryScrollPosition>
{
    /// <summary>
    /// There is no OnReset here, so the reference stays in the message until the next writer
    /// replaces it.
    /// </summary>
    public UIRect? rectTransform;
}

public class SetCompleteIconEvent : Messenger<SetCompleteIconEvent>;
