using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Helpers;

/// <summary>What it takes to make essences and crystals that are lacking.</summary>
public static partial class ItemHelper
{
    /// <summary>What one craft yields; empty, with the reason in the log, if a row is missing.</summary>
    public static ItemInfo GetEssenceComposeResult(CombineType composeType, int itemType, int itemLevel)
    {
        string asked = $"(CombineType: {composeType}, TypeValue: {itemType}, Tier1: {itemLevel})";
        if (CraftRules.EssenceRecipe(composeType, itemType, itemLevel) is not { } recipe)
            return Fail($"Cannot find <color=orange>CombineTable</color> data match condition {asked}");
        if (recipe.Reward1 < 0) return Fail($"There's no essence compose reward1 key: <color=orange>CombineTable</color> {asked}");
        if (RandomBoxTable.table_.FindData(recipe.Reward1) is not { } box) return Lacks(nameof(RandomBoxTable), recipe.Reward1);
        if (GetRandomBoxGroupTables(box.GroupID, false) is not [var first, ..]) return Lacks(nameof(RandomBoxGroupTable), box.GroupID);
        return ItemTable.table_.FindData(first.TableIndex) is { } made ? new(made, first.Min) : Lacks(nameof(ItemTable), first.TableIndex);

        static ItemInfo Lacks(string table, int key) => Fail($"There's no data in <color=orange>{table}</color>. (Key: {key})");

        static ItemInfo Fail(string reason)
        {
            QelDebug.LogError(reason);
            return default;
        }
    }

    /// <summary>How many must be composed at each level, from the top down, until the player owns <paramref name="makeCount"/>.</summary>
    public static bool GetEssenceComposeMaterials(
        int itemType,
        int itemLevel,
        int makeCount,
        out List<ItemInfo> listMakeEssence,
        out int needGold
    )
    {
        (listMakeEssence, needGold) = ([], 0);
        if (
            CraftRules.PlanEssences(itemType, itemLevel, makeCount, static code => HeldForCraft(code)) is not { Gold: <= int.MaxValue } plan
        )
            return false;
        listMakeEssence = plan.Made.ConvertAll(static made => new ItemInfo(ItemTable.GetData(made.Code), (int)made.Count));
        needGold = (int)plan.Gold;
        return true;
    }

    public static int GetEssenceMaterialCount(int itemType, int targetLevel) =>
        targetLevel < 2 ? -1 : CraftRules.EssenceRecipe(CombineType.EssenceCompose, itemType, targetLevel - 1)?.Tier2 ?? int.MaxValue;

    /// <summary>Whether so many of a crystal can be made of the other ones.</summary>
    public static bool CheckEnoughMaterialCount(int itemIndex, int needCount)
    {
        if (needCount <= 0) return true;
        var craft = IsGoldCrystalMaterialItem(itemIndex) ? CombineType.CrystalCompose : CombineType.CrystalDecompose;
        long each = (long)GetCrystalComposeCount(craft, itemIndex, needCount) * (CraftRules.Recipes(craft).FirstOrDefault()?.Tier2 ?? 0);
        var materials = CrystalsFrom(CraftRules.Opposite(craft));
        return each > 0 && materials.Count > 0 && materials.TrueForAll(material => HeldForCraft(material.ItemTable!.Index) >= each);
    }

    /// <summary>How many crafts make that many; 0 if the craft yields none of it.</summary>
    public static int GetCrystalComposeCount(CombineType combineType, int itemIndex, int needCount)
    {
        int each = CrystalsFrom(combineType).Find(info => info.ItemTable!.Index == itemIndex).Count;
        return each < 1 ? 0 : (Math.Max(1, needCount) - 1) / each + 1;
    }

    /// <summary>What one craft of crystals yields.</summary>
    public static List<ItemInfo> CrystalsFrom(CombineType craft) => CraftRules.Recipes(craft).FirstOrDefault() is { } recipe
        ? GetRandomBoxItemInfoList(recipe.Reward1)?.FindAll(static info => info.ItemTable is { Index: > 0 }) ?? []
        : [];

    private static int HeldForCraft(int code) => Logics.Item.instance.GetItem(code)?.Count ?? 0;
}
