using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A stage of an episode in the entry window. All five can be looked at; they are played in order.</summary>
[Template("uis/kor/lobby/battle_entry_timebreakinfo")]
[EntryPanel(DungeonType.BreakInTime)]
public partial class uBattleEntry_TimeInBreak : StagePanel, ILook
{
    private const int StoryText = 3673, ReadBeforeText = 1111001;

    [Ui] private Button prevDungeon_, nextDungeon_;
    [Ui] private Dropdown storyDropDown_;
    [Ui] private QelText modeName_;
    [Ui] private Button modeButton_;
    [Ui] private SceneObject modeChangeAni_;

    private bool mode_;

    private static BreakInTimeTable Episode => BreakInTimeTable.GetData(Dungeon.instance.SelectBreakInTimeEpisodeIndex);

    private static List<int> Stages => [.. Episode.Stages().Where(static stage => stage > 0)];

    Box ILook.Look() => Frame(
        Column(
            Row(Widget(out storyDropDown_).Grow()),
            Row(
                Button(OnShowStory, StoryText).WithIcon("book").Neutral().Height(46).Grow(),
                Button(OnModeCange, out modeName_).Neutral().Width(150).Height(46).As(out modeButton_).WithDot(out modeChangeAni_)
            )).Tight(),
        before: IconButton("back", OnPrevDungeon).As(out prevDungeon_), after: IconButton("next", OnNextDungeon).As(out nextDungeon_),
        placeHeight: EntryPanels.HeadHeight);

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        // The result screen leads on to the next stage, which may be that of the next episode.
        if (EntryRules.OpenEpisodes.FirstOrDefault(row => row.Stages().Contains(dungeonIndex)) is { } episode)
            Dungeon.instance.SetBreakInTimeSelectEpisode(episode.Index);
        Refresh(dungeonIndex, false);
    }

    public bool CheckDungeonEntrance() => EntryRules.IsEpisodeStageOpen(dungeonIndex_, Dungeon.instance.ClearBreakInTimeDungeonIndex);

    /// <summary>Unlike the arrows, the list leads only to stages that are open.</summary>
    public void OnStoryValueChange(int storyIndex)
    {
        if (EntryRules.IsEpisodeStageOpen(Stages[storyIndex], Dungeon.instance.ClearBreakInTimeDungeonIndex))
            Refresh(Stages[storyIndex], false);
        else
        {
            Dialog.Note(ReadBeforeText);
            storyDropDown_.SetSilently(Stages.IndexOf(dungeonIndex_));
        }
    }

    public void OnPrevDungeon() => Step(-1);

    public void OnNextDungeon() => Step(1);

    public void OnModeCange() => Refresh(dungeonIndex_, !mode_);

    public void OnShowStory() =>
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.DungeonStoryInfo, dungeonIndex_), false);

    public override void OnGameStart()
    {
        if (CheckDungeonEntrance()) EntryStart.CheckParty(DungeonType.BreakInTime, EntryStart.ReqGameStart);
        else Dialog.Note(ReadBeforeText);
    }

    protected override void OnCreated() => storyDropDown_.OnValueChanged.Add(OnStoryValueChange);

    private static string NumberedName(int stage, int storyIndex) => $"{storyIndex + 1}. {StageTexts.Name(stage)}";

    private void Step(int by)
    {
        if (Stages.ElementAtOrDefault(Stages.IndexOf(dungeonIndex_) + by) is > 0 and var stage) Refresh(stage, false);
    }

    /// <param name="withStory">A stage that was never won has it anyway.</param>
    private void Refresh(int stage, bool withStory)
    {
        int storyIndex = Stages.IndexOf(stage);
        mode_ = withStory || !Dungeon.instance.IsCleared(stage);
        Dungeon.instance.SetBreakInTimeDungeonIndex(stage, mode_);
        // The list below has the stage's name.
        Show(DungeonTable.GetData(stage), $"{storyIndex + 1} / {Stages.Count}", Episode.EpisodeName.zorLevelString(), isStory: mode_);
        storyDropDown_.SetOptions(Stages.Select(NumberedName));
        storyDropDown_.SetSilently(storyIndex);
        modeName_.Caption = $"{nameof(uBattleEntry_Adventure)}.{(mode_ ? "story" : "battle")}";
        modeChangeAni_.SetActive(modeButton_.Interactable = IsCleared);
        (prevDungeon_.Interactable, nextDungeon_.Interactable) = (storyIndex > 0, storyIndex < Stages.Count - 1);
        SetEnterButton(CheckDungeonEntrance(), IsCleared);
    }
}
