using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The world raid in the entry window: how the player stands in the season, and the start.</summary>
[Template("uis/kor/lobby/battle_entry_world_stage_info")]
[EntryPanel(DungeonType.WorldRaid)]
public partial class uBattleEntry_WorldRaid : uFrameBase, IEntryPanel, ILook
{
    [Ui] private Image dungeonImage_, rankIcon_, place_;
    [Ui] private QelText scoreText_, rankText_, highestScore_, playCount_, seasonInformText_, ticket_;

    private static WorldRaid Logic => WorldRaid.instance;

    Box ILook.Look()
    {
        var start = EntryPanels.StartButton(OnBattleStartBtnClick, eResrouceType.WorldRaidTicket, out ticket_);
        ticket_.text = "1";
        return EntryPanels.Sheet(
            EntryPanels.Standing(
                out place_,
                Picture(out rankIcon_, "star", 92),
                Column(Note("grade"), Title(out rankText_).Left()).Tight().Left().Grow(),
                Picture(out dungeonImage_, "monster", 140)
            ),
            Row(Picture("hourglass", 22), Label(out seasonInformText_)).Tight().Center(),
            Fact("score", out scoreText_), Fact("best", out highestScore_), Fact("battles", out playCount_),
            Divider(),
            Paragraph("rules").Tint(Theme.Muted),
            Grid(2, Button(OnRecord).WithIcon("list").Neutral(), Button(OnShop).WithIcon("coin").Neutral()),
            start);
    }

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        var (dungeon, own) = (DungeonTable.GetData(dungeonIndex), Logic.MyInfo ?? new());
        BattleOutlook.Show(dungeon, Foe.In(dungeon.Index, kinds: 1));
        EntryPanels.ShowGround(place_, dungeon);
        Looks.Show(dungeonImage_, PictureKinds.Whole.Of(UnitTable.GetData(BattleLevelTable.GetData(dungeon.Index).MonIdx1).Skin));
        if (
            ContentHelper.GetPvpPrizeWorldRaid(
                own is { ranking_: > 0, seasonScore_: > 0 } ? own.ranking_ : 0,
                Logic.SeasonTotalPlayerCount
            ) is
            { } grade
        )
        {
            rankIcon_.ShowEmblem(QelIcon, grade);
            rankText_.SetLevelString(grade.GradeName);
        }
        else
        {
            QelDebug.LogError(
                $"Cannot find PvPPrizeTable data (Type: WorldRaid, Rank: {own.ranking_}, TotalCount: {Logic.SeasonTotalPlayerCount})"
            );
        }
        (scoreText_.text, highestScore_.text) = (Utill.GetNumericString(own.seasonScore_), Utill.GetNumericString(own.highScore_));
        Refresh();
        Promotion.PlacementShow("EnterWorldRaid");
        if (!Logic.IsOnSeason()) WorldRaidNews.ShowSeasonClosed();
    }

    public void OnBattleStartBtnClick()
    {
        if (Logic.CurrentMode == WorldRaid.Mode.ChangePartyIndexMode)
        {
            Dialog.Note(Texts.OrderFirst);
            return;
        }
        if (!Logic.CheckBattlePossible()) return;
        switch (Dungeon.CheckHeroList(DungeonType.WorldRaid))
        {
            case Dungeon.EntryCheck.FullGold: Dialog.Ask(Texts.GoldFullQuestion, GameStart, confirm: Texts.Start); break;
            case Dungeon.EntryCheck.EmptyParty: Dialog.Note(Texts.EmptyParty); break;
            default: GameStart(); break;
        }
    }

    public void GameStart() => Logic.BattleStartRequest();

    public void OnRecord()
    {
        if (!Logic.CheckContentEnable(true, true, true)) return;
        if (Logic.IsOnSeason()) UIManager.OpenUI(eUIType.lobby_WorldRaid_Rankrecord_Info);
        else Dialog.Note(Texts.SeasonCounted);
    }

    public void OnShop() => ContentHelper.OpenContentsShop(ShopType.GrandArenaShop);

    /// <summary>What changes while the panel is open.</summary>
    public override void Refresh() =>
        (playCount_.text, seasonInformText_.text) = (Utill.GetNumericString(Logic.MyBattleCount), uWorldRaid.RemainTime);

    protected override void OnEnabled()
    {
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Listen<WorldRaidSeasonInfo>(uWorldRaid.OnSeasonInfo);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval == 1) Refresh();
    }
}

/// <summary>The three decks, of which two can change places.</summary>
[Template("uis/kor/lobby/battle_entry_world_party")]
[EntryPanel(DungeonType.WorldRaid, ShowsParties = true)]
public partial class uBattleEntry_WorldRaidPartyInfo : uFrameBase, IEntryPanel, ILook
{
    [Ui] private uGroupPartyInfo decks_;
    [Ui] private Toggle orderSwitch_;
    [Ui] private ToggleBG toggleBG_;

    private static WorldRaid Logic => WorldRaid.instance;

    Box ILook.Look() => EntryPanels.PartySheet(
        Widget(out decks_),
        Row(Tick(out orderSwitch_, "order").OnChange(OnPartyChangeMode),
            Either(out toggleBG_, Row(Button(OnPartyChange1to2).Grow(), Button(OnPartyChange2to3).Grow(), Button(OnPartyChange1to3).Grow()),
                Note("hint")).Grow(),
            Button(OnPartyFormation, "PartyOverview.OnPartyFormation").WithIcon("flag").Width(168).Height(46)).Height(52));

    public void Init(DungeonType dungeonType, int dungeonIndex) => Refresh();

    public override void Refresh() => decks_.Init(Logic.MyWorldRaidTeam);

    public void OnPartyChangeMode(bool isOn)
    {
        if (!Logic.CheckContentEnable(true, true, true))
        {
            orderSwitch_.SetSilently(!isOn);
            return;
        }
        toggleBG_.OnToggle(isOn);
        Logic.CurrentMode = isOn ? WorldRaid.Mode.ChangePartyIndexMode : WorldRaid.Mode.Normal;
        if (!isOn) Dialog.Note(Texts.OrderSet);
    }

    public void OnPartyFormation() => Logic.WhileOnSeason(notify: true, static () => ContentHelper.OnPartyFormation());

    public void OnPartyChange1to2() => OnPartyChange(0, 1);
    public void OnPartyChange2to3() => OnPartyChange(1, 2);
    public void OnPartyChange1to3() => OnPartyChange(0, 2);

    public void OnPartyChange(byte from, byte to) => Logic.WhileOnSeason(notify: true, () =>
    {
        Logic.MyWorldRaidTeam.SetChangeParty(from, to);
        if (this != null) Refresh();
    });

    protected override void OnEnabled() => Listen<WorldRaidDecksChanged>(_ => Refresh());

    protected override void OnDisabled() => ListenNoMore();
}
