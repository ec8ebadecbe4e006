/*
 * Shows one chapter as a land with its stages on a road, and leads from a selected stage to the
 * battle entry view. OnCreateUI makes the stage slots once; Init then points them at the stages of
 * a chapter and fills the bars around them, so it needs the slots to exist. Changes of chapter,
 * difficulty or world come back through Init, which leaves one slot selected. currentScrollNum_
 * holds that selection, and both the enter button and a second click on the slot read it. The
 * popups for rewards and worlds are opened with the world shown here.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>One chapter of the story as a picture of its land, with a road through its stages. One stage is selected.</summary>
[Template("uis/kor/lobby/chaptermap"), Window(eUIType.lobby_WorldChapter, UILoadInfo.ParamFlag.main)]
public partial class uChapterMap_New : UIBase, ILook
{
    private const int HelpPage = 2010, ClearFirstText = 3147;
    private const float StageWidth = 340;

    [Ui] private QelText chpaterNum_, chpaterName_;
    [Ui] private Image land_;
    [Ui] private MapAmbience air_;
    [Ui] private SceneObject contents_;
    [Ui] private Transform stage_;
    [Ui] private Button prev_, next_, enter_;
    [Ui] private QelText enterText_;
    [Ui] private Image enterIcon_;
    [Ui] private uChapterCollection chapterCollection_;
    [Ui] private uChapterDifficulty chapterDifficulty_;
    [Ui] private uRepeatCollection repeatCollection_;

    private readonly List<uChapterMap_DungeonSlot> dungeonSlots_ = [];
    /// <summary>
    /// Written by Init and OnChangedSelection. currentScrollNum_ is a position in dungeonSlots_ and
    /// counts from 0, while stages count from 1.
    /// </summary>
    private int worldIndex_, chapterIndex_, grade_, currentScrollNum_;
    /// <summary>
    /// Tells whether the last stage of the shown chapter was cleared when Init last ran; a later
    /// win counts only after another Init.
    /// </summary>
    private bool canGoNext_;

    /// <summary>
    /// Looked up anew at each use, so it follows chapterIndex_ as soon as that changes.
    /// </summary>
    private ChapterTable Chapter => ChapterTable.GetData(chapterIndex_);

    Box ILook.Look()
    {
        // In a window that reaches beyond the land, it is stretched with all that lies on it.
        var back = Box.Backdrop("land").AddComponent<StackLayout>();
        (back.FillsAll, back.ChildAlignment) = (true, Alignment.MiddleCenter);
        var land = Place(out land_).Element;
        land.Fill(back.SceneObject);
        var wish = land.AddComponent<LayoutElement>();
        (wish.MinWidth, wish.MinHeight) = (ChapterRoad.LandSize.X, ChapterRoad.LandSize.Y);
        // The share of the land left free on each side of the page. If the page were 0.8 of the
        // land's width, this would be (1 - 0.8) / 2 = 0.1, with anchors at 0.1 and 0.9. As anchors
        // are shares, the page keeps its place on the land when that is stretched.
        var margin = (Vector2.One - ChapterRoad.PageSize / ChapterRoad.LandSize) / 2;
        foreach (var layer in (Box[])[MapAmbience.Make(out air_), Place(out contents_)])
        {
            var page = layer.Element.Fill(land);
            (page.AnchorMin, page.AnchorMax) = (margin, Vector2.One - margin);
        }
        return Bars().Shaded(HallDusk);
    }

    /// <summary>What floats on the map.</summary>
    private Box Bars() => OpenPage(
        Row(
                IconButton("back", OnPrevChapter).As(out prev_),
                Column(Note(out chpaterNum_), Heading(out chpaterName_)).Flush().Center().Width(250),
                IconButton("next", OnNextChapter).As(out next_),
                Place(out stage_).Width(StageWidth),
                Space(),
                Widget(out chapterDifficulty_).Width(150),
                Button(OnEpisode).WithIcon("compass").Neutral(),
                Button(OnRewardInfo).WithIcon("chest").Neutral()
            )
            .On("bar")
            .Pad(18, 12)
            .Height(76),
        new Box("stages").Height(400),
        Row(
                Widget(out chapterCollection_).Grow(),
                Widget(out repeatCollection_).Width(330),
                Button(OnEnter, out enterText_).WithIcon(out enterIcon_, "sword").Main().Width(220).Height(72).As(out enter_)
            )
            .Grow());

    public override IEnumerator OnCreateUI(object? param)
    {
        // Counts what is already there, so a second run adds no slots. Each Init reuses the same
        // ones.
        while (dungeonSlots_.Count < GlobalVariable.maxChapterCount_)
        {
            var slot = UIManager.CreateUIObject<uChapterMap_DungeonSlot>(contents_.Transform)!;
            slot.AttachLabel(stage_);
            dungeonSlots_.Add(slot);
        }
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
    }

    public override void OnHideUI()
    {
        // Undoes the Listen of OnShowUI, so a hidden map doesn't rebuild itself when a difficulty
        // is chosen elsewhere.
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.Adventure, SortingOrder, true, OnBackButton, HelpPage);

    /// <param name="chapterIndex">Below 0, that of the stage.</param>
    public void Init(int chapterIndex, int dungeonIndex)
    {
        // Has to be set first: the world below and each use of Chapter are derived from it.
        chapterIndex_ = chapterIndex < 0 ? Common.GetChapterTableIndex(dungeonIndex) : chapterIndex;
        (worldIndex_, grade_) = (Common.GetWorld(chapterIndex_), Common.GetDungeonGrade(dungeonIndex));
        chpaterNum_.text = $"{StageTexts.World(worldIndex_)} : {StageTexts.Chapter(Chapter.ChapterOrder)}";
        chpaterName_.text = Chapter.ChapterName.zorLevelString();
        (prev_.Interactable, next_.Interactable) = (Chapter.ChapterOrder > 1, Chapter.ChapterOrder < Common.GetMaxChapter(worldIndex_));

        // Must hold at least one stage for each slot, because the loop below takes stages[page]
        // for all of them.
        int[] stages = [.. DungeonRules.StagesOf(chapterIndex_)];
        var road = new ChapterRoad(worldIndex_, Chapter.ChapterOrder);
        // The first stage lends its scenery to the whole chapter.
        string place = DungeonTable.GetData(stages[0]).DungeonResources;
        land_.Sprite = road.Picture(place);
        air_.Show(place);
        foreach (var (page, slot) in dungeonSlots_.Index())
        {
            slot.Init(stages[page], OnDungeonSlot);
            slot.StandAt(road, page);
            slot.SceneObject.Name = $"dungeon{stages[page]}";
        }
        // Comes after the loop, since the selection reads DungeonIndex from the slots.
        OnChangedSelection(PageOf(dungeonIndex));
        canGoNext_ = Dungeon.instance.IsCleared(stages[^1]);
        chapterCollection_.Init(Chapter.Index);
        chapterDifficulty_.Init(worldIndex_, grade_);
        repeatCollection_.Init(worldIndex_, grade_);
    }

    public void OnChangedSelection(int slotIndex)
    {
        currentScrollNum_ = slotIndex;
        foreach (var (page, slot) in dungeonSlots_.Index())
        {
            slot.SetSelected(page == slotIndex);
            slot.SetFirstRewardSlot(page == slotIndex);
        }
        // Null means that nothing bars the stage. Otherwise it is the reason, which the button
        // then shows with a lock in place of its usual words.
        string? barrier = StageTexts.Barrier(dungeonSlots_[slotIndex].DungeonIndex);
        Theme.Dress(enter_, barrier is null ? ButtonTone.Main : ButtonTone.Neutral);
        enterIcon_.Sprite = Theme.Icon(barrier is null ? "sword" : "lock");
        // Caption takes a text key, whereas the barrier is a finished string and goes into text.
        if (barrier is null) enterText_.Caption = "uChapterMap_New.OnEnter";
        else enterText_.text = barrier;
    }

    /// <summary>The first click selects a stage, the second enters it.</summary>
    public void OnDungeonSlot(int dungeonIndex)
    {
        // Compares positions, not indices: with currentScrollNum_ at 2, a click on stage 3 gives
        // page 2 and enters, while stage 4 gives page 3 and is only selected.
        if (PageOf(dungeonIndex) == currentScrollNum_) OnEnter();
        else OnChangedSelection(PageOf(dungeonIndex));
    }

    /// <summary>A stage of the story may be looked at before it is open; its start button checks.</summary>
    public void OnEnter()
    {
        var stage = DungeonTable.GetData(dungeonSlots_[currentScrollNum_].DungeonIndex);
        // Stages of these two types go on to the entry view without a check here; those of other
        // types must pass CheckDungeonEntrance first.
        if (stage.eDungeonType is DungeonType.Normal or DungeonType.BreakInTime || Dungeon.CheckDungeonEntrance(stage.Index, true))
            GoToEntry(stage.Index);
    }

    /// <summary>
    /// Static because the reward list and the monster's stage list start stages through it too,
    /// without needing a map. The stage is set before the view changes, as ChangeView isn't told
    /// which one is meant.
    /// </summary>
    internal static void GoToEntry(int dungeonIndex)
    {
        Dungeon.instance.SetDungeonReady(dungeonIndex, false);
        SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
    }

    public void OnNextChapter()
    {
        if (!canGoNext_) Dialog.Note(ClearFirstText);
        ShowChapter(Chapter.ChapterOrder + 1);
    }

    /// <summary>
    /// Has no lower limit of its own; Init disables prev_ at chapter order 1, which keeps chapter 0
    /// from being asked for.
    /// </summary>
    public void OnPrevChapter() => ShowChapter(Chapter.ChapterOrder - 1);

    public void OnRewardInfo() => UIManager.OpenUI<uChapterRewardInfo>(eUIType.lobby_ChapterRewardInfo, overview =>
    {
        if (overview != null) overview.Init(worldIndex_, Chapter.ChapterOrder, grade_);
    });

    /// <summary>
    /// uEpisodeSelect keeps this world and moves the map only if another one is chosen.
    /// </summary>
    public void OnEpisode() => UIManager.OpenUI(eUIType.lobby_Episode_Select, worldIndex_);

    public void OnBackButton() => SceneManager.instance!.ChangeView(eMainViewType.TownView);

    /// <summary>
    /// Turns a stage number into a slot position: stage 4 gives 3, and numbers out of range go to
    /// the nearest end. Without slots the upper limit would be -1 and Math.Clamp would throw, so
    /// OnCreateUI must have run.
    /// </summary>
    private int PageOf(int dungeonIndex) => Math.Clamp(Common.GetDungeonStage(dungeonIndex) - 1, 0, dungeonSlots_.Count - 1);

    /// <summary>
    /// Picks a recommended stage of the wanted chapter, from which Init derives the chapter and the
    /// selection.
    /// </summary>
    private void ShowChapter(int chapter) =>
        Init(-1, Dungeon.GetRecommendNormalDungeon_ByChapter(worldIndex_, Chapter.ChapterType, chapter));

    private void OnDungeonDifficulty(DungeonDifficulty chosen)
    {
        // Keeps the chapter and the position and changes only the grade: with slot 3 selected,
        // stage 4 of the chosen grade is shown. A message about the grade already on show is
        // ignored.
        if (chosen.DungeonType == DungeonType.Normal && chosen.Difficulty != grade_)
            Init(-1, Common.GetDungeonIndex(worldIndex_, chosen.Difficulty, Chapter.ChapterOrder, currentScrollNum_ + 1));
    }
}
