using System.Collections;
using Qel.Helpers;
using Qel.Scene;

namespace Qel.View.Action;

/// <summary>The player chooses what a ticket gives him.</summary>
public class SelectTicket(ViewSystem viewSystem) : LobbyView(viewSystem, eMainViewType.SelectTicketView, eUIType.lobby_SelectTicket)
{
    /// <summary>The tickets that are used.</summary>
    public class Param : QelDataPool<Param>
    {
        public ItemTable? itemtable;
        public int count = 1;

        protected override void OnReset() => (itemtable, count) = (null, 1);
    }

    public override IEnumerator OnEnter(object? data)
    {
        var param = data as Param;
        if (param is { itemtable: { } ticket, count: var count })
            UIManager.OpenUI<uSelectTicket>(Window, window =>
            {
                if (window != null) window.Init(ticket, count);
                else SceneManager.LeaveToTown();
            });
        // While a view is being entered, no other content opens.
        else SceneManager.AfterViewChange(static () => ContentHelper.OnInven());
        param?.PushSelf();
        yield break;
    }

    public override IEnumerator OnEntered(object? data) { yield break; }
}
