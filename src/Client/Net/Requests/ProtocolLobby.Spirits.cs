using System.Collections;
using Halvex;
using Qel.Shared;
using SpiritLogic = Qel.Logics.Spirit;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestSpiritLevelUp(Coroutine task, long spiritId, int itemIndex, int itemCount) =>
        Ask<SpiritLevelResp>(task, new SpiritLevelReq { SpiritId = spiritId, ItemId = itemIndex, ItemCount = itemCount },
            SpiritLogic.instance.ResponseSpiritLevelUp, silence: SilenceWithColon);

    public static IEnumerator RequestSpiritRankUp(Coroutine task, long spiritId, int cost, List<long> materials) =>
        Ask<SpiritRankUpResp>(task, new SpiritRankUpReq { SpiritId = spiritId, MaterialSpiritIdList = materials }, answer =>
        {
            User.instance.ChangeResource(eResrouceType.Gold, -cost, true);
            SpiritLogic.instance.ResponseSpiritRankUp(spiritId, answer.Rank, materials);
        }, silence: SilenceWithColon);

    public static IEnumerator RequestSpiritSkillUp(Coroutine task, long spiritId, int skillId, int skillLevel) =>
        Ask<SpiritSkillUpResp>(task, new SpiritSkillUpReq { SpiritId = spiritId, SkillId = skillId, SkillLevel = skillLevel },
            SpiritLogic.instance.ResponseSpiritSkillUp, silence: SilenceWithColon);

    public static IEnumerator RequestSpiritLock(Coroutine task, long spiritId, bool isLock) =>
        Ask<SpiritLockResp>(task, new SpiritLockReq { SpiritId = spiritId, Lock = isLock },
            _ => SpiritLogic.instance.ResponseSpiritLock(spiritId, isLock), silence: SilenceWithColon);
}
