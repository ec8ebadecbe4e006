/*
 * Announces pub mission events through the shared TempInstance. Simple methods hand an event type,
 * and perhaps one number, to Tell. Those with a second value write it into a field of TempInstance
 * first, because Tell is given only the type and one number. QueryGradeFrames sends a query
 * instead and reads the answer back from the same instance.
 */
using Host;

namespace QelNotify.Lobby;

public partial class PubMissionEvent
{
    public static void OnEvent_ShowDialogue() => Tell(EventType.ShowDialogue);
    public static void OnEvent_CloseDialogue() => Tell(EventType.CloseDialogue);
    public static void OnEvent_MissionDetailOn(int missionIndex) => Tell(EventType.MissionDetailOn, missionIndex);

    public static void OnEvent_MissionDetailOn(int slotIndex, int missionIndex)
    {
        // The slot must be stored before Tell sends the message; the overload without a slot does
        // not set slotIndex itself.
        TempInstance.slotIndex = slotIndex;
        Tell(EventType.MissionDetailOn, missionIndex);
    }

    public static void OnEvent_MissionDetailOff() => Tell(EventType.MissionDetailOff);
    public static void OnEvent_MissionEmptyHeroSlot() => Tell(EventType.MissionEmptyHeroSlot);
    public static void OnEvent_ClickAcceptButton() => Tell(EventType.ClickAcceptButton);
    public static void OnEvent_MissionProgressHeroesPointerUp(int mission) => Tell(EventType.MissionProgressHeroesPointerUp, mission);

    public static void OnEvent_MissionEnd(int prevMissionIndex, int newMissionIndex) =>
        TellChange(EventType.MissionEnd, prevMissionIndex, newMissionIndex);

    public static void OnEvent_MissionReset(int prevMissionIndex, int newMissionIndex) =>
        TellChange(EventType.MissionReset, prevMissionIndex, newMissionIndex);

    /// <summary>
    /// For a change from mission 3 to mission 7, prevMission holds 3 and Tell carries 7.
    /// </summary>
    private static void TellChange(EventType type, int before, int now)
    {
        TempInstance.prevMission = before;
        Tell(type, now);
    }

    public static void OnEvent_MissionProgressHeroesPointerDown(int mission, float posX)
    {
        TempInstance.posX = posX;
        Tell(EventType.MissionProgressHeroesPointerDown, mission);
    }

    /// <summary>Asks for the frames of a grade; empty when nobody answers.</summary>
    public static List<Sprite>? QueryGradeFrames(int grade)
    {
        TempInstance.eventType = EventType.MissionGradeFramesQuery;
        TempInstance.missionGrade = grade;
        TempInstance.Query();
        // The answer is taken out before OnReset, so the reset of the shared instance cannot lose
        // it.
        var frames = TempInstance.gradeFrames;
        TempInstance.OnReset();
        return frames;
    }
}
