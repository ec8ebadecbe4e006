using Host;

namespace Qel.Logics;

[Pending("repeated battles")]
public class ContinuousBattle : BaseLogic<ContinuousBattle>
{
    [Pending("repeated battles")]
    public void ContinuousBattleFlagOnOff(bool isOn) => Pending.Note();
}
