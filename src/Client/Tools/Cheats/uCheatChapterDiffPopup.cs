using System.Collections;
using Host;
using Qel.Shared;
using static Kit;
using Dungeon = Qel.Logics.Dungeon;

/// <summary>The difficulties of each world.</summary>
[Template("uis/kor/lobby/cheatchapterdiffpopup"), Window(eUIType.lobby_CheatChapterDiffPopup)]
public class uCheatChapterDiffPopup : CheatPopup, ILook
{
    [Ui] private InfiniteScroll<uCheatChapterDiffSlot> scroll;
    private CheatList<(int World, int Grade), uCheatChapterDiffSlot> diffs = null!;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose, ListOf(out scroll));

    public override IEnumerator OnCreateUI(object? param) =>
        (diffs = new(scroll, static (slot, key) => slot.Init(key.World, key.Grade))).MakeSlot();

    public override void OnShowUI()
    {
        base.OnShowUI();
        diffs.Show(DungeonTable.table_.Values.Where(static stage => stage.eDungeonType == DungeonType.Normal)
            .Select(static stage => (World: stage.Index / 10000, Grade: (int)stage.DungeonGrade))
            .Where(static key => key.Grade <= Common.GetMaxGrade(key.World) + 1).Distinct());
    }

    /// <summary>Counted from 1, as these popups do.</summary>
    internal static int DifficultyOf(int stage) => stage / 1000 % 10 + 1;
}

public class uCheatChapterDiffSlot : Component, ILook
{
    private const int LastButOneOfWorld1 = 10909, LastButOneOfWorld2 = 20409;

    [Ui] private QelText diffName;
    [Ui] private SceneObject clear;
    private int world, grade;
    private bool isNotEnter, isPrevSeasonClear;

    Box ILook.Look() =>
        Plate(Paragraph(out diffName).Center().Height(64), Layers(Note("clear").Center().As(out clear)).Height(26))
            .Width(216)
            .OnClick(OnClick);

    public void Init(int newWorld, int newGrade)
    {
        (world, grade) = (newWorld, newGrade);
        int current = uCheatChapterDiffPopup.DifficultyOf(Dungeon.GetProgressDungeonIndex(world, true));
        isPrevSeasonClear = world switch
        {
            1 => true,
            2 => Dungeon.instance.ProgressDungeonIndex_World1 > LastButOneOfWorld1,
            3 => Dungeon.instance.ProgressDungeonIndex_World2 > LastButOneOfWorld2,
            _ => isPrevSeasonClear,
        };
        isNotEnter = grade > current;
        diffName.text = $"Ep.{world} \n" + (CheatTexts.FirstDifficulty + grade).zorSystemString().Greyed(!isPrevSeasonClear || isNotEnter);
        clear.SetActive(grade < current);
    }

    public void OnClick()
    {
        if (!isPrevSeasonClear) Dialog.Note(CheatTexts.NeedsSeason);
        else if (isNotEnter) Dialog.Note(CheatTexts.NeedsDifficulty);
        else UIManager.OpenUI<uCheatChapterPopup>(eUIType.lobby_CheatChapterPopup, OnCompleteCheatChapterPopup);
    }

    private void OnCompleteCheatChapterPopup(uCheatChapterPopup? popup)
    {
        if (popup != null) popup.Init(world, grade);
        UIManager.CloseUI(eUIType.lobby_CheatChapterDiffPopup);
    }
}
