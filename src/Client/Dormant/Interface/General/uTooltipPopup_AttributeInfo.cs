/*
 * Shows up to two marks in a tooltip, one for a unit's damage type and one for its armour type.
 * Look builds a grid with two slots. Init then stores the unit's types, hides a slot whose type is
 * None, hooks up the click of a shown one and has the grid lay itself out again. A click only
 * writes the stored type to the log.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The marks of a unit's damage and armour, for those that it has.</summary>
public class uTooltipPopup_AttributeInfo : QelUIScenelet, ILook
{
    private const int DamageSlot = 0, ArmorSlot = 1;

    [Ui] private List<uTooltipPopup_AttributeSlot> attributeSlotList_;
    [Ui] private uGrid grid_;

    private DamageType eDamageType_;
    private ArmorType eArmorType_;

    Box ILook.Look()
    {
        var marks = Cards(out grid_, 46);
        foreach (var slot in Several(out attributeSlotList_, 2)) slot.Element.Transform.SetParent(grid_.Transform, keepWorldPlace: false);
        return marks;
    }

    public void Init(UnitTable unit)
    {
        (eDamageType_, eArmorType_) = (unit.eDamageType, unit.eArmorType);
        Show(attributeSlotList_[DamageSlot], eDamageType_ != DamageType.None, OnClickDamageAttribute);
        Show(attributeSlotList_[ArmorSlot], eArmorType_ != ArmorType.None, OnClickArmorAttribute);
        grid_.Reposition();

        static void Show(uTooltipPopup_AttributeSlot slot, bool isShown, Action onClick)
        {
            slot.SceneObject.SetActive(isShown);
            if (!isShown) return;
            // Init can run again for another unit with the same slots. Without this, handlers
            // would pile up and one click would log several times.
            slot.button_.OnClick.Clear();
            slot.button_.OnClick.Add(onClick);
        }
    }

    /// <summary>Equipment has no such marks.</summary>
    public void Init(EquipItemTable equipItem) { }

    private void OnClickDamageAttribute() =>
        QelDebug.Log($"uTooltipPopup_AttributeInfo.OnClickDamageAttribute() - currentDamageType : {eDamageType_}");

    private void OnClickArmorAttribute() =>
        QelDebug.Log($"uTooltipPopup_AttributeInfo.OnClickArmorAttribute() - currentArmorType : {eArmorType_}");
}

public class uTooltipPopup_AttributeSlot : QelUIScenelet, ILook
{
    [Ui] public Image icon_;
    [Ui] public Button button_;

    Box ILook.Look() => Row(Picture(out icon_, "shield")).Center().As(out Image _).Tint(Color.Clear).As(out button_);

    /// <summary>
    /// Lets go of the handler that Init added, which holds on to the tooltip.
    /// </summary>
    protected override void OnDestroyed() => button_.OnClick.Clear();
}
