using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Social : JourneyFeature
{
    /// <summary>"mail TYPE ITEM COUNT".</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["mail"] = static (player, n) => player.SendMail((MailType)n[0], new Prize(n[1], n[2])),
    };
}
