using Qel.Logics;

public partial class uBattleEntry_TimeInBreak : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetBreakInTimeSelectEpisode(101);
        Refresh(1010102, false);
    }
}
