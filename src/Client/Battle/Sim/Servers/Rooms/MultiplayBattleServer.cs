using BattleSystem.Events;
using Halvex;
using Qel.Shared;
using QelNotify;
using Step = BattleSystem.Actions.Game.IDs;

namespace BattleSystem.Servers;

/// <summary>
/// Serves a battle that several clients play in a room. What this member decides goes to the room, and happens, here as
/// everywhere, when the room passes it back. Damage and deaths come from the room alone.
/// </summary>
public partial class MultiplayBattleServer : GameServer
{
    /// <summary>The master is never silent for longer, as every broadcast sets the members' clocks.</summary>
    private const float sendTime = 1;

    private readonly MultiplayBattleSync tempSyncData = new();
    private readonly List<DeathMatchSyncInfo> syncList = [];
    private readonly List<Binding.Token> bindings = [];
    private readonly SummonIds guidGenerator = new();
    private float currentSendTime;
    private bool localMonsterSpawn;

    /// <summary>Batches that the room hasn't passed back yet.</summary>
    private int batchesOut;

    /// <summary>The end of the battle is reported, and not answered yet.</summary>
    public bool endSend;

    private static Qel.Logics.Battle Battle => Qel.Logics.Battle.instance;
    private static long MyId => Qel.Logics.User.MyId;
    private static NetDevice Net => NetDevice.instance!;
    private static Qel.Flags.MultiplayGame Shared => Qel.Flags.MultiplayGame.Instance;
    private static bool HasRoomStates => Qel.Logics.Multiplay.NewNetworkServer;

    /// <summary>A room that has lost this member takes nothing from him before he has logged in again.</summary>
    private static bool IsInRoom =>
        NetDevice.instance != null
        && Net.MultiplayClient.Connected
        && Net.MultiGameRedirect is not { RedirectPlay: true, Redirected: false };

    public override void Init(IEventProc game)
    {
        base.Init(game);
        endSend = localMonsterSpawn = Shared.forceExit = false;
        syncList.Clear();
        Bind<MultiplayGameEventReq>(Net.MultiplayClient.Send);
        Bind<MultiplayGameSync>(OnMultiplayGameSync);
        Bind<MultiplayGameSyncTick>(OnMultiplayGameSyncTick);
        Bind<MultiplayGameSyncBroadcast>(OnMultiplayGameSyncEvent);
        Bind<MultiplayGameSnapShotNoti>(OnMultiplaySnapshotEvent);
        Bind<MultiplayChangeLeaderBroad>(OnMultiplayChangeLeaderBroad);
        BindPartyPath();
        ServerReconnected.Regist(OnSessionServerReconnected);
        ServerReconnected.Regist(OnMultiplayReconnected);
        MultiplayChangeRoomState.Regist(OnMultiplayChangeRoomState);
    }

    public override void Destroy()
    {
        if (NetDevice.instance != null) bindings.ForEach(Net.MultiplayClient.Unbind);
        bindings.Clear();
        ServerReconnected.UnRegist(OnSessionServerReconnected);
        ServerReconnected.UnRegist(OnMultiplayReconnected);
        MultiplayChangeRoomState.UnRegist(OnMultiplayChangeRoomState);
        syncList.Clear();
        batchesOut = 0;
        Qel.Logics.RoomReturn.End();
        base.Destroy();
    }

    public override void Update()
    {
        base.Update();
        if (BattleGame.Instance == null || !BattleGame.Instance.Machine.IsInAction(Step.GroupStart)) return;
        // All who are on the field have joined the fight together with its start.
        Qel.Logics.RoomReturn.End();
        if (!MasterServer) return;
        if ((currentSendTime += QelTime.DeltaTime) <= sendTime) return;
        currentSendTime = 0;
        tempSyncData.Clear();
        AllocSync(IDs.BattleDoAction).Post();
    }

    public virtual MultiplayGameSync AllocSync(IDs id) => tempSyncData.ToMessage(id, MyId, Battle.PartyID);

    public void OnMultiplayGameSync(MultiplayGameSync sync) => syncList.Add(sync.ToRecord());

    /// <summary>All that a frame has brought leaves in one message; while the link is down it piles up.</summary>
    public void OnMultiplayGameSyncTick(MultiplayGameSyncTick tick)
    {
        if (syncList.Count == 0 || !IsInRoom) return;
        Net.MultiplayClient.Send(new MultiplayGameSyncSend { UserId = MyId, PartyId = Battle.PartyID, SyncInfoLists = [.. syncList] });
        syncList.Clear();
        if (batchesOut++ == 0) Host.Background.Follow(IsEchoDue);
    }

    public virtual void OnMultiplayGameSyncEvent(MultiplayGameSyncBroadcast broadcast)
    {
        if (broadcast.UserId == MyId && batchesOut > 0) batchesOut--;
        if (QelTime.instance != null) QelTime.instance.SetStageTime(QelTime.InitStageTime - broadcast.ElapseTime);
        var records = broadcast.SyncInfoLists ?? [];
        foreach (var record in records)
        {
            if (record.Is(SyncType.ApplicationState)) OnApplicationState(record);
            else if (record.Is(SyncType.Summon)) OnSummonRoll(record, records);
            else if (record.Is(SyncType.Effect)) OnEffectRoll(record, records);
            else if (SyncRecords.Rebuild(record) is { } evt) Request(evt);
        }
    }

    private static List<BattleActor> Living => BattleGame.Instance == null
        ? []
        : [.. BattleGame.Instance.BattleActorAgent.Actors.Values.Where(static actor => !actor.Has(Tags.Actor.IDs.IsDead))];

    private static T AtOnce<T>(T evt) where T : Base
    {
        evt.local = evt.force = true;
        return evt;
    }

    // Both links share one flow, so it doesn't matter through which of them a handler is bound.
    private void Bind<T>(Action<T> handler) where T : Event, new()
    {
        if (Net.MultiplayClient.Bind(new T(), handler) is { } token) bindings.Add(token);
    }

    private bool IsEchoDue()
    {
        if (!IsInRoom || BattleGame.Instance == null || !BattleGame.Instance.IsBattleProcessAction) batchesOut = 0;
        return batchesOut > 0;
    }
}
