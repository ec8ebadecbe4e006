/*
 * Shows in a popup what a box or a step of a package holds. Open fills a pooled Param and hands it
 * to UIManager, and OnOpenUI draws from it. ThingsIn turns either kind of source into one list of
 * items and heroes. Up to four things stand on a table as uPackageItem_Goods; more go to
 * uPackageItem_InfoSlot, which shows each in a PackageThing on a scrolling shelf. The Param goes
 * back to its pool at the end of OnOpenUI, so nothing may hold on to it.
 */
using System.Collections;
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>What is in a box or in a step of a package.</summary>
[Template("uis/kor/lobby/package_info_popup"), Window(eUIType.lobby_PackageItemInfoPopup)]
public partial class uPackageItem_InfoPopup : UIBase, ILook
{
    public class Param : QelDataPool<Param>
    {
        public enum TableType { ItemTable, PackageTable }

        /// <param name="isShowMinMax">Adds in what numbers the things of a box may come.</param>
        public record struct TableInfo(TableType tableType, int index, bool isShowMinMax = false);

        /// <summary>
        /// An index of -1 stands for nothing chosen; OnReset restores it.
        /// </summary>
        public TableInfo tableInfo = new(TableType.ItemTable, -1);

        /// <summary>The steps of a combo.</summary>
        public readonly List<TableInfo> tableInfoes = [];
        public string folder = "", name = "";
        public bool isCombo, showTip, showNotice;

        protected override void OnReset()
        {
            tableInfo = new(TableType.ItemTable, -1);
            isCombo = false;
            showTip = false;
            showNotice = false;
            // The list is emptied, not replaced, so those who fill a Param can simply add to it.
            tableInfoes.Clear();
        }
    }

    internal const int OneOfText = 1050122;
    private const int SomeOfText = 1050114, NoticeText = 1050037;

    private const int MostOnTable = 4;
    private const float SceneHeight = 416, BoxWidth = 330, LargestThing = 220, AboveThings = 104, TableHeight = 92;

    [Ui] private QelText name_, tip_, warning_;
    [Ui] private Showcase stage_;
    [Ui] private Image icon_, place_, stall_;
    [Ui] private SceneObject tipObj_, shelf_, table_;
    [Ui] private Transform goods_;
    [Ui] private uPackageItem_InfoSlot infoSlot_;

    private readonly List<uPackageItem_Goods> things_ = [];

    Box ILook.Look() => Popup(PopupSize.Full, Title(out name_), OnClose,
        Row(
                Showcase.Build(out stage_, out icon_, out place_).Width(BoxWidth),
                Layers(
                        Column(Scroll(Widget(out infoSlot_))).Padded(14).As(out shelf_),
                        Place(ShopLooks.Table(out goods_, LargestThing, above: AboveThings, front: TableHeight).Inside())
                            .Clipped()
                            .As(out table_)
                    )
                    .On("inset")
                    .Before(out stall_)
                    .Over(Row(Heading(out tip_)).On("tooltip").Pad(28, 8).Hug().As(out tipObj_), Alignment.UpperCenter, inset: 10)
                    .Grow()
            )
            .Loose()
            .Height(SceneHeight),
        Label(out warning_).Center());

    /// <summary>
    /// The folder and name are always set here, while the notice and the combo's fields keep the
    /// state of a reset Param.
    /// </summary>
    public static void Open(Param.TableInfo about, string folder, string name = "", bool showTip = false)
    {
        var param = Param.Pop();
        param.tableInfo = about;
        param.folder = folder;
        param.name = name;
        param.showTip = showTip;
        UIManager.OpenUI(eUIType.lobby_PackageItemInfoPopup, param);
    }

    /// <summary>The item's own picture, or else a parcel.</summary>
    public static void ShowPicture(Qel.Icon? icons, int item, Image picture)
    {
        // An unknown item gives null, and then the folder and the icon each fall back to the
        // parcel's.
        var row = ItemTable.table_.FindData(item);
        icons?.GetIcon(row?.IconFolder ?? "cashshop", row?.Icon ?? "gift_package", picture);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // Any other parameter, null included, leaves the window as it was.
        if (param is not Param about) yield break;
        var info = about.tableInfo;
        // Null for a step of a package, which decides the name, the number of draws and the
        // picture below.
        var item = info.tableType == Param.TableType.ItemTable ? ItemTable.GetData(info.index) : null;
        // Only a box of the Package kind may give several things at once, by the Count of its
        // random box row. All else counts as one draw, and the tip then takes the text without a
        // number.
        int draws = item?.eSubType == ItemSubType.Package ? RandomBoxTable.GetData(item.TypeValue).Count : 1;
        // A step has no name in its own row here, so it shows the one that the caller passed to
        // Open.
        name_.text = item?.ItemName.zorLevelString() ?? about.name;
        tip_.text = draws == 1 ? OneOfText.zorSystemString() : string.Format(SomeOfText.zorSystemString(), draws);
        tipObj_.SetActive(about.showTip);
        warning_.text = about.showNotice ? NoticeText.zorSystemString() : "";
        var things = uPackageItem_InfoSlot.ThingsIn(info);
        // Four things still fit on the table, a fifth moves all of them to the shelf. One of the
        // two places is active, never both.
        bool hasTable = things.Count <= MostOnTable;
        table_.SetActive(hasTable);
        shelf_.SetActive(!hasTable);
        if (hasTable)
            things_.Show(goods_, things, static (one, thing, _) =>
            {
                one.Show(thing.Item, thing.Hero, thing.Count, thing.Amount);
                // Applied after each Show, since tiles start with the wide anchors meant for
                // heaps.
                one.StandApart();
            });
        else infoSlot_.Init(info.index, info);
        Looks.ShowPlace(stall_, "meadow_bottle", Looks.Undimmed, hasTable ? PictureKinds.LandmarkOverCards : PictureKinds.BlurredLandmark);
        Looks.ShowPlace(place_, "meadow_lanterns", Looks.Undimmed, PictureKinds.BlurredLandmark);
        // An item whose icon starts with chest_ is staged as an offer. A step has no item, so the
        // comparison with true fails and it takes the other branch.
        if (item?.Icon.StartsWith("chest_", StringComparison.Ordinal) == true)
            stage_.ShowOffer(OfferLooks.Of(item.Icon, "meadow_bottle"));
        else
        {
            // A step is pictured by its first reward, a box by itself.
            ShowPicture(Icon, item?.Index ?? PackageTable.GetData(info.index).RewardID01, icon_);
            // Heroes carry item 0 in the list and are left out here, as the stage is given items
            // only.
            stage_.Show(Staging.Top, Showcase.Royal, [.. things.Select(static thing => thing.Item).Where(static thing => thing > 0)]);
        }
        // Comes last because the Param is read up to here; once pushed, it may be handed out again
        // with other values.
        if (about.IsUsing) about.PushSelf();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}

/// <summary>A framed cell for each thing.</summary>
public class uPackageItem_InfoSlot : QelUIScenelet, ILook
{
    [Ui] private Transform things_;

