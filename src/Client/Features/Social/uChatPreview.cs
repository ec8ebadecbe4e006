using Host;

[Pending("the chat preview")]
public class uChatPreview : UIBase
{
    [Pending("the chat preview")]
    public void InputChat(Qel.Objects.Chat.ChatMessage message) => Pending.Note();
}
