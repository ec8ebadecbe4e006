using Host;
using static Kit;

public partial class uUserInfo : ILook
{
    private const int LongestGreeting = 100;
    private const float LeaderSize = 380, LeaderFoot = 30, PartyCard = 138;

    Box ILook.Look() => Sheet().As(out Rendering.UIDirectionAgent _);

    private Box Sheet()
    {
        var sheet = Popup(PopupSize.Full, Title("title"), OnClose, Row(
            Column(
                    Layers(
                            Place(Picture(out leader_).At(Alignment.LowerCenter, 0, -LeaderFoot, LeaderSize, LeaderSize)).Clipped()
                        )
                        .On("well")
                        .Before("meadow_green", Looks.Undimmed, Looks.TallView)
                        .Grow(),
                    Column(
                            Row(
                                Card(out usericonTrans_, 64),
                                Column(
                                        Row(Heading(out name_), Small("pencil", OnRename, out var rename)).Tight(),
                                        Row(Label(out level_), Place(out emblemTrans_).Size(26), Label(out guildName_)).Gap(8)
                                    )
                                    .Flush()
                                    .Left()
                                    .Grow()
                            ),
                            Row(Note(nameof(uid_)).Hug(), Note(out uid_).Hug(), Small("copy", OnCopyToClipboard, out var copy)).Tight()
                        )
                        .On("inset")
                        .Pad(12, 8)
                        .Tight(),
                    Either(
                        out isMyInfo,
                        Note(out userCode_),
                        Column(
                            Button(OnGoToFriendly, nameof(friendlyBtn_)).As(out friendlyBtn_),
                            Tick(out blockToggle_, out blocktext_).OnChange(OnToggleBlock)
                        )
                    ),
                    Button(OnNicknameHistory).Neutral()
                )
                .Gap(6)
                .Width(350),
            Column(
                    Either(
                        out needGuildInfo_,
                        Column(
                            Input(out guildInfo_greetings_, limit: LongestGreeting, ended: OnEndTyping),
                            Row(
                                Tile("coin", out guildInfo_guildGold_),
                                Tile("gift", out guildInfo_guildItem_),
                                Tile("check", out guildInfo_attendance_)
                            )
                        ),
                        Input(out greetings_, limit: LongestGreeting, ended: OnEndTyping)
                    ),
                    Grid(
                        2,
                        Tile("sword", out battlePoint_),
                        Tile("cup", out competitionScore_),
                        Tile("flag", out occupyPvpRank_),
                        Tile("crown", out grandArenaScore_)
                    ),
                    Panel(
                            Heading(nameof(frame_)).Sized(Letters.Large),
                            Cards(out partyGrid_, PartyCard).OrEmpty(out noPartyMsg_, nameof(noPartyMsg_), "none").Grow()
                        )
                        .As(out frame_)
                )
        ).As(out facts_));
        // Beside what they change, and only the player's own.
        isMyInfo!.toggleObjArray_ = [.. isMyInfo.toggleObjArray_, rename, copy];
        return sheet;
    }

    private static Box Small(string icon, Action click, out SceneObject button) => IconButton(icon, click).Size(40).As(out button);
}
