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

    [Pending("what the player has received")]
    public void SetMaxDesc(bool isMax) => Pending.Note();

    [Pending("what the player has received")]
    public void SetIcon(ItemTable item) => Pending.Note();

    [Pending("what the player has received")]
    public void SetIcon(string iconFolder, string icon, string name) => Pending.Note();

    [Pending("what the player has received")]
    public void OnVerify() => Pending.Note();

    public Action? onCloseCallback_;

    [Pending("what the player has received")]
    public void SetRewards(Qel.Objects.Item.ItemType type, long index, int count, Action? onCloseCallback, bool isAllowEmpty) => Pending.Note();
}
