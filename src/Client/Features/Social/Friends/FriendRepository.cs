namespace Qel.Repositories;

public class Friend : IRepository
{
    public List<Shared.Friend> Friends { get; set; } = [];
    public uFriendMain.SortType SortType { get; set; } = uFriendMain.SortType.BattlePoint;
    public bool SortDescend { get; set; } = true;
    public short ShowCount { get; set; }
    public short DeleteCount { get; set; }
}
