using System.Collections;
using Qel.Flags.Logic;
using Rendering;

namespace Qel.View.Action;

public class Knightage : LobbyView
{
    public Knightage(ViewSystem viewSystem) : base(viewSystem, eMainViewType.KnightView, eUIType.lobby_BattleEntry_Knightage)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return null;
        yield return QelLogic.CoRequestLogicDatas(eDataType.BattleArray | eDataType.Mastery);
        BattleEntry.MakeContent();
        yield return OpenAndWait();
    }

    public override void OnExit()
    {
        UIManager.CloseUI(eUIType.common_CommonPopup);
        base.OnExit();
    }
}
