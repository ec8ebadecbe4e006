/*
 * Stores chat lines by channel in the repository and decides which of them are kept, copied to the
 * general room or flagged with a badge. A new line passes through AddChatting: the block list,
 * SetTypeText, the length limit, then the badge. AddChattingRange does the same for a fetched
 * history, but replaces the list and leaves the badges alone. Beside this, OnUpdate runs the
 * clocks of the flood guard, which CheckBlockChat trips once ChatReqCount reaches its limit.
 */
using Qel.Consts;
using Qel.Objects.Chat;
using Qel.Shared;
using ChatLine = Qel.Objects.Chat.ChatMessage;

namespace Qel.Logics;

/// <summary>The lines of every channel since the player came, the notices that wait, and the guard against floods. Also what the player
/// says himself is shown only when the server sends it back.</summary>
public partial class Chat : BaseLogic<Chat>
{
    private const string BlockedUserKey = "blockuser_id";

    private const int MAXMESSAGECOUNT = 60;
    private const string allowSummonNotifyKey = "AllowSummonNotify";

    /// <summary>
    /// Takes reads and writes while there is no repository, so callers need no null check. What is
    /// written here isn't carried over to a repository that comes later.
    /// </summary>
    private readonly Repositories.Chat nowhere = new();
    private readonly Queue<string> SystemNotice = [];
    private float elaspedTime_, blockElaspedTime_;

    public Repositories.Chat ChatRepository => QelLogic.Repository<Repositories.Chat>() ?? nowhere;

    public long ChannelNumber => ChatRepository.ChannelNumber;

    /// <summary>Lines sent in the current check window.</summary>
    public int ChatReqCount { get; set; }

    public bool IsBlock { get; private set; }

    public override void OnInit() => inviteInfoDic_.Clear();

    public override void OnCleanUp()
    {
        SetChannel(0);
        ChatRepository.Draft = "";
        ChatRepository.chatList_.Clear();
        SystemNotice.Clear();
        inviteInfoDic_.Clear();
    }

    public override void OnUpdate(float deltaTime)
    {
        // One clock runs at a time. The check window starts with the first counted line and
        // doesn't slide; when it or the block has run out, the count and both clocks start from
        // zero.
        if (
            IsBlock
                ? (blockElaspedTime_ += deltaTime) > ChatConst.ChatBlockTime
                : ChatReqCount > 0 && (elaspedTime_ += deltaTime) > ChatConst.CheckTime
        )
            (IsBlock, ChatReqCount, elaspedTime_, blockElaspedTime_) = (false, 0, 0, 0);
    }

    /// <summary>Asked before each line; the one that would be too many begins the block.</summary>
    public bool CheckBlockChat() => IsBlock |= ChatReqCount > 0 && ChatReqCount >= ChatConst.CheckChatReqCount;

    /// <summary>
    /// Cut to whole seconds: with 17.6 left it gives 17. Outside a block the clock stands at 0, so
    /// the result is the full block time.
    /// </summary>
    public TimeSpan GetBlockRemainingTime() => TimeSpan.FromSeconds((int)(ChatConst.ChatBlockTime - blockElaspedTime_));

    public void SetChannel(long channel) => ChatRepository.ChannelNumber = channel;

    public bool HasNotice() => SystemNotice.Count > 0;

    public string? PopNotice() => SystemNotice.TryDequeue(out var notice) ? notice : null;

    /// <summary>
    /// The notice is queued before the event goes out, so a listener can pop it at once.
    /// </summary>
    public void AddNotice(string notice)
    {
        if (notice == "") return;
        SystemNotice.Enqueue(notice);
        Events.Chat.NoticeCame.TempInstance.BroadCast();
    }

    /// <summary>
    /// "and" binds tighter than "or": 10 to 14, 20 to 22, and 40. A kind listed here is shown
    /// without a speaker and without being made plain again, so its text must come from
    /// SetTypeText.
    /// </summary>
    public bool IsGuildMessageType(byte kind) => kind is >= 10 and <= 14 or >= 20 and <= 22 or 40;
    public bool IsSummonMessageType(byte kind) => kind is >= 101 and <= 103 or >= 201 and <= 206;

    /// <summary>
    /// Notices are allowed until the player has switched them off.
    /// </summary>
    public bool IsAllowSummonNotify() => QelPlayerPrefs.GetInt(allowSummonNotifyKey, 1) != 0;

    public void SaveAllowSummonNotify(bool isAllow)
    {
        QelPlayerPrefs.SetInt(allowSummonNotifyKey, isAllow ? 1 : 0);
        QelPlayerPrefs.Save();
    }

