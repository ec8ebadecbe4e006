using Qel.Scene;
using QelNotify;

namespace Qel.Helpers;

/// <summary>What the ways to the contents are made of. Each action says whether it has opened its content, or at least asks for what it
/// needs.</summary>
public static partial class ContentHelper
{
    private static SceneManager Scenes => SceneManager.instance!;

    public static eMainViewType CurrentView =>
        Scenes == null || Scenes.currentScene == null ? eMainViewType.None : Scenes.currentScene.currentView;

    /// <summary>A view is being entered, and another way would cross that.</summary>
    private static bool IsOnTheWay => Flag.IsOn(eFlag.chapter_entering);

    /// <summary>Closes the chat, unless there is another way already.</summary>
    private static bool SetOut()
    {
        if (IsOnTheWay) return false;
        CloseChat();
        return true;
    }

    private static bool IsOpen(int townContents) => IsOpenContents(townContents, true);

    private static void CloseChat() => CloseCommonChatUI.TempInstance.BroadCast();
    private static void ClosePopups() => UIManager.CloseUIAll(eUILayer.layer_popup);

    private static void CloseNavigator()
    {
        if (UIManager.GetUI(eUIType.lobby_TownNavi) != null) UIManager.CloseUI(eUIType.lobby_TownNavi);
    }

    /// <summary>Closes what lies over the screen of a view: the menu, and whatever else isn't a screen itself.</summary>
    private static void CloseWindows()
    {
        foreach (var ui in UILayerSystem.GetLayerItems().ToArray())
            if (ui is { Layer: >= eUILayer.layer3 and <= eUILayer.layer_popup, LoadParam.IsMain: false } and not uContentTopFrame)
                UIManager.CloseUI(ui);
    }

    /// <summary>Goes to a view of the lobby, from any scene.</summary>
    public static bool Enter(eMainViewType view, object? data = null)
    {
        if (CurrentView == view) CloseWindows();
        else Scenes.ChangeScene(eScene.lobby, view, data);
        return true;
    }

    /// <summary>Opens the entry window of the battle that was made ready, from any scene, even if that of another one is open.</summary>
    public static void EnterBattleEntry()
    {
        if (CurrentView == eMainViewType.BattleEntryView) Scenes.ChangeSameView(null);
        else Enter(eMainViewType.BattleEntryView);
    }

    private static bool ChangeView(eMainViewType view, object? data = null)
    {
        Scenes.ChangeView(view, data);
        return true;
    }

    private static bool Leave(eMainViewType view)
    {
        CloseChat();
        ClosePopups();
        return Enter(view);
    }
}
