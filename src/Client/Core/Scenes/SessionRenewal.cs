using System.Collections;
using Halvex;
using Host;
using Qel.Shared;
using QelMessenger;
using QelNotify;

namespace Qel.Scene;

/// <summary>
/// What has to be asked again when the player was authenticated anew. Until all of it has ended, the
/// redirector keeps the screen blocked.
/// </summary>
public static class SessionRenewal
{
    private const byte General = ChannelType.GeneralChattingRoom, GuildChannel = ChannelType.GuildChattingRoom;

    private static bool owesPossessions, owesChat;

    static SessionRenewal() => World.OnReset(static () => owesPossessions = owesChat = false);

    /// <param name="inBattle">
    /// The battle counts on its party and on what the player owns, so both stay as they are. What he owns is read when he is back in
    /// the town.
    /// </param>
    public static void OnServerReconnected(IMessenger message, bool inBattle)
    {
        if (message is not ServerReconnected { result: true } notice) return;
        if (notice.redirectType == eRedirect.authNetwork)
        {
            JoinChat(Renew);
            owesPossessions |= inBattle;
            if (!inBattle)
            {
                Renew(ProtocolLobby.Possessions);
                Renew(CoParties);
            }
        }
        QelRedirector.CheckCompleteProcess();
    }

    /// <summary>Between a battle and the town nobody hears that a lost link is back.</summary>
    public static void OnLeavingBattle()
    {
        if (!AuthNetwork.Authenticated) owesPossessions = owesChat = true;
    }

    /// <summary>An answer that was lost during a battle may have granted something.</summary>
    public static void OnBackFromBattle()
    {
        // If the link still isn't back, the town hears of it by itself.
        if (owesChat && AuthNetwork.Authenticated) JoinChat(static request => ClientCoroutine.Start(task => request(task)));
        owesChat = false;
        if (!owesPossessions) return;
        owesPossessions = false;
        ClientCoroutine.Start(ProtocolLobby.Possessions);
        Logics.Dungeon.RequestDungeonRecords();
        Logics.Dungeon.RequestChapterRecords();
    }

    private static void JoinChat(Action<Func<Coroutine, IEnumerator?>> ask)
    {
        ask(static task => ProtocolLobby.RequsetChattingSubscribe(task, General, Logics.Chat.instance.ChannelNumber, null));
        if (Logics.Guild.instance.MyGuildRecord is { GuildId: > 0 })
            ask(static task => ProtocolLobby.RequsetChattingSubscribe(task, GuildChannel, 0, null));
    }

    private static void Renew(Func<Coroutine, IEnumerator?> request)
    {
        QelRedirector.AddProcess();
        ClientCoroutine.Start(CoRenew, request);
    }

    // Ends with the request, answered or not: the player must get the screen back.
    private static IEnumerator CoRenew(Coroutine task, Func<Coroutine, IEnumerator?> request)
    {
        yield return task.WaitForCompletion(request);
        QelRedirector.CompleteProcess();
        ServerReconnected.TempInstance.result = true;
        ServerReconnected.TempInstance.redirectType = eRedirect.sessionClient;
        ServerReconnected.TempInstance.BroadCast();
    }

    private static IEnumerator CoParties(Coroutine task)
    {
        Logics.Party.CleanUp();
        yield return task.QelWaitForResponseTimeoutRetry(
            new HeroPartyListReq { UserId = Logics.User.MyId },
            new HeroPartyListResp(),
            20,
            2
        );
        if (task.Result is not HeroPartyListResp answer)
        {
            QelDebug.LogError("Server response timeout. Expected HeroPartyListResp");
        }
        else if (!answer.Result)
        {
            QelDebug.LogError("Error loading heroPartyResp list");
        }
        else
        {
            Logics.Party.instance.SetPartyList(answer.HeroPartyList);
            Logics.Party.instance.SetContentsPartyIndex(answer.ContentsPartyList);
        }
    }
}
