using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

[Pending("line skills")]
public class BattleArray : BaseLogic<BattleArray>
{
    [Pending("line skills")]
    public static void RequestBattleArrayInfo()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.BattleArray);
    }

    [Pending("line skills")]
    public int GetApplySkillPos(BattleArrayLine line)
    {
        Pending.Note();
        return default;
    }

    [Pending("line skills")]
    public int GetSkillPos(int skillIndex)
    {
        Pending.Note();
        return default;
    }

    [Pending("line skills")]
    public void ResponseBattleArrayChoose(BattleArrayChooseResp resp) => Pending.Note();

    [Pending("line skills")]
    public void ResponseSkillUpgrade(BattleArrayUpgradeResp resp, int skillIndex) => Pending.Note();
}
