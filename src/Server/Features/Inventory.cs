/*
 * Registers on the desk the requests that list a player's items and equipment and the one that
 * locks a piece.
 */
using Qel.Shared;
using Server.Lobby;

namespace Server.Features;

/// <summary>The bag: items and the equipment that nobody wears.</summary>
internal sealed class Inventory : IFeature
{
    public void Open(Desk desk)
    {
        desk.On<ItemInventoryListReq>((p, _) => new ItemInventoryListResp { Result = true, ItemList = p.Items });
        desk.On<EquipItemInventoryListReq>((p, _) => new EquipItemInventoryListResp { Result = true, Gears = p.Equipment });
        desk.On<EquipItemLockReq>((p, r) =>
        {
            // An unknown hero, or one without gear, adds nothing, so the bag alone is searched.
            // Empty places are null and must be skipped before Serial is read.
            var worn = p.Hero(r.HeroId)?.Gears ?? [];
            var item = p.Equipment.Concat(worn).FirstOrDefault(e => e is not null && e.Serial == r.TargetSerial) ?? throw new RefusedException(ResultCode.ErrEquipData);
            (item.Lock, p.Changed) = (r.Lock, true);
            return new EquipItemLockResp { Result = true, HeroId = r.HeroId, TargetSerial = r.TargetSerial };
        });
    }
}
