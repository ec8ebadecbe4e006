using Host;
using static Kit;

public partial class uUserInfo : ILook
{
    private const int LongestGreeting = 100;
    private const float LeaderSize = 350, LeaderFoot = 4, PictureHeight = 228, PartyCard = 138;

    Box ILook.Look() => Sheet().As(out Rendering.UIDirectionAgent _);

    private Box Sheet()
    {
        var sheet = Popup(PopupSize.Full, Title("title"), OnClose, Row(
            Column(
                    Layers(
                            Place(Picture(out leader_).At(Alignment.LowerCenter, 0, LeaderFoot, LeaderSize, LeaderSize))
                        )
                        .On("well")
                        .Before("meadow_green", Looks.Undimmed, Looks.TallView)
                        .Height(PictureHeight),
                    Row(Picture("sword", 38), Label(nameof(battlePoint_)), Heading(out battlePoint_).Sized(Letters.Title).Right().Grow())
                        .On("card")
                        .Pad(14, 2)
                        .Height(48),
                    Column(
                            Row(
                                Card(out usericonTrans_, 64),
                                Column(
                                        Row(Heading(out name_).Sized(Letters.Title), Small("pencil", OnRename, out var rename)).Gap(12),
                                        Row(Label(out level_), Place(out emblemTrans_).Size(26), Label(out guildName_)).Gap(8)
                                    )
                                    .Tight()
                                    .Left()
                                    .Grow()
                            ),
                            Row(
                                    Label(nameof(uid_)).Tint(Theme.Muted).Hug(),
                                    Label(out uid_).Hug(),
                                    Small("copy", OnCopyToClipboard, out var copy)
                                )
                                .Gap(12)
                        )
                        .On("inset")
                        .Pad(14, 8)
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
                            Saying(out guildInfo_greetings_, nameof(guildInfo_greetings_)),
                            Row(
                                Tile("coin", out guildInfo_guildGold_),
                                Tile("gift", out guildInfo_guildItem_),
                                Tile("check", out guildInfo_attendance_)
                            )
                        ),
                        Saying(out greetings_, nameof(greetings_))
                    ),
                    Row(
                        Record("cup", nameof(competitionScore_), Heading(out competitionScore_)),
                        Record("flag", nameof(occupyPvpRank_), Heading(out occupyPvpRank_)),
                        Record("crown", nameof(grandArenaScore_), Heading(out grandArenaScore_))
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

    /// <summary>What he says to his visitors, towards the picture of him.</summary>
    private Box Saying(out InputField words, string name)
    {
        const float Aside = 24, Below = 9;
        var bubble = Input(out words, limit: LongestGreeting, ended: OnEndTyping, name: name).On("bubble").Height(66).As(out Image ground);
        ground.RaycastTarget = true;
        words.TextComponent!.Color = Theme.Ink;
        words.Placeholder!.Color = Theme.Brown with { A = 0.7f };
        words.CaretImage!.Color = Theme.Brown;
        foreach (var text in (ReadOnlySpan<Graphic>)[words.TextComponent, words.Placeholder])
            (text.Rect.OffsetMin, text.Rect.OffsetMax) = (new(Aside, Below), new(-Aside, -11));
        return bubble;
    }

    private static Box Record(string sign, Words name, Box value) =>
        Row(Picture(sign, 52), Column(Note(name), value).Flush().Left()).On("card").Pad(14, 10).Grow();

    private static Box Small(string icon, Action click, out SceneObject button) => IconButton(icon, click).Size(36).As(out button);
}
