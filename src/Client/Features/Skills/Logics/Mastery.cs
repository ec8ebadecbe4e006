using Host;
using Qel.Flags.Logic;

namespace Qel.Logics;

[Pending("mastery")]
public class Mastery : BaseLogic<Mastery>
{
    [Pending("mastery")]
    public static void RequestMasterySkills()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.Mastery);
    }
}
