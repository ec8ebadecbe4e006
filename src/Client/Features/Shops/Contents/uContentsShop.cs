using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using ContentsShop = Qel.Logics.ContentsShop;

/// <summary>The content shops as a screen of their own. Nothing leads here at present.</summary>
[Template("uis/kor/lobby/content_shop"), Window(eUIType.lobby_ContentsShop, UILoadInfo.ParamFlag.main)]
public class uContentsShop : ShopScreen, ILook
{
    private const int HelpPage = 8090;

    [Ui] private uContentsShopMenus menuToggles_;
    [Ui] private ContentsShelf shelf_;
    [Ui] private Image keeper_, place_;
    [Ui] private SceneObject guildOperationShopBtn_;

    private List<ShopType> menuCheckList_ = [];
    private ShopType selected_ = ShopType.PVPShop;

    private const float KeeperWidth = 300, KeeperHeight = 476, StageLight = 1.36f, LinkHeight = 50;

    /// <summary>The stall stands at the keeper's own place, and he beside it.</summary>
    Box ILook.Look()
    {
        place_ = Box.Backdrop("place").AddComponent<CoverImage>();
        var keeper = Place(
            ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -4, 240, 50),
            Picture(out keeper_).At(Alignment.LowerCenter, 0, -10, KeeperHeight * 704 / 640, KeeperHeight)
        );
        return OpenPage(
            Row(
                    Widget(out menuToggles_),
                    Widget(out shelf_).Grow().InLightTheme(),
                    Column(
                            keeper.Grow(),
                            Button(OnGuildOperateShop).Neutral().As(out guildOperationShopBtn_),
                            Offer(Picture("book", 32), OnDrawing, "uShopMain.summon").Height(LinkHeight),
                            Offer(Picture("gem", 32), OnShop, "uShopMain.cash").Height(LinkHeight)
                        )
                        .Width(KeeperWidth)
                )
                .Grow()
        );
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is ShopType type) selected_ = type;
        yield break;
    }

    public override void OnShowUI()
    {
        Listen<SelectContentsShopMenu>(OnSelectMenu);
        base.OnShowUI();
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

    protected override void MakeMenus()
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
        var keeper = EventScenes.KeeperOf(selected_);
        keeper_.ShowPicture(PictureKinds.WholePresenter.Of(keeper.Pose, keeper.Model));
        Looks.ShowPlace(place_, keeper.Place, StageLight, PictureKinds.LandmarkScreen);
        shelf_.Init(selected_, () => ContentsShop.instance.RequsetContentsShopProductList(MakeMenus));
        guildOperationShopBtn_.SetActive(selected_ == ShopType.GuildShop);
        if (selected_ == ShopType.GuildShop) uUserBaseInfo.Change(ContentsShelf.TopBarOf(selected_) | uUserBaseInfo.eInfoType.GuildWarCoin);
    }
}

public class uContentsShopMenus : ShopMenu<uContentsShopMenu>;

[Template("uis/kor/lobby/contentsshopmenu")]
public class uContentsShopMenu : ShopMenuSlot;