    private readonly List<PackageThing> lines_ = [];

    Box ILook.Look() => Column(Tiles(PackageThing.Wide, PackageThing.High).Center().As(out things_));

    /// <summary>What a box or a step holds, each thing with its number in words where that is known.</summary>
    public static List<(int Item, int Hero, int Count, string Amount)> ThingsIn(uPackageItem_InfoPopup.Param.TableInfo info) =>
        info.tableType == uPackageItem_InfoPopup.Param.TableType.PackageTable
            ? [.. ShopRules.GoodsOf(PackageTable.GetData(info.index)).Select(static goods => (goods.Item, 0, goods.Count,
                ItemHelper.IsResourceItem(goods.Item) ? Utill.GetNumericString(goods.Count) : ShopLooks.Times(goods.Count)))]
            : [
                .. ThingsOfBox(ItemTable.GetData(info.index), info.isShowMinMax).Select(static thing => (thing.Item, 0, 1, thing.Amount)),
                .. ItemHelper
                    .GetRandomBoxRewards(ItemTable.GetData(info.index), TableType.UnitTable)
                    .Select(static hero => (0, hero, 1, "")),
            ];

    public void Init(int index, uPackageItem_InfoPopup.Param.TableInfo info)
    {
        // An index of 0 or less hides the whole slot and leaves the old cells untouched.
        SceneObject.SetActive(index > 0);
        if (index <= 0) return;
        lines_.Show(things_, ThingsIn(info), static (line, thing, _) =>
        {
            // Hero has to be tested first, because a hero's entry has 0 as its item.
            if (thing.Hero > 0) line.ShowHero(thing.Hero);
            else line.Show(thing.Item, thing.Amount);
        });
    }

    private static IEnumerable<(int Item, string Amount)> ThingsOfBox(ItemTable box, bool withRange)
    {
        // A box without group rows gives an empty list, so its things are still listed, only
        // without ranges.
        var rows = ItemHelper.GetRandomBoxGroupTables(RandomBoxTable.GetData(box.TypeValue).GroupID, false) ?? [];
        // The range runs from the Min of the item's first row to the Min of its last, so the order
        // of the rows decides it: 10 and 50 give "10 ~ 50". An item with a single row, or with
        // equal ends, gets an empty text.
        return ItemHelper.GetRandomBoxRewards(box, TableType.ItemTable).Select(item => (item,
            withRange && rows.FindAll(row => row.TableIndex == item) is [var first, .., var last] && first.Min != last.Min
                ? $"{Utill.GetNumericString(first.Min)} ~ {Utill.GetNumericString(last.Min)}" : ""));
    }
}

/// <summary>
/// A cell for an item or a hero. Cells are filled again with other things, so both ways of showing
/// set the picture, the ground, the name and the amount.
/// </summary>
public class PackageThing : QelUIScenelet, ILook
{
    public const float Wide = 122, High = 138;

    [Ui] private Image picture_, niche_;
    [Ui] private QelText name_, amount_;

    Box ILook.Look() =>
        Plate(
                Layers(Place(ShopLooks.Rays(230, 0.4f), Picture(out picture_).Inside(8, 8, 8, 8)))
                    .On("well")
                    .As(out niche_)
                    .As(out RectMask _)
                    .Grow(),
                Value(out amount_).Tint(Theme.Gold).Center().Height(22),
                Value(out name_).Center().Height(46)
            )
            .Pad(6, 8)
            .Flush();

    public void Show(int item, string amount)
    {
        var row = ItemTable.GetData(item);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, picture_);
        // The ground tells the item's worth; ShowHero puts the plain one back.
        Looks.Panel(niche_.SceneObject, "worth-" + uItemCard.GroundOf(row)).Color = Color.White;
        (name_.text, amount_.text) = (row.ItemName.zorLevelString(), amount);
    }

    public void ShowHero(int unit)
    {
        var row = UnitTable.GetData(unit);
        // The small icon hangs on the skin, not on the unit: the unit's row names the skin, whose
        // row has the icon.
        QelIcon?.GetIcon(HeroConst.HeroSmallIconFolder, UnitSkinTable.GetData(row.Skin).Icon.ToString(), picture_);
        Looks.Panel(niche_.SceneObject, "well");
        (name_.text, amount_.text) = (row.Name.zorLevelString(), "");
    }
}
