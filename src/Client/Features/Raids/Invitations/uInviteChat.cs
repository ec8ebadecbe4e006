/*
 * Shows an invitation as a card and carries the player through accepting it. Init keeps the
 * invitation and draws it; the button first checks that the player is free to join, then asks him,
 * then branches by content. Either branch selects the invited boss and difficulty and lets the
 * raid logic check them before RaidInviteAcceptProcess leaves the present party and accepts. The
 * answer arrives in callbacks, by which time the card may be gone or show another invitation, so
 * the invitation is passed along and not read again from the field.
 */
using Host;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>An invitation to a raid or a guild raid, as a card in the chat.</summary>
[Template("uis/kor/common/message_raid_invite")]
public partial class uInviteChat : QelUIScenelet, ILook
{
    public const float Height = 128;

    private const int NotHereText = 1300369;
    private const int JoinQuestion = 1300362;

    [Ui] private SceneObject raidPanel_, guildRaidPanel_, acceptButton_, ground_;
    [Ui] private PlayerFace userIcon_;
    [Ui] private Image bossIcon_;
    [Ui] private QelText userLevel_, desc_;

    private InviteInfo? inviteInfo_;

    private record struct PrevDungeonInfo(int dungeonIndex, bool isScenario);

    Box ILook.Look() => Strip(
        Column(Widget(out userIcon_), Note(out userLevel_)).Flush().Center().Width(70),
        Column(
            Layers(
                Label(Texts.RaidInvitation).Tint(Theme.Gold).Left().As(out raidPanel_),
                Label(Texts.GuildRaidInvitation).Tint(Color.Hex("7DE040")).Left().As(out guildRaidPanel_)
            ).Left(),
            Paragraph(out desc_).Sized(Letters.Small)).Tight().Left().Grow(),
        Picture(out bossIcon_, size: 96).Framed(),
        Button(OnInviteAccept).Main().Width(116).Height(58).As(out acceptButton_)).As(out ground_).Height(Height);

    public void Init(InviteInfo? info)
    {
        // The card keeps whatever it showed before, including its invitation.
        if (info is null)
        {
            QelDebug.Log("초대 정보가 없습니다.");
            return;
        }
        var (invitation, boss) = ((inviteInfo_ = info).Notify, RaidBoss.Of(info.Notify.BattleIndex));
        var content = boss.Dungeon.eDungeonType;
        userIcon_.Show(invitation.LeaderProfileImage);
        bossIcon_.Sprite = PictureKinds.SquareFace.At(boss.Dungeon.DungeonResources, boss.Unit.Skin);
        Looks.Panel(ground_, BossColours.CardOf(boss.Dungeon));
        PartyCard.SetLevelString(userLevel_, invitation.LeaderLevel);
        raidPanel_.SetActive(content == DungeonType.Raid);
        guildRaidPanel_.SetActive(content == DungeonType.Guild_Raid);
        desc_.text = Chat.InvitationText(invitation);
        SetButton(!info.IsComplete);
    }

    public void SetButton(bool isShown) => acceptButton_.SetActive(isShown);

    public void OnInviteAccept()
    {
        // The list may give this card another invitation while the player thinks.
        if (inviteInfo_ is not { } info) return;
        // He can join only from the lobby, outside the battle entry and formation views, and while
        // he is in no party. Otherwise he is told so and nothing is changed.
        if (
            SceneManager.instance!.currentScene is not Qel.Scene.Lobby
            || Qel.Helpers.ContentHelper.CurrentView is eMainViewType.BattleEntryView or eMainViewType.FormationView
            || Qel.Logics.Battle.instance.PartyID != 0
        )
        {
            Dialog.Note(NotHereText);
            return;
        }
        var content = DungeonTable.GetData(info.Notify.BattleIndex).eDungeonType;
        int title = content == DungeonType.Guild_Raid ? Texts.GuildRaidInvitation : Texts.RaidInvitation;
        Dialog.Ask(JoinQuestion, () =>
        {
            if (content == DungeonType.Raid) OnRaidJoinProcess(info);
            else if (content == DungeonType.Guild_Raid) OnGuildRaidJoinProcess(info);
        }, title: title);
    }

