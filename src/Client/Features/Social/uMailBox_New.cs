using Host;
using Qel.Shared;

[Pending("the mailbox")]
public class uMailBox_New : UIBase
{
    public enum ePostType { System = 1, InApp, Community, GM, Temporary }

    [Pending("the mailbox")]
    public void SetRewards(Rewards? rewards) => Pending.Note();

    public Rewards? rewards { get; private set; }
}
