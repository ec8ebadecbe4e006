using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>A stage of the story in the entry window: its enemies, its drops and the start.</summary>
[Template("uis/kor/lobby/battle_entry_stageinfo")]
[EntryPanel(DungeonType.Normal)]
public partial class uBattleEntry_Adventure : QelUIScenelet, IEntryPanel, ILook
{
    private const int maxStage = DungeonRules.StagesInChapter;

    [Ui] private QelText dungeonNum_, dungeonName_, cost_, modeName_, startText_;
    [Ui] private Button prevDungeon_, nextDungeon_, modeButton_, startButton_;
    [Ui] private ToggleBG repeatLook_;
    [Ui] private Image closed_, place_;
    [Ui] private StageStars stars_;
    [Ui] private PowerCheck power_;
    [Ui] private DropCards rewards_;
    [Ui] private SceneObject modeChangeAni_;
    [Ui] private uChapterDifficulty chapterDifficulty_;

    private DungeonType dungeonType_;
    private int dungeonIndex_;
    private bool mode_;

    private DungeonTable Stage => DungeonTable.GetData(dungeonIndex_);

    private bool IsCleared => Dungeon.instance.IsCleared(dungeonIndex_);

    Box ILook.Look()
    {
        var start = Button(OnGameStart, out startText_, Texts.Start)
            .WithIcon(out closed_, "lock")
            .WithPrice(out cost_, out var energy)
            .Main()
            .Height(EntryPanels.ButtonHeight)
            .Grow()
            .As(out startButton_);
        energy.Sprite = Theme.Icon("bolt");
        return EntryPanels.Sheet(
            EntryPanels.Head(
                out place_,
                Row(
                    IconButton("back", OnPrevDungeon).As(out prevDungeon_),
                    Column(
                            Label(out dungeonNum_).Edged().Center(),
                            Heading(out dungeonName_).Edged().Center(),
                            Row(Widget(out stars_)).Center()
                        )
                        .Flush(),
                    IconButton("next", OnNextDungeon).As(out nextDungeon_)
                ),
                dusk: 0.62f
            ),
            Row(
                Widget(out chapterDifficulty_).Grow(),
                Button(OnModeCange, out modeName_).Neutral().Width(200).Height(46).As(out modeButton_).WithDot(out modeChangeAni_)
            ),
            Widget(out power_),
            Column(Note("drops"), Widget(out rewards_)).Gap(12),
            Row(Button(OnContinuousBattleSetting).Height(EntryPanels.ButtonHeight).Dimmable(out repeatLook_), start));
    }

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        (dungeonType_, dungeonIndex_) = (dungeonType, dungeonIndex);
        if (DungeonDropTable.table_.FindData(Stage.Droplink) is null)
        {
            QelDebug.Log($"DungeonDropTable is null! [ index : {Stage.Droplink} ]");
            return;
        }
        Common.GetDungeonInfo(dungeonIndex, out int world, out int grade, out int chapter, out _);
        stars_.Show(dungeonIndex);
        EntryPanels.ShowGround(place_, Stage);
        dungeonNum_.text = $"{StageTexts.World(world)} : {StageTexts.NumberAndGrade(dungeonIndex)}";
        dungeonName_.text = StageTexts.Name(dungeonIndex);
        power_.Show(dungeonType, Stage.StandardBattlePower);
        // Only the first grade has scenes.
        SetStoryMode(grade == 0 && !IsCleared);
        modeButton_.SceneObject.SetActive(grade == 0);
        // The story can be left out only once it has been seen.
        modeButton_.Interactable = IsCleared;
        modeChangeAni_.SetActive(IsCleared && grade == 0 && chapter == 1);
        rewards_.Show(Stage, line: DropCards.InWideLine);
        SetArrowButton();
        SetEnterButton();
        SetContinuousButton();
        CashShop.instance.ShowAfterHourPackagePopup();
        chapterDifficulty_.Init(world, grade);
    }

    public void SetStoryMode(bool mode)
    {
        mode_ = mode;
        modeName_.Caption = $"{nameof(uBattleEntry_Adventure)}.{(mode ? "story" : "battle")}";
        BattleOutlook.Show(Stage, Foe.In(dungeonIndex_, mode));
        Dungeon.instance.SetDungeonReady(dungeonIndex_, mode);
    }

    public void SetArrowButton() =>
        (prevDungeon_.Interactable, nextDungeon_.Interactable) = (
            Common.GetDungeonStage(dungeonIndex_) > 1,
            Common.GetDungeonStage(dungeonIndex_) < maxStage
        );

    /// <summary>A stage that is still closed can be pressed too, and says more about it.</summary>
    public void SetEnterButton()
    {
        string? barrier = StageTexts.Barrier(dungeonIndex_);
        bool isOpen = barrier is null;
        Theme.Dress(startButton_, isOpen ? ButtonTone.Main : ButtonTone.Neutral);
        startText_.text = barrier ?? Texts.Start.zorSystemString();
        Looks.Show(closed_, Theme.Icon(isOpen ? "sword" : "lock"));
        cost_.Transform.Parent!.SceneObject.SetActive(isOpen);
        ShowCost();
    }

    public void SetContinuousButton() => repeatLook_.OnToggle(IsCleared);

    public void OnPrevDungeon()
    {
        if (Dungeon.GetPrevDungeon(Stage) is { } before) Init(dungeonType_, before.Index);
    }

    public void OnNextDungeon() => Init(dungeonType_, Dungeon.GetNextDungeon(Stage).Index);

    public void OnModeCange() => SetStoryMode(!IsCleared || !mode_);

    public void OnContinuousBattleSetting()
    {
        if (!IsCleared)
        {
            Dialog.Note(Texts.ClearToRepeat);
            return;
        }
        EntryStart.OpenRepeatSettings(() =>
        {
            SetStoryMode(false);
            ContinuousBattle.instance.StartContinuousBattle();
        });
    }

    public void OnGameStart()
    {
        if (Dungeon.CheckDungeonEntrance(dungeonIndex_, true)) EntryStart.CheckParty(dungeonType_, EntryStart.ReqGameStart);
    }

    protected override void OnEnabled()
    {
        Listen<UserInforefresh>(OnUserInforefresh);
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void ShowCost()
    {
        cost_.text = $"{Stage.NeedEnergy}";
        bool suffices = Qel.Logics.User.instance.Energy >= Stage.NeedEnergy || DungeonRules.IsFree(Stage, IsCleared);
        cost_.Color = cost_.originalColor_ = suffices ? Theme.Cream : QelColor.notEnoughTextColor;
    }

    private void OnUserInforefresh(UserInforefresh message)
    {
        if (message.type == eResrouceType.Energy) ShowCost();
    }

    private void OnDungeonDifficulty(DungeonDifficulty chosen)
    {
        Common.GetDungeonInfo(dungeonIndex_, out int world, out int grade, out int chapter, out int stage);
        if (chosen.DungeonType == DungeonType.Normal && chosen.Difficulty != grade)
            Init(dungeonType_, Common.GetDungeonIndex(world, chosen.Difficulty, chapter, stage));
    }
}
