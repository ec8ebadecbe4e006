using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What the stages of a chapter can drop, with a way to each.</summary>
[Template("uis/kor/lobby/chapterrewardinfo_popup")]
public partial class uChapterRewardInfo : UIBase, ILook
{
    private const int MaxAdventureChapter = Dungeon.ChapterNumEnd;

    [Ui] private InfiniteScroll<uChapterRewardInfo_StageSlot> uiStageList_;
    [Ui] private List<Toggle> chapterToggles_, difficultyToggles_;

    private int[] listDungeonIndex_ = [];
    private int world_ = 1, grade_, chapter_ = 1;

    public uChapterRewardInfo() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose,
        Row(
            Tabs(
                    out chapterToggles_,
                    OnChapterTab,
                    [.. Enumerable.Repeat<Words>(StageTexts.ChapterText, MaxAdventureChapter)],
                    down: true
                )
                .Tight()
                .Width(150),
            TabbedList(Tabs(out difficultyToggles_, OnDifficulty, [Texts.FirstDifficulty, 3082, 3083, 3084]), ListOf(out uiStageList_))));

    public void Init(int world, int chapter, int grade)
    {
        (world_, chapter_, grade_) = (world, chapter, grade);
        uiStageList_.Setup((index, line) => line.Init(listDungeonIndex_[index]));
        foreach (var (index, toggle) in difficultyToggles_.Index()) toggle.SceneObject.SetActive(index <= Common.GetMaxGrade(world));
        SetChapterToggles();
        chapterToggles_[chapter - 1].IsOn = difficultyToggles_[grade].IsOn = true;
        Refresh();
    }

    public void Refresh()
    {
        listDungeonIndex_ = Dungeon.instance.GetChapterTable(world_, chapter_, grade_) is { } row
            ? [.. DungeonRules.StagesOf(row.Index)]
            : [];
        uiStageList_.Clear();
        uiStageList_.SetScrollSize(listDungeonIndex_.Length, false);
        uiStageList_.SetScrollPosition(0);
    }

    public void SetChapterToggles()
    {
        foreach (var (index, toggle) in chapterToggles_.Index())
        {
            toggle.SceneObject.SetActive(index < Common.GetMaxChapter(world_));
            foreach (var label in toggle.GetComponentsInChildren<Text>(includeInactive: true))
                (label.Caption, label.Content) = (null, StageTexts.Chapter(index + 1));
        }
    }

    public void OnChapter(int chapter)
    {
        chapter_ = chapter;
        Refresh();
    }

    public void OnDifficulty(int grade)
    {
        grade_ = grade;
        Refresh();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void OnChapterTab(int index) => OnChapter(index + 1);
}

[Template("uis/kor/lobby/chapterrewardinfo_slot")]
public partial class uChapterRewardInfo_StageSlot : QelUIScenelet, ILook
{
    [Ui] private QelText dungeonStage_, dungeonName_;
    [Ui] private StageStars stars_;
    [Ui] private DropCards rewards_;
    [Ui] private Button shortcut_;

    private int dungeonIndex_;

    Box ILook.Look() => Strip(
        Column(Row(Label(out dungeonStage_).Tint(Theme.Gold), Widget(out stars_)), Label(out dungeonName_)).Tight().Left().Width(250),
        Widget(out rewards_).Grow(),
        Button(OnClick_ShortCuts).As(out shortcut_)).Height(88);

    public void Init(int dungeonIndex)
    {
        dungeonIndex_ = dungeonIndex;
        (dungeonStage_.text, dungeonName_.text) = (StageTexts.NumberAndGrade(dungeonIndex), StageTexts.Name(dungeonIndex));
        stars_.Show(dungeonIndex);
        rewards_.Show(DungeonTable.GetData(dungeonIndex));
        shortcut_.Interactable = Dungeon.CheckDungeonEntrance(dungeonIndex, false);
    }

    public void OnClick_ShortCuts()
    {
        if (UIManager.GetUI<uChapterMap_New>(eUIType.lobby_WorldChapter) is var map && map != null)
            map.Init(Dungeon.GetChapterTableIndex(dungeonIndex_), dungeonIndex_);
        UIManager.CloseUI(eUIType.lobby_ChapterRewardInfo);
        uChapterMap_New.GoToEntry(dungeonIndex_);
    }
}
