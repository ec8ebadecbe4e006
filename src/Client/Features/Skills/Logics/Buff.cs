using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The boosts of the account, as the server has listed them last, and those that the heroes of an event bring.</summary>
public class Buff : BaseLogic<Buff>
{
    /// <summary>Keeps a buff that is over by our clock, but not by the server's, from causing a stream of requests.</summary>
    private static readonly TimeSpan ShortestRefreshTime = TimeSpan.FromSeconds(5);

    public List<Objects.Buff> commonBuffs_ = [];
    private List<Objects.Buff> buffs_ = [];
    private DateTime? refreshAt_;

    /// <summary>In the order of their icons; one stands for all common buffs.</summary>
    public List<Objects.Buff> BuffList =>
        [.. buffs_.Concat(commonBuffs_.Take(1)).Concat(EventHeroBuffs()).OrderBy(static buff => buff.BuffTable!.BuffIconOrder)];

    public List<Objects.Buff> CommonBuffList => commonBuffs_;

    public override void OnCreate() => Listen<BuffEvent>(message =>
    {
        if (message.type_ == BuffEvent.Type.RequesList) Refresh();
    });

    public override void OnCleanUp() => ClearBuff();

    public override void OnUpdate(float deltaTime)
    {
        if (refreshAt_ is not { } due || TimeHelper.GetUtcNow() < due) return;
        refreshAt_ = null;
        Refresh();
    }

    public void Refresh() => RequestBuffList(BuffEvent.OnRefresh);
    public void RequestBuffList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestBuffList, callback);
    public void RequestBuffItemUse(int itemId, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestBuffItemUse, itemId, callback);
    public void ClearBuff() => SetBuffList(null);

    /// <summary>The list is asked for again when the first of these runs out.</summary>
    public void SetBuffList(List<Shared.Buff>? list)
    {
        var known = (list ?? [])
            .Select(static buff => new Objects.Buff
            {
                BuffTable = BuffTable.table_.FindData(buff.BuffId),
                ExpireTime = buff.ExpireTime,
                RemainCount = buff.RemainCount,
            })
            .Where(static buff => buff.BuffTable is not null)
            .ToList();
        var byIsCommon = known.ToLookup(static buff => buff.BuffTable!.BuffPopupType == (int)BuffPopupType.CommonBuffPopup);
        (buffs_, commonBuffs_) = ([.. byIsCommon[false]], [.. byIsCommon[true]]);

        refreshAt_ = known.Where(static buff => buff.BuffTable!.TimeLimit > 0).Min(static buff => (DateTime?)buff.ExpireTime);
        if (refreshAt_ is { } due && TimeHelper.GetUtcRemainTime(due) < ShortestRefreshTime)
            refreshAt_ = TimeHelper.GetUtcNow() + ShortestRefreshTime;
    }

    public bool GetHaveEventGoldBuff(DungeonType dungeonType) => Has(BuffItemType.Gold, dungeonType);

    public bool GetHaveEventHeroBuff(DungeonType dungeonType) =>
        Has(BuffItemType.EventDropRate, dungeonType) || Has(BuffItemType.EventDropAmount, dungeonType);

    private bool Has(BuffItemType kind, DungeonType dungeonType) =>
        BuffList.Exists(buff => buff.BuffTable!.eBuffType == kind && BuffRules.ActsOn(buff.BuffTable, dungeonType));

    /// <summary>For more drops the hero must be in the party; for more points it is enough to own him.</summary>
    private static IEnumerable<Objects.Buff> EventHeroBuffs()
    {
        foreach (var guest in Event.instance.GetEventAdminList(EventData.EventHeroBuff))
        {
            if (guest.EventDataValue01 < 1 || BuffTable.table_.FindData(guest.EventDataValue02) is not { } row) continue;
            bool acts = row.eBuffType switch
            {
                BuffItemType.EventDropRate or BuffItemType.EventDropAmount => PartyAtHand()?.IsExistSameHeroUnit(guest.EventDataValue01)
                    == true,
                BuffItemType.EventPointAmount => Hero.instance.IsExistHero(guest.EventDataValue01),
                _ => false,
            };
            if (acts) yield return new() { BuffTable = row, UnitIndex = guest.EventDataValue01 };
        }
    }

    private static Objects.Party? PartyAtHand()
    {
        var type = SceneManager.instance is { current: eScene.battle } ? Dungeon.instance.BattleDungeonType : DungeonType.Normal;
        return Party.instance.GetParty(type, Party.instance.GetPartyIndex(type));
    }
}
