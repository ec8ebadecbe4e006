/*
 * Opens the raid's window and prepares its battles. OnEnter waits for the mastery data before it
 * opens the window; OnEntered starts the music, gives a tutorial the chance to start and only then
 * prepares the battles; OnExit closes the main windows after the base's exit.
 */
using System.Collections;
using Qel.Flags.Logic;
using Qel.Shared;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

public class Raid : LobbyView
{
    private const float TutorialTime = 30;

    public Raid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.RaidView, eUIType.lobby_Raid)
    {
        renderType = ZoneType.CombatLobby;
        Bar = eInfoType.RaidLobby | eInfoType.DefaultShortcut;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return QelLogic.CoRequestLogicDatas(eDataType.Mastery);
        yield return OpenAndWait(DungeonType.Raid);
    }

    public override IEnumerator OnEntered(object? data)
    {
        PlayLobbyMusic();
        // Straight from a battle the player hasn't been to the town, where tutorials are looked for.
        bool plays = false;
        // With views on the stack the check isn't made at all. If CheckTutorial returns true, its
        // callback sets plays and so ends the wait, which TutorialTime limits.
        if (viewSystem.IsEmptyViewStack() && Logics.Tutorial.instance.CheckTutorial(() => plays = true))
            yield return Steps.WaitFor("The tutorial", TutorialTime, () => plays);
        Logics.Raid.instance.InitRaidBattle(static ready =>
        {
            if (!ready) QelDebug.LogError("The raid's battles can't be prepared.");
        });
    }

    public override void OnExit()
    {
        base.OnExit();
        UIManager.CloseMainUIAll(false);
    }
}
