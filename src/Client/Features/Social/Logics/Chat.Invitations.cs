using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using ChatLine = Qel.Objects.Chat.ChatMessage;

namespace Qel.Logics;

/// <summary>An invitation to a raid party, and the room server of that party if it came with one.</summary>
public class InviteInfo(UserPartyInviteInfoNoti notify, string ip, int port)
{
    public UserPartyInviteInfoNoti Notify => notify;
    public int PartyID => notify.PartyId;
    public string IP => ip;
    public int Port => port;

    /// <summary>Accepted, refused or overtaken.</summary>
    public bool IsComplete { get; private set; }

    public void SetComplete()
    {
        IsComplete = true;
        CompleteInviteChatSlot.TempInstance.partyId = PartyID;
        CompleteInviteChatSlot.TempInstance.BroadCast();
    }
}

// Invitations are lines of the whisper channel, one for each party.
public partial class Chat
{
    private const int GuildRaidInvitationText = 1300356, RaidInvitationText = 1300357;

    private readonly Dictionary<int, InviteInfo> inviteInfoDic_ = [];

    public InviteInfo? GetInviteInfo(int partyId) => inviteInfoDic_.GetValueOrDefault(partyId);

    /// <summary>Without an address it keeps the one that the party's last invitation had.</summary>
    public void SetInviteInfo(UserPartyInviteInfoNoti noti, string? ip = null, int? port = null)
    {
        var before = GetInviteInfo(noti.PartyId);
        inviteInfoDic_[noti.PartyId] = new(noti, ip ?? before?.IP ?? "", port ?? before?.Port ?? 0);
    }

    public void SetInviteInfoAllComplete() => inviteInfoDic_.Values.ToList().ForEach(static invitation => invitation.SetComplete());

    public void RemoveInviteChatting(long partyId) => GetChattingList(ChannelType.Whisper)
        .RemoveAll(line => line.chatMessage.MessageType == MessageType.InviteMessage && line.chatMessage.Value == partyId);

    /// <summary>Who invites to what; nothing for a battle to which nobody is invited.</summary>
    public static string InvitationText(UserPartyInviteInfoNoti invitation)
    {
        var boss = RaidBoss.Of(invitation.BattleIndex);
        int? text = boss.Dungeon.eDungeonType switch
        {
            DungeonType.Raid => RaidInvitationText,
            DungeonType.Guild_Raid => GuildRaidInvitationText,
            _ => null,
        };
        return text is null
            ? ""
            : string.Format(
                text.Value.zorSystemString(),
                invitation.LeaderName.AsPlain(),
                // A name stays on one line.
                boss.Name.Replace(' ', '\u00A0'),
                Dungeon.GetDifficultyString(invitation.Difficulty - 1, false)
            );
    }

    public void OnUserPartyInviteInfoNoti(UserPartyInviteInfoNoti noti, string? ip = null, int? port = null)
    {
        if (IsBlocked(noti.LeaderUserId) || MakePartyInvChatMsg(noti) is not var (line, content)) return;
        RemoveInviteChatting(noti.PartyId);
        AddChatting(ChannelType.Whisper, line, true);
        SetInviteInfo(noti, ip, port);
        ChattingInviteRefresh.TempInstance.BroadCast();
        var notice = ShowContentsNotice.TempInstance;
        (notice.contentType, notice.desc, notice.face) = (content, InvitationText(noti), noti.LeaderProfileImage);
        notice.BroadCast();
    }

    /// <summary>Nothing for a battle that the player can't join, if he has asked not to see those.</summary>
    private static (ChatLine Line, TownContents Content)? MakePartyInvChatMsg(UserPartyInviteInfoNoti noti)
    {
        bool isRaid = noti.BattleType == PartyBattleType.Raid;
        if (!isRaid && (noti.BattleType != PartyBattleType.GuildRaid || !GuildRaid.instance.IsValidGuildRaidContents(false, null)))
            return null;
        var options = GameOptionManager.instance;
        if ((isRaid ? User.instance.RaidTicket : GuildRaid.instance.RemainEnterCount) < 1 && options != null && options.IsHideInviteChat())
            return null;
        var record = new Shared.ChatMessage
        {
            MessageType = MessageType.InviteMessage,
            FromUserId = noti.LeaderUserId,
            FromUserNick = noti.LeaderName,
            Value = noti.PartyId,
            DateTime = TimeHelper.GetUtcNow(),
        };
        return (new(ChannelType.Whisper, record), isRaid ? TownContents.Raid : TownContents.GuildRaid);
    }
}
