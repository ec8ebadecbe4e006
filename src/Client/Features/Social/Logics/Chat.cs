using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("chat")]
public class Chat : BaseLogic<Chat>
{
    private readonly Queue<string> notices = [];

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

    [Pending("chat")]
    public void RequestChattingSubscribe(byte channelType, long subId) => Pending.Note();
}
