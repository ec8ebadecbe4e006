/*
 * Forms, joins, leaves and forgets a party. Each request takes one of two routes by
 * Multiplay.NewNetworkServer: the room server, or the lobby server through ProtocolLobby. The
 * party's id, leader and members are kept in Battle, which all raid logics share, while
 * MatchingType and the auto-ready countdown belong to each logic. PartyID 0 means that there is no
 * party, and other steps rely on that. ForgetParty drops members and ids together; ClearUserParty
 * drops only the ids and stops the countdown.
 */
using Qel.Shared;

namespace Qel.Logics;

// A party comes together in a room or, while rooms are switched off, on the lobby server. The battle logic keeps its members.
public abstract partial class RaidLogic<T>
{
    /// <summary>How many members the lobby server is asked to find.</summary>
    public int TestRaidPartyMember { get; set; } = RaidRules.PartySize;

    /// <summary>
    /// How the current party came about. Once a match result arrives, anything but CreateRoom
    /// starts the auto-ready countdown.
    /// </summary>
    public sbyte MatchingType { get; private set; } = PartyMatchingType.AutoMatch;

    /// <summary>A PartyBattleType.</summary>
    protected abstract sbyte BattleType { get; }

    /// <summary>While the logic isn't available, nothing is asked and nobody is called back.</summary>
    protected virtual bool IsAvailable => true;

    private string LogName => $"[[{typeof(T).Name}]]";

    public void SetMatchingType(sbyte matchingType) => MatchingType = matchingType;

    public void OnRequestCreateRoom(Action<bool>? callback)
    {
        // The type is assigned while the arguments are evaluated, so it is set before the request
        // starts. The lobby route sets it only once the party is granted.
        if (Multiplay.NewNetworkServer)
            ClientCoroutine.Start(Multiplay.RequestCreate, BattleType, MatchingType = PartyMatchingType.CreateRoom, callback);
        else
            RequestMatchParty(PartyMatchingType.CreateRoom, callback);
    }

    public void OnRequestMatchParty(sbyte matchingType, Action<bool>? callback)
    {
        if (!IsAvailable) return;
        if (!Multiplay.NewNetworkServer)
        {
            RequestMatchParty(matchingType, callback);
            return;
        }
        MatchingType = matchingType;
        ClientCoroutine.Start(task =>
            Multiplay.RequestMatchingConfigOr(task, BattleType, PartyMatchingType.AutoMatch, callback, () => callback?.Invoke(false))
        );
    }

    /// <param name="callback">Gets the result code.</param>
    public void OnRequestStopMatchParty(Action<int>? callback)
    {
        if (!IsAvailable) return;
        ClientCoroutine.Start(task =>
            Multiplay.NewNetworkServer
                ? Multiplay.RequestMultiplayCancel(task, Answered)
                : ProtocolLobby.RequestUserPartyMatchCancel(task, Answered)
        );

        // Without an answer the caller hears nothing, so it can't take silence for a result code.
        void Answered(Response? answer)
        {
            if (answer is not null) callback?.Invoke(answer.ResultCode);
        }
    }

    /// <summary>
    /// The lobby server is asked in any case, the room server only while connected. Without a
    /// connection there is no room to leave, and the callback hears true at once.
    /// </summary>
    public void OnRequestLeaveParty(Action<bool>? callback)
    {
        if (!IsAvailable) return;
        if (!Multiplay.NewNetworkServer)
            ClientCoroutine.Start(task => ProtocolLobby.RequestUserPartyLeave(task, Left));
        else if (NetDevice.instance!.MultiplayClient.Connected)
            ClientCoroutine.Start(Multiplay.RequestMultiplayChangeState, MultiplayStateType.Exit, callback);
        else
            callback?.Invoke(true);

        // The party is forgotten whatever the result. Each logic has its own countdown to stop, so
        // both are told; the members are shared, and forgetting them once is enough.
        void Left(bool result)
        {
            GuildRaid.instance.ClearUserParty();
            Raid.instance.ForgetParty();
            callback?.Invoke(result);
        }
    }

    /// <summary>Leaves the party, if there is one, and goes on whether or not that works.</summary>
    public void WithoutParty(Action then)
    {
        // With no party the next step runs at once; otherwise it waits for the answer and ignores
        // its result.
        if (Battle.instance.PartyID == 0) then();
        else OnRequestLeaveParty(_ => then());
    }

