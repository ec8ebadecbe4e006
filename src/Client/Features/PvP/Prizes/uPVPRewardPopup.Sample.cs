public partial class uPVPRewardPopup : ISample
{
    void ISample.Fill() => Init_GrandArena(2400, 1);
}
