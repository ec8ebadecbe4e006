using System.Collections;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

public class Inventory : LobbyView
{
    public Inventory(ViewSystem viewSystem) : base(viewSystem, eMainViewType.InventoryView, eUIType.lobby_Inventory)
    {
        renderType = ZoneType.Lobby;
        HasBackground = true;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterBag");
        return base.OnEntered(data);
    }
}
