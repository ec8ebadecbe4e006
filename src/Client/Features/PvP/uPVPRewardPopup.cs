using Host;

[Pending("rewards of a season")]
public class uPVPRewardPopup : UIBase
{
    [Pending("rewards of a season")]
    public void Init_Competition(long score, int rank) => Pending.Note();

    [Pending("rewards of a season")]
    public void Init_GrandArena(long score, int rank) => Pending.Note();
}