    public void RequestLoginRoom(MultiplayInvitation matchingData, Action<bool>? callback)
    {
        QelDebug.Log($"{LogName} Start RequestMultiplayLogin");
        ClientCoroutine.Start(task => Multiplay.RequestMultiplayLogin(task, matchingData, result =>
        {
            if (!result)
            {
                QelDebug.LogError($"{LogName} Multiplay login failed");
                // Done before the callback, so that the caller already finds PartyID 0 and no
                // members.
                ForgetParty();
            }
            callback?.Invoke(result);
        }));
    }

    /// <summary>
    /// Tells the lobby server about a changed line-up. It needs a party id of at least 1 and a room
    /// that isn't destroyed; nobody is told of the outcome.
    /// </summary>
    public void ReqMemberChangeInfo(byte partyIndex)
    {
        if (Battle.instance.PartyID < 1) QelDebug.LogError("<color=cyan> Battle PartyID is lttle 0!</color>");
        // The entry tells that the room is gone.
        else if (Multiplay.RoomState != MultiplayRoomStateType.Destroy)
            ClientCoroutine.Start(task => ProtocolLobby.ReqMyPartyChange(task, MemberInfo(partyIndex), null));
    }

    public void SetUserParty(UserParty party, List<MasterySkillAndBattleArray>? skillBArrays, List<UserPartyReadyInfo>? readyInfo) =>
        Battle.instance.SetUserParty(party, skillBArrays, readyInfo);

    /// <summary>
    /// Members stay in Battle. PartyID 0 also keeps a game start that is still in its wait from
    /// loading the battle.
    /// </summary>
    public void ClearUserParty()
    {
        QelDebug.Log("ClearUserParty");
        StopAutoReady();
        (Battle.instance.LeaderID, Battle.instance.PartyID) = (0, 0);
    }

    /// <summary>Forgets the party and its members.</summary>
    public void ForgetParty()
    {
        Battle.instance.ClearPlayerData();
        ClearUserParty();
    }

    /// <summary>
    /// Lets a content react to the refusal before the caller's callback hears false.
    /// </summary>
    protected virtual void OnMatchRefused(UserPartyMatchResp answer) { }

    /// <summary>
    /// Describes the player's party for the server. Boss and difficulty are filled in only for the
    /// raid; for other contents both keep their defaults.
    /// </summary>
    private MultiplayChangeMemberInfoReq MemberInfo(int partyIndex)
    {
        var info = new MultiplayChangeMemberInfoReq
        {
            PartyId = Battle.instance.PartyID,
            PartyIndex = (byte)partyIndex,
            BattleType = BattleType,
        };
        // A guild has one boss at a time.
        if (Content == DungeonType.Raid) (info.BattleIndex, info.Difficulty) = (SelectedBoss, (sbyte)RaidDifficulty);
        return info;
    }

    /// <summary>
    /// Asks the lobby server for a party. The callback hears true only when it is granted; a
    /// refusal and the failure handler both give false.
    /// </summary>
    private void RequestMatchParty(sbyte matchingType, Action<bool>? callback)
    {
        var request = ProtocolLobby.PartyMatchOf(BattleType, (sbyte)TestRaidPartyMember);
        request.MatchType = matchingType;
        string heroes = string.Concat(request.Heroes!.Select(static id => $" {id}"));
        QelDebug.Log(
            $"RequestMatchParty (DungeonType: {Dungeon.instance.BattleDungeonType}, DungeonIndex: {request.BattleIndex}, Heroes: {heroes})"
        );
        ClientCoroutine.Start(task =>
            ProtocolLobby.RequestUserPartyMatch(task, request, Granted, Refused, () => callback?.Invoke(false), blocks: true)
        );

        void Granted()
        {
            // Set only now, so a refused request leaves the earlier type in place, and before the
            // callback, so that the caller sees the new one.
            MatchingType = matchingType;
            callback?.Invoke(true);
        }

        void Refused(UserPartyMatchResp answer)
        {
            OnMatchRefused(answer);
            callback?.Invoke(false);
        }
    }
}
