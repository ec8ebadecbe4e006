using System.Collections;
using Halvex;
using Qel.Shared;
using QelNotify;
using static ProtocolLobby;

namespace Qel.Logics;

// What is asked of the lobby: the way into a room, and the result afterwards.
public partial class Multiplay
{
    /// <summary>Learns whether that content is played in rooms.</summary>
    public static IEnumerator RequestMultiplayConfig(Coroutine task, DungeonType dungeonType, Action<bool>? callback) =>
        Ask<MatchingConfigResp>(task, new MatchingConfigReq(), block: Block.None, refused: _ => callback?.Invoke(false), done: answer =>
        {
            NewNetworkServer = dungeonType switch
            {
                DungeonType.Raid or DungeonType.Guild_Raid => answer.IsNewRaidMatching,
                DungeonType.Competition or DungeonType.GuildWar => answer.IsNewMatching,
                _ => NewNetworkServer,
            };
            callback?.Invoke(true);
        });

    /// <summary>Registers for matching. A refusal is shown and calls nobody back.</summary>
    public static IEnumerator RequestMatchingConfig(Coroutine task, sbyte battleType, sbyte battleTypeMatching, Action<bool>? callback) =>
        RequestMatchingConfigOr(task, battleType, battleTypeMatching, callback, null);

    /// <summary>Registers for matching from a window that has to close on a refusal.</summary>
    public static IEnumerator RequestMatchingConfigOr(
        Coroutine task,
        sbyte battleType,
        sbyte battleTypeMatching,
        Action<bool>? callback,
        Action? refused
    )
    {
        var (stage, grade, party) = ChosenBattle();
        var request = new MatchingRegistReq
        {
            BattleIndex = stage, BattleType = battleType, Difficulty = grade, BattleTypeMatching = battleTypeMatching, PartyIndex = party,
        };
        return Ask<MatchingRegistResp>(
            task,
            request,
            _ => callback?.Invoke(true),
            _ => refused?.Invoke(),
            missing: () => callback?.Invoke(false),
            block: Block.None
        );
    }

    /// <summary>The room itself follows as an invitation.</summary>
    public static IEnumerator RequestCreate(Coroutine task, sbyte battleType, sbyte battleTypeMatching, Action<bool>? callback)
    {
        var (stage, grade, party) = ChosenBattle();
        var request = new MultiplayCreateReq
        {
            BattleIndex = stage, BattleType = battleType, Difficulty = grade, BattleTypeMatching = battleTypeMatching, PartyIndex = party,
        };
        return Ask<MultiplayCreateResp>(
            task,
            request,
            _ => callback?.Invoke(true),
            missing: () => callback?.Invoke(false),
            refused: answer =>
            {
                if (answer.ResultCode == ResultCode.InsufficientEntryTicket && battleType == PartyBattleType.Raid)
                    Toast(Texts.NoRaidTicket);
                callback?.Invoke(false);
            }
        );
    }

    /// <summary>To cancel too late is no error; the caller sees it in the answer.</summary>
    public static IEnumerator RequestMultiplayCancel(Coroutine task, Action<MultiplayCancelResp>? callback) =>
        Ask(task, new MultiplayCancelReq(), callback, callback, block: Block.None);

    /// <summary>The player gives up the battle back to which the room has offered him the way.</summary>
    public static IEnumerator DeclineReturn(Coroutine task, int partyId) =>
        Ask<MultiplayCancelInviteResp>(task, new MultiplayCancelInviteReq { PartyId = partyId }, block: Block.None, quietly: true);

    /// <summary>Calls back only with a result. Without one the player is told, and taken from the field to the lobby.</summary>
    public static IEnumerator RequestMultiplayResult(Coroutine task, Action<MultiplayResultResp>? callback)
    {
        while (!Link.Connected)
        {
            yield return task.WaitForSeconds(LinkPoll);
            // The reconnection has given up, and has said so itself.
            if (!IsLinkKept) yield break;
        }
        var request = new MultiplayResultReq { PartyId = Battle.instance.PartyID };
        yield return Send<MultiplayResultResp>(task, request, Block.None);
        var answer = Take<MultiplayResultResp>(task, Block.None);
        if (answer is not null) QelDebug.Log($"[[Multiplay]] Recv MultiplayResult {Summary(answer)}");
        if (answer is { Result: true, MultiplayResult: not null })
        {
            callback?.Invoke(answer);
            yield break;
        }
        RoomExit.WithError(answer is { Result: false } ? answer.ResultCode : ResultCode.MultiPlayResultReqNotExistRoom);
    }

    private static (int Stage, sbyte Grade, byte Party) ChosenBattle()
    {
        int stage = Dungeon.instance.BattleDungeonIndex;
        var row = DungeonTable.GetData(stage);
        return (stage, (sbyte)row.DungeonGrade, (byte)Party.instance.GetPartyIndex(row.eDungeonType));
    }

    private static void Toast(int text) => Dialog.Note(text.zorSystemString());
}
