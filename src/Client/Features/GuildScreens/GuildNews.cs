/*
 * Registers three listeners when the component is created and keeps no state of its own. An
 * expulsion closes the common popup and the listed guild windows, cleared guild data turns an open
 * guild view to its contents for non-members, and a closed guild battle leads back to the guild
 * view.
 */
using Host;
using Qel.Events.Guild;
using Qel.Helpers;
using Qel.Scene;

/// <summary>Hears, from the game's start on, that the player has lost his guild, and closes or leaves what would still show it.</summary>
public sealed class GuildNews : Component
{
    private static readonly eUIType[] popups =
    [
        eUIType.lobby_GuildColorEditPopup,
        eUIType.lobby_GuildInfoPopup,
        eUIType.lobby_GuildPopup_Admin,
        eUIType.lobby_GuildPopup_ChangeClass,
        eUIType.lobby_GuildPopup_Donation,
        eUIType.lobby_GuildPopup_Emblem,
        eUIType.lobby_GuildPopup_GradeTip,
        eUIType.lobby_GuildPopup_levelInfo,
        eUIType.lobby_GuildRaidContributionPopup,
        eUIType.lobby_GuildRaidCreatePopup,
        eUIType.lobby_GuildRaidRewardPopup,
        eUIType.lobby_GuildRaidPartyInfo,
        eUIType.lobby_GuildWarRewardInfoPopup,
        eUIType.lobby_GuildWarRecord,
        eUIType.lobby_guildWarOrganizationPopup,
        eUIType.lobby_guildWarOrganizationSettingPopup,
        eUIType.lobby_guildWarMemberInfoPopup,
        eUIType.lobby_guildwarMemberInfoPopup,
        eUIType.lobby_guildWarAttackScorePopup,
        eUIType.lobby_guildlWarBattleLogPopup,
    ];

    private static bool IsAtHome => ContentHelper.CurrentView == eMainViewType.GuildView;

    protected override void OnCreated()
    {
        Listen<GuildExpels>(static _ => CloseAll());
        Listen<GuildDataCleared>(static _ =>
        {
            // In another view nothing is switched, because only the guild view shows these
            // contents.
            if (IsAtHome) uGuild.ShowContents(uGuild.GuildContentsType.Nomember);
        });
        Listen<GuildBattleClosed>(static _ => SceneManager.instance!.ChangeView(eMainViewType.GuildView));
    }

    private static void CloseAll()
    {
        uPopupCommon.ClosePopupUI();
        // The two added windows are closed only while the guild view is current; in another view
        // they stay open. GetUI is asked first, so CloseUI is called only for types that have a
        // UI.
        foreach (var popup in IsAtHome ? [.. popups, eUIType.lobby_UserInformation, eUIType.lobby_FriendlyEnterPopup] : popups)
            if (UIManager.GetUI(popup) != null)
                UIManager.CloseUI(popup);
    }
}
