namespace Qel.Shared;

/// <summary>Who may wear a piece of equipment, his stars aside.</summary>
public static class WearRules
{
    private const int Anybody = -1;

    /// <summary>The places of a hero's gear, in its order.</summary>
    public static readonly ItemSubType[] Slots =
        [ItemSubType.Weapon, ItemSubType.Armor, ItemSubType.Armulet, ItemSubType.Ring, ItemSubType.Helm, ItemSubType.Private];

    public static bool FitsClass(EquipItemTable piece, UnitTable unit) => piece.eBattleType == BattleType.None || piece.eBattleType == unit.eBattleType;

    /// <summary>A keepsake is for one unit, or for all of its group that haven't awakened.</summary>
    public static bool Fits(EquipItemTable piece, UnitTable unit) =>
        FitsClass(piece, unit) && (piece.Only == Anybody || piece.Only == unit.Index || (unit.eSubType != SubType.Awake && piece.Only == unit.Group));
}
