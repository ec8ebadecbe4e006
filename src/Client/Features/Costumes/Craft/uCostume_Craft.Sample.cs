/*
 * Puts sample parcels into the player's items, opens the compose tab, which reads them, and then
 * chooses alike ones through the same message that a tap sends. OnSelect must already be
 * listening.
 */
using Qel.Shared;
using Item = Qel.Logics.Item;

public partial class uCostume_Craft : ISample
{
    private const int SampleParcels = 9;

    /// <summary>Two parcels with the same stars are chosen.</summary>
    void ISample.Fill()
    {
        var parcels = ItemTable.table_.Values.Where(static row => row.eSubType == ItemSubType.UseHeroSkin);
        // Counts alternate 1, 2, 1, so nine rows give 13 parcels.
        foreach (var (place, parcel) in parcels.Take(SampleParcels).Index())
            Item.instance.AddItem(parcel.Index, 1 + place % 2, false, false);
        Init(WorkType.Compose);
        var alike = inventory_.Parcels.Index()
            .GroupBy(static parcel => CostumeRules.StarsOf(parcel.Item))
            .MaxBy(static same => same.Count())!;
        foreach (var (slot, code) in alike.Take(CostumeRules.ParcelsFor(CombineType.CostumeCompose)).ToArray())
            OnClickMaterialSlot(code, slot);
    }
}
