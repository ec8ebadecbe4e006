using Host;
using Qel.Shared;
using static Kit;

/// <summary>The icon of a hero or a piece that a summon brings.</summary>
[Template("uis/kor/lobby/drawing_rewardslot")]
public partial class uDrawing_RewardSlot : Component, ILook
{
    [Ui] private ItemIcon icon_;

    public bool IsActive { get => SceneObject.ActiveSelf; set => SceneObject.SetActive(value); }

    Box ILook.Look() => Plate(Widget(out icon_).Size(84)).Size(104);

    /// <param name="index">Of a unit or an item. Other kinds of summon leave the icon as it is.</param>
    public void Init(TreasureType type, int index)
    {
        if (type is TreasureType.Hero or TreasureType.SealHero && UnitTable.GetData(index) is var unit)
            icon_.Init("hero", $"{UnitSkinTable.GetData(unit.Skin).Icon}", unit.Tier);
        else if (type is TreasureType.Equip or TreasureType.SealEquip && ItemTable.GetData(index) is var item)
            icon_.Init(item.IconFolder, item.Icon, 0);
    }
}
