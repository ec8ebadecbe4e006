/*
 * Answers with the player's items and loose equipment, and locks a piece whether it lies in the
 * bag or is worn by the named hero.
 */
namespace Server.Features;

/// <summary>The bag: items and the equipment that nobody wears.</summary>
internal sealed class Inventory : Feature
{
    protected override void Open()
    {
        On<ItemInventoryListReq>((p, _) => new ItemInventoryListResp { ItemList = p.Items });
        On<EquipItemInventoryListReq>((p, _) => new EquipItemInventoryListResp { Gears = p.Equipment });
        On<EquipItemLockReq>((p, r) =>
        {
            // Without such a hero the search covers just the bag.
            var worn = p.Hero(r.HeroId)?.Gears ?? [];
            var item = p.Equipment.Concat(worn).FirstOrDefault(e => e is not null && e.Serial == r.TargetSerial) ?? throw Refuse(ResultCode.ErrEquipData);
            item.Lock = r.Lock;
            return new EquipItemLockResp { HeroId = r.HeroId, TargetSerial = r.TargetSerial };
        });
    }
}
