using System.Collections;
using Halvex;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using EquipItem = Qel.Objects.EquipItem;
using ItemLogic = Qel.Logics.Item;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestLockEquipItem(Coroutine task, EquipItem equip, bool isLock, Action? callback)
    {
        // The object may be another piece by the time of the answer.
        long serial = equip.Serial;
        return Ask<EquipItemLockResp>(task, new EquipItemLockReq { HeroId = equip.HeroId, TargetSerial = serial, Lock = isLock },
            answer => ItemLogic.instance.OnLockEquipItem(answer.HeroId, serial, isLock), after: callback, block: Block.Quiet);
    }

    public static IEnumerator RequestMaterialEquipUnLock(Coroutine task, long serial, Action? callback) =>
        Ask<EquipItemLockResp>(task, new EquipItemLockReq { HeroId = 0, TargetSerial = serial, Lock = false }, answer =>
        {
            ItemLogic.instance.OnLockEquipItem(answer.HeroId, serial, false);
            callback?.Invoke();
        }, block: Block.Quiet);

    public static IEnumerator RequestEquipItem(Coroutine task, ItemLogic.RequestEquipInfo requestInfo)
    {
        var gear = requestInfo.equip_!;
        return Ask<EquipItemEquipResp>(
            task,
            new EquipItemEquipReq
            {
                HeroId = requestInfo.heroId_,
                EquipType = (short)gear.EquipSlotType,
                Serial = gear.Serial,
            },
            answer => ItemLogic.instance.OnEquipItem(answer, requestInfo.sendEvent_),
            after: requestInfo.callback_
        );
    }

    public static IEnumerator RequestUnequipItem(Coroutine task, ItemLogic.RequestEquipInfo requestInfo)
    {
        var gear = requestInfo.equip_!;
        return Ask<EquipItemUnequipResp>(
            task,
            new EquipItemUnequipReq
            {
                HeroId = requestInfo.heroId_,
                EquipType = (short)gear.EquipSlotType,
                Serial = gear.Serial,
            },
            answer => ItemLogic.instance.OnUnequipItem(answer, requestInfo.sendEvent_),
            after: requestInfo.callback_
        );
    }

    public static IEnumerator RequestEquipItemExp(Coroutine task, long heroId, long serial, List<long> materials) =>
        Ask<EquipItemExpResp>(
            task,
            new EquipItemExpReq
            {
                HeroId = heroId,
                TargetSerial = serial,
                MaterialItems = materials,
            },
            static answer =>
            {
                ItemLogic.instance.OnUpgradeEquipItem(answer);
                ShowEquipUpgradeDirection.TempInstance.resp = answer;
                ShowEquipUpgradeDirection.TempInstance.BroadCast();
            }
        );

    public static IEnumerator RequestEquipItemUnSeal(Coroutine task, long serial, Action? callback) =>
        Ask<EquipUnSealingResp>(task, new EquipUnSealingReq { SerialId = serial }, answer =>
        {
            ItemLogic.instance.OnUnSealEquipItem(answer.SerialId);
            callback?.Invoke();
        });

    /// <summary>The first piece takes up the second. The player sees that before the inventory changes.</summary>
    public static IEnumerator RequestEquipItemCombine(Coroutine task, short combineType, long serial1, long serial2) =>
        Ask<EquipItemCombineResp>(
            task,
            new EquipItemCombineReq
            {
                CombineType = combineType,
                EquipItemId1 = serial1,
                EquipItemId2 = serial2,
            },
            answer =>
            {
                var type = (CombineType)combineType;
                var row = EquipCombineRules.CostRow(type, ItemLogic.instance.GetEquipItem(serial1)?.Evolve ?? 0);
                EquipmentNotify.OnUnregistMaterialAll();
                ShowGrowth(
                    uCombineDirection.GrowthType.Combine,
                    uCombineDirection.ContentsType.EquipCombine,
                    serial1,
                    serial2,
                    () => ItemLogic.instance.ResponseEquipItemCombine(answer, row, serial1, serial2, type)
                );
            }
        );

    public static IEnumerator RequestEquipItemReforge(Coroutine task, EquipItem equipItem, long materialSerial, int optionIndex) =>
        Ask<EquipItemReforgeResp>(task, new EquipItemReforgeReq
        {
            HeroId = Math.Max(equipItem.HeroId, 0),
            TargetSerial = equipItem.Serial,
            MaterialItem = materialSerial,
            OptionIndex = (sbyte)optionIndex,
        }, answer => ItemLogic.instance.ResponseEquipItemReforce(answer, PriceFor(equipItem, EquipGrowthRules.ReforgeRow), optionIndex));

    public static IEnumerator RequestEquipItemTranscend(Coroutine task, EquipItem equipItem, long materialSerial) =>
        Ask<EquipItemTranscendenceResp>(task, new EquipItemTranscendenceReq
        {
            HeroId = Math.Max(equipItem.HeroId, 0),
            TargetSerial = equipItem.Serial,
            MaterialItem = materialSerial,
        }, answer => ItemLogic.instance.ResponseEquipItemTranscend(answer, PriceFor(equipItem, EquipGrowthRules.TranscendRow)));

    /// <summary>None for a piece that has gone back to its pool meanwhile.</summary>
    private static UnitGrowthTable? PriceFor(EquipItem piece, Func<PieceFacts, UnitGrowthTable?> row) =>
        piece.EquipItemTable is null ? null : row(piece.Facts);
}
