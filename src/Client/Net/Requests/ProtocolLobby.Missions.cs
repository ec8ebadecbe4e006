using System.Collections;
using Halvex;
using Qel;
using Qel.Logics;
using Qel.Shared;

/// <summary>Missions on which heroes are sent from the pub.</summary>
public static partial class ProtocolLobby
{
    public static IEnumerator RequestMissionList(Coroutine task, bool isShowResultPopup) =>
        Ask<MissionListResp>(task, new MissionListReq(), PubMission.ReceiveMissionList, quietly: !isShowResultPopup);

    public static IEnumerator RequestUseScrollItem(Coroutine task, int slotIndex, int itemIndex) =>
        Ask<MissionRegistrationResp>(task, new MissionRegistrationReq { GroupId = slotIndex + 1, ItemId = itemIndex },
            answer => PubMission.ReceiveUseScrollItem(slotIndex, itemIndex, answer));

    public static IEnumerator RequestMissionStart(Coroutine task, int group, int mission, List<long> heores) =>
        Ask<MissionStartResp>(
            task,
            new MissionStartReq
            {
                GroupId = group,
                MissionId = mission,
                Heroes = [.. heores],
            },
            PubMission.ReceiveMissionStart
        );

    /// <summary>Meanwhile the heroes' gains wait, so that the mission's own screen can show them.</summary>
    public static IEnumerator RequestMissionEnd(Coroutine task, int group, int mission, bool instant)
    {
        Flag.On(eAdder.hero_exp_up);
        yield return Send<MissionEndResp>(task, new MissionEndReq { GroupId = group, MissionId = mission, Instant = instant });
        Flag.Off(eAdder.hero_exp_up);
        if (Receive<MissionEndResp>(task) is not { } answer) yield break;
        if (answer.Result) PubMission.ReceiveMissionEnd(answer, instant);
        else Explain(answer, ShownMessages.Count);
    }
}
