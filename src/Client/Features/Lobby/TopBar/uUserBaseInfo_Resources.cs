using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using QelMessenger;
using QelNotify;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>The currencies and tickets of the bar. Gains and losses float up from them.</summary>
public partial class uUserBaseInfo_Resources : Component
{
    [Set] private eUILayer canvasUILayer_ = eUILayer.layer4;
    [Set] private List<uUserBaseInfo_ResourcesSlot> resourcesSlot_ = [];
    [Set] private Canvas canvas_ = null!;

    private eInfoType resourcesType;

    public Canvas Canvas => canvas_;

    protected override void OnCreated()
    {
        UserInforefresh.Regist(RefreshUI);
        DailyReset.Regist(OnDailyReset);
    }

    // Just below the windows that may cover it.
    protected override void OnStart() => canvas_.SortingOrder = UILayer.CalcSortingOrder(canvasUILayer_) - 1;

    protected override void OnDestroyed()
    {
        UserInforefresh.UnRegist(RefreshUI);
        DailyReset.UnRegist(OnDailyReset);
    }

    public void UpdateResources(eInfoType shown)
    {
        resourcesType = shown;
        var me = User.instance;
        SetResourcesSlot(eInfoType.Energy, me.Energy, me.GetMaxEnergy());
        SetResourcesSlot(eInfoType.Gold, me.Gold, 0);
        SetResourcesSlot(eInfoType.Dia, me.Dia, 0);
        SetResourcesSlot(eInfoType.HeroCoin, me.HeroCoin, 0);
        SetResourcesSlot(eInfoType.OccupyPvPTicket, me.OPvPTicket, ItemConst.OPvPTicketRechargeMax);
        SetResourcesSlot(eInfoType.CompetitionTicket, me.CPvPTicket, ItemConst.CPvPTicketRechargeMax);
        SetResourcesSlot(eInfoType.DeathMatchTicket, me.DMatchTicket, ItemConst.DMatchTicketRechargeMax);
        SetResourcesSlot(eInfoType.PvPCoin, me.PvPCoin, 0);
        SetResourcesSlot(eInfoType.GreenDia, me.GreenDia, 0);
        SetResourcesSlot(eInfoType.BlueDia, me.BlueDia, 0);
        SetResourcesSlot(eInfoType.FriendCoin, me.FriendCoin, 0);
        SetResourcesSlot(eInfoType.GuildCoin, me.GuildCoin, 0);
        SetResourcesSlot(eInfoType.DeathMatchCoin, me.DeathMatchCoin, 0);
        SetResourcesSlot(eInfoType.GuildRaidTicket, GuildRaid.instance.RemainEnterCount, ItemConst.GuildRaidTicketMax);
        SetResourcesSlot(eInfoType.RaidTicket, me.RaidTicket, ItemConst.RaidTicketMax);
        SetResourcesSlot(eInfoType.GrandArenaTicket, me.GrandArenaTicket, ItemConst.GrandArenaTicketMax);
        SetResourcesSlot(eInfoType.GrandArenaCoin, me.GrandArenaCoin, 0);
        SetResourcesSlot(eInfoType.WorldRaidTicket, WorldRaid.instance.RemainEnterCount, ItemConst.WorldRaidTicketMax);
        SetResourcesSlot(eInfoType.GuildWarTicket, GuildWar.instance.MyAttackCount, GuildWar.MyTotAttackCount);
        SetResourcesSlot(eInfoType.GuildWarCoin, me.GuildWarCoin, 0);
    }

    /// <param name="cap">Below 1 for none.</param>
    public void SetResourcesSlot(eInfoType type, long value, int cap)
    {
        const int OverCap = 981;
        if (resourcesSlot_.Find(s => s.InfoType == type) is not { } slot) return;
        bool shown = (resourcesType & slot.InfoType) != 0;
        slot.SceneObject.SetActive(shown);
        if (!shown) return;
        if (cap < 1) slot.Amount.text = Utill.GetNumericString(value);
        else if (value > cap) slot.Amount.SetSystemString(OverCap, value, cap);
        else slot.Amount.text = $"{value}/{cap}";
    }

    /// <summary>Shows how much more or less there is now.</summary>
    public void OnResourceEvent(eResrouceType type, long count)
    {
        if (type == eResrouceType.None || count == 0) return;
        if (resourcesSlot_.Find(s => s.ResourcesType == type) is { } slot) slot.CountAni.OnStart(count > 0 ? $"+{count}" : $"{count}", count > 0);
    }

    private void RefreshUI(IMessenger message)
    {
        UpdateResources(resourcesType);
        if (message is UserInforefresh change) OnResourceEvent(change.type, change.value);
    }

    private void OnDailyReset(IMessenger message)
    {
        if (message is DailyReset) UpdateResources(resourcesType);
    }

    // What stands behind the plus of each resource.
    public void PlusEnergy() => After(static () => ContentHelper.OnDeveloping());
    public void PlusPvPTicket() => After(static () => uPopupSimple.ShowSimplePopup(TownWays.NotYet));
    public void PlusGold() => After(static () => ContentHelper.NeedMoreResources(eResrouceType.Gold, false));
    public void PlusCash() => After(static () => ContentHelper.NeedMoreResources(eResrouceType.Dia, false));
    public void PlusGreenDia() => After(static () => { });
    public void PlusHeroDungeonTicket() => Restricted(nameof(PlusHeroDungeonTicket));
    public void PlusWeeklyDungeonTicket() => Restricted(nameof(PlusWeeklyDungeonTicket));
    public void OnPlayerInfoClick() { }

    private static void Restricted(string operation)
    {
        QelDebug.LogError($"uUSerBaseInfo_Resources.{operation}()");
        After(static () => uPopupCommon.OpenEntryRestriction());
    }

    private static void After(Action open)
    {
        CloseCommonChatUI.TempInstance.BroadCast();
        open();
    }
}
