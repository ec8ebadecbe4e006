using Host;
using static Kit;

public partial class uUserInfo : ILook
{
    private const int LongestGreeting = 100;
    private const float LeaderSize = 400, LeaderFoot = 4, LeastPicture = 235, LeftWidth = 356;
    private const float HeroWidth = 138, HeroHeight = 185, RecordHeight = 66;

    Box ILook.Look() => Sheet().As(out Rendering.UIDirectionAgent _);

    private Box Sheet()
    {
        var picture = Layers(Place(Picture(out leader_).At(Alignment.LowerCenter, 0, LeaderFoot, LeaderSize * 704 / 512, LeaderSize)))
            .On("well")
            .Before("meadow_green", Looks.Undimmed, PictureKinds.TallLandmark)
            .As(out usericonTrans_)
            .Grow();
        picture.Least = new(0, LeastPicture);
        var sheet = Popup(PopupSize.Full, Title("title"), OnClose, Row(
            Column(
                    picture,
                    Row(Picture("sword", 38), Label(nameof(battlePoint_)), Heading(out battlePoint_).Sized(Letters.Title).Right().Grow())
                        .On("card")
                        .Pad(14, 2)
                        .Height(48),
                    Column(
                            Row(Heading(out name_).Sized(Letters.Title).Grow(), Small("pencil", OnRename, out var rename)),
                            Row(Label(out level_), Place(out emblemTrans_).Size(26), Label(out guildName_)).Gap(8).Height(28),
                            Row(
                                    Note(nameof(uid_)).Hug(),
                                    Label(out uid_).Hug(),
                                    Small("copy", OnCopyToClipboard, out var copy),
                                    Space(),
                                    Button(OnNicknameHistory, out var names).Neutral().Pad(8, 2).Width(122).Height(36)
                                )
                                .Gap(8)
                        )
                        .On("inset")
                        .Pad(14, 8)
                        .Tight(),
                    Either(
                        out isMyInfo,
                        Note(out userCode_),
                        Row(
                            Button(OnGoToFriendly, nameof(friendlyBtn_)).Grow().As(out friendlyBtn_),
                            Tick(out blockToggle_, out blocktext_).OnChange(OnToggleBlock)
                        )
                    )
                )
                .Gap(6)
                .Width(LeftWidth),
            Column(
                    Either(
                        out needGuildInfo_,
                        Column(
                            Saying(out guildInfo_greetings_, nameof(guildInfo_greetings_)),
                            Row(
                                Record("coin", nameof(guildInfo_guildGold_), Heading(out guildInfo_guildGold_)),
                                Record("gift", nameof(guildInfo_guildItem_), Heading(out guildInfo_guildItem_)),
                                Record("check", nameof(guildInfo_attendance_), Heading(out guildInfo_attendance_))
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
                            Heading(nameof(frame_)).Edged(),
                            Cards(out partyGrid_, HeroHeight).OrEmpty(out noPartyMsg_, nameof(noPartyMsg_), "none").Grow()
                        )
                        .Pad(14, 10)
                        .Gap(4)
                        .Before("meadow_tea", 1.1f, PictureKinds.LandmarkAtRight)
                        .As(out frame_)
                )
        ).As(out facts_));
        partyGrid_.GetComponent<uGrid>()!.LargestCell = new(HeroWidth, HeroHeight);
        names.FontSize = (float)Letters.Small;
        Looks.Edge(noPartyMsg_.GetComponent<Text>()!);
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
        Row(Picture(sign, 44), Column(Note(name), value).Flush().Left()).On("card").Pad(14, 4).Height(RecordHeight).Grow();

    private static Box Small(string icon, Action click, out SceneObject button) => IconButton(icon, click).Size(36).As(out button);
}
