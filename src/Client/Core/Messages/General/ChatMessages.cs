using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class ChattingMsg : Messenger<ChattingMsg>
{
    public byte channelType;
    public bool isNotice;
    public ChatMessage? chatMessage;

    protected override void OnReset()
    {
        chatMessage = null;
        isNotice = false;
    }
}

public class ChattingInviteRefresh : Messenger<ChattingInviteRefresh>;

/// <summary>An invitation in the chat has been answered.</summary>
public class CompleteInviteChatSlot : Messenger<CompleteInviteChatSlot>
{
    public int partyId;

    protected override void OnReset() => partyId = 0;
}

/// <summary>The chat gives way to another screen.</summary>
public class CloseCommonChatUI : Messenger<CloseCommonChatUI>;
