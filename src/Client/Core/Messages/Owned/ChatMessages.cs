using QelMessenger;

namespace Qel.Events.Chat;

/// <summary>The server has something to say to everybody.</summary>
public class NoticeCame : Messenger<NoticeCame>;

/// <summary>Asks which channel the player is reading.</summary>
public class OpenChannelQuery : Messenger<OpenChannelQuery>
{
    public eChannelType? channel;

    public static eChannelType? Ask()
    {
        TempInstance.channel = null;
        TempInstance.Query();
        return TempInstance.channel;
    }
}
