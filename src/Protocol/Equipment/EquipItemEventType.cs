/*
 * Gives names to the ids of the equipment messages, with a request and its response on one line
 * and the response one higher, as with 1602 and 1603. The Message attributes of those classes
 * repeat the numbers as literals, so keep both in step. The ids jump from 1607 to 1614.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class EquipItemEventType
{
    public const int EquipItemInventoryListReq = 1600, EquipItemInventoryListResp = 1601;
    public const int EquipItemEquipReq = 1602, EquipItemEquipResp = 1603;
    public const int EquipItemUnequipReq = 1604, EquipItemUnequipResp = 1605;
    public const int EquipItemReforgeReq = 1606, EquipItemReforgeResp = 1607;
    public const int EquipItemDisassemblyReq = 1614, EquipItemDisassemblyResp = 1615;
    public const int EquipItemExpReq = 1616, EquipItemExpResp = 1617;
    public const int EquipItemLockReq = 1618, EquipItemLockResp = 1619;
    public const int EquipItemCombineReq = 1620, EquipItemCombineResp = 1621;
    public const int EquipItemTranscendenceReq = 1622, EquipItemTranscendenceResp = 1623;
}
