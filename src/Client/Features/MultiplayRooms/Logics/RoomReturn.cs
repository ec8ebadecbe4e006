using System.Collections;
using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>
/// Takes a player back into a shared battle that he has left by ending his game. The server tells of it at the log-in, and the town asks
/// him.
/// </summary>
internal static class RoomReturn
{
    public const int TooLateText = 60191002;

    private const int Question = 60184001, BackText = 60191001, GiveUpQuestion = 60191000;

    private static MultiplayInvitation? room;
    private static float heard;

    static RoomReturn() => World.OnReset(static () => (room, heard, IsUnderWay) = (null, 0, false));

    /// <summary>From the player's word until he sees the fight as the others do.</summary>
    public static bool IsUnderWay { get; private set; }

    public static void End() => IsUnderWay = false;

    /// <summary>Who has only lost his link comes back by himself.</summary>
    public static void Hear(MultiplayInvitation invitation)
    {
        if (Battle.instance.PartyID == 0) (room, heard) = (invitation, Clock.RealTime);
    }

    public static IEnumerator Ask()
    {
        IsUnderWay = false;
        var offered = room;
        room = null;
        // His seat is kept no longer.
        if (offered is null || Clock.RealTime - heard > MultiPlayConst.ReLoginTimeOut) yield break;
        if (IRaidLogic.Of(RaidBoss.Of(offered.BattleIndex).Dungeon.eDungeonType) is not { } raid) yield break;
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
            IsUnderWay = true;
            Enter(raid, offered, () => isAnswered = true);
        }

        void GiveUp()
        {
            ClientCoroutine.Start(task => Multiplay.DeclineReturn(task, offered.PartyId));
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
            if (entered) raid.JoinBattle();
            done();
        });
    }
}
