/*
 * Gives the player some costumes before Init, as the cells read ownership when shown.
 */
using Qel.Shared;
using Item = Qel.Logics.Item;

public partial class uCostume_RewardInfo : ISample
{
    /// <summary>The player has every third of them.</summary>
    void ISample.Fill()
    {
        var parcels = ItemTable.table_.Values.Where(static row => row.eSubType == ItemSubType.UseHeroSkin);
        // Adds the TypeValue, which uCostume_Prize looks for, not the parcel.
        foreach (var parcel in parcels.Where(static (_, place) => place % 3 == 1)) Item.instance.AddItem(parcel.TypeValue, 1, false, false);
        Init();
    }
}
