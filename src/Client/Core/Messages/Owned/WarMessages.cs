/*
 * Hands a guild war reward to listeners: Tell stores it in the shared instance before the
 * broadcast, and OnReset drops the reference.
 */
using Qel.Shared;
using QelMessenger;

namespace Qel.Events.War;

/// <summary>The guild war has paid the player.</summary>
public class WarRewardCame : Messenger<WarRewardCame>
{
    public GuildRewardInfo? reward;

    public static void Tell(GuildRewardInfo reward)
    {
        TempInstance.reward = reward;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => reward = null;
}
