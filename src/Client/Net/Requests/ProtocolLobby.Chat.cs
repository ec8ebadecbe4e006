/*
 * Sends chat lines and joins or leaves channels, with Chat holding the state of the channels.
 * RequestChatting sends a line and leaves refusals to OnLineRefused; both public ways to subscribe
 * end in Join, which fills the channel from the answer and points the open chat window to it.
 * Local remarks to the player go through SayInChannel, which shows them as chat lines and records
 * them in ShownMessages.
 */
using System.Collections;
using Halvex;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using Chat = Qel.Logics.Chat;

public static partial class ProtocolLobby
{
    private const double JoinTime = 15;
    private const int CannotTalk = 1300104;

    public static IEnumerator RequestChatting(Coroutine task, byte channelType, string text, long subId)
    {
        // A blocked player's line never reaches the server; he reads the remaining time in the
        // channel instead.
        if (Chat.instance.CheckBlockChat())
        {
            SayInChannel(
                channelType,
                string.Format(20000244.zorSystemString(), TimeHelper.GetRemainText(Chat.instance.GetBlockRemainingTime()))
            );
            yield break;
        }
        var request = new ChattingReq { ChannelType = channelType, Title = "", Text = text };
        // A broadcast names the megaphone it costs, while a room or a whisper needs subId as its
        // target. Other channels are told by their type alone.
        switch (channelType)
        {
            case ChannelType.Broadcast: request.UseItem1 = ItemCode.Megaphone; break;
            case ChannelType.GeneralChattingRoom or ChannelType.Whisper: request.SubId = subId; break;
        }
        yield return Send<ChattingRes>(task, request, Block.Quiet);
        // Counts the attempt as soon as the wait is over, so refused and unanswered lines count
        // too. Broadcasts and whispers are left out.
        if (channelType is not (ChannelType.Broadcast or ChannelType.Whisper)) Chat.instance.ChatReqCount++;
        if (Receive<ChattingRes>(task, Block.Quiet) is not { } answer) yield break;
        int told = ShownMessages.Count;
        if (!answer.Result) OnLineRefused(answer, channelType, subId);
        else if (channelType == ChannelType.Broadcast)
        {
            // The megaphone leaves the local inventory only after success, and an open chat window
            // then refreshes its number.
            Qel.Logics.Item.instance.RemoveItem(ItemCode.Megaphone, 1);
            var window = UIManager.GetUI<uCommonChat>(eUIType.common_Chat);
            if (window != null) window.ShowMegaphones();
        }
        Explain(answer, told);
    }

    private static void OnLineRefused(ChattingRes refusal, byte channelType, long subId)
    {
        // Codes not listed here get no words from this method; Explain runs after it in each case.
        switch (refusal.ResultCode)
        {
            case ResultCode.ChattingBanned:
                SayInChannel(channelType, Texts.MayNotChat.zorSystemString());
                break;
            case ResultCode.ChatUserNotExists:
                Dialog.Note(Texts.PlayerNotHere);
                break;
            case ResultCode.IllegalCondition:
                SayInChannel(channelType, CannotTalk.zorSystemString());
                // The line was refused for an illegal condition, so the channel is joined again in
                // addition to the remark.
                Chat.instance.RequestChattingSubscribe(channelType, subId);
                break;
        }
    }

    /// <summary>Joins a channel after a reconnection; calls back even if the server refuses.</summary>
    public static IEnumerator RequsetChattingSubscribe(Coroutine task, byte channelType, long subId, Action? callback)
    {
        // Old refusals are forgotten up front, so this join starts afresh. It gets 15 seconds and
        // one retry, while the overload without a callback gets the standard time and none.
        Chat.instance.ForgetRefusals(channelType);
        return Join(task, channelType, subId, callback, JoinTime, 1);
    }

    /// <summary>
    /// Returns an empty coroutine if a join of this channel is already waiting or the session is
    /// down, so callers may ask freely.
    /// </summary>
    public static IEnumerator RequsetChattingSubscribe(Coroutine task, byte channelType, long subId) =>
        Chat.instance.WaitsToJoin(channelType) || !NetDevice.instance!.SessionClient.Connected
            ? Nothing()
            : Join(task, channelType, subId, null, StandardTime, 0);

    public static IEnumerator RequestChattingUnsubscribe(Coroutine task, byte channelType) =>
        Ask<ChattingUnsubscribeResp>(task, new ChattingUnsubscribeReq { ChannelType = channelType }, _ =>
        {
            if (channelType == ChannelType.GuildChattingRoom) Chat.instance.AddChattingRange(channelType, []);
        }, quietly: true);

    private static IEnumerator Join(Coroutine task, byte channelType, long subId, Action? callback, double seconds, int retries)
    {
        var request = new ChattingSubscribeReq { ChannelType = channelType };
        // Only the general room needs a room number and a language; for the other channels both
        // fields stay unset.
        if (channelType == ChannelType.GeneralChattingRoom)
            (request.SubId, request.PreferredLanguage) = (subId, (short)UILocalization.Localize);
        yield return Send<ChattingSubscribeResp>(task, request, Block.Spinner, seconds, retries);
        if (Receive<ChattingSubscribeResp>(task, quietly: true) is not { } answer) yield break;
        // Runs before Result is looked at, so a refusal calls back as well. A missing answer has
        // already left the method and does not.
        callback?.Invoke();
        if (!answer.Result)
        {
            SayInChannel(channelType, CannotTalk.zorSystemString());
            // A refused join is handed back to Chat to be asked for again; only a successful one
            // clears the channel's refusals.
            Chat.instance.RequestChattingSubscribe(channelType, subId);
            yield break;
        }
        Chat.instance.ForgetRefusals(channelType);
        switch (channelType)
        {
            // The room number comes from the answer and not from subId, so the player is shown the
            // room in which the server put him.
            case ChannelType.GeneralChattingRoom: EnterRoom(answer.SubId); break;
            case ChannelType.Broadcast or ChannelType.GuildChattingRoom or ChannelType.Whisper:
                Chat.instance.AddChattingRange(channelType, answer.Messages ?? []);
                break;
        }
        var window = UIManager.GetUI<uCommonChat>(eUIType.common_Chat);
        if (window != null) window.SetChannel((eChannelType)channelType);
    }

    private static void EnterRoom(long room)
    {
        // Joining the same room again, as after a reconnection, must not repeat the introduction.
        if (Chat.instance.ChannelNumber == room) return;
        Chat.instance.SetChannel(room);
        string[] lines =
        [
            string.Format(9417.zorSystemString(), room),
            20000227.zorSystemString(),
            20000228.zorSystemString(),
            20000229.zorSystemString(),
        ];
        foreach (string line in lines)
        {
            // These lines exist only on this client: they carry the player's own id and the type
            // Join, and nothing is sent.
            var message = new ChatMessage { FromUserId = Qel.Logics.User.MyId, MessageType = MessageType.Join, Text = line };
            Chat.instance.AddChatting(ChannelType.GeneralChattingRoom, new(ChannelType.GeneralChattingRoom, message), false);
        }
    }

    private static void SayInChannel(byte channelType, string text)
    {
        // Recorded so that Explain can see that the player has been told: if RequestChatting
        // counted 7 messages before the refusal, there are now 8.
        ShownMessages.Add(text);
        // Goes the way of a notice from the server, so the remark appears in the channel like a
        // received line.
        ProtocolNotify.OnChattingNoti(new ChattingNoti { ChannelType = channelType, ChatMessage = new() { Text = text } }, true);
    }
}
