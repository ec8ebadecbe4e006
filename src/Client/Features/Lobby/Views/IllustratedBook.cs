using System.Collections;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>The collection: a choice of its books, or one of them when it is said which.</summary>
public class IllustratedBook : LobbyView
{
    public IllustratedBook(ViewSystem viewSystem) : base(viewSystem, eMainViewType.IllustratedBookView, eUIType.lobby_IllustratedbookPopup)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        Open(data is null ? Window : eUIType.lobby_Illustratedbook, data);
        yield break;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterCharacterBook");
        return base.OnEntered(data);
    }

    public override void OnExit()
    {
        base.OnExit();
        UIManager.CloseUI(eUIType.lobby_Illustratedbook);
    }
}
