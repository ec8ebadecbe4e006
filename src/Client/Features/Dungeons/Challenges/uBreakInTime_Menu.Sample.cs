using Qel.Logics;

public partial class uBreakInTime_Menu : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetClearBreakInTime(201, 1010203, false);
        SetScroll(isRefresh: true);
    }
}
