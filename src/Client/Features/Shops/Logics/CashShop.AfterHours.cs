using Qel.Shared;

namespace Qel.Logics;

/// <summary>Offers that run for some hours after a victory.</summary>
public partial class CashShop
{
    private const string UnShowPackagePopupKey_ = "UnShowPackagePopup";

    public static bool IsOnBattleEntry => Scene.SceneManager.instance is var scenes && scenes != null && scenes.currentScene != null
        && scenes.currentScene.currentView == eMainViewType.BattleEntryView;

    /// <summary>Whether the offer may pop up by itself before a battle.</summary>
    public bool GetUnShowAfterHourPackagePopup() => QelPlayerPrefs.GetInt(UnShowPackagePopupKey_, 1) != 0;

    public void SetUnShowAfterHourPackagePopup(bool popsUp) => QelPlayerPrefs.SetInt(UnShowPackagePopupKey_, popsUp ? 1 : 0);
    public void DeleteUnShowAfterHourPackagePopupKey() => QelPlayerPrefs.DeleteKey(UnShowPackagePopupKey_);

    public bool IsAfterHourPackage(int cashShopIndex) =>
        CashShopTable.table_.FindData(cashShopIndex) is { Index: >= 1 } row && ShopRules.OfferHours(row) > 0;

    public bool IsRunning(CashShopTable offer) =>
        !WaitsForDungeon(offer) && IsPossibleBuy(offer.Index) && GetPeroid(offer.Index) > TimeSpan.Zero;

    public static bool WaitsForDungeon(CashShopTable offer) =>
        offer.eBuyCondition == BuyCondition.DungeonClear && Dungeon.instance.GetDungeonRecord(offer.ConditionValue) is null;

    public bool CheckConditionAfterHourPackagePopup() => CheckConditionAfterHourPackagePopup(AfterHourMenu());
    public bool CheckConditionAfterHourPackagePopup(CashShopMenuInfo? menu) => OffersOf(menu).Any(IsRunning);

    public void ShowAfterHourPackagePopup()
    {
        if (AfterHourMenu() is not { } menu || IsOnBattleEntry && !GetUnShowAfterHourPackagePopup()) return;
        RequestCashShopStatList(() =>
        {
            if (CheckConditionAfterHourPackagePopup(menu))
                StartCoroutine(RequsetShopProductList(() => Events.Shop.VictoryOffersReady.Tell(menu)));
        });
    }

    /// <summary>Before a victory is recorded: a new offer may pop up, though the player has declined an earlier one.</summary>
    public void CheckConditionDungeon(int dungeonIndex)
    {
        if (OffersOf(AfterHourMenu()).Any(offer => offer.ConditionValue == dungeonIndex && WaitsForDungeon(offer)))
            SetUnShowAfterHourPackagePopup(true);
    }

    private IEnumerable<CashShopTable> OffersOf(CashShopMenuInfo? menu) =>
        (menu?.PackageAdminIndexList ?? [])
            .Select(static tab => PackageAdminTable.GetData(tab).CashShopIndex01)
            .Where(IsAfterHourPackage)
            .Select(static index => CashShopTable.GetData(index));

    /// <summary>The menu of the offers for some hours; none while no such package is on sale.</summary>
    private CashShopMenuInfo? AfterHourMenu()
    {
        var menu = GetCashShopMenuInfoOfSubType(AfterHourPackages);
        if (menu is null) QelDebug.Log($"cashShopMenuinfo is null! [ subType : {AfterHourPackages} ]");
        return menu;
    }
}
