using System.Collections;
using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("chat")]
public class Chat : BaseLogic<Chat>
{
    private const float FirstPause = 3, LongestPause = 300;

    private readonly Queue<string> notices = [];
    private readonly Dictionary<byte, int> refusals = [];
    private readonly Dictionary<byte, object> pauses = [];

    /// <summary>The general room that the player has joined.</summary>
    public long ChannelNumber { get; private set; } = 1;

    /// <summary>Lines sent in the current check window.</summary>
    public int ChatReqCount { get; set; }

    public void SetChannel(long channel) => ChannelNumber = channel;

    public bool HasNotice() => notices.Count > 0;

    public string? PopNotice() => notices.TryDequeue(out var notice) ? notice : null;

    public void AddNotice(string notice)
    {
        if (notice == "") return;
        notices.Enqueue(notice);
        uPopupNotice.ShowNotice();
    }

    public bool IsGuildMessageType(byte kind) => kind is >= 10 and <= 14 or >= 20 and <= 22 or 40;
    public bool IsSummonMessageType(byte kind) => kind is >= 101 and <= 103 or >= 201 and <= 206;

    [Pending("chat")]
    public void AddChatting(byte channelType, Objects.Chat.ChatMessage message, bool isCheckRedDot) => Pending.Note();

    [Pending("chat")]
    public void AddChattingRange(byte channelType, List<ChatMessage>? messages) => Pending.Note();

    [Pending("chat")]
    public bool CheckBlockChat()
    {
        Pending.Note();
        return default;
    }

    [Pending("chat")]
    public TimeSpan GetBlockRemainingTime()
    {
        Pending.Note();
        return default;
    }

    [Pending("chat")]
    public bool IsAllowSummonNotify()
    {
        Pending.Note();
        return true;
    }

    [Pending("chat")]
    public void OnUserPartyInviteInfoNoti(UserPartyInviteInfoNoti noti) => Pending.Note();

    /// <summary>The channel has refused the player and will be asked again after a pause.</summary>
    public bool WaitsToJoin(byte channelType) => Flag.IsOn(eFlag.requset_chatting_subscribe) && pauses.ContainsKey(channelType);

    /// <summary>Joins a channel later, after a longer pause for each of its refusals in a row.</summary>
    public void RequestChattingSubscribe(byte channelType, long subId)
    {
        if (WaitsToJoin(channelType)) return;
        object pause = pauses[channelType] = new();
        int before = refusals.GetValueOrDefault(channelType);
        refusals[channelType] = before + 1;
        Flag.On(eFlag.requset_chatting_subscribe);
        CoroutineSystem.Play(JoinLater(Math.Min(FirstPause * MathF.Pow(2, before), LongestPause)));

        IEnumerator JoinLater(float seconds)
        {
            bool stillWanted;
            try
            {
                yield return new WaitSeconds(seconds);
            }
            finally
            {
                stillWanted = pauses.GetValueOrDefault(channelType) == pause;
                if (stillWanted) EndPause(channelType);
            }
            if (stillWanted) ClientCoroutine.Start(ProtocolLobby.RequsetChattingSubscribe, channelType, subId);
        }
    }

    /// <summary>The channel has let the player in, or the connection is a new one: earlier refusals count no more.</summary>
    public void ForgetRefusals(byte channelType)
    {
        refusals.Remove(channelType);
        EndPause(channelType);
    }

    private void EndPause(byte channelType)
    {
        if (pauses.Remove(channelType) && pauses.Count == 0) Flag.Off(eFlag.requset_chatting_subscribe);
    }
}
