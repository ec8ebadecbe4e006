using Host;
using Qel.Shared;
using static Kit;
using FriendLogic = Qel.Logics.Friend;
using SortType = FriendOrder;

/// <summary>What the three lists of the friends' screen share.</summary>
public abstract class uFriendListBase : uFrameListBase<uFriendSlot>
{
    [Ui] private SceneObject empty;

    protected uFriendMain.ContentsType contentsType;

    public List<Friend> FriendList { get; protected set; } = [];

    protected static FriendLogic Logic => FriendLogic.instance;

    /// <summary>Of strangers only the power is known.</summary>
    public static SortType WithoutContests(SortType type) => type is SortType.Name or SortType.Connect ? type : SortType.BattlePoint;

    public override void Show()
    {
        base.Show();
        FriendList = [];
        empty.SetActive(false);
    }

    public override void Refresh()
    {
        Sorting();
        int position = scroll_.ScrollPos;
        scroll_.Clear();
        scroll_.SetScrollSize(FriendList.Count, false);
        scroll_.SetScrollPosition(position);
        empty.SetActive(FriendList.Count == 0);
    }

    protected abstract void Sorting();

    protected Box Lines(Words whenEmpty) => ListOf<uFriendSlot>(out scrollRectEx_, out grid_).OrEmpty(out empty, whenEmpty, "heart");

    internal static List<Friend> Sorted(List<Friend> players, SortType type, bool descending)
    {
        IOrderedEnumerable<Friend> By<T>(Func<Friend, T> key) => descending ? players.OrderByDescending(key) : players.OrderBy(key);
        var sorted = type switch
        {
            SortType.Name => By(static player => player.Name),
            SortType.Competition => By(static player => player.CompetitionPvpScore),
            SortType.Scramble => By(static player => player.OccupyPvpRank > 0 ? -player.OccupyPvpRank : int.MinValue),
            SortType.GrandArena => By(static player => player.GrandArenaScore),
            SortType.Connect => By(static player => (player.IsOnline, player.LastLogoffTime)),
            _ => By(static player => player.BattlePoint),
        };
        return [.. sorted.ThenBy(static player => player.Name)];
    }

    protected override void OnCallback_ScrollItemSetup(int index, uFriendSlot item)
    {
        if (index >= FriendList.Count) return;
        item.Init(FriendList[index], contentsType);
        item.Refresh = Refresh;
    }
}
