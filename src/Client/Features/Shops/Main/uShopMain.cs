/*
 * Runs the lobby's shop screen from the choice of a tab to the filled panel. OnOpenUI takes the
 * wished place, OnShowUI starts listening and selects the tab, and SelectContentsType requests the
 * data with SetContent as the callback. SetContent then shows the panel and fills the menu. All of
 * them share openShopInfo_, which says where the player is. The tab names, townContets_, tabSigns
 * and Panels are matched by position, so a new tab must go to the same place in each.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;
using ContentsShop = Qel.Logics.ContentsShop;

/// <summary>Every shop of the lobby: a tab for each kind, and its menus at the left.</summary>
[Template("uis/kor/lobby/lobby_cashshop"), Window(eUIType.lobby_CashShop, UILoadInfo.ParamFlag.main)]
public partial class uShopMain : UIBase, ILook
{
    /// <summary>
    /// The position in this array is the tab's index. Row is what IsOpenContents is asked about;
    /// Title and Help go to the top frame.
    /// </summary>
    private static readonly (TownContents Content, int Row, int Title, int Help)[] townContets_ =
    [
        (TownContents.CashShop, 1032, LevelTexts.CashShop, 0),
        (TownContents.Gacha, 1001, LevelTexts.Summon, 6000),
        (TownContents.Costume, 1036, 20002, 8100),
        (TownContents.Store, 1005, LevelTexts.CoinShop, 8090),
    ];

    private static readonly string[] tabSigns = ["gem_blue", "ticket", "hat", "medal"];

    [Ui] private List<Toggle> shopToggleList_;
    [Ui] private uShopMain_Menu menu_;
    [Ui] private uShopMain_CashShop cashShopInfo_;
    [Ui] private uShopMain_Gacha gachaInfo_;
    [Ui] private uShopMain_CostumeShop costumeShopInfo_;
    [Ui] private uShopMain_ContentsShop contentsShopInfo_;

    /// <summary>
    /// Used as it is when the screen is opened without an OpenShopInfo.
    /// </summary>
    private OpenShopInfo openShopInfo_ = AtCashShop();

    /// <summary>
    /// Gives -1 when the wished contents have no tab here. OnShowUI checks for that before it uses
    /// the index.
    /// </summary>
    private int CurrentTab => Array.FindIndex(townContets_, tab => tab.Content == openShopInfo_.TownContents);
    /// <summary>
    /// Indexed by CurrentTab, so the order has to be that of townContets_.
    /// </summary>
    private uFrameBase[] Panels => [cashShopInfo_, gachaInfo_, costumeShopInfo_, contentsShopInfo_];

    Box ILook.Look() => OpenPage(Row(Signed(Tabs(out shopToggleList_, OnToggleContentsType, ["cash", "summon", "costume", "store"]))),
        Row(
                Widget(out menu_),
                Layers(Widget(out cashShopInfo_), Widget(out gachaInfo_), Widget(out costumeShopInfo_), Widget(out contentsShopInfo_))
                    .Grow()
            )
            .Grow());

    /// <summary>Tabs with a drawing each, no wider than menu and counter, so that the shop behind them is seen.</summary>
    private Box Signed(Box tabs)
    {
        const float Size = 30, Aside = 10;
        // The toggles exist by now, because Look evaluates Tabs, with its out argument, before it
        // calls this method.
        foreach (var (tab, sign) in shopToggleList_.Zip(tabSigns))
        {
            // Moves the left edge of each text by the width of the sign, so that the two don't
            // overlap.
            foreach (var word in tab.GetComponentsInChildren<Text>(includeInactive: true)) word.Rect.OffsetMin += new Vector2(Size, 0);
            Looks.Icon(tab.SceneObject, "sign", Theme.Icon(sign)).SceneObject.Rect.Hold(Alignment.MiddleLeft, Aside, 0, Size, Size);
        }
        return tabs.Width(ShopMenu.Width + Theme.Gap + ShopLooks.CounterWidth);
    }

    /// <summary>Tells the scene which figure is to stand in the shop.</summary>
    public static void OnShopMainSpineModel(TownContents contents) => Announce(contents, CashShopType.None, TreasureType.None);

    /// <summary>
    /// A shelf means something at the cash shop only; for other contents None is sent in its place.
    /// </summary>
    public static void OnShopMainSpineModel(TownContents contents, CashShopType type) =>
        Announce(contents, contents == TownContents.CashShop ? type : CashShopType.None, TreasureType.None);

    public static void OnShopMainSpineModel(TownContents contents, TreasureType type) =>
        Announce(contents, CashShopType.None, contents == TownContents.Gacha ? type : TreasureType.None);

    public override IEnumerator OnOpenUI(object? param)
    {
        // The menu list has to stand before SetCashShopInfo reads it.
        CashShop.instance.InitCashShopMenuList();
        // The object is kept, not copied, so later moves of the player are written into the
        // caller's own.
        if (param is OpenShopInfo info) openShopInfo_ = info;
        yield break;
    }

    public override void OnShowUI()
    {
        Listen<ChangeShopMainContentsType>(OnChangeContentsType);
        Listen<SelectCashShopBanner>(OnSelectBanner);
        base.OnShowUI();
        HidePanels();
        var content = openShopInfo_.TownContents;
        if (CurrentTab < 0)
        {
            QelDebug.LogError($"해당 타입은 상점에 존재하지 않습니다! [ TownContents : {content} ]");
            // Leaves by a task, since the view is still being entered here.
            StartTask(LeaveSoon());
        }
        else if (IsOpenTab(CurrentTab)) SelectContentsType(CurrentTab);
        // The player has heard why this tab is closed, and may still go to the others.
        else shopToggleList_[CurrentTab].SetSilently(true);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        HidePanels();
        base.OnHideUI();
    }

    public override void OnDestroyUI()
    {
        foreach (var panel in Panels) panel.Clear();
    }

    public override void SetBaseUI()
    {
        // With CurrentTab at -1 this gives a tuple of zeros and no exception.
        var (_, _, title, help) = townContets_.ElementAtOrDefault(CurrentTab);
        uContentTopFrame.SetContent(title, SortingOrder, OnClose, help);
    }

    public void OnClose() => Qel.Scene.SceneManager.instance!.ChangePriviousView(null);

    public void OnToggleContentsType(int tab)
    {
        // A closed tab changes nothing in openShopInfo_, so CurrentTab still points to the tab
        // whose toggle is set again.
        if (IsOpenTab(tab)) SelectContentsType(tab);
        else shopToggleList_[CurrentTab].SetSilently(true);
    }

    private static OpenShopInfo AtCashShop()
    {
        var info = new OpenShopInfo();
        info.SetInfo(TownContents.CashShop, 0);
        return info;
    }

    private static bool IsOpenTab(int tab) => ContentHelper.IsOpenContents(townContets_[tab].Row, true);

    private static void Announce(TownContents contents, CashShopType shelf, TreasureType summon)
    {
        var message = SetShopMainSpineModel.TempInstance;
        (message.townContents, message.cashShopType, message.treasureType) = (contents, shelf, summon);
        message.BroadCast();
    }

    /// <summary>A view can't be left while it is still being entered.</summary>
    private IEnumerator LeaveSoon()
    {
        // The do loop waits one frame at least, even when nothing is blocked, and then for as long
        // as the block lasts.
        do yield return null;
        while (UIBlocking.IsBlock);
        OnClose();
    }

    private void OnChangeContentsType(ChangeShopMainContentsType message)
    {
        int tab = message.index;
        // The range is checked before IsOpenTab, which uses the index on the array. A message for
        // the tab that is already open is dropped together with its info.
        if (message.info is not { } wished || tab < 0 || tab >= townContets_.Length || !IsOpenTab(tab) || tab == CurrentTab) return;
        openShopInfo_ = wished;
        SelectContentsType(tab);
    }

    private void SelectContentsType(int tab)
    {
        var content = townContets_[tab].Content;
        shopToggleList_[tab].SetSilently(true);
        // The overload with the contents alone would put the shop type back to PVPShop and lose
        // the wished coin shop.
        if (content == TownContents.Store) openShopInfo_.SetInfo(content, openShopInfo_.ContentsShopType);
        else openShopInfo_.SetInfo(content);
        // The old panel goes before the request, so it isn't shown under the new tab while the
        // answer is awaited.
        HidePanels();
        if (content == TownContents.Gacha)
        {
            DrawingManager.instance!.IntializeSelectedBanner(TreasureType.None);
            DrawingManager.RequestDrawingReady(SetContent);
        }
        else if (content == TownContents.Store) LoadContentsShop();
        else
        {
            // The table is prepared before the request whose answer leads to SetContent.
            CashShop.instance.InitCashShopTable();
            CashShop.StartCoroutine(CashShop.instance.RequsetShopProductList(SetContent));
        }
    }

    private void LoadContentsShop() => ContentsShop.instance.RequsetContentsShopProductList(SetContent);

    private void HidePanels()
    {
        menu_.Begin(OnToggleMenu);
        foreach (var panel in Panels) panel.Hide();
    }

    /// <summary>The tab's data has come.</summary>
    private void SetContent()
    {
        // The answer can come after the screen was hidden or destroyed. It is dropped then, and
        // Callback stays unused.
        if (this == null || !GetActive()) return;
        SetBaseUI();
        HidePanels();
        Panels[CurrentTab].Show();
        var content = openShopInfo_.TownContents;
        // The costume tab has no entries for the menu.
        menu_.SceneObject.SetActive(content != TownContents.Costume);
        if (content == TownContents.CashShop) SetCashShopInfo();
        else if (content == TownContents.Gacha) SetGachaInfo();
        else
        {
            if (content == TownContents.Store) SetContentsShopInfo();
            OnShopMainSpineModel(content);
        }
        var callback = openShopInfo_.Callback;
        // Cleared before the call, so a callback that leads back to SetContent doesn't run a
        // second time.
        openShopInfo_.SetEmptyCallback();
        callback?.Invoke();
    }
}

public class uShopMain_Menu : ShopMenu<uShopMain_MenuSlot>;

[Template("uis/kor/lobby/shopmain_menuslot")]
public class uShopMain_MenuSlot : ShopMenuSlot;
