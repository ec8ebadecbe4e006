/*
 * Sends the requests that improve equipment and applies their answers: materials leave the bag,
 * the price is paid and the target piece is changed. Materials must be unworn, as they are looked
 * up in the bag, while the target is found by hero and serial. The chosen serials are kept in
 * growthMaterialList_, but the requests take their materials as arguments. Answers that take a
 * UnitGrowthTable row work the price out from it, whereas levelling takes the gold that the server
 * names.
 */
using Halvex;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>Levelling, combining, reforging and transcending pieces, and the materials chosen for that.</summary>
public partial class Item
{
    public int MaterialHeroListCount() => growthMaterialList_.Count;

    public bool IsExistMaterialHeroList(long serial) => growthMaterialList_.Contains(serial);

    public bool AddMaterialHeroList(long serial)
    {
        // A serial is held once at most, so a single Remove is enough to take it out again.
        if (IsExistMaterialHeroList(serial)) return false;
        growthMaterialList_.Add(serial);
        return true;
    }

    public bool DeleteMaterialHeroList(long serial) => growthMaterialList_.Remove(serial);

    public void ClearMaterialHeroList() => growthMaterialList_.Clear();

    public void RequestEquipItemExp(long heroId, long serial, List<long> materials)
    {
        if (ItemHelper.FindEquipItem(heroId, serial) is not { } target || target.IsMaxUpgrade()) return;
        // One missing material stops the whole request, and the first one missing is logged. The
        // request gets a copy of the list, so clearing the caller's list meanwhile doesn't change
        // what is sent.
        int missing = materials.FindIndex(material => GetEquipItem(material) is null);
        if (missing >= 0) QelDebug.LogError($"not exist is material equipItem! : [ serial : {materials[missing]} ]");
        else ClientCoroutine.Start(ProtocolLobby.RequestEquipItemExp, heroId, serial, materials.ToList());
    }

    /// <summary>Materials and gold are gone even if the piece can't be found any more.</summary>
    public void OnUpgradeEquipItem(EquipItemExpResp resp)
    {
        var target = ItemHelper.FindEquipItem(resp.HeroId, resp.TargetSerial);
        foreach (long material in resp.MaterialItems ?? []) RemoveEquipItem(material);
        target?.ResetDummyInfo();
        // Levels gained by this answer: a piece at 3 with 5 in the answer gives 2. A missing
        // target falls back to the answer's own level and gives 0, so OnUpgrade is skipped and
        // target! is never reached with null.
        int gained = resp.Upgrade - (target?.Upgrade ?? resp.Upgrade);
        if (gained > 0) target!.OnUpgrade(resp.Upgrade);
        target?.SetExp(resp.Exp);
        User.instance.ChangeResource(ItemCode.Gold, -resp.Cost);
        var message = ItemUpgrade_Direction.TempInstance;
        (message.serial, message.heroId, message.upgradeUp) = (resp.TargetSerial, resp.HeroId, gained);
        message.BroadCast();
    }

    public void RequestEquipItemCombine(CombineType type, long serial1, long serial2)
    {
        if (GetEquipItem(serial1) is not null && GetEquipItem(serial2) is not null)
            ClientCoroutine.Start(ProtocolLobby.RequestEquipItemCombine, (short)type, serial1, serial2);
    }

    public void ResponseEquipItemCombine(
        EquipItemCombineResp resp,
        UnitGrowthTable? row,
        long serial1,
        long serial2,
        CombineType combineType
    )
    {
        ItemHelper.ProcessRewards(resp.Rewards, true);
        // SpendItems stands behind this and takes the whole price or none of it: if the local
        // counts don't cover it, nothing is taken here. A null row costs nothing.
        ProcessCostTable(row);
        RemoveEquipItem(serial1);
        RemoveEquipItem(serial2);
        EquipItemCombineResult.TempInstance.BroadCast();
        // The serial told is that of the first piece in the rewards, or 0 if they hold none.
        PiecesCombined.Tell(resp.Rewards?.EquipItems?.FirstOrDefault()?.Serial ?? 0, combineType);
    }

    /// <param name="optionIndex">From 0; requests and their answers count from 1.</param>
    public void RequestEquipItemReforge(Objects.EquipItem? equipItem, long materialSerial, int optionIndex)
    {
        if (equipItem is not null && GetEquipItem(materialSerial) is not null)
            ClientCoroutine.Start(ProtocolLobby.RequestEquipItemReforge, equipItem, materialSerial, optionIndex + 1);
    }

    public void ResponseEquipItemReforce(EquipItemReforgeResp resp, UnitGrowthTable? row, int optionIndex)
    {
        ProcessCostTable(row);
        RemoveEquipItem(resp.MaterialItem);
        // optionIndex counts from 1 here and the piece's options from 0: option 2 is requested as
        // 3 and comes back to 2.
        ItemHelper.FindEquipItem(resp.HeroId, resp.TargetSerial)?.OnReforce(optionIndex - 1, resp.Level);
    }

    public void RequestEquipItemTranscend(Objects.EquipItem equipItem, long materialSerial)
    {
        if (GetEquipItem(materialSerial) is not null)
            ClientCoroutine.Start(ProtocolLobby.RequestEquipItemTranscend, equipItem, materialSerial);
    }

    public void ResponseEquipItemTranscend(EquipItemTranscendenceResp resp, UnitGrowthTable? row)
    {
        RemoveEquipItem(resp.MaterialItem);
        ProcessCostTable(row);
        ItemHelper.FindEquipItem(resp.HeroId, resp.TargetSerial)?.OnTranscend(resp.Transcendence);
        // Sent even when the target wasn't found, so listeners have to look the piece up by hero
        // and serial themselves.
        var message = EquipItemTranscendResult.TempInstance;
        (message.heroId, message.serial, message.transcend) = (resp.HeroId, resp.TargetSerial, resp.Transcendence);
        message.BroadCast();
    }
}
