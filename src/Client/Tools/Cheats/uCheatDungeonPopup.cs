/*
 * Lists the stages of one chapter, or of one break-in-time episode, and lets a row lead to the
 * battle entry view for its stage. The opener calls Init or InitBreakInTime, which store the
 * selection and rebuild the list from the top; Refresh rebuilds it from the same selection and
 * keeps the scroll place. Fill hands each slot its number within the list and the list's first
 * stage, from which the slot works out whether its stage is locked. A successful move broadcasts
 * CheatBattlePrepareMove, on which the popup closes itself.
 */
using System.Collections;
using Host;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using static Kit;
using Dungeon = Qel.Logics.Dungeon;

/// <summary>The stages of a chapter or a side story, with a short way to their entry window.</summary>
[Template("uis/kor/lobby/cheatdungeonpopup"), Window(eUIType.lobby_CheatDungeonPopup)]
public class uCheatDungeonPopup : CheatPopup, ILook, ISample
{
    [Ui] private SceneObject block;
    [Ui] private InfiniteScroll<uCheatDungeonSlot> scroll;
    /// <summary>
    /// Made in OnCreateUI, so Init, InitBreakInTime and Refresh need that to have run first.
    /// </summary>
    private CheatList<int, uCheatDungeonSlot> dungeons = null!;
    /// <summary>
    /// In break-in-time mode chapter holds the episode, and the other two keep their earlier values
    /// unused.
    /// </summary>
    private int world = 1, difficult, chapter;
    private bool isBreakInTime;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose, ListOf(out scroll).Over(Cover(OnBlocked).As(out block).Hidden()));

    void ISample.Fill() => Init(1, 1, 1);

    public override IEnumerator OnCreateUI(object? param) => (dungeons = new(scroll, Fill)).MakeSlot();

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<CheatDungeonRefresh>(_ => Refresh());
        Listen<CheatBattlePrepareMove>(_ => OnClose());
    }

    public void Init(int newWorld, int diff, int newChapter)
    {
        world = newWorld;
        difficult = diff;
        chapter = newChapter;
        isBreakInTime = false;
        SetScroll(isInit: true);
    }

    public void InitBreakInTime(int episode)
    {
        (chapter, isBreakInTime) = (episode, true);
        SetScroll(isInit: true);
    }

    public void Refresh() => SetScroll(isInit: false);

    public void SetBlock(bool isUse) => block.SetActive(isUse);

    private void SetScroll(bool isInit)
    {
        SetBlock(false);
        dungeons.Show(Stages(), keepPlace: !isInit);
    }

    private IEnumerable<int> Stages()
    {
        // difficult counts from 1 but the lookup is given a value from 0, so difficulty 1 is
        // passed as 0.
        if (!isBreakInTime) return DungeonRules.StagesOf(Common.GetChapterTableIndex(world, difficult - 1, chapter));
        // An episode may be shorter than its five columns.
        return EntryRules.Stages(BreakInTimeTable.GetData(chapter)).Where(static stage => stage > 0);
    }

    private void Fill(uCheatDungeonSlot slot, int stage)
    {
        // The number shown is the place in the list, not part of the key: the second key gets 2
        // whatever its value. Keys have to be unique, as IndexOf finds the first match.
        int order = dungeons.Keys.IndexOf(stage) + 1;
        if (isBreakInTime) slot.InitBreakInTime(chapter, order, stage, dungeons.Keys[0]);
        else slot.Init(world, chapter, order, stage, dungeons.Keys[0]);
    }
}

public class uCheatDungeonSlot : Component, ILook
{
    [Ui] private QelText dungeonTitle;
    [Ui] private Image clearPossible, notEnter;
    [Ui] private SceneObject clearButton, autoButton;
    private int dungeonIndex;
    private bool isNotEnter;

    Box ILook.Look() =>
        Strip(
                Layers(Picture(out clearPossible, "play"), Picture(out notEnter, "lock")).Width(36),
                Label(out dungeonTitle).Grow(),
                Button(OnClear).Neutral().As(out clearButton),
                Button(OnAutoStart).Neutral().As(out autoButton).Hidden(),
                Button(OnMove)
            )
            .Height(76);

    public void Init(int world, int chapter, int order, int stage, int startIndex) =>
        Show(chapter, order, stage, startIndex, Dungeon.GetProgressDungeonIndex(world, false));

    public void InitBreakInTime(int chapter, int order, int stage, int startIndex)
    {
        // Filling a slot also sets the selected episode on the shared Dungeon instance. Keep this
        // ahead of reading ClearBreakInTimeDungeonIndex.
        Dungeon.instance.SetBreakInTimeSelectEpisode(chapter);
        Show(chapter, order, stage, startIndex, Dungeon.instance.ClearBreakInTimeDungeonIndex);
    }

    public void OnMove()
    {
        var stage = DungeonTable.GetData(dungeonIndex);
        // The lock is tested first, so a locked break-in-time stage gives the note about the
        // missing stage, and an open one the note about preparation.
        if (isNotEnter) Dialog.Note(CheatTexts.NeedsStage);
        else if (stage.eDungeonType == DungeonType.BreakInTime) Dialog.Note(CheatTexts.InPreparation);
        else
        {
            Dungeon.instance.SetDungeonReady(stage, false);
            SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
            // Sent last, once the stage is set and the view changed, because it closes the popup
            // that holds this slot; the main cheat panel closes on it too.
            CheatBattlePrepareMove.TempInstance.BroadCast();
        }
    }

    public void OnAutoStart()
    {
        if (isNotEnter) Dialog.Note(CheatTexts.NeedsStage);
    }

    public void OnClear() { }

    private void Show(int chapter, int order, int stage, int startIndex, int progress)
    {
        dungeonIndex = stage;
        dungeonTitle.text = $"[{chapter}-{order}] {DungeonTable.GetData(stage).DungeonName.zorLevelString()}";
        // Any record counts as cleared. A cleared stage shows neither icon, even if isNotEnter is
        // true; an uncleared one shows exactly one of them.
        bool isCleared = Dungeon.instance.GetDungeonRecord(stage) is not null;
        // When progress lies before this list, only its first stage is open: with start 201 and
        // progress 105, 201 is open and 202 locked. Otherwise the first is open and a later one
        // needs a record for the stage numbered one lower, so 203 needs 202. This relies on
        // consecutive stage numbers within a list.
        isNotEnter = progress < startIndex ? stage > startIndex : order > 1 && Dungeon.instance.GetDungeonRecord(stage - 1) is null;
        clearButton.SetActive(!isCleared);
        autoButton.SetActive(isCleared);
        (clearPossible.Enabled, notEnter.Enabled) = (!isCleared && !isNotEnter, !isCleared && isNotEnter);
    }
}
