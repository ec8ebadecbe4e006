/*
 * Announces what happens in the guild's screens as one message with a kind and an optional value.
 * The named senders, except OnRefreshUI, pass through OnGuildEvent, which stores both and
 * broadcasts; a handler checks the kind before casting param.
 */
using QelMessenger;

namespace QelNotify.Lobby;

/// <summary>What happens in the guild's screens, with a value whose type the kind says.</summary>
public partial class GuildEvent : Messenger<GuildEvent>
{
    public enum EventType
    {
        None, RefreshUI, ShowMainUI, Search, SkillSelect, SkillLevelUp, EditEmblem, EditEmblemColor, EditEmblemComplete,
    }

    public object? param;
    public EventType eventType;

    /// <summary>
    /// Does not write param, so a handler of RefreshUI should not read it.
    /// </summary>
    public static void OnRefreshUI()
    {
        TempInstance.eventType = EventType.RefreshUI;
        TempInstance.BroadCast();
    }

    public static void OnSearchString(object? param) => OnGuildEvent(EventType.Search, param);
    public static void OnSkillSelect(object? param) => OnGuildEvent(EventType.SkillSelect, param);
    public static void OnSkillLevelUp(object? param) => OnGuildEvent(EventType.SkillLevelUp, param);
    public static void OnShowMainUI(object? param) => OnGuildEvent(EventType.ShowMainUI, param);
    public static void OnEditEmblem(object? param) => OnGuildEvent(EventType.EditEmblem, param);
    public static void OnEditEmblemComplete(object? param) => OnGuildEvent(EventType.EditEmblemComplete, param);

    /// <summary>
    /// Can be called directly for kinds without a named sender here, such as EditEmblemColor.
    /// </summary>
    public static void OnGuildEvent(EventType eventType, object? param)
    {
        TempInstance.param = param;
        TempInstance.eventType = eventType;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        param = null;
        eventType = EventType.None;
    }
}
