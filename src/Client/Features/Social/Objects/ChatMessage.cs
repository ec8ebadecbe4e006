namespace Qel.Objects.Chat;

/// <summary>A line of chat as it is shown.</summary>
public class ChatMessage
{
    public Shared.ChatMessage? Message { get; set; }
}
