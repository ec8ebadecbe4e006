/*
 * Exposes packList through a read-only interface, so callers can't add or remove packs with it.
 */
namespace Qel.GameTrigger;

public partial class GameTriggerManager
{
    public IReadOnlyList<GameTriggerPack> LoadedPackList => packList;
}
