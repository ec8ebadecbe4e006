namespace Qel.Objects.Chat;

/// <summary>A line of chat as the client keeps it. Several lists may hold the same line.</summary>
public class ChatMessage
{
    /// <summary>A ChannelType.</summary>
    public readonly byte channelType;
    public readonly Shared.ChatMessage chatMessage;

    /// <summary>The line comes from the game and not from a player.</summary>
    public readonly bool isNotice;

    /// <summary>Masks the forbidden words of what a player typed, in the record itself.</summary>
    public ChatMessage(byte channelType, Shared.ChatMessage record, bool isNotice = false)
    {
        (this.channelType, chatMessage, this.isNotice) = (channelType, record, isNotice);
        if (!isNotice && record.MessageType == Shared.MessageType.TextMessage)
            record.Text = SlangManager.ChatSlang?.Filter(record.Text) ?? record.Text;
    }
}

public readonly record struct WhisperUser(long userId, string nickname);
