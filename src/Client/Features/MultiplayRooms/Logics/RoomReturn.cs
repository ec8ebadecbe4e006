using System.Collections;
using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>
/// Takes a player back into a shared battle that he has left by ending his game. The server tells of it at the log-in, and the town asks
/// him.
/// </summary>
public static class RoomReturn
{
    public const int TooLateText = 60191002;

    private const int Question = 60184001, BackText = 60191001, GiveUpQuestion = 60191000;

    private static MultiplayInvitation? room;
    private static float heard;

    static RoomReturn() => World.OnReset(static () => (room, heard, IsUnderWay) = (null, 0, false));

    /// <summary>From the player's word until his heroes have joined the fight.</summary>
    public static bool IsUnderWay { get; private set; }

    public static void Begin() => IsUnderWay = true;

    public static void End() => IsUnderWay = false;

    /// <summary>The room doesn't take him back.</summary>
    public static void Refuse()
    {
        if (IsUnderWay) room = null;
    }

    /// <summary>Keeps the invitation of a player who left his battle; who has only lost his link comes back by himself.</summary>
    public static void OnInvitation(MultiplayInvitation invitation)
    {
        if (Battle.instance.PartyID == 0) (room, heard) = (invitation, Clock.RealTime);
    }

    /// <summary>Asks again after a connection that has failed, for as long as his seat may be kept.</summary>
    public static IEnumerator Ask()
    {
        IsUnderWay = false;
        for (bool hasTried = false; room is { } offered; hasTried = true)
        {
            if (Clock.RealTime - heard > MultiPlayConst.ReLoginTimeOut)
            {
                if (hasTried) Dialog.Note(TooLateText);
                room = null;
            }
            else yield return Ask(offered);
        }
    }

    private static IEnumerator Ask(MultiplayInvitation offered)
    {
        if (IRaidLogic.Of(RaidBoss.Of(offered.BattleIndex).Dungeon.eDungeonType) is not { } raid)
        {
            room = null;
            yield break;
        }
        bool isAnswered = false;
        int sure = raid.Content == DungeonType.Guild_Raid ? Texts.GiveUpDamageQuestion : GiveUpQuestion;
        Offer();
        while (!isAnswered) yield return null;

        void Offer() =>
            Dialog.Ask(
                string.Format(Question.zorSystemString(), RaidBoss.Of(offered.BattleIndex).Name),
                GoBack,
                // Esc leads here too, and a player may have meant another window by it.
                () => Dialog.Ask(sure, GiveUp, Offer, confirm: Texts.GiveUp),
                confirm: BackText,
                cancel: Texts.GiveUp
            );

        void GoBack()
        {
            Begin();
            Enter(raid, offered, () => isAnswered = true);
        }

        void GiveUp()
        {
            ClientCoroutine.Start(task => Multiplay.DeclineReturn(task, offered.PartyId));
            room = null;
            isAnswered = true;
        }
    }

    private static void Enter(IRaidLogic raid, MultiplayInvitation offered, Action done)
    {
        raid.SelectBoss(raid.GetBossTabNum(offered.BattleIndex));
        QelNotify.Lobby.DungeonDifficulty.SetDifficulty(raid.Content, offered.Difficulty - 1);
        Dungeon.instance.SetDungeonReady(offered.BattleIndex, false);
        Multiplay.NewNetworkServer = true;
        raid.RequestLoginRoom(offered, entered =>
        {
            IsUnderWay = entered;
            if (entered)
            {
                room = null;
                raid.JoinBattle();
            }
            done();
        });
    }
}
