using Host;
using QelMessenger;

namespace QelNotify.Lobby;

public class PubMissionEvent : Messenger<PubMissionEvent>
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

    public static void OnEvent_ShowDialogue() => Tell(EventType.ShowDialogue);
    public static void OnEvent_CloseDialogue() => Tell(EventType.CloseDialogue);
    public static void OnEvent_MissionDetailOn(int missionIndex) => Tell(EventType.MissionDetailOn, missionIndex);

    public static void OnEvent_MissionDetailOn(int slotIndex, int missionIndex)
    {
        TempInstance.slotIndex = slotIndex;
        Tell(EventType.MissionDetailOn, missionIndex);
    }

    public static void OnEvent_MissionDetailOff() => Tell(EventType.MissionDetailOff);

    public static void OnEvent_MissionHeroSlot(long heroId)
    {
        TempInstance.heroId = heroId;
        Tell(EventType.MissionHeroSlot);
    }

    public static void OnEvent_MissionEmptyHeroSlot() => Tell(EventType.MissionEmptyHeroSlot);

    public static void OnEvent_ClickScrollItem(int itemIndex)
    {
        TempInstance.itemIndex = itemIndex;
        Tell(EventType.ClickScrollItem);
    }

    public static void OnEvent_ClickAcceptButton() => Tell(EventType.ClickAcceptButton);

    public static void OnEvent_MissionProgressHeroesPointerDown(int mission, float posX)
    {
        TempInstance.posX = posX;
        Tell(EventType.MissionProgressHeroesPointerDown, mission);
    }

    public static void OnEvent_MissionProgressHeroesPointerUp(int mission) => Tell(EventType.MissionProgressHeroesPointerUp, mission);

    /// <summary>Asks for the frames of a grade; empty when nobody answers.</summary>
    public static List<Sprite>? QueryGradeFrames(int grade)
    {
        TempInstance.eventType = EventType.MissionGradeFramesQuery;
        TempInstance.missionGrade = grade;
        TempInstance.Query();
        var frames = TempInstance.gradeFrames;
        TempInstance.OnReset();
        return frames;
    }

    public static void OnEvent_MissionList() => Tell(EventType.MissionList);
    public static void OnEvent_MissionStart(int missionIndex) => Tell(EventType.MissionStart, missionIndex);
    public static void OnEvent_MissionEnd(int prevMissionIndex, int newMissionIndex) =>
        TellChange(EventType.MissionEnd, prevMissionIndex, newMissionIndex);
    public static void OnEvent_MissionEnd(int slotIndex) => TellSlot(EventType.MissionEnd, slotIndex);
    public static void OnEvent_MissionReset(int prevMissionIndex, int newMissionIndex) =>
        TellChange(EventType.MissionReset, prevMissionIndex, newMissionIndex);
    public static void OnEvent_MissionReset(int slotIndex) => TellSlot(EventType.MissionReset, slotIndex);

    private static void Tell(EventType type)
    {
        TempInstance.eventType = type;
        TempInstance.BroadCast();
    }

    private static void Tell(EventType type, int mission)
    {
        TempInstance.mission = mission;
        Tell(type);
    }

    private static void TellChange(EventType type, int before, int now)
    {
        TempInstance.prevMission = before;
        Tell(type, now);
    }

    private static void TellSlot(EventType type, int slot)
    {
        TempInstance.slotIndex = slot;
        Tell(type);
    }

    protected override void OnReset()
    {
        gradeFrames = null;
        eventType = EventType.None;
        mission = prevMission = 0;
        heroId = 0;
        posX = 0;
    }
}
