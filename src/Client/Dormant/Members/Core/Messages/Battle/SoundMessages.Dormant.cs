/*
 * Switches ambience sound by storing the flag in the shared TempInstance and then broadcasting it.
 */
namespace QelNotify.Battle;

public partial class PlayAmbienceSound
{
    public static void ChangeSetting(bool useEffectSound)
    {
        TempInstance.isPlay = useEffectSound;
        TempInstance.BroadCast();
    }
}
