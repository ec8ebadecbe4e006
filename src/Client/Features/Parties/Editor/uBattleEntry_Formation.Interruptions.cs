/*
 * Closes the editor when the content it serves moves on. The guild war is checked once by
 * CheckGuildWarState while the editor is set up, and after that by its events; a room is watched
 * through the messages of leaving players. Each way ends in a popup, and the view changes only
 * when that is answered.
 */
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using NotiType = QelNotify.Lobby.GuildWarNotiEvent.NotiType;
using PartyKind = Qel.View.Action.Formation.FormationInfo.PartyKind;

/// <remarks>What ends the editing from outside: a guild war that goes on, or a room that breaks up.</remarks>
public partial class uBattleEntry_Formation
{
    private const int CreatedRoom = 2; // a way of matching

    public void CheckGuildWarState()
    {
        if (dungeonType_ != DungeonType.GuildWar) return;
        // A defence party may be edited only during MemberPairing. An attack party needs the
        // Battle state and time left, which means a first value above 0 and a second other than
        // -1; if either fails, the editor is left.
        if (partyKind_ == PartyKind.GuildWar_Defence && GuildWar.WarState != GuildWar.MemberPairing)
            LeaveUnsaved(eMainViewType.GuildWarView);
        else if (
            partyKind_ == PartyKind.GuildWar_Attack
            && (GuildWar.WarState != GuildWar.Battle || GuildWar.GetLeftTime(false) is not (> 0, not -1))
        )
            LeaveUnsaved(eMainViewType.GuildView);
    }

    private void OnGuildWarNotiEvent(GuildWarNotiEvent message)
    {
        if (dungeonType_ != DungeonType.GuildWar) return;
        if (message.EventType is NotiType.GuildWarMemberParingStart or NotiType.GuildWarLeaderParingStart or NotiType.GuildWarBattleStart)
            LeaveUnsaved(eMainViewType.GuildWarView);
        else if (message.EventType == NotiType.GuildWarBattleEnd) LeaveUnsaved(eMainViewType.GuildView);
    }

    /// <summary>
    /// The answer itself is ignored. The flag is set before the view changes, because leaving the
    /// view is what saves the parties.
    /// </summary>
    private static void LeaveUnsaved(eMainViewType view) => uPopupCommon.OpenUI(PopupType.Default, Texts.WarMovedOn, _ =>
    {
        GuildWar.instance.isNotSaveParty_ = true;
        Go(view);
    });

    /// <summary>A room that a player has made lasts as long as he stays; a matched one ends with anybody's leaving.</summary>
    private void OnHeroPartyLeave(RaidUserPartyLeave message)
    {
        // The player's own leaving, contents without a room and a room where all are ready are
        // passed over.
        if (
            message.leaveUserID == Qel.Logics.User.MyId
            || !PartyWidget.IsRoom(dungeonType_)
            || Multiplay.RoomState == MultiplayRoomStateType.AllReady
        )
            return;
        bool isRaid = dungeonType_ == DungeonType.Raid;
        bool created = (isRaid ? Raid.instance.MatchingType : GuildRaid.instance.MatchingType) == CreatedRoom;
        // If player 7 leads a created room, the leaving of 9 is ignored and that of 7 ends it. In
        // a matched room the leaving of 9 is enough.
        if (created && message.leaveUserID != Battle.instance.LeaderID) return;
        uPopupCommon.OpenUI(PopupType.Default, created ? Texts.LeaderLeft : Texts.MemberLeft, _ =>
        {
            // The room is taken down only after the answer and before the view changes. Raid and
            // guild raid are both cleared, whichever was played.
            Multiplay.CloseRoomLink();
            Battle.instance.ClearPlayerData();
            Dungeon.instance.InitDungeonType();
            Raid.instance.ClearUserParty();
            GuildRaid.instance.ClearUserParty();
            Go(isRaid ? eMainViewType.RaidView : eMainViewType.GuildRaidView);
        });
    }
}
