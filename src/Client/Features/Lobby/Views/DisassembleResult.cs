/*
 * Shows what a hero's disassembly yielded, in a scene of its own.
 */
using System.Collections;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

public class DisassembleResult : LobbyView
{
    public DisassembleResult(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.DisassembleResultView, eUIType.lobby_HeroDisassembleResult) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        uUserBaseInfo.Change(eInfoType.None);
        yield return LoadSceneAsset("disassembleresultview", findView: true);
        // The disassembly window and the top frame close only after the scene has loaded, just
        // before the result opens.
        UIManager.CloseUI(eUIType.lobby_HeroDisassemble);
        UIManager.CloseUI(eUIType.lobby_ContentTopFrame);
        Open(data);
    }
}
