using Host;
using Qel.Shared;

[Pending("what the player has received")]
public class uRewardPopup : UIBase
{
    [Pending("what the player has received")]
    public void SetTitle(int index) => Pending.Note();

    [Pending("what the player has received")]
    public void SetDesc(string desc) => Pending.Note();

    [Pending("what the player has received")]
    public void SetRewards(Rewards? rewards, Action? closeCallback, bool isAllowEmpty) => Pending.Note();
}
