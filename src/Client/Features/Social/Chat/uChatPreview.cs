using Host;

[Template("uis/kor/common/chat_preview", Frame.Bare)]
[Pending("the chat preview")]
public class uChatPreview : UIBase
{
    [Pending("the chat preview")]
    public void InputChat(Qel.Objects.Chat.ChatMessage message) => Pending.Note();
}
