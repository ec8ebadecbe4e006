using Qel.Logics;
using Qel.Shared;

public partial class uInvitePopup : ISample
{
    // With a raid being prepared it would ask the server.
    object? ISample.Parameter() => SampleResults.Fight();

    void ISample.Fill()
    {
        title_.text = RaidTitle.zorSystemString();
        Raid.instance.InviteFriendList.Add(uInviteUserSlot.Sample);
        uInviteList_.ShowCandidates(Raid.instance);
    }
}