    public static bool IsBlocked(long userId) => BlockedIds.Contains(userId.ToString());

    public static void Block(long userId, bool isBlocked)
    {
        // The id is taken out first and then appended, so it can't stand twice: blocking 5 in
        // "5,7" gives "7,5".
        var others = BlockedIds.Where(id => id != userId.ToString());
        QelPlayerPrefs.SetString(BlockedUserKey, string.Join(',', isBlocked ? others.Append(userId.ToString()) : others));
        QelPlayerPrefs.Save();
    }

    /// <summary>
    /// Without RemoveEmptyEntries an empty setting would yield one empty id instead of none.
    /// </summary>
    private static string[] BlockedIds => QelPlayerPrefs.GetString(BlockedUserKey, "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The general room also shows what is said in the other channels, but for invitations.</summary>
    public void AddChatting(byte channelType, ChatLine line, bool isCheckRedDot)
    {
        const byte General = ChannelType.GeneralChattingRoom;
        if (IsBlocked(line.chatMessage.FromUserId)) return;
        // Both lists get the same line object, so its words are made once, before the first
        // Append.
        SetTypeText(line);
        Append(channelType, channelType == General ? MAXMESSAGECOUNT : 2 * MAXMESSAGECOUNT);
        if (channelType != General && line.chatMessage.MessageType != MessageType.InviteMessage) Append(General, 2 * MAXMESSAGECOUNT);
        if (isCheckRedDot) CheckRedDot(line);

        void Append(byte channel, int limit)
        {
            var lines = LinesOf(channel);
            // Drops the oldest half of the limit, not half of the list. The general room may hold
            // 100 lines because copies from other channels have the limit 120; its own next line
            // has the limit 60, removes 30 and leaves 71.
            if (lines.Count >= limit) lines.RemoveRange(0, limit / 2);
            lines.Add(line);
        }
    }

    public void AddChattingRange(byte channelType, List<Shared.ChatMessage> messages)
    {
        // The first history of a channel is kept whole, a later one is cut to its newest 60.
        // Blocked players are filtered out before the cut, so their lines don't use up places.
        int kept = ChatRepository.chatList_.ContainsKey(channelType) ? MAXMESSAGECOUNT : messages.Count;
        List<ChatLine> lines =
        [
            .. messages
                .Where(static record => !IsBlocked(record.FromUserId))
                .TakeLast(kept)
                .Select(record => new ChatLine(channelType, record)),
        ];
        lines.ForEach(SetTypeText);
        ChatRepository.chatList_[channelType] = lines;
    }

    /// <summary>What the blocked player said before goes for good.</summary>
    public List<ChatLine> GetChattingList(byte channelType)
    {
        // This is the stored list and not a copy, so removal lasts and later lines show up in it.
        // For a channel without lines it is a new list that isn't stored.
        var lines = ChatRepository.chatList_.GetValueOrDefault(channelType) ?? [];
        lines.RemoveAll(static line => IsBlocked(line.chatMessage.FromUserId));
        return lines;
    }

    public static eNotificationType? BadgeOf(byte channelType) => channelType switch
    {
        ChannelType.GeneralChattingRoom => eNotificationType.Exist_Normal_ChatMessage,
        ChannelType.GuildChattingRoom => eNotificationType.Exist_Guild_ChatMessage,
        ChannelType.Whisper => eNotificationType.Exist_Invite_ChatMessage,
        _ => null,
    };

    public static void SetBadge(byte channelType, bool isOn)
    {
        if (BadgeOf(channelType) is not { } badge) return;
        Notification.instance.SetFlag(badge, isOn);
        Notification.BroadNotificationUpdate(badge);
    }

    public List<WhisperUser> GetWhisperUserList() => ChatRepository.whisperList_;

    /// <summary>
    /// Unlike GetChattingList, this stores the list it creates, so that the added line isn't lost.
    /// </summary>
    private List<ChatLine> LinesOf(byte channel) =>
        ChatRepository.chatList_.GetValueOrDefault(channel) ?? (ChatRepository.chatList_[channel] = []);

    private void CheckRedDot(ChatLine line)
    {
        byte kind = line.chatMessage.MessageType;
        bool hasLeft = kind is MessageType.GuildLeave or MessageType.GuildKick && line.chatMessage.FromUserId == User.MyId;
        // Comings and goings, boasts, summons and the player's own departure from the guild light
        // nothing. The badge is that of the line's own channel, even when the line was also copied
        // to the general room.
        if (kind is not (MessageType.Join or MessageType.Leave or MessageType.BoastMyPrecious) && !IsSummonMessageType(kind) && !hasLeft)
            SetBadge(line.channelType, true);
    }
}
