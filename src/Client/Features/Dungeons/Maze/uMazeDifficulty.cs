using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using static Kit;

/// <summary>Chooses how hard a new run through the maze shall be.</summary>
[Template("uis/kor/lobby/maze_difficulty")]
public class uMazeDifficulty : UIBase, ILook
{
    [Ui] private uMazeDifficultySlot[] difficultySlots_;

    Box ILook.Look() => OpenPage(Column(
        Row(Paragraph("about").Center()).On("glass").Pad(20, 8),
        Tiles(380, 246, Several(out difficultySlots_, (int)GroupType.Abyss)).On("glass").Padded())
        .InOpenCompany("meadow_maze", "m_priest_fire_407")).Shaded(HallDusk);

    public override void OnShowUI()
    {
        base.OnShowUI();
        foreach (var (place, slot) in difficultySlots_.Index()) slot.Init(GroupType.Easy + place);
        Promotion.PlacementShow("EnterDavorav");
        PlayLog.Event("st_davoravruins");
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(uMaze.TitleText, SortingOrder, true, OnBackButton, uMaze.HelpPage);

    public void OnBackButton() => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);
}

[Template("uis/kor/lobby/maze_dungeonslot")]
public partial class uMazeDifficultySlot : QelUIScenelet, ILook
{
    private const int recommandedMenbersFormatIndex = 11117, NewRunTitle = 1130022, NewRunQuestion = 1120003, SetOffText = 1617;

    [Ui] private QelText difficulty_, battlePower_, recommandedMenbers_;
    [Ui] private Image icon_;
    [Ui] private Button setOff_;

    public GroupType GroupType { get; private set; } = GroupType.Easy;

    Box ILook.Look() => Plate(
        Row(
                Picture(out icon_, "map", 140),
                Column(Heading(out difficulty_), Note("StagePanel.power"), Value(out battlePower_), Note(out recommandedMenbers_))
                    .Tight()
                    .Left()
            )
            .Grow(),
        Button(OnEnterMaze, SetOffText).WithIcon("compass").Width(240).As(out setOff_)).Width(380).Height(246);

    public void Init(GroupType groupType)
    {
        var set = TableHelper.GetMazeSetTable(GroupType = groupType);
        SceneObject.SetActive(set is not null);
        if (set is null) return;
        (difficulty_.text, battlePower_.text) = (set.MazeName.zorLevelString(), Utill.GetNumericString(set.RecommandPowerRating));
        battlePower_.Color = battlePower_.originalColor_ = PowerCheck.ColorOf(DungeonType.Maze, set.RecommandPowerRating);
        Theme.Dress(setOff_, PowerCheck.IsReachable(DungeonType.Maze, set.RecommandPowerRating) ? ButtonTone.Second : ButtonTone.Neutral);
        recommandedMenbers_.text = string.Format(recommandedMenbersFormatIndex.zorSystemString(), set.RecommandedTeam);
        QelIcon?.GetIcon(set.IconFolder, set.Icon, icon_);
    }

    public void OnEnterMaze() =>
        Dialog.Ask(
            string.Format(NewRunQuestion.zorSystemString(), difficulty_.text),
            () => StartMaze(true),
            title: NewRunTitle,
            confirm: SetOffText
        );

    public void StartMaze(bool confirm)
    {
        if (confirm) Halvex.Coroutine.Start(task => ProtocolLobby.OnMazeNewReq(task, (int)GroupType, static begun =>
        {
            if (begun) SceneManager.instance!.ChangeView(eMainViewType.MazeView);
        }));
    }
}
