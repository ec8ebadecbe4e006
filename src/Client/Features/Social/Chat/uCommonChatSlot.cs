using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using static Kit;
using ChannelType = Qel.Shared.ChannelType;
using ChatLine = Qel.Objects.Chat.ChatMessage;
using MessageType = Qel.Shared.MessageType;

/// <summary>A line of the chat: the player's own at the right, another's with his face, the game's across the whole width.</summary>
[Template("uis/kor/common/commonchatslot")]
public class uCommonChatSlot : VariableSlot<ChatLine>, ILook
{
    private const float Face = 52, Margin = 58, Gap = 10, Bubble = 10, NameHeight = 24, Apart = 12;

    [Ui] private SceneObject myChat_, otherChat_;
    [Ui] private QelText myNickName_, myDate_, myDesc_, otherNickName_, otherDate_, otherDesc_, otherLevel_, noticeDesc_;
    [Ui] private Image otherPhoto_;
    [Ui] private uInviteChat inviteChat_;

    private static readonly Color others = Color.Hex("4A8780");

    private long sender;

    Box ILook.Look()
    {
        var face = Layers(Picture(out otherPhoto_, "helmet", Face).Framed())
            .On("card")
            .Size(Face)
            .As(out Image ground)
            .As(out Button _)
            .OnClick(OnUserInfo);
        (ground.RaycastTarget, face.Element.Name) = (true, nameof(OnUserInfo));
        return Layers(
            Row(Space().Hug().Width(Face + Margin + Gap), Column(
                Row(Note(out myDate_), Label(out myNickName_).Tint(Theme.Gold)).Right().Height(NameHeight),
                Row(Row(Paragraph(out myDesc_)).On("blank").Padded(Bubble).Hug()).Right()).Flush().Grow()).Top().As(out myChat_),
            Row(
                    face,
                    Column(
                            Row(Note(out otherLevel_), Label(out otherNickName_), Note(out otherDate_)).Left().Height(NameHeight),
                            Row(Row(Paragraph(out otherDesc_)).On("dyed").Tint(others).Padded(Bubble).Hug()).Left()
                        )
                        .Flush()
                        .Grow(),
                    Space().Hug().Width(Margin)
                )
                .Top()
                .As(out otherChat_),
            Paragraph(out noticeDesc_).Tint(Theme.Muted).Center(),
            Widget(out inviteChat_).Hidden());
    }

    /// <param name="ruler">A text like those of the lines, to measure with.</param>
    public static float HeightOf(ChatLine line, byte channel, float width, QelText ruler)
    {
        if (IsInvitation(line)) return uInviteChat.Height;
        bool isSaid = IsSaid(line);
        ruler.text = TextOf(line, channel);
        ((UIRect)ruler.Transform).Width = isSaid ? RoomIn(width) : width;
        return ruler.PreferredHeight + (isSaid ? NameHeight + 2 * Bubble + Apart : 4);
    }

    public override void UpdateContent(ChatLine line)
    {
        byte channel = GetComponentInParent<uCommonChatScroll>(includeInactive: true)!.Channel;
        sender = line.chatMessage.FromUserId;
        bool isSaid = IsSaid(line), isMine = sender == User.MyId;
        myChat_.SetActive(isSaid && isMine);
        otherChat_.SetActive(isSaid && !isMine);
        noticeDesc_.SceneObject.SetActive(!isSaid && !IsInvitation(line));
        var invitation = IsInvitation(line) ? Chat.instance.GetInviteInfo((int)line.chatMessage.Value) : null;
        // Of one that is no longer known, the card would still show another.
        inviteChat_.SceneObject.SetActive(invitation is not null);
        if (invitation is not null) inviteChat_.Init(invitation);
        if (IsInvitation(line)) return;
        if (!isSaid)
        {
            noticeDesc_.text = TextOf(line, channel);
            return;
        }
        var (name, date, words) = isMine ? (myNickName_, myDate_, myDesc_) : (otherNickName_, otherDate_, otherDesc_);
        (name.text, date.text, words.text) = (Chat.instance.GetChatUserNickName(channel, line), TimeOf(line), TextOf(line, channel));
        words.Color = isMine ? Theme.Brown : line.channelType == ChannelType.Broadcast ? Theme.Gold : Theme.Cream;
        words.SceneObject.GetOrAddComponent<LayoutElement>().PreferredWidth = words.WidthWithin(RoomIn(((UIRect)Transform).Width));
        if (!isMine) ShowSender();
    }

    public void OnUserInfo() => UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(sender, false, false));

    private static float RoomIn(float width) => width - Face - Margin - 2 * (Gap + Bubble);

    private static bool IsSaid(ChatLine line) =>
        !line.isNotice
        && line.chatMessage.MessageType is var kind and not (MessageType.Join or MessageType.InviteMessage)
        && !Chat.instance.IsSummonMessageType(kind)
        && !Chat.instance.IsGuildMessageType(kind);

    private static string TextOf(ChatLine line, byte channel) => line.chatMessage.MessageType switch
    {
        var kind when Chat.instance.IsSummonMessageType(kind) => Chat.GetNoticeMessage(line.chatMessage),
        var kind when Chat.instance.IsGuildMessageType(kind) => $"{TimeOf(line)}  {Chat.instance.GetChatText(channel, line)}",
        _ => Chat.instance.GetChatText(channel, line),
    };

    private static bool IsInvitation(ChatLine line) => line.chatMessage.MessageType == MessageType.InviteMessage;

    private static string TimeOf(ChatLine line) => TimeHelper.GetShortDateText(line.chatMessage.DateTime);

    // Only what is known: the list asks for the rest and fills its slots again, so no late answer meets another line.
    private void ShowSender()
    {
        var profiles = UserProfileManager.instance;
        var profile = profiles == null ? null : profiles.GetUserProfile(sender);
        otherPhoto_.SceneObject.SetActive(profile is not null);
        otherLevel_.text = profile is null ? "" : string.Format(Texts.Level.zorSystemString(), profile.Level);
        if (profile is not null)
            UIBase
                .FindIcon(Transform)
                ?.At(HeroConst.HeroSmallIconFolder)
                .Get(UnitSkinTable.GetData(profile.Image).Icon, HeroConst.HeroDefaultIcon, otherPhoto_);
    }
}
