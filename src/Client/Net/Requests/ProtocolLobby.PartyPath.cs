using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;

/// <summary>Parties that the lobby itself forms, for contents that don't use rooms.</summary>
public static partial class ProtocolLobby
{
    /// <summary>Looks for players for the dungeon that was made ready, with the party that is chosen for it.</summary>
    public static UserPartyMatchReq PartyMatchOf(sbyte battleType, sbyte battleTypeMatching)
    {
        var stage = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex);
        return new()
        {
            BattleType = battleType,
            BattleIndex = stage.Index,
            Difficulty = (sbyte)stage.DungeonGrade,
            BattleTypeMatching = battleTypeMatching,
            Heroes = [.. Party.instance.GetPartyHeroes(Dungeon.instance.BattleDungeonType)],
            PartyIndex = (byte)Party.instance.GetPartyIndex(stage.eDungeonType),
        };
    }

    /// <summary>The party comes later, as a push.</summary>
    public static IEnumerator RequestUserPartyMatch(
        Coroutine task,
        UserPartyMatchReq request,
        Action done,
        Action<UserPartyMatchResp>? refused = null,
        Action? missing = null,
        bool blocks = false
    ) => Ask(task, request, _ => done(), refused, missing: missing, block: blocks ? Block.Spinner : Block.None);

    /// <param name="callback">Gets nothing when no answer comes.</param>
    public static IEnumerator RequestUserPartyMatchCancel(Coroutine task, Action<UserPartyMatchCancelResp?> callback) =>
        Ask<UserPartyMatchCancelResp>(task, new UserPartyMatchCancelReq(), callback, callback, missing: () => callback(null));

    public static IEnumerator RequestUserPartyLeave(Coroutine task, Action<bool> callback) =>
        Battle.instance.PartyID < 0
            ? Nothing()
            : Ask<UserPartyLeaveResp>(
                task,
                new UserPartyLeaveReq { PartyId = Battle.instance.PartyID },
                _ => callback(true),
                _ => callback(false),
                missing: () => callback(false)
            );

    /// <summary>Only the leader asks; every member then gets a push.</summary>
    public static IEnumerator RequestMultiplayGameStart(Coroutine task, Action<bool>? callback) =>
        Ask<MultiplayGameStartResp>(task, new MultiplayGameStartReq { PartyId = Battle.instance.PartyID }, _ => callback?.Invoke(true),
            missing: () => callback?.Invoke(false), block: Block.None);

    public static IEnumerator RequestUserPartyReady(Coroutine task) =>
        Ask<UserPartyMatchIMReadyResp>(task, new UserPartyMatchIMReadyReq { PartyId = Battle.instance.PartyID },
            static _ => QelDebug.Log("UserPartyMatchIMReadyResp - Result : True"));

    /// <param name="after">Follows any answer.</param>
    public static IEnumerator RequestPartyInviteUserList(
        Coroutine task,
        sbyte battleType,
        Action<PartyInviteUserListResp> done,
        Action? after
    ) => Ask(task, new PartyInviteUserListReq { BattleType = battleType }, done, after: after);

    /// <param name="answered">Gets refusals too.</param>
    public static IEnumerator RequestUserPartyInvite(
        Coroutine task,
        sbyte battleType,
        List<long> userIds,
        Action<UserPartyInviteResp> answered
    )
    {
        var stage = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex);
        return Ask(
            task,
            new UserPartyInviteReq
            {
                PartyId = Battle.instance.PartyID,
                TargetUserIdList = userIds,
                BattleType = battleType,
                BattleIndex = stage.Index,
                Difficulty = (sbyte)stage.DungeonGrade,
            },
            answered,
            answered
        );
    }

    /// <param name="answered">Gets refusals too.</param>
    public static IEnumerator RequestUserPartyInviteAccept(
        Coroutine task,
        UserPartyInviteInfoNoti invitation,
        Action<UserPartyInviteAcceptResp> answered
    )
    {
        var stage = DungeonTable.GetData(invitation.BattleIndex);
        return Ask(
            task,
            new UserPartyInviteAcceptReq
            {
                PartyId = invitation.PartyId,
                IsAccept = true,
                BattleType = invitation.BattleType,
                BattleIndex = stage.Index,
                Difficulty = (sbyte)stage.DungeonGrade,
                Heroes = [.. Party.instance.GetPartyHeroes(stage.eDungeonType)],
                PartyIndex = (byte)Party.instance.GetPartyIndex(stage.eDungeonType),
            },
            answered,
            answered
        );
    }
}
