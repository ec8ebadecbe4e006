/*
 * Draws one chat line and tells the list how high it will be. Look lays four forms over each other
 * (own bubble, another's bubble, notice, invitation), and UpdateContent shows at most one of them.
 * The list asks HeightOf for the height, so the measures there, in RoomIn and in Look have to
 * agree. IsSaid and IsInvitation sort the lines for both paths, and TextOf gives both the same
 * words. The sender's face and level come from UserProfileManager when the profile is known.
 */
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
    /// <summary>
    /// RoomIn and HeightOf count on these as well as Look, so changing one moves the drawn line and
    /// the measured one together.
    /// </summary>
    private const float Face = 68, Margin = 40, Gap = 10, Bubble = 10, NameHeight = 24, Apart = 14, BesideBar = 6;

    [Ui] private SceneObject myChat_, otherChat_;
    [Ui] private QelText myNickName_, myDate_, myDesc_, otherNickName_, otherDate_, otherDesc_, otherLevel_, noticeDesc_;
    [Ui] private Image otherPhoto_, light_, tier_;
    [Ui] private uInviteChat inviteChat_;

    private static readonly Color loud = Color.Hex("A04A08");

    /// <summary>
    /// Set by UpdateContent for the line now in the slot; ShowSender and a tap on the face use it.
    /// </summary>
    private long sender;

    Box ILook.Look()
    {
        const float Rim = 3, Slender = 0.5f;
        var face = Layers(
                Place(
                    Picture(out light_).Inside(Rim, Rim, Rim, Rim),
                    Picture(out otherPhoto_, "helmet").Inside(Rim, Rim, Rim, Rim),
                    new Box("tier").On("tier1-frame").As(out tier_).At(Alignment.MiddleCenter, 0, 0, Face / Slender, Face / Slender)
                )
            )
            .Size(Face)
            .As(out Image ground)
            .As(out Button _)
            .OnClick(OnUserInfo);
        (ground.RaycastTarget, ground.Color, face.Element.Name) = (true, Color.Clear, nameof(OnUserInfo));
        // The frame is laid out at 68 / 0.5 = 136 and shrunk by half, so it covers the face's 68
        // with a rim half as thick.
        tier_.Transform.LocalScale = new(Slender);
        return Layers(
            Row(
                    Space().Hug().Width(Face + Margin - BesideBar),
                    Column(
                            Row(Note(out myDate_), Label(out myNickName_).Tint(Theme.Gold)).Right().Height(NameHeight),
                            Row(Row(Paragraph(out myDesc_)).On("tab-on").Padded(Bubble).Hug()).Right()
                        )
                        .Flush()
                        .Grow(),
                    Space().Hug().Width(BesideBar)
                )
                .Top()
                .As(out myChat_),
            Row(
                    face,
                    Column(
                            Row(Note(out otherLevel_), Label(out otherNickName_), Note(out otherDate_)).Left().Height(NameHeight),
                            Row(Row(Paragraph(out otherDesc_)).On("card").Padded(Bubble).Hug()).Left()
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
        // An invitation has the fixed height of its card, even when UpdateContent finds no
        // invitation to show.
        if (IsInvitation(line)) return uInviteChat.Height;
        bool isSaid = IsSaid(line);
        // The ruler's text and width are overwritten at every call, so it has to be a text that
        // nobody reads.
        ruler.text = TextOf(line, channel);
        ((UIRect)ruler.Transform).Width = isSaid ? RoomIn(width) : width;
        // A said line adds the name row, the bubble's padding above and below, and the distance to
        // the next: 24 + 2 * 10 + 14 = 58. Text 20 high thus makes a line of 78, or a notice of
        // 24.
        return ruler.PreferredHeight + (isSaid ? NameHeight + 2 * Bubble + Apart : 4);
    }

    public override void UpdateContent(ChatLine line)
    {
        // The channel belongs to the list, not the line: the general room also shows lines of
        // other channels.
        byte channel = GetComponentInParent<uCommonChatScroll>(includeInactive: true)!.Channel;
        sender = line.chatMessage.FromUserId;
        bool isSaid = IsSaid(line), isMine = sender == User.MyId;
        // Each form is switched on or off every time, because the slot may still show the line it
        // held before.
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
        // Asks for the line's own channel, since a broadcast also appears within the general list.
        words.Color = !isMine && line.channelType == ChannelType.Broadcast ? loud : Theme.Brown;
        // Uses the same limit as HeightOf; with another one the words would wrap differently from
        // what was measured and no longer fit the line's height.
        words.SceneObject.GetOrAddComponent<LayoutElement>().PreferredWidth = words.WidthWithin(RoomIn(((UIRect)Transform).Width));
        if (!isMine) ShowSender();
    }

    public void OnUserInfo() => UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(sender, false, false));

    private static float RoomIn(float width) => width - Face - Margin - 2 * (Gap + Bubble);

    /// <summary>
    /// Defined by what it is not: a message type that is not ruled out here is drawn as a bubble
    /// with name and date.
    /// </summary>
    private static bool IsSaid(ChatLine line) =>
        !line.isNotice
        && line.chatMessage.MessageType is var kind and not (MessageType.Join or MessageType.InviteMessage)
        && !Chat.instance.IsSummonMessageType(kind)
        && !Chat.instance.IsGuildMessageType(kind);

    /// <summary>
    /// Guild messages are drawn as notices, which have no date label, so the time is put before the
    /// text.
    /// </summary>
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
        // Without a profile the photo and the light are hidden, as a reused slot could still show
        // those of another sender.
        otherPhoto_.SceneObject.SetActive(profile is not null);
        otherLevel_.text = profile is null ? "" : string.Format(Texts.Level.zorSystemString(), profile.Level);
        light_.SceneObject.SetActive(profile is not null);
        if (profile is null) return;
        // The profile's image is the key of a skin. The skin gives the photo, and the unit it
        // belongs to gives the tier.
        var skin = UnitSkinTable.GetData(profile.Image);
        UIBase.FindIcon(Transform)?.At(HeroConst.HeroSmallIconFolder).Get(skin.Icon, HeroConst.HeroDefaultIcon, otherPhoto_);
        // In the frame and the light of his hero's tier.
        var unit = UnitTable.GetData(skin.Unit);
        // Keeps the tier within 1 and maxTier for the sprite lookups: a 0 becomes 1.
        var (tier, isAwake) = (Math.Clamp((int)unit.Tier, 1, GlobalVariable.maxTier), unit.eSubType == Qel.Shared.SubType.Awake);
        (tier_.Sprite, light_.Sprite) = (CommonSprites.GetCardTierFrameSmall(tier, isAwake), uItemCard.LightOf(tier, isAwake));
    }
}
