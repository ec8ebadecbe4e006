/*
 * Hides the buff icon of a combo display once a delay has passed.
 */
using System.Collections;
using Host;

public partial class BattleUltimateSkillController
{
    public static IEnumerator WaitHideBuffIcon(float durationTime, uBattleUltimateSkillComboInfo comboInfo)
    {
        yield return new WaitSeconds(durationTime);
        // Without a combo display the wait still runs, but nothing is hidden.
        if (comboInfo != null) comboInfo.SetBuffIcon(false);
    }
}
