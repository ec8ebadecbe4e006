/*
 * Finds and replaces pub missions by id and carries a mission reset from request to answer.
 * RequestMissionReset sends the mission and slot; ReceiveMissionReset then swaps the mission,
 * charges the cost and raises the event.
 */
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

public partial class PubMission
{
    public const int MaxMissionGrade = 3;
    public Mission? GetMissionByIndex(int missionIndex) => Array.Find(missions_, mission => mission?.Id == missionIndex);

    /// <summary>
    /// Empty slots never match, and an unknown id reaches SetMission as slot -1.
    /// </summary>
    public bool SetMissionByIndex(int missionIndex, Mission? mission) =>
        SetMission(Array.FindIndex(missions_, known => known?.Id == missionIndex), mission);

    public static bool RequestMissionReset(int missionIndex, int slotIndex) =>
        Request(missionIndex, slotIndex, (task, group) => ProtocolLobby.RequestMissionReset(task, group, missionIndex));

    public static void ReceiveMissionReset(MissionResetResp resp)
    {
        // Both missions must be present, otherwise nothing is swapped, charged or announced.
        // GroupId counts from 1, so group 1 is slot 0.
        if (resp is not { Mission: { } before, NextMission: { } next }) return;
        // By slot, since two slots may hold the same mission.
        instance.SetMission(before.GroupId - 1, next);
        User.instance.ChangeResource(eResrouceType.Dia, -PubRules.ResetCost, true);
        PubMissionEvent.OnEvent_MissionReset(before.Id, next.Id);
    }
}
