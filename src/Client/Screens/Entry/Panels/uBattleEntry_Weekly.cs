using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A weekly dungeon in the entry window. It costs one of the day's entries, and no energy.</summary>
[Template("uis/kor/lobby/battle_entry_weeklyinfo")]
[EntryPanel(DungeonType.Weekly)]
public partial class uBattleEntry_Weekly : StagePanel, ILook
{
    /// <summary>The place's height, which leaves room for the offer.</summary>
    private const float PlaceHeight = 80;

    [Ui] private Dropdown diifDropDown_;
    [Ui] private uCheckContents_Package contentsPackage_Advetising_;

    private static WeeklyDungeonTable Weekly => WeeklyDungeonTable.GetData(Dungeon.instance.SelectWeeklyDungeonIndex);

    protected override int EnemyKinds => 7;

    protected override (string, bool) Cost =>
        Qel.Logics.User.instance.GetRemainCountOfWeeklyDungeon(out int limit) is var left ? ($"{left}/{limit}", left > 0) : default;

    Box ILook.Look() =>
        Frame(
            Row(Widget(out diifDropDown_).Grow()),
            eResrouceType.WeeklyDungeonTicket,
            offer: Widget(out contentsPackage_Advetising_),
            placeHeight: PlaceHeight
        );

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        diifDropDown_.SetOptions(Weekly.Stages().Select(static (_, difficulty) => Dungeon.GetDifficultyString(difficulty, false)));
        OnDifficultyValueChange(Math.Min(Dungeon.instance.GetSaveWeeklyDungeonDiff(Weekly), diifDropDown_.Options.Count - 1));
        contentsPackage_Advetising_.Init();
    }

    public void OnDifficultyValueChange(int difficultyIndex)
    {
        DungeonDifficulty.SetDifficulty(DungeonType.Weekly, difficultyIndex);
        diifDropDown_.SetSilently(difficultyIndex);
        Dungeon.instance.ReadyWeeklyDungeon(Weekly.Index);
        if (Dungeon.instance.GetWeeklyDungeon(Weekly.Index, difficultyIndex) is not { } stage) return;
        Show(stage, Weekly.DefaultSchedule.zorLevelString(), Weekly.DungeonTitle.zorLevelString());
        SetEnterButton(Cost.Item2, IsCleared);
    }

    public override void OnGameStart() => EntryStart.CheckParty(DungeonType.Weekly, ReqGameStart);

    protected override void OnCreated() => diifDropDown_.OnValueChanged.Add(OnDifficultyValueChange);

    private static void ReqGameStart()
    {
        if (Qel.Logics.User.instance.GetRemainCountOfWeeklyDungeon() < 1) Dialog.Note(Texts.NoEntriesToday);
        else CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, false);
    }
}
