using Host;

[Pending("the panel of a combo of ultimate skills")]
public class uBattleUltimateSkillComboInfo : QelScenelet
{
    [Pending("the panel of a combo of ultimate skills")]
    public void SetBuffIcon(bool show) => Pending.Note();
}
