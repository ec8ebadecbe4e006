using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>The menu of everything that the game offers: a group for each kind of content, and short cuts.</summary>
[Template("uis/kor/lobby/town_lobby_navi"), Window(eUIType.lobby_TownNavi)]
public partial class uTownNavi : UIBase
{
    /// <summary>One for each lobby type, as far as it has a place here.</summary>
    [Set] private uGrid?[] contentsGrids = [];
    [Set] private Transform? mainContentsPos_;
    [Set] private SceneObject body_ = null!, shortcuts_ = null!, leader_ = null!;
    [Set] private List<QelText> titles_ = [];
    [Set] private ToggleBG? lobbyToggleBg_;

    private readonly Dictionary<LobbyType, List<TownContentsTable>> contentTables_ = [];
    private readonly Dictionary<LobbyType, List<uTownContentSlot>> contentSlots_ = [];
    private uTownMainContents? mainContents_;
    private float fitted;

    private IEnumerable<(uGrid Grid, LobbyType Type)> Grids
    {
        get
        {
            for (int i = 0; i < contentsGrids.Length; i++)
                if (contentsGrids[i] is { Destroyed: false } grid) yield return (grid, (LobbyType)i);
        }
    }

    private static int GetSlotType(LobbyType type) => type switch
    {
        LobbyType.Default => 1,
        LobbyType.DailyContents or LobbyType.WeeklyContents => 2,
        LobbyType.GuildContents => 3,
        _ => 0,
    };

    public override IEnumerator OnCreateUI(object? param)
    {
        foreach (var (grid, type) in Grids)
        {
            RefreshContentTables(type);
            ReserveContentSlots(grid, type);
        }
        if (mainContentsPos_ != null) mainContents_ = UIManager.CreateUIObject<uTownMainContents>(mainContentsPos_);
        yield return null;
        yield return null;
    }

    private void RefreshContentTables(LobbyType type) =>
        contentTables_[type] = [
            .. TownContentsTable.table_.Values.Where(row => row.eLobbyType == type).OrderBy(static row => row.LobbyNum),
        ];

    private void ReserveContentSlots(uGrid grid, LobbyType type)
    {
        var slots = contentSlots_[type] = [];
        while (
            slots.Count < contentTables_[type].Count
            && UIManager.CreateUIObject<uTownContentSlot>(grid.Transform, GetSlotType(type)) is { } slot
        )
            slots.Add(slot);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        CheckEventBtn();
        Refresh();
        if (mainContents_ != null) mainContents_.ShowEffects(SortingOrder);
        SetUIFrame();
        PurchaseCashShopItem.Regist(OnPurchase);
        Promotion.PlacementShow("EnterTotalmenu");
    }

    protected override void OnFrame()
    {
        if (fitted != body_.Rect.Rect.Width) Refresh();
    }

    private void Refresh()
    {
        Fit(fitted = body_.Rect.Rect.Width);
        foreach (var (grid, type) in Grids) RefreshContentSlots(grid, type);
    }

    private void SetUIFrame()
    {
        if (lobbyToggleBg_ != null) lobbyToggleBg_.OnToggle(TownWays.IsIn(eMainViewType.TownView));
    }

    private void RefreshContentSlots(uGrid grid, LobbyType type)
    {
        var rows = contentTables_[type];
        var slots = contentSlots_[type];
        bool hasLeader = type == LobbyType.DailyContents && slots.Count > 0;
        if (hasLeader)
        {
            slots[0].Transform.SetParent(leader_.Transform, keepWorldPlace: false);
            slots[0].Fill(leader_);
        }
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].SceneObject.SetActive(i < rows.Count);
            slots[i].Size = hasLeader && i == 0 ? leader_.Rect.Size : grid.CellSize;
            if (i < rows.Count) slots[i].Init(rows[i].Index, SortingOrder);
        }
        grid.repositionNow = true;
    }

    public override void OnHideUI()
    {
        PurchaseCashShopItem.UnRegist(OnPurchase);
        base.OnHideUI();
    }

    public override void OnDestroyUI()
    {
        PurchaseCashShopItem.UnRegist(OnPurchase);
        base.OnDestroyUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => UIManager.CloseUI(this);
    public void OnHome() => ContentHelper.OnHome();
    public void OnFriend() => ContentHelper.OnFriend();
    public void OnMailBox() => ContentHelper.OnMailBox();
    public void OnOption() => UIManager.OpenUI(eUIType.common_GameOption);
    public void OnAdventure() => ContentHelper.OnAdventure();
    public void OnLobbyChallenge() => ContentHelper.OnLobbyChallenge();
    public void OnLobbyCompetition() => ContentHelper.OnLobbyCompetition();

    public void OnChat()
    {
        OnClose();
        uUserBaseInfo.ToggleChat();
    }

    private void OnPurchase(IMessenger message)
    {
        if (message is PurchaseCashShopItem bought && CashShop.instance.IsAfterHourPackage(bought.cashShopTableIndex))
            CheckAfterHourPackage();
    }
}
