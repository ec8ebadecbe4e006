using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

public partial class uGuildWar_Field : ILook
{
    /// <summary>The width of what the hand scrolls, in screens.</summary>
    private const float ScrollWidth = 1.8f;

    [Ui] private List<SceneObject> buttonSet_;
    [Ui] private List<uGuildWar_WarStateInfoPannel> infos;
    [Ui] private SceneObject leaderBatchBtn, leaderChangeBtn, proceeding_, infoCloseBtn_;
    [Ui] private QelText remainTime_, partySetupText_, currentState_, status_;
    [Ui] private Transform autoRegistBtn, registBtn, attendBtn, flagUiTrans;
    [Ui] private SceneObject attendFxBg, registFxBg, autoRegistFxBg;
    [Ui] private ScrollRectEx scrollObj;
    [Ui] private uGuildwar_EntryPanel entryInfo;

    Box ILook.Look()
    {
        var guilds = Several(out infos, 2);
        var phase = Column(
                Row(Picture("sword", 24).As(out proceeding_), Label(out currentState_)).Tight().Center(),
                Heading(out remainTime_).Tint(Theme.Gold)
            )
            .Flush()
            .Center()
            .On("tooltip")
            .Pad(14, 6);
        var sets = Several(out buttonSet_, 2, (out set, i) => (i == 0 ? Preparation() : Fighting()).Right().As(out set));
        var hud = Column(
            Row(guilds[0].Width(400), Space(), phase.Width(230), Space(), guilds[1].Width(400)).Top(),
            Space(),
            Row([Row(IconButton("hourglass", OnClick_Refresh), Label(out status_).Width(250)).On("glass").Pad(8).Hug(), .. sets]).Height(62)
        );
        var castle = Row(Space(), Column(Widget(out entryInfo).Hidden(), Space(), new Box("buttons").Height(62)).Width(516));
        return OpenPage(
            Layers(
                    Map(),
                    hud,
                    Column(
                        new Box("guilds").Height(84),
                        castle
                            .Over(IconButton("close", OnCloseInfo).Danger().As(out infoCloseBtn_).Hidden(), Alignment.UpperRight, 10)
                            .Grow()
                    )
                )
                .Grow()
        );
    }

    private Box Preparation() =>
        Row(
            Button(OnClickDefence_SetParty, out partySetupText_).WithIcon("shield"),
            Button(OnClickDefence_Organization).WithIcon("list").Neutral(),
            Button(OnClickDefence_SetLeaders).WithIcon("crown").As(out leaderBatchBtn),
            Switch(Button(OnClickAutoRegistMatching), out autoRegistBtn, out autoRegistFxBg),
            Switch(Button(OnClickRegistMatching).Main(), out registBtn, out registFxBg),
            Switch(Button(OnClickAttendGuildWar).Main(), out attendBtn, out attendFxBg)
        );

    private Box Fighting() =>
        Row(
            Button(OnClickDefence_ChangeGeneral).WithIcon("crown").Neutral().As(out leaderChangeBtn),
            Button(OnClickAttack_Battlehistory).WithIcon("list").Neutral(),
            Button(OnClickAttack_CurrentScore).WithIcon("cup").Neutral(),
            Button(OnClickAttack_PartySetup).WithIcon("sword")
        );

    /// <summary>A button with a tick while what it switches is on.</summary>
    private static Box Switch(Box button, out Transform place, out SceneObject tick) =>
        button.As(out place).Over(Picture("check", 30).Tint(WarLooks.Won).As(out tick).Hidden(), Alignment.UpperRight, -10);

    /// <summary>Nothing of it is seen: it takes the hand that moves the map, and carries the castles' markers.</summary>
    private Box Map()
    {
        var area = Place(out Image ground);
        ground.Color = Color.Clear;
        var content = new SceneObject("content", area.Element, ui: true).Rect;
        content.AnchorMin = default;
        content.AnchorMax = new(ScrollWidth, 1);
        content.Pivot = new(0, 0.5f);
        content.SizeDelta = default;
        var markers = new SceneObject(nameof(flagUiTrans), area.Element, ui: true).Rect;
        markers.Fill();
        (flagUiTrans, scrollObj) = (markers, area.Element.AddComponent<ScrollRectEx>());
        (scrollObj.Content, scrollObj.Horizontal, scrollObj.Vertical) = (content, true, false);
        scrollObj.OnValueChanged.Bind(this, nameof(OnValueChanged));
        return area;
    }
}
