using Host;

namespace Qel.Logics;

[Pending("chat")]
public class Chat : BaseLogic<Chat>
{
    /// <summary>The general room that the player has joined.</summary>
    [Pending("chat")]
    public int ChannelNumber
    {
        get
        {
            Pending.Note();
            return 1;
        }
    }
}
