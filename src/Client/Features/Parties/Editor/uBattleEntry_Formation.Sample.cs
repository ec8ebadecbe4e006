/*
 * Announces a touch on the party's first hero, or on id 0 without one.
 */
using QelNotify.Lobby;
using BattleEntry = QelNotify.Lobby.BattleEntry;

public partial class uBattleEntry_Formation : ISample
{
    void ISample.Fill() => BattleEntry.OnSelectPartyHeroSlot(Edited?.HeroList().FirstOrDefault() ?? 0);
}
