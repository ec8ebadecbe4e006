/*
 * Announces the unsealing of a spirit, by its id, through Tell.
 */
namespace Qel.Events.Spirit;

public partial class SpiritEvent
{
    public static void OnUnSealSpirit(long spiritId) => Tell(SpiritEventType.UnSealSpirit, spiritId);
}
