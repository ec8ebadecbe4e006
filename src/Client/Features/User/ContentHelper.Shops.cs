using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Helpers;

/// <summary>The shop: one screen with a tab for the cash shop, for summons and for the shops of the contents.</summary>
public static partial class ContentHelper
{
    private const int CashShopTab = 0, SummonTab = 1, ContentsShopTab = 3;

    public static bool OnGachaShop() => IsOpen(1001) && OpenShop(SummonTab, static info => info.SetInfo(TownContents.Gacha,
        uShopMain.IsTreasureType(DrawingManager.instance!.SelectedTreasureType)
            ? uShopMain.OpenGachaMenuType.Treasure
            : uShopMain.OpenGachaMenuType.Hero));

    public static bool OnContentsShop() =>
        IsOpen(1005) && OpenShop(ContentsShopTab, static info => info.SetInfo(TownContents.Store, ShopType.PVPShop));

    public static bool OnCashShop() => OnCashShop(0);

    /// <summary>A shelf of it, also from within the shop.</summary>
    public static bool OnCashShop(int shelf)
    {
        bool isInShop = CurrentView == eMainViewType.GachaView;
        if (!IsOpen(1032) || !OpenShop(CashShopTab, info => info.SetInfo(TownContents.CashShop, shelf))) return false;
        if (isInShop) SelectShelf(shelf, product: -1);
        return true;
    }

    /// <summary>The shelf that sells energy, gold and rubies.</summary>
    public static bool OnSupplies()
    {
        var shop = Logics.CashShop.instance;
        shop.InitCashShopMenuList();
        return OnCashShop(shop.GetCashShopMenuInfoIndex(CashShopType.DiaGoods));
    }

    public static bool OpenFriendShop() => OpenContentsShop(ShopType.FriendShop);
    public static bool OpenContentsShop(ShopType type) => EnterShop(info => info.SetInfo(TownContents.Store, type));

    public static bool OnCostumeShop()
    {
        if (!IsOpen(1036)) return false;
        Logics.CashShop.StartCoroutine(Logics.CashShop.instance.RequsetShopProductList(static () =>
        {
            CloseNavigator();
            ChangeView(eMainViewType.CostumeShopView);
        }));
        return true;
    }

    private static bool OpenShop(int tab, Action<uShopMain.OpenShopInfo> setInfo)
    {
        CloseNavigator();
        if (CurrentView != eMainViewType.GachaView) return EnterShop(setInfo);
        CloseWindows();
        var message = ChangeShopMainContentsType.TempInstance;
        (message.index, message.info) = (tab, new());
        setInfo(message.info);
        message.BroadCast();
        return true;
    }

    private static bool EnterShop(Action<uShopMain.OpenShopInfo> setInfo)
    {
        var info = new uShopMain.OpenShopInfo();
        setInfo(info);
        if (CurrentView != eMainViewType.GachaView) return Enter(eMainViewType.GachaView, info);
        // An open shop begins anew with what is asked for.
        Scenes.currentScene!.ChangeView(CurrentView, isBack: true, isSameView: true, info);
        return true;
    }

    /// <summary>The package that a banner has asked for: in its own menu, or among the products of its kind.</summary>
    public static bool OnPackagePopup()
    {
        int wanted = Logics.Banner.instance.GetParams().ContentValue;
        if (PackageAdminTable.table_.FindData(wanted) is not { } package)
        {
            QelDebug.LogError($"PackageAdminTable is null! [ index : {wanted} ]");
            return false;
        }
        return EnterShop(info => info.SetInfo(TownContents.CashShop, () => SelectPackage(package)));
    }

    /// <summary>While the shop is shown.</summary>
    public static void SelectPackage(PackageAdminTable package)
    {
        var shop = Logics.CashShop.instance;
        int menu = shop.GetCashShopMenuInfoIndex(package.Index), product = -1;
        if (menu < 0)
        {
            QelDebug.Log($"CashShopMenuInfo index is not exist! [ packageAdminTable index : {package.Index} ]");
            if (CashShopTable.table_.FindData(package.CashShopIndex01) is not { Index: >= 1 } row)
            {
                QelDebug.LogError($"CashShopTable is null! [ index : {package.CashShopIndex01} ]");
                return;
            }
            menu = shop.GetCashShopMenuInfoIndex(row.eCashShopType, false);
            product = row.Index;
        }
        SelectShelf(menu, product);
    }

    private static void SelectShelf(int menu, int product)
    {
        (SelectCashShopBanner.TempInstance.index, SelectCashShopBanner.TempInstance.cashShopIndex) = (menu, product);
        SelectCashShopBanner.TempInstance.BroadCast();
    }
}
