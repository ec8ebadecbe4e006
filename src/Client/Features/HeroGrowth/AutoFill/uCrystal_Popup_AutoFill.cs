/*
 * Works out the craft that turns crystals of one sort into the other, for the popup of its base
 * class. Offer is the way in: it checks that there is enough to make the missing number, and opens
 * the popup or tells what is short. Init then picks the direction from the item, reads the price
 * and both craft rows from the tables, and hands costs, results, gold and request to Show.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;

/// <summary>Gold crystals are made of the others, and the others of gold crystals.</summary>
[Template("uis/kor/lobby/crystal_popup_autofill"), Window(eUIType.lobby_Crystal_Popup_AutoFill)]
public partial class uCrystal_Popup_AutoFill : AutoFillPopup
{
    /// <summary>
    /// Kept for ShortageText, which is read only when the player confirms.
    /// </summary>
    private int itemIndex_;

    protected override WorkScene.Trade Trade => WorkScene.Trade.GemCutter;

    protected override int ShortageText => ShortageOf(itemIndex_);

    /// <summary>Opens the popup, or says that the player has too little to make so many.</summary>
    public static void Offer(int itemIndex, int missing)
    {
        // Nothing is missing, so there is nothing to offer and no message either.
        if (missing <= 0) return;
        if (!ItemHelper.CheckEnoughMaterialCount(itemIndex, missing))
            Dialog.Note(ShortageOf(itemIndex));
        else
            UIManager.OpenUI<uCrystal_Popup_AutoFill>(
                eUIType.lobby_Crystal_Popup_AutoFill,
                popup =>
                {
                    if (popup != null)
                        popup.Init(itemIndex, missing);
                }
            );
    }

    public void Init(int itemIndex, int needCount)
    {
        // The three belong together: the craft to request, the one that runs the other way, and
        // the row with its price. Changing one alone would mix up costs and results.
        var (type, opposite, growth) = ItemHelper.IsGoldCrystalMaterialItem(itemIndex)
            ? (CombineType.CrystalCompose, CombineType.CrystalDecompose, GrowthType.CrystalCompose)
            : (CombineType.CrystalDecompose, CombineType.CrystalCompose, GrowthType.CrystalDecompose);
        // If any of the three rows is missing, an error is logged and the popup is left as it was,
        // with nothing passed to Show.
        if (UnitGrowthTable.table_.Values.FirstOrDefault(row => row.eGrowthType == growth) is not { } price)
            QelDebug.LogError($"<color=yellow>UnitGrowthTable is null! [ growthType : {growth} ]</color>");
        else if (GrowthRules.CombineRow(type) is not { } own)
            QelDebug.LogError($"<color=orange>CombineTable is null! [ combineType : {type} ]</color>");
        else if (GrowthRules.CombineRow(opposite) is not { } back)
            QelDebug.LogError($"<color=cyan>CombineTable is null! [ combineType : {opposite} ]</color>");
        else
        {
            itemIndex_ = itemIndex;
            // The number of crafts that covers the need; takings, results and gold are all
            // multiplied by it. With a Tier2 of 10 and 3 crafts, 30 of each kind are taken, and a
            // yield of 1 becomes 3.
            int crafts = ItemHelper.GetCrystalComposeCount(type, itemIndex, needCount);
            // A craft takes the kinds that its opposite makes, and of each as many as its own row says.
            var taken = Yield(back).Select(item => item with { Count = (long)own.Tier2 * crafts });
            var made = Yield(own).ConvertAll(item => item with { Count = item.Count * crafts });
            // The request names the first kind made, so the order in the reward list matters.
            Show(taken, made, MaterialCards.GoldOf(price) * crafts, new((short)type, crafts, made.FirstOrDefault().Code, true));
        }
    }

    /// <summary>
    /// Reads the row's first reward as a box and lists what it holds, with the counts for one
    /// craft. An unknown box gives an empty list, and entries without a valid item are dropped.
    /// </summary>
    private static List<Cost> Yield(CombineTable row) =>
        [
            .. (ItemHelper.GetRandomBoxItemInfoList(row.Reward1) ?? [])
                .Where(static item => item.ItemTable?.Index > 0)
                .Select(static item => new Cost(item.ItemTable!.Index, item.Count)),
        ];

    /// <summary>
    /// Names the crystals that the craft would use up, not the ones that the player wants.
    /// </summary>
    private static int ShortageOf(int itemIndex) =>
        ItemHelper.IsGoldCrystalMaterialItem(itemIndex) ? Texts.FewCrystals : Texts.FewGoldenCrystals;
}
