/*
 * Answers presses on the bar's buttons, mostly by opening or closing windows. The bar's design
 * ties these handlers to their buttons. Going home and opening the town menu are refused with a
 * note while others wait for the player, and the plus buttons of the currency strip ask the same
 * IsGathering.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;

public partial class uUserBaseInfo
{
    private static DungeonType Battle => Dungeon.instance.BattleDungeonType;

    /// <summary>The player arranges his heroes for a battle, alone or with others.</summary>
    private static bool IsPreparing =>
        TownWays.IsIn(eMainViewType.FormationView)
        || TownWays.IsIn(eMainViewType.MasteryView)
        || TownWays.IsIn(eMainViewType.BattleEntryView);

    /// <summary>Others wait for the player, who mustn't go away.</summary>
    internal static bool IsGathering => IsPreparing && (Battle is DungeonType.Raid or DungeonType.Guild_Raid);

    public void OnMailBox() => ContentHelper.OnMailBox();
    public void OnOption() => UIManager.OpenUI(eUIType.common_GameOption);

    public void OnHome()
    {
        if (IsGathering) Dialog.Note(Texts.PartyIsGathered);
        else ContentHelper.OnHome();
    }

    /// <summary>
    /// A window that was never made counts as closed, so the press opens it.
    /// </summary>
    public void OpenResourceInfo() => OnUserResourceInfo(UIManager.GetUI(eUIType.lobby_UserResourceInfo) is not { IsOpen: true });

    public void OnUserResourceInfo(bool isToggle)
    {
        if (isToggle) UIManager.OpenUI(eUIType.lobby_UserResourceInfo);
        else UIManager.CloseUI(eUIType.lobby_UserResourceInfo);
    }

    public void OnChat() => ToggleChat();

    internal static void ToggleChat()
    {
        var chat = UIManager.GetUI(eUIType.common_Chat);
        if (chat == null || !chat.IsShow) UIManager.OpenUI(eUIType.common_Chat);
        else CloseCommonChatUI.TempInstance.BroadCast();
    }

    public void OnUserDetail() => UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(Qel.Logics.User.MyId, false, true));

    public void OnLobbyNaviToggle()
    {
        if (naviNoti_ != null) naviNoti_.Init();
        var menu = UIManager.GetUI(eUIType.lobby_TownNavi);
        // Only opening passes through the check in OnLobbyNavi; an open menu can be closed even
        // while a party is gathered.
        if (menu == null || !menu.IsOpen) OnLobbyNavi();
        else UIManager.CloseUI(menu);
    }

    public void OnLobbyNavi()
    {
        // && binds tighter than ||, so the two guild war views refuse by themselves, whatever the
        // battle type. While heroes are being arranged, GuildWar refuses here too, though
        // IsGathering leaves it out and OnHome lets the player go.
        bool busy = TownWays.IsIn(eMainViewType.GuildWarView) || TownWays.IsIn(eMainViewType.GuildWarFieldView)
            || IsPreparing && (Battle is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.GuildWar);
        if (busy) Dialog.Note(Texts.PartyIsGathered);
        else UIManager.OpenUI(eUIType.lobby_TownNavi);
    }

    public void OnLine() => Account.instance.ShowAccountMenu();
}
