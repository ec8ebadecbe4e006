using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>The ways from an item to the places where it can be had.</summary>
public static class ItemWays
{
    private const int NotOpenText = 20000152;

    // Rows of the town's contents that stand for crafts.
    private const int EssenceMix = 1050, CrystalMix = 1051, EquipmentCombine = 1052, StoneMix = 1053, ParcelCraft = 1054;

    /// <summary>Where an item is found; places that the player can enter come first.</summary>
    public static List<TownContentsTable> Of(ItemTable item) =>
        [.. item.GetLocationLink.Where(static link => link > 0).Select(TownContentsTable.table_.FindData).OfType<TownContentsTable>()
            .OrderBy(static place => !IsOpen(place))];

    /// <summary>What can be won at a place: of each kind the rarest.</summary>
    /// <param name="place">A row of the table of town contents.</param>
    public static IEnumerable<ItemTable> FoundAt(int place) =>
        ItemTable.table_.Values.Where(item => item.GetLocationLink.Contains(place))
            .GroupBy(static item => item.Icon.Split('_')[0])
            .Select(static kind => kind.MaxBy(static item => item.ItemStar)!);

    public static void Go(TownContentsTable place, ItemTable item)
    {
        if (uUserBaseInfo.IsGathering) Dialog.Note(Texts.PartyIsGathered);
        else if (!place.OpenFlag) Dialog.Note(NotOpenText);
        else if (place.Index == EssenceMix) OpenEssenceMix(item);
        else if (place.Index == CrystalMix) OpenCrystalCraft(ItemHelper.IsGoldCrystalMaterialItem(item.Index));
        else if (place.Index == EquipmentCombine) EquipmentWindows.OpenCombine(CombineType.EquipStar);
        else if (place.Index == StoneMix) UIManager.OpenUI(eUIType.lobby_InventoryTranscend, item.eSubType);
        else if (place.Index == ParcelCraft) OpenCostumeCraft(compose: item.eSubType is ItemSubType.UseHeroSkin or ItemSubType.HeroSkin);
        else if (place.eTownContents != TownContents.None)
        {
            Notification.instance.SetOpenTownContentsNoti(place.eTownContents, false);
            if (place.eTownContents == TownContents.Store && ShopOf(item) is { } shop) ContentHelper.OpenContentsShop(shop);
            else ContentHelper.OpenContens(place.eTownContents, null);
        }
    }

    public static void OpenCrystalCraft(bool compose) => UIManager.OpenUI<uCrystal_Craft>(eUIType.lobby_Crystal_Craft, craft =>
    {
        if (craft != null) craft.Init(compose ? uCrystal_Craft.WorkType.Compose : uCrystal_Craft.WorkType.Decompose);
    });

    public static void OpenEssenceCraft(bool compose, int essence) => UIManager.OpenUI<uEssence_Craft>(eUIType.lobby_Essence_Craft, craft =>
    {
        if (craft != null) craft.Init(compose ? uEssence_Craft.WorkType.Compose : uEssence_Craft.WorkType.Decompose, essence);
    });

    public static void OpenCostumeCraft(bool compose) => UIManager.OpenUI<uCostume_Craft>(eUIType.lobby_Costume_Craft, craft =>
    {
        if (craft != null) craft.Init(compose ? uCostume_Craft.WorkType.Compose : uCostume_Craft.WorkType.DeCompose);
    });

    /// <summary>Opens the mix with the essence that becomes the wanted one: the next smaller, for the smallest the next larger.</summary>
    private static void OpenEssenceMix(ItemTable wanted)
    {
        var smaller = CraftRules.Essence(wanted.TypeValue, wanted.ItemStar - 1);
        if ((smaller ?? CraftRules.Essence(wanted.TypeValue, wanted.ItemStar + 1)) is { } source)
            OpenEssenceCraft(compose: smaller is not null, source.Index);
    }

    /// <summary>The shop that sells an item now.</summary>
    private static ShopType? ShopOf(ItemTable item) =>
        ContentsShop
            .instance.GetShopTypes()
            .Cast<ShopType?>()
            .FirstOrDefault(shop =>
                ContentsShop.instance.GetCurrentShopItemList(shop!.Value)?.Exists(goods => goods.ItemIndex == item.Index) == true
            );

    private static bool IsOpen(TownContentsTable place) =>
        ContentHelper.IsOpenContents(place, false) && ContentHelper.CheckContentsEntrance(place.NeedDungeon, false);
}
