using Host;
using static Kit;

public partial class uUserInfo : ILook
{
    private const int LongestGreeting = 100;

    Box ILook.Look() => Sheet().As(out Rendering.UIDirectionAgent _);

    private Box Sheet() => Popup(PopupSize.Wide, Title("title"), OnClose, Row(
        Panel(
            Card(out usericonTrans_, 124),
            Column(Heading(out name_), Label(out level_), Row(Note(nameof(uid_)), Note(out uid_)).Center()).Tight().Center(),
            Row(Place(out emblemTrans_).Size(32), Label(out guildName_)).Center(),
            Space(),
            Either(out isMyInfo,
                Column(Note(out userCode_).Center(), Button(OnRename).Neutral(), Button(OnCopyToClipboard).Neutral()).Tight(),
                Column(
                    Button(OnGoToFriendly, nameof(friendlyBtn_)).As(out friendlyBtn_),
                    Tick(out blockToggle_, out blocktext_).OnChange(OnToggleBlock))),
            Button(OnNicknameHistory).Neutral()).Tight().Width(270),
        Column(
            Either(out needGuildInfo_,
                Column(
                    Input(out guildInfo_greetings_, limit: LongestGreeting, ended: OnEndTyping),
                    Row(
                        Tile("coin", out guildInfo_guildGold_),
                        Tile("gift", out guildInfo_guildItem_),
                        Tile("check", out guildInfo_attendance_)
                    )),
                Input(out greetings_, limit: LongestGreeting, ended: OnEndTyping)),
            Grid(2, Tile("sword", out battlePoint_), Tile("cup", out competitionScore_),
                Tile("flag", out occupyPvpRank_), Tile("crown", out grandArenaScore_)),
            Panel(
                    Heading(nameof(frame_)).Sized(Letters.Large),
                    Cards(out partyGrid_, 112).OrEmpty(out noPartyMsg_, nameof(noPartyMsg_), "none").Grow()
                )
                .As(out frame_))).As(out facts_));
}
