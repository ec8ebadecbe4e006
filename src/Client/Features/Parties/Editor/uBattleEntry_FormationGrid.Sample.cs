/*
 * Opens the editor on a sample stage and hands over its first occupied slot; the dungeon is made
 * ready first, because the editor reads its type when shown.
 */
using Host;
using BattleEntry = QelNotify.Lobby.BattleEntry;

public partial class uBattleEntry_FormationGridSlot : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown)
    {
        Qel.Logics.Dungeon.instance.SetDungeonReady(SampleResults.Stage, false);
        UIManager.OpenUI<uBattleEntry_Formation>(
            eUIType.lobby_BattleEntry_Formation,
            editor => shown(editor!.GetComponentsInChildren<uBattleEntry_FormationGridSlot>().First(static slot => slot.Id_ > 0))
        );
    }

    void ISample.Fill() => BattleEntry.OnSelectPartyHeroSlot(Id_);
}
