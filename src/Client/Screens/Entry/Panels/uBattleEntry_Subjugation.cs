using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A subjugation in the entry window. The harder it is, the more classes the party must have.</summary>
[Template("uis/kor/lobby/battle_entry_subjugation")]
[EntryPanel(DungeonType.Subjugation)]
public partial class uBattleEntry_Subjugation : StagePanel, ILook
{
    private const int Abyss = (int)Dungeon.Difficulty.Abyss1;

    [Ui] private Dropdown dropdownDiff_;
    [Ui] private RuleMarks needBattleTypes_;

    public const int RulesText = 60060001;

    private static SubjugationTable Target => SubjugationTable.GetData(Dungeon.instance.SelectSubjugation);

    private static int Difficulty => (int)Dungeon.instance.SubjugationDungeonDifficulty;

    private static List<RuleMarks.Rule> Rules => [.. RuleMarks.Classes(Target.Classes(Difficulty), Members(DungeonType.Subjugation))];

    private static bool IsEntrance => Target.IsOpen(Difficulty, Dungeon.instance.IsCleared);

    Box ILook.Look() =>
        BossFrame(
            Row(Widget(out dropdownDiff_).Width(160), Widget(out needBattleTypes_).Grow()),
            IconButton("help", OnConditionInfo)
        );

    public override void Init(DungeonType dungeonType, int dungeonIndex) => Init();

    public void Init()
    {
        int[] stages = [.. Target.Stages().TakeWhile(static stage => stage > 0)];
        if (Difficulty >= stages.Length) DungeonDifficulty.SetDifficulty(DungeonType.Subjugation, 0);
        dropdownDiff_.SetOptions(
            stages.Select(
                (_, grade) =>
                    grade == Abyss && stages.Length > Abyss + 1
                        ? Texts.FirstAbyss.zorSystemString()
                        : Dungeon.GetDifficultyString(grade, false)
            )
        );
        dropdownDiff_.SetSilently(Difficulty);
        var stage = DungeonTable.GetData(stages.ElementAtOrDefault(Difficulty));
        Dungeon.instance.SetDungeonReady(stage, false);
        Show(stage, Target.DungeonSubTitle.zorLevelString(), StageTexts.Name(stage.Index));
        if (stage.Index > 0) SceneObject.GetOrAddComponent<ThemeColour>().Colour = BossColours.Of(stage);
        ShowRules(needBattleTypes_, Rules);
        SetEnterButton(IsEntrance, IsEntrance && IsCleared, IsEntrance ? null : "StagePanel.closed");
    }

    protected override void ShowPlace(Image place, DungeonTable stage) => EntryPanels.ShowBoss(place, stage);

    public void OnConditionInfo() => ExplainRules(RulesText);

    public void SetDifficulty(int difficulty)
    {
        if (difficulty == Difficulty) return;
        DungeonDifficulty.SetDifficulty(DungeonType.Subjugation, difficulty);
        Init();
    }

    public override void OnGameStart()
    {
        if (!Rules.TrueForAll(static rule => rule.IsKept)) Dialog.Tell(RuleMarks.BrokenText);
        else if (!IsEntrance) Dialog.Note(Texts.ClearWayFirst);
        else EntryStart.CheckParty(DungeonType.Subjugation, EntryStart.ReqGameStart);
    }

    public override void OnContinuousBattle()
    {
        if (IsCleared && !Rules.TrueForAll(static rule => rule.IsKept)) Dialog.Tell(RuleMarks.BrokenText);
        else base.OnContinuousBattle();
    }

    protected override void OnCreated() => dropdownDiff_.OnValueChanged.Add(SetDifficulty);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<SubjugationEvent>(OnSubjugationEvent);
        Listen<BattleEntry>(OnBattleEntry);
    }

    private void OnSubjugationEvent(SubjugationEvent _) => Init();

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify == BattleEntry.eNotify.SelectPartySet) ShowRules(needBattleTypes_, Rules);
    }
}
