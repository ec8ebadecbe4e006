using System.Collections;

namespace Qel;

public static partial class Util
{
    /// <summary>Waits in seconds of the game's clock, or of a unit's own as long as that lives. The frame in which it starts
    /// counts.</summary>
    public static IEnumerator WaitForSeconds(float waitTime, ZORBattleObject? battleObject = null)
    {
        while (waitTime > 0)
        {
            waitTime -= battleObject != null ? battleObject.DeltaTime : QelTime.DeltaTime;
            yield return null;
        }
    }
}
