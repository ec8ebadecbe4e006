using Host;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The boosts of the account, as the server has listed them last.</summary>
[Pending("the buffs of event heroes, and asking again when a buff runs out")]
public class Buff : BaseLogic<Buff>
{
    public List<Objects.Buff> commonBuffs_ = [];
    private List<Objects.Buff> buffs_ = [];

    /// <summary>In the order of their icons; one stands for all common buffs.</summary>
    public List<Objects.Buff> BuffList => [.. buffs_.Concat(commonBuffs_.Take(1)).OrderBy(static buff => buff.BuffTable!.BuffIconOrder)];
    public List<Objects.Buff> CommonBuffList => commonBuffs_;

    public override void OnCreate() => Listen<BuffEvent>(message =>
    {
        if (message.type_ == BuffEvent.Type.RequesList) Refresh();
    });

    public override void OnCleanUp() => SetBuffList(null);
    public void Refresh() => RequestBuffList(BuffEvent.OnRefresh);
    public void RequestBuffList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestBuffList, callback);
    public void RequestBuffItemUse(int itemId, Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestBuffItemUse, itemId, callback);

    public void SetBuffList(List<Shared.Buff>? list)
    {
        var byIsCommon = (list ?? [])
            .Select(static buff => new Objects.Buff { BuffTable = BuffTable.table_.FindData(buff.BuffId), ExpireTime = buff.ExpireTime, RemainCount = buff.RemainCount })
            .Where(static buff => buff.BuffTable is not null).ToLookup(static buff => buff.BuffTable!.BuffPopupType == (int)Shared.BuffPopupType.CommonBuffPopup);
        (buffs_, commonBuffs_) = ([.. byIsCommon[false]], [.. byIsCommon[true]]);
    }

    public bool GetHaveEventGoldBuff(Shared.DungeonType dungeonType) => Has(Shared.BuffItemType.Gold, dungeonType);

    public bool GetHaveEventHeroBuff(Shared.DungeonType dungeonType) =>
        Has(Shared.BuffItemType.EventDropRate, dungeonType) || Has(Shared.BuffItemType.EventDropAmount, dungeonType);

    private bool Has(Shared.BuffItemType kind, Shared.DungeonType dungeonType) =>
        BuffList.Exists(buff => buff.BuffTable!.eBuffType == kind && (buff.BuffTable.BitShiftDungeonType & 1 << (int)dungeonType) > 0);
}
