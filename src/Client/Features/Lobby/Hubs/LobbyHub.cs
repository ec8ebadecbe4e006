using System.Collections;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>A hall of the lobby with the doors to several contents.</summary>
public abstract class LobbyHub : LobbyView
{
    private readonly string placement;

    private protected LobbyHub(ViewSystem viewSystem, eMainViewType type, eUIType window, string placement) : base(viewSystem, type, window)
    {
        this.placement = placement;
        renderType = ZoneType.CombatLobby;
        fadeType = ScreenFadeUpdator.FadeType.PushDown;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow(placement);
        return base.OnEntered(data);
    }

    public override void OnExit()
    {
        UIManager.CloseMainUIAll(false);
        base.OnExit();
        // The contents' own windows may lie over the hall.
        foreach (var type in (ReadOnlySpan<eUIType>)[eUIType.lobby_WeeklyDungeon, eUIType.lobby_BreakInTime_Menu, eUIType.lobby_Raid])
            UIManager.CloseUI(UIManager.GetUI(type));
    }
}
