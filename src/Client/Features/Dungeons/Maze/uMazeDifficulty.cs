/*
 * Lets the player choose a difficulty and begin a new run. The page gives each of its slots a
 * GroupType, counted up from Easy, and each slot fills itself from that group's MazeSetTable or
 * hides if there is none. Setting off asks for confirmation first; then the request goes out, and
 * the maze view opens if the run has begun.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using static Kit;

/// <summary>Chooses how hard a new run through the maze shall be.</summary>
[Template("uis/kor/lobby/maze_difficulty"), Window(eUIType.lobby_MazeDifficulty, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.close)]
public class uMazeDifficulty : UIBase, ILook
{
    [Ui] private uMazeDifficultySlot[] difficultySlots_;

    /// <summary>
    /// The number of slots is the number behind GroupType.Abyss, while OnShowUI counts from
    /// GroupType.Easy; a change to the enum touches both.
    /// </summary>
    Box ILook.Look() => OpenPage(Column(
        Row(Paragraph("about").Center()).On("glass").Pad(20, 8),
        Tiles(388, 246, Several(out difficultySlots_, (int)GroupType.Abyss)).On("window").Padded())
        .WithFigureBeside("meadow_maze", "m_priest_fire_407", "goods_basket_apple_herb"))
        .OnStage("meadow_maze", light: Looks.BehindCards)
        .Shaded(HallDusk);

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
    [Ui] private Image icon_, garden_;
    [Ui] private Button setOff_;

    /// <summary>The places by difficulty: the hedges at several times of the year and the day.</summary>
    private static readonly string[] gardens =
    [
        "meadow_maze_spring", "meadow_maze", "meadow_maze_evening", "meadow_maze_autumn", "meadow_maze_winter", "meadow_maze_night",
    ];

    /// <summary>
    /// Set by Init and sent by StartMaze, so the run started is that of the card shown.
    /// </summary>
    public GroupType GroupType { get; private set; } = GroupType.Easy;

    // The garden itself, with its plan on a corner and the words at its foot.
    Box ILook.Look()
    {
        var card = Plate(
            Row(
                    Space(),
                    // Beside whoever waits there.
                    Picture(out icon_, "map", 68)
                )
                .Top(),
            Space(),
            Row(
                Column(
                        Heading(out difficulty_).Edged(),
                        Row(Picture("sword", 26), Value(out battlePower_).Sized(Letters.Large).Edged()).Tight().Left(),
                        Note(out recommandedMenbers_).Tint(Theme.Cream).Edged()
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                Button(OnEnterMaze, SetOffText).Width(124).As(out setOff_)
            )).Tight().Width(388).Height(246).Before(out garden_);
        Looks.Dusk(garden_.SceneObject, 136, 1);
        return card;
    }

    public void Init(GroupType groupType)
    {
        // GroupType is set even if no table is found; the slot is then hidden and the rest is
        // skipped.
        var set = TableHelper.GetMazeSetTable(GroupType = groupType);
        SceneObject.SetActive(set is not null);
        if (set is null) return;
        (difficulty_.text, battlePower_.text) = (set.MazeName.zorLevelString(), Utill.GetNumericString(set.RecommandPowerRating));
        // PowerCheck decides both the colour of the number and the tone of the button, from the
        // same recommended power.
        battlePower_.Color = battlePower_.originalColor_ = PowerCheck.ColorOf(DungeonType.Maze, set.RecommandPowerRating);
        Theme.Dress(setOff_, PowerCheck.IsReachable(DungeonType.Maze, set.RecommandPowerRating) ? ButtonTone.Second : ButtonTone.Neutral);
        recommandedMenbers_.text = string.Format(recommandedMenbersFormatIndex.zorSystemString(), set.RecommandedTeam);
        QelIcon?.GetIcon(set.IconFolder, set.Icon, icon_);
        ShowGarden(set);
    }

    /// <summary>Whoever waits at its end stands before it.</summary>
    private void ShowGarden(MazeSetTable set)
    {
        // Finds the boss by way of the tables: the first boss spot with the set's MazeSetIndexMin
        // gives the dungeon, its battle level gives MonIdx1, and that unit's Skin names the
        // figure. Without such a spot the index is 0.
        int last = MazeSpotTable.table_.Values
            .FirstOrDefault(spot => spot.MazeSetIndex == set.MazeSetIndexMin && spot.eSpotType == SpotType.Boss)?.DungeonIndex ?? 0;
        string boss = IconAtlases.ModelOf($"{UnitTable.GetData(BattleLevelTable.GetData(last).MonIdx1).Skin}");
        // GroupType.Easy takes meadow_maze_spring; a group past the sixth place stays at
        // meadow_maze_night rather than run over the array.
        string garden = gardens[Math.Clamp(GroupType - GroupType.Easy, 0, gardens.Length - 1)];
        (garden_.Sprite, garden_.Type) = (PictureKinds.Crowd.Of($"{garden}/{boss}"), ImageType.Simple);
    }

    /// <summary>
    /// The name in the question is read from the label, so Init must have filled it.
    /// </summary>
    public void OnEnterMaze() =>
        Dialog.Ask(
            string.Format(NewRunQuestion.zorSystemString(), difficulty_.text),
            () => StartMaze(true),
            title: NewRunTitle,
            confirm: SetOffText
        );

    public void StartMaze(bool confirm)
    {
        // Without confirmation nothing is sent, and if the run has not begun, the page stays.
        if (confirm) Halvex.Coroutine.Start(task => ProtocolLobby.OnMazeNewReq(task, (int)GroupType, static begun =>
        {
            if (begun) SceneManager.instance!.ChangeView(eMainViewType.MazeView);
        }));
    }
}
