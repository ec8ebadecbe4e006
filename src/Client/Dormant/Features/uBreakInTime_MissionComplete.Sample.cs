/*
 * Chooses episode 101 first, because Init reads the chosen episode.
 */
using Qel.Logics;

public partial class uBreakInTime_MissionComplete : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetBreakInTimeSelectEpisode(101);
        Init();
    }
}
