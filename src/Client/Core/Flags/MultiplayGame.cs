using Host;

namespace Qel.Flags;

/// <summary>A battle against or with others runs in real time.</summary>
public class MultiplayGame : TFlag<MultiplayGame>
{
    public bool forceExit;

    public override int On()
    {
        forceExit = false;
        return base.On();
    }
}
