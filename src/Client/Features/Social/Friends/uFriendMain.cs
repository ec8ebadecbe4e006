using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Scene;
using QelNotify.Lobby;
using static Kit;
using FriendLogic = Qel.Logics.Friend;

/// <summary>The screen of friends: three lists under one menu of orders.</summary>
[Template("uis/kor/lobby/friendmain"), Window(eUIType.lobby_FriendMain, UILoadInfo.ParamFlag.main)]
public partial class uFriendMain : UIBase, ILook
{
    public enum ContentsType { FriendList, FriendRankList, FriendAddList, FriendAddRecommendList, FriendInviteList }

    private const int TitleText = 40023, Help = 8060;

    [Ui] private List<Toggle> tabs, sorts;
    [Ui] private List<uNotification> dots;
    [Ui] private Button direction;
    [Ui] private Image arrow;
    [Ui] private QelText memberCount;
    [Ui] private uFriendList friends;
    [Ui] private uFriendAddList candidates;
    [Ui] private uFriendInviteList requests;

    private uFriendListBase? currentBase;
    private bool isToggleAction = true;

    public uFriendMain() => layer_ = eUILayer.layer1;

    private static FriendLogic Logic => FriendLogic.instance;

    Box ILook.Look()
    {
        var orders = Pills(out sorts, OnSort, ["name", "power", "competition", "occupation", "arena", "seen"]).Grow();
        // Only the chosen one is more than a word.
        foreach (var order in sorts) order.GetComponent<Image>()!.Color = Color.Clear;
        return PageAt("meadow_tea", Column(
            Row(DottedTabs(out tabs, out dots, OnTab, ["friends", "add", "requests"]).Grow(), Button(OnFrendPointShop).WithIcon("shop")),
            Row(Picture("sort", 28), orders,
                Row(Picture(out arrow, "down", 26)).Center().Size(44).As(out direction).OnClick(OnDirection).Neutral(),
                Row(Picture("heart", 26), Value(out memberCount)).On("pill").Padded(9).Center().Width(130)),
            Layers(Widget(out friends).Hidden(), Widget(out candidates).Hidden(), Widget(out requests).Hidden()).Grow())
            .WithFigureBeside("meadow_tea", "m_bard_wood_404", "goods_basket_bread_apple_biscuit"));
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, Help);

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<FriendEvent>(OnFriendEvent);
        Listen<QelNotify.TimeEvent>(OnTime);
        for (int i = 0; i < dots.Count - 1; i++) dots[i].SetOffNewMark();
        dots[^1].SetCheckData(eNotificationType.Friend_Subscribe);
        tabs[0].IsOn = true;
        SetContents(friends);
        OnRefreshMemverCount();
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        ListenNoMore();
        if (currentBase != null) currentBase.Hide();
    }

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.TownView);

    public void OnFrendPointShop() => ContentHelper.OpenFriendShop();

    public void OnRefreshMemverCount() => memberCount.text = $"{Logic.FriendCount}/{FriendConst.FriendMemberMax}";

    private void OnFriendEvent(FriendEvent message)
    {
        if (message.eventType == FriendEvent.EventType.ChangeSortMenu) OnChangeSortMenu(message.isDetailData, message.isSortToggle);
        else if (message.eventType == FriendEvent.EventType.RefreshFriendCount) OnRefreshMemverCount();
        else if (message.eventType == FriendEvent.EventType.News)
        {
            if (requests.IsOn) requests.Show();
            AskAgain();
        }
    }

    private void OnTime(QelNotify.TimeEvent message)
    {
        if (message.interval == 60) AskAgain();
    }

    /// <summary>Friends come and give while the screen is open.</summary>
    private void AskAgain() => Logic.RequestMyFriendList(() =>
    {
        if (friends.IsOn) friends.Refresh();
    }, blocks: false);

    private void OnTab(int index) => SetContents(index switch { 0 => friends, 1 => candidates, _ => requests });

    private void SetContents(uFriendListBase panel)
    {
        if (currentBase == panel && panel.IsOn) return;
        if (currentBase != null) currentBase.Hide();
        currentBase = panel;
        panel.Show();
    }

    private void OnChangeSortMenu(bool isDetailData, bool isSortToggle)
    {
        isToggleAction = false;
        sorts[(int)(isDetailData ? Logic.SortType : uFriendListBase.WithoutContests(Logic.SortType))].IsOn = true;
        foreach (var (index, sort) in sorts.Index())
        {
            sort.SceneObject.SetActive(isDetailData || uFriendListBase.WithoutContests((FriendOrder)index) == (FriendOrder)index);
            sort.Interactable = isSortToggle;
        }
        (direction.Interactable, isToggleAction) = (isSortToggle, true);
        ShowDirection();
    }

    private void OnSort(int index)
    {
        if (isToggleAction) SortData((FriendOrder)index, Logic.SortDescend);
    }

    private void OnDirection() => SortData(Logic.SortType, !Logic.SortDescend);

    private void SortData(FriendOrder type, bool descending)
    {
        (Logic.SortType, Logic.SortDescend) = (type, descending);
        ShowDirection();
        if (currentBase != null) currentBase.Refresh();
    }

    private void ShowDirection() => Looks.Show(arrow, Theme.Icon(Logic.SortDescend ? "down" : "up"));
}
