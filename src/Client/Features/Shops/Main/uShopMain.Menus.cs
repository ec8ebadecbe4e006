/*
 * Fills the menu at the left for the tab that is open, and acts on what the player picks there.
 * SetContent calls one of the Set...Info methods, which add the entries and select the one
 * remembered in openShopInfo_. A pick arrives in OnToggleMenu, where the index is read according
 * to the tab: a place in the cash shop's menu list, a gacha menu, or a place in
 * contentsShopMenuList_. The handlers write the choice back to openShopInfo_ before they start the
 * panel.
 */
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using CashShop = Qel.Logics.CashShop;
using ContentsShop = Qel.Logics.ContentsShop;

public partial class uShopMain
{
    public const int MissionPasses = 6, KnightPasses = 7, DailyPackages = 8; // sub-types of packages
    private const int TreasureSummonsText = 11000143;

    /// <summary>
    /// Turns a menu index of the Store tab back into a shop type. SetContentsShopInfo must fill it
    /// before OnToggleMenu can read it.
    /// </summary>
    private List<ShopType> contentsShopMenuList_ = [];

    public static bool IsHeroTreasureType(TreasureType type) =>
        type
            is TreasureType.Hero
                or TreasureType.SealHero
                or TreasureType.FirstHero
                or TreasureType.LegendHero
                or TreasureType.SelectHero
                or TreasureType.MythicHero;

    public static bool IsTreasureType(TreasureType type) => type.GivesAccessories() || type.GivesEquipment();

    public static eNotificationType GetNotifcationTypeOfSubType(int cashShopIndex) => CashShopTable.GetData(cashShopIndex).SubType switch
    {
        MissionPasses => eNotificationType.CashShop_MissionPass,
        KnightPasses => eNotificationType.CashShop_KnightPass,
        DailyPackages => eNotificationType.BoostPackage_ExistReward,
        _ => eNotificationType.None,
    };

    private void SetCashShopInfo()
    {
        // Entries keep their index in the full list even when some are skipped, because
        // SelectCashShopMenu looks them up by it. With entry 1 skipped, the menu has 0, 2, 3.
        foreach (var (i, menu) in CashShop.instance.GetCashShopMenuList().Index())
        {
            var type = menu.CashShopType;
            // The && binds first: after-hour packages are skipped in any case, others only when
            // they have a real type without products. An entry of type None stays.
            if (menu.SubType == CashShop.AfterHourPackages || type != CashShopType.None && !TableHelper.HasProductByCashShopType(type))
                continue;
            var entry = menu_.Add(i, menu.IsSpecialPackage ? uShop_Package_Popup.TitleOf(menu) : CashShop.GetShopName(type));
            entry.Dot.SetCheckData(
                menu.IsSpecialPackage ? GetNotifcationTypeOfSubType(menu.CashShopIndexList[0])
                : type == CashShopType.Package ? eNotificationType.CashShop_PackageDailyFree
                : eNotificationType.None
            );
            // A special package takes its sign, like its dot, from its first product, so its index
            // list must not be empty.
            if (menu.IsSpecialPackage) entry.Sign(CashShopTable.GetData(menu.CashShopIndexList[0]));
            else entry.SignOf(type);
        }
        // Packages open over a shelf, so they can't be where the player stays.
        if (CashShop.instance.GetCashShopMenuInfo(openShopInfo_.Menu) is not { IsSpecialPackage: false }) openShopInfo_.SetMenuIndex(0);
        menu_.Select(openShopInfo_.Menu);
    }

    private void SetGachaInfo()
    {
        menu_.Add((int)OpenGachaMenuType.Hero, Texts.Heroes.zorSystemString());
        menu_.Add((int)OpenGachaMenuType.Treasure, TreasureSummonsText.zorSystemString());
        menu_.Select((int)openShopInfo_.gachaMenuType);
    }

    private void SetContentsShopInfo()
    {
        contentsShopMenuList_ = ContentsShop.instance.GetShopTypes();
        foreach (var (i, type) in contentsShopMenuList_.Index()) menu_.Add(i, ContentsShop.GetShopName(type)).SignOf(type);
        // A remembered shop that isn't in the list gives -1, which Math.Max turns into the first
        // entry. Without any shop nothing is selected.
        if (contentsShopMenuList_.Count > 0) menu_.Select(Math.Max(0, contentsShopMenuList_.IndexOf(openShopInfo_.ContentsShopType)));
    }

    /// <summary>
    /// A banner may name just a menu, or a menu and a product. A negative menu ends it at once, and
    /// a product below 1 means that no detail popup is wanted.
    /// </summary>
    private void OnSelectBanner(SelectCashShopBanner message)
    {
        var (menu, product) = (message.index, message.cashShopIndex);
        if (menu < 0) return;
        menu_.Select(menu);
        if (product < 1) return;
        if (CashShopTable.table_.FindData(product) is null) QelDebug.Log($"cashShopTable is null! [ index : {product} ]");
        else UIManager.OpenUI(eUIType.lobby_PackageDetail_Popup, product);
    }

    private void OnToggleMenu(int index)
    {
        switch (openShopInfo_.TownContents)
        {
            case TownContents.Gacha: SelectGachaMenu((OpenGachaMenuType)index); break;
            case TownContents.CashShop: SelectCashShopMenu(index); break;
            case TownContents.Store:
                openShopInfo_.SetContentsShopType(contentsShopMenuList_[index]);
                // LoadContentsShop goes along as a callback; it requests the product list again
                // and ends in SetContent.
                contentsShopInfo_.Init(openShopInfo_.ContentsShopType, LoadContentsShop);
                break;
        }
    }

    private void SelectGachaMenu(OpenGachaMenuType menu)
    {
        var summons = DrawingManager.instance!;
        openShopInfo_.SetGachaMenuType(menu);
        // The selected kind must belong to the menu before the panel starts, so a kind from the
        // other menu is exchanged for a default one. A kind that already fits is kept.
        if (menu == OpenGachaMenuType.Treasure && !IsTreasureType(summons.SelectedTreasureType))
            summons.SelectDrawingType(TreasureType.SealAccessories);
        if (menu == OpenGachaMenuType.Hero && !IsHeroTreasureType(summons.SelectedTreasureType))
            summons.SelectDrawingType(TreasureType.Hero);
        menu_.Unfold((int)menu, gachaInfo_.KindsOf(menu));
        gachaInfo_.Init(menu);
    }

    private void SelectCashShopMenu(int index)
    {
        if (CashShop.instance.GetCashShopMenuInfo(index) is not { } menu)
            QelDebug.LogError($"cashShopMenuinfo is null! [ index : {index} ]");
        else if (menu.IsSpecialPackage)
        {
            UIManager.OpenUI(eUIType.lobby_ShopPackage_Popup, menu);
            // The popup lies over the shelf, so the menu goes back to it. Menu wasn't changed here
            // and still names a shelf, because SetCashShopInfo has ruled out packages.
            menu_.Select(openShopInfo_.Menu);
        }
        else
        {
            openShopInfo_.SetMenuIndex(index);
            cashShopInfo_.Init(menu.CashShopType);
        }
    }
}
