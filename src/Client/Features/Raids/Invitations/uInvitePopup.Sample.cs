/*
 * Stages the popup with four made-up friends: they are written into the shared Raid list, two are
 * marked as chosen, and the list widget is then shown straight from that logic.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uInvitePopup : ISample
{
    // With a raid being prepared it would ask the server.
    object? ISample.Parameter() => SampleResults.Fight();

    void ISample.Fill()
    {
        title_.text = RaidTitle.zorSystemString();
        foreach (var (i, name) in ((string[])["Juniper", "Amberfinch", "Thornwing", "Rainsong"]).Index())
        {
            var friend = uInviteUserSlot.Sample;
            friend.FriendId = 77 + i;
            friend.Name = name;
            friend.Level = 42 - 5 * i;
            friend.Image = 101 + i;
            friend.BattlePoint -= 2_310 * i;
            friend.GuildName = i % 2 == 0 ? "Hearthside" : "";
            friend.IsOnline = true;
            Raid.instance.InviteFriendList.Add(friend);
        }
        // With ids counted up from 77, these are the first and the third friend.
        selectUserIdList_.AddRange([77, 79]);
        ShowChosen();
        uInviteList_.ShowCandidates(Raid.instance);
    }
}
