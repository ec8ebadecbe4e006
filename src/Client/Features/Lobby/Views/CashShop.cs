/*
 * Opens the cash shop with the data passed to it and reports promotion placements when the player
 * enters and leaves.
 */
using System.Collections;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

public class CashShop : LobbyView
{
    public CashShop(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.CashShopView, eUIType.lobby_CashShop) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data) => OpenAndWait(data);

    public override IEnumerator OnEntered(object? data)
    {
        // Guests get a placement of their own ahead of the two that are shown to everybody.
        if (Account.instance.IsGuest) Promotion.PlacementShow("GuestEnterStore");
        Promotion.PlacementShow("EnterStore1");
        Promotion.PlacementShow("EnterStore2");
        return base.OnEntered(data);
    }

    public override void OnExit()
    {
        Promotion.PlacementShow("ExitStore");
        base.OnExit();
    }
}
