/*
 * Turns chat pushes into lines for the chat and its preview. OnChattingNoti sorts out what isn't
 * shown, rewrites server notices into the game's own text and wraps the message in a ChatLine.
 * Ordinary lines go straight to SetChatInfo; those of a guild raid first fetch the raid's state,
 * and reach SetChatInfo from the callback, so they may appear later than lines that came after
 * them.
 */
using System.Globalization;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using ChatLine = Qel.Objects.Chat.ChatMessage;

public static partial class ProtocolNotify
{
    public static void OnUserPartyInviteInfoNoti(UserPartyInviteInfoNoti push) => Chat.instance.OnUserPartyInviteInfoNoti(push);

    public static void OnChattingNoti(ChattingNoti push) => OnChattingNoti(push, false);

    /// <summary>A line of the chat from the server, or a notice that the client makes itself.</summary>
    public static void OnChattingNoti(ChattingNoti push, bool isNotice)
    {
        if (push.ChatMessage is not { } message) return;
        // Kept from before a notice is rewritten: the switch below goes by the type the server
        // sent, while the line itself carries the new one.
        byte type = message.MessageType;
        if (type is MessageType.Join or MessageType.Leave) return;
        if (message.Text.Length == 0 && !Chat.instance.IsGuildMessageType(type)) return;
        if (push.ChannelType == ChannelType.Notice)
        {
            if (NoticeText(message.Text) is not { } text) return;
            // Has to read the number before the text is replaced on the next line. From
            // "1234=first,second" it takes 1234.
            if (int.TryParse(message.Text.Split('=')[0], out int notice)) Qel.Logics.Friend.instance.OnNotice(notice);
            message.Text = text;
            message.MessageType = MessageType.TextMessage;
            push.ChannelType = ChannelType.GeneralChattingRoom;
            isNotice = true;
            Chat.instance.AddNotice(text);
        }
        QelDebug.Log(
            $"<color=cyan>ChattingNoti</color> - ChannelType({push.ChannelType}), MessageType({message.MessageType}), isNotice({isNotice})"
        );

        var line = new ChatLine(push.ChannelType, message, isNotice);
        switch (type)
        {
            case MessageType.GuildRaidReady or MessageType.GuildRaidStart: SetGuildRaidChatInfo(line); break;
            // The end of a raid asks for the guild first and then, inside SetGuildRaidChatInfo,
            // for the raid's status, so the line waits for both.
            case MessageType.GuildRaidEnd: Guild.instance.RequestMyGuildInfo(_ => SetGuildRaidChatInfo(line)); break;
            default: SetChatInfo(push.ChannelType, line); break;
        }
        // The open screens count the members.
        if (type is >= MessageType.GuildJoin and <= MessageType.GuildChangePosition) Guild.Follow();
    }

    public static void SetChatInfo(byte channelType, ChatLine chatInfo)
    {
        // Summon messages that the player doesn't allow reach neither the chat nor the preview.
        // The preview may not exist, and then only the chat gets the line.
        var chat = Chat.instance;
        if (chat.IsSummonMessageType(chatInfo.chatMessage.MessageType) && !chat.IsAllowSummonNotify()) return;
        chat.AddChatting(channelType, chatInfo, true);
        var preview = UIManager.GetUI<uChatPreview>(eUIType.lobby_Chat_Preview);
        if (preview != null) preview.InputChat(chatInfo);
    }

    public static void SetGuildRaidChatInfo(ChatLine chatInfo)
    {
        QelDebug.Log($"GuildRaid Chat Noti - MessageType : <color=yellow>{chatInfo.chatMessage.MessageType}</color>");
        GuildRaid.OnRequestGuildRaidStatus(() =>
        {
            SetChatInfo(chatInfo.channelType, chatInfo);
            if (GuildRaid.instance.eGuildRaidStatus == GuildRaid.GuildRaidStatus.GuildRaid_Calculate)
                RefreshGuildRaidRecordList.TempInstance.BroadCast();
        });
    }

    /// <summary>A notice names one of the game's texts and what stands in it: "1234=first,second".</summary>
    private static string? NoticeText(string notice)
    {
        // Null when no number stands before the first "=". A second "=" cuts the rest off: "5=a=b"
        // gives only the value "a".
        string[] parts = notice.Split('=');
        if (!int.TryParse(parts[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out int index)) return null;
        string text = index.zorSystemString();
        // Without values, or with more than three, the text goes out unformatted, with its gaps
        // still visible. Two values fill {0} and {1}.
        if (parts.Length < 2 || parts[1].AsPlain().Split(',') is not { Length: <= 3 } values) return text;
        try
        {
            return string.Format(text, values);
        }
        catch (FormatException)
        {
            return text; // it has more gaps than there are values
        }
    }
}
