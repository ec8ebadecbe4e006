using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using ContentsShop = Qel.Logics.ContentsShop;

/// <summary>The content shops as a screen of their own. Nothing leads here at present.</summary>
[Template("uis/kor/lobby/content_shop")]
public class uContentsShop : UIBase, ILook
{
    private const int HelpPage = 8090;

    [Ui] private uContentsShopMenus menuToggles_;
    [Ui] private ContentsShelf shelf_;
    [Ui] private FestivalFigure keeper_;
    [Ui] private SceneObject guildOperationShopBtn_;

    private List<ShopType> menuCheckList_ = [];
    private ShopType selected_ = ShopType.PVPShop;
    private uUserBaseInfo.eInfoType? resourcesFlag_;

    Box ILook.Look() => Page(
        Row(
                Widget(out menuToggles_),
                Widget(out shelf_).Grow(),
                Column(
                        Widget(out keeper_).Grow(),
                        Button(OnGuildOperateShop).Neutral().As(out guildOperationShopBtn_),
                        Button(OnDrawing, "uShopMain.summon").WithIcon("book").Neutral(),
                        Button(OnShop, "uShopMain.cash").WithIcon("gem").Neutral()
                    )
                    .Width(FestivalHost.Width)
            )
            .Grow()
    ).PageAmid("meadow_harbour");

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is ShopType type) selected_ = type;
        yield break;
    }

    public override void OnShowUI()
    {
        resourcesFlag_ = ShopLooks.TopBar;
        Listen<SelectContentsShopMenu>(OnSelectMenu);
        base.OnShowUI();
        MakeMenus();
        ContentHelper.ShowNotice_GuestAccount();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        if (resourcesFlag_ is { } before) uUserBaseInfo.Change(before);
        base.OnHideUI();
    }

    public override void SetBaseUI() =>
        uContentTopFrame.SetContent(
            LevelTexts.CoinShop,
            SortingOrder,
            static () => Qel.Scene.SceneManager.instance!.ChangePriviousView(null),
            HelpPage
        );
    public void OnDrawing() => ContentHelper.OnGachaShop();
    public void OnGuildOperateShop() => Dialog.Note(Texts.NotWrittenYet);

    public void OnShop()
    {
        if (ContentHelper.CheckContentState(TownContents.CashShop) != eContentState.NotOpen) ContentHelper.OnCashShop();
        else ContentHelper.ShowClosedByServer();
    }

    private void MakeMenus()
    {
        menuCheckList_ = ContentsShop.instance.GetShopTypes();
        menuToggles_.Begin(static index =>
        {
            SelectContentsShopMenu.TempInstance.selectIndex = index;
            SelectContentsShopMenu.TempInstance.BroadCast();
        });
        foreach (var (i, type) in menuCheckList_.Index()) menuToggles_.Add(i, ContentsShop.GetShopName(type)).SignOf(type);
        menuToggles_.Select(Math.Max(0, menuCheckList_.IndexOf(menuCheckList_.Contains(selected_) ? selected_ : ShopType.PVPShop)));
    }

    private void OnSelectMenu(SelectContentsShopMenu message)
    {
        if (message.selectIndex >= menuCheckList_.Count) return;
        menuToggles_.Mark(message.selectIndex);
        selected_ = menuCheckList_[message.selectIndex];
        keeper_.Show(EventScenes.KeeperOf(selected_));
        shelf_.Init(selected_, () => ContentsShop.instance.RequsetContentsShopProductList(MakeMenus));
        guildOperationShopBtn_.SetActive(selected_ == ShopType.GuildShop);
        if (selected_ == ShopType.GuildShop) uUserBaseInfo.Change(ContentsShelf.TopBarOf(selected_) | uUserBaseInfo.eInfoType.GuildWarCoin);
    }
}

public class uContentsShopMenus : ShopMenu<uContentsShopMenu>;

[Template("uis/kor/lobby/contentsshopmenu")]
public class uContentsShopMenu : ShopMenuSlot;
