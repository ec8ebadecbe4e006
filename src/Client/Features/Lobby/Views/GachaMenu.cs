using System.Collections;
using Qel.Flags.Logic;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>What can be summoned.</summary>
public class GachaMenu : LobbyView
{
    public GachaMenu(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GachaMenuView, eUIType.lobby_Gacha_Menu)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return QelLogic.CoRequestLogicDatas(eDataType.TreasureList);
        yield return OpenAndWait();
        yield return null;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterSummon");
        yield return null;
    }
}
