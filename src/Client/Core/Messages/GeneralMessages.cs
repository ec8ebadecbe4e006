using QelMessenger;

namespace QelNotify;

/// <summary>The town shows the rewards that are still to be announced.</summary>
public class AlramReward : Messenger<AlramReward>
{
    protected override void OnReset() { }
}
