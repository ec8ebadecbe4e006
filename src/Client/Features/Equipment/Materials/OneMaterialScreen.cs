/*
 * Keeps the one chosen material piece together with the stacks and gold that a growth costs.
 * SetMaterial swaps the piece and then calls SetCost, which reads the derived screen's CostRow,
 * fills the slots and decides through IsReady whether the button can be pressed. The chosen
 * serial, the shortage flag and the cost text must therefore be up to date before IsReady is read.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>A growth that takes one other piece and the price of a design row.</summary>
public abstract class OneMaterialScreen : EquipGrowthScreen
{
    private const int MaxMaterialCount = 6;

    [Ui] protected uEquipment_MaterialEquipSlot materialEquipSlot_;
    [Ui] protected List<uHeroInfos_Evolve_Material_Slot> materialSlots_;

    protected long materialSerial_ = None;
    protected bool isNotEnoughMaterial_;
    private readonly List<Qel.Objects.Item.ItemTypeInfo> materialList_ = [];

    protected abstract UnitGrowthTable? CostRow { get; }

    protected bool IsReady => Target is not null && materialSerial_ >= 1 && !isNotEnoughMaterial_ && !costText_.IsShort;

    protected Box StackMaterials() =>
        Row(Several(out materialSlots_, MaxMaterialCount, static (out slot, _) => Widget(out slot).Hidden())).Hug();

    protected override void SetCost()
    {
        var row = CostRow;
        Qel.Helpers.ItemHelper.GetMaterialListOfUnitGrowthTable(row, materialList_);
        isNotEnoughMaterial_ = false;
        foreach (var (index, slot) in materialSlots_.Index())
        {
            slot.SceneObject.SetActive(index < materialList_.Count);
            if (index >= materialList_.Count) continue;
            var (code, needed) = ((int)materialList_[index].data, materialList_[index].count);
            int held = Bag.GetItem(code)?.Count ?? 0;
            // Gathers over all stacks, so one shortage is enough: 3 held of 5 needed sets it, and
            // a later full stack does not clear it.
            isNotEnoughMaterial_ |= held < needed;
            slot.Init(code);
            slot.SetTooltipEvent();
            slot.SetBottomTextCount(held, needed, true);
        }
        // Comes before the button, because IsReady asks the cost text whether gold is short.
        costText_.Show(ItemCode.Gold, CraftRules.Gold(row));
        button_.Interactable = IsReady;
    }

    /// <summary>Replaces the chosen material; <see cref="EquipGrowthScreen.None"/> leaves the place empty.</summary>
    protected virtual void SetMaterial(long serial)
    {
        // The old piece is released before the new one is chosen; serials below 1 stand for no
        // piece and are neither released nor chosen.
        if (materialSerial_ >= 1) Release(materialSerial_);
        materialSerial_ = serial;
        if (serial >= 1) Choose(serial);
        materialEquipSlot_.ShowChosen(serial);
        SetCost();
    }
}
