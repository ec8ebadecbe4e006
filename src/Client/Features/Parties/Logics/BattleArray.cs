using Host;
using Qel.Flags.Logic;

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
}
