namespace Qel.Objects.Chat;

/// <summary>A line of chat as the client keeps it.</summary>
public class ChatMessage
{
    /// <summary>A ChannelType.</summary>
    public byte channelType;
    public Shared.ChatMessage? chatMessage;
    /// <summary>Measured when it is first shown.</summary>
    public System.Numerics.Vector2 slotSize;
    /// <summary>The line comes from the game and not from a player.</summary>
    public bool isNotice;
}