    /// <summary>
    /// Bound to being enabled, so a card out of sight hears nothing; Init sets its button afresh
    /// from IsComplete.
    /// </summary>
    protected override void OnEnabled() => Listen<CompleteInviteChatSlot>(OnRefreshButton);

    protected override void OnDisabled() => ListenNoMore();

    private void OnRaidJoinProcess(InviteInfo info)
    {
        var raid = Raid.instance;
        // Taken before the selection is overwritten, so that a failed attempt can put the player's
        // own boss and dungeon back.
        var (before, boss) = (new PrevDungeonInfo(Dungeon.instance.BattleDungeonIndex, Dungeon.instance.IsScenario), raid.SelectedBoss);
        raid.SelectBoss(raid.GetBossTabNum(info.Notify.BattleIndex));
        int difficulty = (int)raid.RaidDifficulty;
        // The invitation counts difficulties from 1 and the selection from 0, so 2 becomes 1.
        DungeonDifficulty.SetDifficulty(DungeonType.Raid, info.Notify.Difficulty - 1);
        // Restore runs at once when the check fails, or later if the party refuses. After a
        // successful join the invited selection stays.
        if (raid.CheckValidMatching(false, false, false)) RaidInviteAcceptProcess(raid, info, null, Restore);
        else Restore();

        void Restore()
        {
            // A dungeon index without a table entry means none was ready before, so there is none
            // to return to.
            if (DungeonTable.GetData(before.dungeonIndex).Index > 0)
                Dungeon.instance.SetDungeonReady(before.dungeonIndex, before.isScenario);
            raid.SelectBoss(boss);
            DungeonDifficulty.SetDifficulty(DungeonType.Raid, difficulty);
        }
    }

    /// <summary>
    /// The status is requested first, and the selection and check wait for its answer. Nothing is
    /// restored on failure here; on success the guild raid dungeon is set through the joined
    /// callback.
    /// </summary>
    private void OnGuildRaidJoinProcess(InviteInfo info) => GuildRaid.OnRequestGuildRaidStatus(() =>
    {
        var raid = GuildRaid.instance;
        raid.SelectBoss(raid.GetBossTabNum(info.Notify.BattleIndex));
        DungeonDifficulty.SetDifficulty(DungeonType.Guild_Raid, info.Notify.Difficulty - 1);
        if (raid.CheckValidMatching()) RaidInviteAcceptProcess(raid, info, raid.SetGuildRaidDungeon, null);
    });

    private void RaidInviteAcceptProcess(IRaidLogic logic, InviteInfo info, Action? joined, Action? failed)
    {
        RoomCreation.End();
        // An invitation with an address leads into a room.
        if (info.Port > 0) Multiplay.NewNetworkServer = true;
        // Accepting waits for the answer to leaving, so the two requests cannot overlap.
        logic.OnRequestLeaveParty(_ => logic.OnRequestUserPartyInviteAccept(true, info.PartyID, result =>
        {
            // Only the button depends on the card still existing and showing the same invitation;
            // the steps below must run even when it does not.
            if (this != null && inviteInfo_ == info) SetButton(result && !info.IsComplete);
            if (result)
            {
                // Content-specific preparation comes before the battle entry view opens, which
                // needs the right dungeon.
                joined?.Invoke();
                logic.SetMatchingType(PartyMatchingType.CreateRoom);
                QelDebug.Log("<color=lime>[[uInviteChat]] Change BE view</color>");
                RoomCreation.ChangeBattleEntryView();
                return;
            }
            // A failed join on the new network server also drops the party and the connection,
            // before the caller restores its selection.
            if (Multiplay.NewNetworkServer)
            {
                QelDebug.LogError("<color=red>[[uInviteChat]] InviteRoom login failed </color>");
                logic.ForgetParty();
                NetDevice.instance!.DisconnectMultiplay();
            }
            failed?.Invoke();
        }));
    }

    private void OnRefreshButton(CompleteInviteChatSlot answered)
    {
        // A card without an invitation matches no party, so the value is present inside the
        // condition.
        if (inviteInfo_?.PartyID == answered.partyId) SetButton(!inviteInfo_.IsComplete);
    }
}
