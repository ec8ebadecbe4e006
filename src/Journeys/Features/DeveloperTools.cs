/*
 * Answers the script's order "developer" by setting Cheat.IsDeveloper; nothing here takes it back.
 */
using Host.Desktop;

namespace Journeys.Features;

internal sealed class DeveloperTools : JourneyFeature
{
    public override void AddOrders(InputScript script, Installation game) => script.Add("developer", static _ =>
    {
        Cheat.IsDeveloper = true;
        return Array.Empty<object>();
    });
}
