using Halvex;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The four slots of the pub and the missions in them. They change only by what the server answers.</summary>
public partial class PubMission : BaseLogic<PubMission>
{
    public const int MaxMissionCount = PubRules.Slots, MaxHeroesCount = PubRules.MostHeroes, MaxRewardsCount = 3;

    /// <summary>The pub's row in the table of the town's contents.</summary>
    public const int TownRow = 1011;

    private readonly Mission?[] missions_ = new Mission?[MaxMissionCount];

    public bool IsInit { get; private set; }

    public override void OnCleanUp()
    {
        IsInit = false;
        Array.Clear(missions_);
    }

    public static PubTable? GetPubTable(int index) => index > 0 ? PubTable.table_.FindData(index) : null;

    /// <summary>By slot.</summary>
    public static List<Mission?> GetMissionList() => [.. instance.missions_];

    public Mission? GetMission(int slotIndex) => missions_.ElementAtOrDefault(slotIndex);

    public Mission? GetMissionByIndex(int missionIndex, int slotIndex) =>
        GetMission(slotIndex) is { } mission && mission.Id == missionIndex ? mission : null;

    public bool SetMission(int slotIndex, Mission? mission)
    {
        if (slotIndex is < 0 or >= MaxMissionCount) return false;
        missions_[slotIndex] = mission;
        mission?.Heroes = mission.Heroes?.FindAll(static id => id != 0) ?? [];
        return true;
    }

    public static bool IsJoinedHero(Mission? mission, long heroId) => mission?.Heroes?.Contains(heroId) == true;

    public bool IsJoinedHero(long heroId) => Array.Exists(missions_, mission => IsJoinedHero(mission, heroId));

    public static bool RequestMissions(bool checkOpen, bool notify)
    {
        if (checkOpen && !ContentHelper.IsOpenContents(TownRow, notify)) return false;
        Coroutine.Start(task => ProtocolLobby.RequestMissionList(task, notify));
        return true;
    }

    public static bool RequestUseScrollItem(int slotIndex, int itemIndex)
    {
        if (Item.instance.GetItem(itemIndex) is not { Count: > 0 } || ItemTable.table_.FindData(itemIndex) is null) return false;
        Coroutine.Start(task => ProtocolLobby.RequestUseScrollItem(task, slotIndex, itemIndex));
        return true;
    }

    public static bool RequestMissionStart(int missionIndex, int slotIndex, List<long> heroes) =>
        Request(missionIndex, slotIndex, (task, group) => ProtocolLobby.RequestMissionStart(task, group, missionIndex, heroes));

    public static bool RequestMissionEnd(int missionIndex, int slotIndex, bool instant)
    {
        if (GetPubTable(missionIndex) is not { } row) return false;
        if (row.Pay().FirstOrDefault(static reward => User.instance.CheckResourceMax(reward.Item, reward.Count)).Item is > 0 and var full)
        {
            Dialog.Note(
                string.Format(Texts.CannotCarryMore.zorSystemString(), ItemTable.GetData(full).ItemName.zorLevelString())
            );
            return false;
        }
        return Request(missionIndex, slotIndex, (task, group) => ProtocolLobby.RequestMissionEnd(task, group, missionIndex, instant));
    }

    public static void ReceiveMissionList(MissionListResp? resp)
    {
        if (resp?.List is not { } missions) return;
        Array.Clear(instance.missions_);
        foreach (var mission in missions.OfType<Mission>()) instance.SetMission(mission.GroupId - 1, mission);
        instance.IsInit = true;
        PubMissionEvent.OnEvent_MissionList();
    }

    public static void ReceiveUseScrollItem(int slotIndex, int itemIndex, MissionRegistrationResp resp)
    {
        QelDebug.Log($"ReceiveUseScrollItem : {resp}");
        Item.instance.RemoveItem(itemIndex, 1);
        instance.SetMission(slotIndex, resp.Mission);
        PubMissionEvent.OnEvent_MissionReset(slotIndex);
        Events.Dungeon.ErrandFound.Tell(slotIndex);
    }

    public static void ReceiveMissionStart(MissionStartResp resp)
    {
        if (resp.Mission is { } mission && instance.SetMission(mission.GroupId - 1, mission))
            PubMissionEvent.OnEvent_MissionStart(mission.Id);
    }

    /// <summary>The window comes first, since it shows the heroes as they were. Without it the mission pays all the same.</summary>
    public static void ReceiveMissionEnd(MissionEndResp resp, bool instant)
    {
        if (resp.Mission is { } mission)
            Events.Dungeon.ErrandDone.Tell(mission, resp.Rewards, () => ProcessMissionEnd(mission, resp, instant));
    }

    private static bool Request(int missionIndex, int slotIndex, Func<Coroutine, int, System.Collections.IEnumerator> ask)
    {
        if (instance.GetMissionByIndex(missionIndex, slotIndex) is not { } mission) return false;
        Coroutine.Start(task => ask(task, mission.GroupId));
        return true;
    }

    private static void ProcessMissionEnd(Mission mission, MissionEndResp resp, bool instant)
    {
        instance.SetMission(mission.GroupId - 1, null);
        foreach (var hero in (mission.Heroes ?? []).Select(Hero.instance.GetHero).OfType<Objects.Hero>())
        {
            if (hero.LevelUpAction is { } announced) announced();
            else hero.GainExp(resp.Rewards?.HeroExp ?? 0);
        }
        ItemHelper.ProcessRewards(resp.Rewards, true);
        if (instant)
        {
            User.instance.ChangeResource(eResrouceType.Dia, -resp.Dia, true);
            QelDebug.Log($"CoProcessMissionEnd - Cost: {resp.Dia}");
        }
        PubMissionEvent.OnEvent_MissionEnd(mission.GroupId - 1);
        Notification.BroadNotificationUpdate(eNotificationType.Pub_MissionComplete);
    }
}
