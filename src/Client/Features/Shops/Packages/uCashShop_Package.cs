/*
 * Shows packages of the wanted kinds as tabs beside a stage. OnOpenUI turns the Param into a
 * sorted list and a first index, and OnShowUI then fills the menu from both. A chosen tab travels
 * as a SelectPackageMenu broadcast, which OnSelect answers by marking the slot and putting the
 * group on the stage; its index counts in packageList_, so menu and list must keep the same order.
 * Hiding ends the listening and releases the stage.
 */
using System.Collections;
using Host;
using Qel.Objects;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>All packages of some kinds in one popup.</summary>
[Template("uis/kor/lobby/lobby_cashshop_packagepopup"), Window(eUIType.lobby_CashShop_PackagePopup)]
public class uCashShop_Package : UIBase, ILook
{
    public class Param : QelDataPool<Param>
    {
        public int menu = -1; // one bit for each ExhibitionValue
        public int showIndex = -1; // negative for the first of the kind that the type belongs to
        public PackageItemType packageItemType;
        public bool findShowIndex;

        protected override void OnReset() => (menu, showIndex, packageItemType, findShowIndex) = (-1, -1, default, false);
    }

    [Ui] private uPackage_menu menu_;
    [Ui] private PackageStage stage_;

    private List<PackageGroup> packageList_ = [];
    private int showIndex_;

    Box ILook.Look() => Popup(PopupSize.Full, Title(Texts.Packages), OnClose,
        Row(
                Column(Widget(out menu_).Grow(), Button(OnURLPercentRate, "Shop.rates").Neutral().Height(40)).Gap(12).Width(220),
                Widget(out stage_).Grow()
            )
            .Grow())
        .Height(PackageStage.PopupHeight);

    public override IEnumerator OnOpenUI(object? param)
    {
        // Without a Param a fresh one from the pool serves, whose menu of -1 has all bits set and
        // so asks for every kind.
        var wish = param as Param ?? Param.Pop();
        var shop = CashShop.instance;
        shop.InitPackageAdminTable();
        // A kind is taken if its bit is set: a menu of 5, binary 101, picks the kinds 0 and 2.
        // They come out in rising order, which the sum below relies on.
        var sections = Enumerable
            .Range(0, (int)ExhibitionValue.Max)
            .Where(kind => (wish.menu >> kind & 1) == 1)
            .Select(static kind => (ExhibitionValue)kind)
            .Where(kind => shop.GetPackages(kind) is not null)
            .Select(kind => (Kind: kind, Groups: shop.GetShownPackages(kind)))
            .ToList();
        packageList_ = [.. sections.SelectMany(static section => section.Groups).OrderBy(static group => group.PackageAdminTable.TabNum)];

        var last = wish.packageItemType switch
        {
            PackageItemType.EnergyPackage => ExhibitionValue.EnergyPackage,
            PackageItemType.DevelopPackage => ExhibitionValue.HeroDevelopPackage,
            _ => ExhibitionValue.Max,
        };
        int found = wish.findShowIndex ? packageList_.FindIndex(group => group.PackageItemType == wish.packageItemType) : -1;
        // A package found by type wins, then an index that was asked for. Otherwise the tabs of
        // all sections up to the last but one in range are added up: 3, 2 and 4 tabs give 3 + 2 =
        // 5, the first place of the third section.
        showIndex_ = found >= 0 ? found : wish.showIndex >= 0 ? wish.showIndex
            : sections.Where(section => section.Kind <= last).SkipLast(1).Sum(static section => section.Groups.Count);
        // The queries that read wish have been run into lists by now, so it can go back to the
        // pool.
        wish.PushSelf();
        yield break;
    }

    public override void OnShowUI()
    {
        // Comes before menu_.Show, so that a selection broadcast from there already finds its
        // listener.
        Listen<SelectPackageMenu>(OnSelect);
        base.OnShowUI();
        CashShop.instance.InitPackageTables();
        menu_.Show(packageList_, showIndex_);
        Qel.Logics.Promotion.PlacementShow("EnterPackage");
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        stage_.Release();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnURLPercentRate() => Qel.Helpers.ContentHelper.OnURLPercentRate();

    public void OnClose()
    {
        // Hands the previous selection back to the shop's menu before this popup closes.
        var message = SelectCashShopMenu.TempInstance;
        message.selectIndex = message.prevSelectIndex;
        message.BroadCast();
        UIManager.CloseUI(this);
    }

    private void OnSelect(SelectPackageMenu message)
    {
        // An index outside the list, negative ones included, gives null and leaves the stage as it
        // is.
        if (packageList_.ElementAtOrDefault(message.index_) is not { } group) return;
        menu_.Mark(message.index_);
        stage_.Show(group);
    }
}

public class uPackage_menu : ShopMenu<uPackage_menuSlot>
{
    public void Show(List<PackageGroup> packageList, int showIndex)
    {
        Begin(static index =>
        {
            SelectPackageMenu.TempInstance.index_ = index;
            SelectPackageMenu.TempInstance.BroadCast();
        });
        foreach (var (i, group) in packageList.Index())
        {
            var slot = Add(i, group.PackageAdminTable.TabName.zorLevelString());
            if (group.MainCashShopTable is { } product) slot.Sign(product);
            if (group.PackageItemType == PackageItemType.Flat_14Day) slot.Dot.SetCheckData(eNotificationType.BoostPackage_ExistReward);
        }
        // An index of 7 among 5 tabs becomes 4. The check for an empty list must stay, since
        // Math.Clamp throws when the upper bound is -1.
        if (packageList.Count > 0) Select(Math.Clamp(showIndex, 0, packageList.Count - 1));
    }
}

[Template("uis/kor/lobby/package_menuslot")]
public class uPackage_menuSlot : ShopMenuSlot;
