using Host;
using static Kit;

/// <summary>The card of the piece that grows.</summary>
public class uEquipment_GrowthEquipSlot : QelScenelet, ILook
{
    [Ui] private uItemCard itemSlot;

    Box ILook.Look() => Widget(out itemSlot).Size(164);

    public void Init(long heroID, long equipSerial) =>
        uItemCardFunc.InitEquipItem_(itemSlot, Qel.Helpers.ItemHelper.FindEquipItem(heroID, equipSerial));
}
