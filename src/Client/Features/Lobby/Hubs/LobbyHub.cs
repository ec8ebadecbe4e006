using DesignConfig;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>A hall of the lobby with the doors to several contents.</summary>
public abstract class LobbyHub : ViewAction
{
    private readonly eUIType window;
    private readonly string placement;

    private protected LobbyHub(ViewSystem viewSystem, eMainViewType type, eUIType window, string placement) : base(viewSystem, type)
    {
        (this.window, this.placement) = (window, placement);
        renderType = ZoneType.CombatLobby;
        fadeType = ScreenFadeUpdator.FadeType.PushDown;
    }

    public override bool IsActiveBG => true;

    public override System.Collections.IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow(placement);
        BGMClipPlayer.Play(AudioConfig.Config.Lobby_BGM_.soundName_);
        yield break;
    }

    public override void OnLateUpdate() { }

    public override void OnComplete() => uUserBaseInfo.Change(uUserBaseInfo.Usual);

    public override void OnExit()
    {
        UIManager.CloseMainUIAll(false);
        // The contents' own windows may lie over the hall.
        foreach (var type in (ReadOnlySpan<eUIType>)[window, eUIType.lobby_WeeklyDungeon, eUIType.lobby_BreakInTime_Menu, eUIType.lobby_Raid]) UIManager.CloseUI(type);
    }

    public override void OnDestroy() { }
}
