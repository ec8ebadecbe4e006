/*
 * Sends the hero display events of occupy PvP through Tell with a player slot; hiding all passes
 * -1 instead.
 */
namespace QelNotify.Lobby;

public partial class OccupyPvP
{
    public static void OnShowHeroes(int playerSlot) => Tell(eEventType.ShowHeroes, playerSlot);
    public static void OnHideHeroes(int playerSlot) => Tell(eEventType.HideHeroes, playerSlot);
    public static void OnHideAllHeroes() => Tell(eEventType.HideAllHeroes, -1);
}
