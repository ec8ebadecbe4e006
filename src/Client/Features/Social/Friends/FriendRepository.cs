namespace Qel.Repositories;

public class Friend : IRepository
{
    public List<Shared.Friend> Friends { get; set; } = [];
    public FriendOrder SortType { get; set; } = FriendOrder.BattlePoint;
    public bool SortDescend { get; set; } = true;
    public short ShowCount { get; set; }
    public short DeleteCount { get; set; }
}
