using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using ContentsType = uFriendMain.ContentsType;
using FriendLogic = Qel.Logics.Friend;
using SortType = FriendOrder;
using User = Qel.Logics.User;

/// <summary>The player among his friends.</summary>
[Template("uis/kor/lobby/friendlist")]
public class uFriendList : uFriendListBase, ILook
{
    [Ui] private uFriendSlot mySlot;
    [Ui] private Image party;

    private PlayerDetail mydetail = new();

    private Friend Me =>
        new()
        {
            FriendId = User.MyId,
            Name = User.instance.Profile.Nickname,
            Level = User.instance.Profile.Level,
            Image = User.instance.Profile.Image,
            BattlePoint = User.instance.Profile.BattlePoint,
            IsOnline = true,
            GuildName = mydetail.GuildName,
            OccupyPvpRank = mydetail.OccupyPvpRank,
            CompetitionPvpScore = mydetail.CompetitionPvpScore,
            GrandArenaScore = mydetail.GArenaScore,
        };

    Box ILook.Look()
    {
        // Over tea everybody gives something.
        var tea = Row(Button(OnGiveAndTakeAllList).Main().WithIcon("gift").Width(280).Height(64), Space()).Pad(18, 10).Before(out party);
        (party.Sprite, party.Color) = (PictureKinds.ContentStrip.Of("meadow_tea/m_bard_wood_404+m_mage_fire_305"), Color.White);
        return Column(
            Lines("empty"),
            WideAsEntries(Row(Widget(out mySlot).Width(uFriendSlot.Width), tea.Grow())).Height(uFriendSlot.Height)
        );
    }

    public override void Show()
    {
        base.Show();
        mySlot.SceneObject.SetActive(false);
        FriendEvent.OnEvent_ChangeToggleMenuDetail(true, true);
        if (!FriendLogic.CanAsk) Refresh();
        else Logic.RequestFriendDetailInfo(User.MyId, detail =>
        {
            if (detail is null) return;
            mydetail = detail;
            Logic.RequestMyFriendList(Refresh);
        });
    }

    public override void Refresh()
    {
        base.Refresh();
        mySlot.InitOwn(Me, isRankView: contentsType == ContentsType.FriendRankList);
    }

    public void OnGiveAndTakeAllList()
    {
        if (FriendLogic.BeginExchange(Logic.Friends.Sum(FriendLogic.GainOf))) Logic.RequestAllFriendSendPoint(Refresh);
    }

    protected override void Sorting()
    {
        FriendList = Sorted(Logic.Friends, Logic.SortType, Logic.SortDescend);
        contentsType = Logic.SortType is SortType.Name or SortType.Connect ? ContentsType.FriendList : ContentsType.FriendRankList;
        Logic.ResetRankingData(PointsOf(Me));
        foreach (var friend in FriendList) Logic.SetRankingData(friend.FriendId, PointsOf(friend));
    }

    private static int PointsOf(Friend player) => Logic.SortType switch
    {
        SortType.Competition => player.CompetitionPvpScore,
        SortType.Scramble => player.OccupyPvpRank < 1 ? -1 : int.MaxValue - player.OccupyPvpRank,
        SortType.GrandArena => player.GrandArenaScore,
        _ => player.BattlePoint,
    };
}
