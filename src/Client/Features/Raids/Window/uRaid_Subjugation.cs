/*
 * Shows the selected subjugation with its power, drops and needed classes, and leads to battle
 * entry. Dungeon.instance holds both the selection and the difficulty. Init draws them and then
 * calls OnSelectSubjugation; when a SubjugationEvent arrives, its handler stores the row and
 * readies the matching dungeon, which the battle entry view relies on. NeededClasses draws the
 * class marks for the row and difficulty that Refresh hands it.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The chosen subjugation, which it makes the battle's dungeon.</summary>
public class uRaid_Subjugation : RaidPanel, ILook
{
    [Ui] private QelText textDungeonMainTitle_, textDungeonSubTitle_, textRecommendBP_;
    [Ui] private NeededClasses listNeedBattleTypes_;
    [Ui] private DropCards drops_;

    protected override DungeonType DungeonType => DungeonType.Subjugation;

    /// <summary>
    /// Read anew at each use, so no copy can fall behind the value in Dungeon.instance.
    /// </summary>
    private static int Difficulty => (int)Dungeon.instance.SubjugationDungeonDifficulty;

    Box ILook.Look() => Sheet(
        Header(Label(out textDungeonMainTitle_), Heading(out textDungeonSubTitle_)),
        Paragraph("about").Top(),
        Fact("StagePanel.power", out textRecommendBP_),
        DifficultyRow(),
        Row(Widget(out listNeedBattleTypes_).Grow(), IconButton("help", OnHelpEnterCondition)),
        Column(Note("StagePanel.drops"), Widget(out drops_)).Tight(),
        Button(OnSubjugation, Texts.SetOff).Main().Height(62));

    public void Init()
    {
        Refresh(Difficulty);
        SubjugationEvent.OnSelectSubjugation(Dungeon.instance.SelectSubjugation);
    }

    public void Refresh(int difficulty)
    {
        var row = SubjugationTable.GetData(Dungeon.instance.SelectSubjugation);
        textDungeonMainTitle_.text = row.DungeonMainTitle.zorLevelString();
        textDungeonSubTitle_.text = row.DungeonSubTitle.zorLevelString();
        // Row and difficulty together name one dungeon, from which both the power and the drops
        // are taken.
        var boss = RaidBoss.Of(TableHelper.GetDungeonIndex(row, difficulty));
        textRecommendBP_.text = boss.StandardPower;
        drops_.Show(boss.Dungeon);
        listNeedBattleTypes_.SetNeedConditions(row, difficulty);
        ShowDifficulty(difficulty);
    }

    public void OnHelpEnterCondition() => StagePanel.ExplainRules(uBattleEntry_Subjugation.RulesText);

    /// <summary>
    /// Passes no dungeon along: the one readied in OnSubjugationEvent is what will be entered.
    /// </summary>
    public void OnSubjugation() => Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);

    /// <summary>
    /// Logs a missing row itself, so that callers, uRaid_New.Refresh among them, need only return
    /// on null.
    /// </summary>
    internal static SubjugationTable? Find(int index)
    {
        var row = SubjugationTable.table_.FindData(index);
        if (row is null) QelDebug.LogError($"Cannot find SubjugationTable (Index: {index})");
        return row;
    }

    protected override void OnEnabled()
    {
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
        Listen<SubjugationEvent>(OnSubjugationEvent);
    }

    private void OnDungeonDifficulty(DungeonDifficulty chosen)
    {
        // The same event type also reports other contents' difficulties, which must not redraw
        // this panel.
        if (chosen.DungeonType == DungeonType.Subjugation) Refresh(Difficulty);
    }

    private void OnSubjugationEvent(SubjugationEvent chosen)
    {
        // An unknown index changes nothing, so the earlier selection and its readied dungeon stay
        // in force.
        if (Find(chosen.SubjugationIndex) is not { } row) return;
        Dungeon.instance.SelectSubjugation = row.Index;
        Dungeon.instance.SetDungeonReady(TableHelper.GetDungeonIndex(row, Difficulty), false);
    }
}

/// <summary>The classes that a subjugation asks of the party.</summary>
public class NeededClasses : Component, ILook
{
    [Ui] private List<Image> needBattleTypes_;

    Box ILook.Look() =>
        Row([
                Note("caption").Grow(),
                .. Several(out needBattleTypes_, GameConsts.MaxPartyMembers, static (out mark, _) => Picture(out mark, "shield", 34)),
            ])
            .Tight()
            .Height(46);

    /// <summary>
    /// Marks are filled from the left in the order of the conditions: two conditions light places 0
    /// and 1 and hide the rest. Conditions beyond MaxPartyMembers have no mark and are not shown.
    /// </summary>
    public void SetNeedConditions(SubjugationTable row, int diff)
    {
        var conditions = row.Classes(diff);
        foreach (var (place, mark) in needBattleTypes_.Index())
        {
            // Set both ways, because the marks are reused when another row or difficulty is shown.
            mark.SceneObject.SetActive(place < conditions.Count);
            if (place < conditions.Count) mark.Sprite = CommonSprites.GetCardBattleType(conditions[place]);
        }
    }
}
