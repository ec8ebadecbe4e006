using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using Dungeon = Qel.Logics.Dungeon;

/// <summary>The chapters of one difficulty, or the side stories.</summary>
[Template("uis/kor/lobby/cheatchapterpopup"), Window(eUIType.lobby_CheatChapterPopup)]
public class uCheatChapterPopup : CheatPopup, ILook, ISample
{
    [Ui] private QelText popupTitle;
    [Ui] private SceneObject block;
    [Ui] private InfiniteScroll<uCheatChapterSlot> scroll;
    private CheatList<int, uCheatChapterSlot> chapters = null!;
    private int world, difficult;
    private bool isBreakInTime;

    Box ILook.Look() =>
        Popup(PopupSize.Medium, Title(out popupTitle), OnClose, ListOf(out scroll).Over(Cover(OnBlocked).As(out block).Hidden()));

    void ISample.Fill() => Init(1, 1);

    public override IEnumerator OnCreateUI(object? param) => (chapters = new(scroll, Fill)).MakeSlot();

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<CheatChapterBlock>(message => block.SetActive(message.isUse));
        Listen<CheatChapterRefreshUI>(_ => SetScroll());
        Listen<CheatDungeonRefresh>(_ => SetScroll());
        Listen<CheatBattlePrepareMove>(_ => OnClose());
    }

    public void Init(int newWorld, int diff)
    {
        (world, difficult, isBreakInTime) = (newWorld, diff, false);
        Begin(string.Format(CheatTexts.ChooseChapter.zorSystemString(), world));
    }

    public void InitBreakInTime()
    {
        isBreakInTime = true;
        Dungeon.instance.SetEnterPossibleBreakInTime();
        Begin(CheatTexts.BreakInTime.zorSystemString());
    }

    private void Begin(string title)
    {
        block.SetActive(false);
        popupTitle.text = title;
        SetScroll();
    }

    private void SetScroll() =>
        chapters.Show(
            Enumerable.Range(
                1,
                isBreakInTime ? BreakInTimeTable.table_.Values.Count(static row => row.OpenFlag) : Common.GetMaxChapter(world)
            )
        );

    private void Fill(uCheatChapterSlot slot, int number)
    {
        if (isBreakInTime) slot.InitBreakInTime(number);
        else slot.Init(world, difficult, number);
    }
}

public class uCheatChapterSlot : Component, ILook
{
    private const int LastChapter = 9, FirstEpisode = 101;

    [Ui] private QelText title;
    [Ui] private Image cheatPossible, notEnter;
    private int world, difficult, chapter;
    private bool isNotEnter, isBreakInTime;

    Box ILook.Look() =>
        Strip(
                Layers(Picture(out cheatPossible, "play"), Picture(out notEnter, "lock")).Width(36),
                Label(out title).Grow(),
                Button(OnDungeonInfo)
            )
            .Height(76);

    public void Init(int newWorld, int diff, int number)
    {
        world = newWorld;
        difficult = diff;
        chapter = number;
        isBreakInTime = false;
        int next = Dungeon.GetNextDungeon(DungeonTable.GetData(Dungeon.GetProgressDungeonIndex(world, false))).Index;
        var reached = (uCheatChapterDiffPopup.DifficultyOf(next), ChapterTable.GetData(Common.GetChapterTableIndex(next)).ChapterOrder);
        Show(string.Format(CheatTexts.Chapter.zorSystemString(), chapter), (diff, chapter).CompareTo(reached));
    }

    public void InitBreakInTime(int episode)
    {
        (chapter, isBreakInTime) = (episode * 100 + 1, true);
        int reached = BreakInTimeTable.table_.FindData(Dungeon.instance.BreakInTimeEnterEpisodeIndex)?.Index ?? FirstEpisode;
        Show(BreakInTimeTable.GetData(chapter).EpisodeName.zorLevelString(), chapter.CompareTo(reached));
    }

    public void OnDungeonInfo()
    {
        if (isNotEnter) Dialog.Note(CheatTexts.NeedsChapter);
        else if (!isBreakInTime && chapter >= LastChapter) Dialog.Note(CheatTexts.LastChapter);
        else UIManager.OpenUI<uCheatDungeonPopup>(eUIType.lobby_CheatDungeonPopup, popup =>
        {
            if (popup == null) return;
            if (isBreakInTime) popup.InitBreakInTime(chapter);
            else popup.Init(world, difficult, chapter);
        });
    }

    /// <param name="ahead">Above 0 if the player hasn't come so far, below if he has left it behind.</param>
    private void Show(string name, int ahead)
    {
        isNotEnter = ahead > 0;
        title.text = name.Greyed(isNotEnter);
        (cheatPossible.Enabled, notEnter.Enabled) = (ahead == 0, ahead != 0);
        Looks.Show(notEnter, Theme.Icon(isNotEnter ? "lock" : "check"));
    }
}
