using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("pub missions")]
public class PubMission : BaseLogic<PubMission>
{
    public bool isInit_;

    public bool IsInit => isInit_;

    [Pending("pub missions")]
    public bool IsJoinedHero(long heroId) => false;

    [Pending("pub missions")]
    public static bool RequestMissions(bool checkOpen, bool notify)
    {
        Pending.Note();
        return default;
    }

    [Pending("pub missions")]
    public static List<Mission> GetMissionList()
    {
        Pending.Note();
        return [];
    }

    [Pending("pub missions")]
    public static PubTable? GetPubTable(int index)
    {
        Pending.Note();
        return null;
    }

    [Pending("pub missions")]
    public static void ReceiveMissionList(MissionListResp? resp) => Pending.Note();

    [Pending("pub missions")]
    public static void ReceiveUseScrollItem(int slotIndex, int itemIndex, MissionRegistrationResp resp) => Pending.Note();

    [Pending("pub missions")]
    public static void ReceiveMissionStart(MissionStartResp resp) => Pending.Note();

    [Pending("pub missions")]
    public static void ReceiveMissionEnd(MissionEndResp resp, bool instant) => Pending.Note();

    [Pending("pub missions")]
    public static void ReceiveMissionReset(MissionResetResp resp) => Pending.Note();

    [Pending("pub missions")]
    public static bool CheckUserLevel(int slotIndex)
    {
        Pending.Note();
        return false;
    }

    [Pending("pub missions")]
    public static void RequestUseScrollItem(int slotIndex, int itemIndex) => Pending.Note();
}
