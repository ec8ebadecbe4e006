/*
 * Spreads the events of the pub's missions over one channel, with eventType telling a handler
 * which of the shared fields to read. A sender that has a value writes it into TempInstance, and
 * Tell(EventType) then sets the kind and broadcasts. The value must be written first, since the
 * handlers run inside that call.
 */
using Host;
using QelMessenger;

namespace QelNotify.Lobby;

public partial class PubMissionEvent : Messenger<PubMissionEvent>
{
    public enum EventType
    {
        None,
        ClickScrollItem,
        ClickAcceptButton,
        ShowDialogue,
        CloseDialogue,
        MissionDetailOn,
        MissionDetailOff,
        MissionHeroSlot,
        MissionEmptyHeroSlot,
        MissionProgressHeroesPointerDown,
        MissionProgressHeroesPointerUp,
        MissionGradeFramesQuery,
        MissionList,
        MissionStart,
        MissionEnd,
        MissionReset,
    }

    public EventType eventType;
    public int mission;
    public int prevMission;
    public long heroId;
    public float posX;
    public int missionGrade;
    public int itemIndex;
    public int slotIndex;
    public List<Sprite>? gradeFrames;

    public static void OnEvent_MissionHeroSlot(long heroId)
    {
        TempInstance.heroId = heroId;
        Tell(EventType.MissionHeroSlot);
    }

    public static void OnEvent_ClickScrollItem(int itemIndex)
    {
        TempInstance.itemIndex = itemIndex;
        Tell(EventType.ClickScrollItem);
    }

    public static void OnEvent_MissionList() => Tell(EventType.MissionList);
    public static void OnEvent_MissionStart(int missionIndex) => Tell(EventType.MissionStart, missionIndex);
    public static void OnEvent_MissionEnd(int slotIndex) => TellSlot(EventType.MissionEnd, slotIndex);
    public static void OnEvent_MissionReset(int slotIndex) => TellSlot(EventType.MissionReset, slotIndex);

    private static void Tell(EventType type)
    {
        TempInstance.eventType = type;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Stores the mission and leaves the rest to the shorter overload: OnEvent_MissionStart(12)
    /// arrives with eventType MissionStart and mission 12.
    /// </summary>
    private static void Tell(EventType type, int mission)
    {
        TempInstance.mission = mission;
        Tell(type);
    }

    /// <summary>
    /// Has a name of its own because Tell(EventType, int) already takes its number as a mission;
    /// MissionEnd and MissionReset give a slot instead.
    /// </summary>
    private static void TellSlot(EventType type, int slot)
    {
        TempInstance.slotIndex = slot;
        Tell(type);
    }

    protected override void OnReset()
    {
        // Drops the reference without emptying the list, so a handler that kept it still has its
        // contents.
        gradeFrames = null;
        eventType = EventType.None;
        mission = prevMission = 0;
        heroId = 0;
        posX = 0;
    }
}
