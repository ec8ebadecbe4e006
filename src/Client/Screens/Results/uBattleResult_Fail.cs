/*
 * Runs the defeat window from the moment it is shown until the player leaves or revives. OnShowUI
 * starts UpdateDefeatScene, which fills in the reason, the stage title and the guides while the
 * board is hidden, then reveals the board and after it the buttons. The handlers here that lead
 * elsewhere pass their steps to uBattleEnd.AfterLossReport, while revival is possible just as long
 * as uBattleEnd.IsReported is false. OnHideUI stops the sequence.
 */
using System.Collections;
using BattleSystem;
using BattleSystem.Events;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;

/// <summary>A lost battle: why, what could make the party stronger, and the offer to stand up again.</summary>
[Template("uis/kor/battle/battleresult_fail_new"), Window(eUIType.battle_Result_Defeat)]
public partial class uBattleResult_Fail : uBattleResult
{
    /// <summary>
    /// GradeTexts is a base to which the dungeon's grade is added: grade 2 reads text 3082.
    /// </summary>
    private const int ReviveQuestion = 4631, InBrackets = 961, WeeklyText = 4067, GradeTexts = 3080;
    /// <summary>
    /// The delays follow each other, so the buttons come 1.2 seconds after the texts are filled in.
    /// </summary>
    private const float BoardDelay = 0.9f, ButtonDelay = 0.3f;

    /// <summary>Runs once, when the buttons are there.</summary>
    public Action? ContinuousCheck { get; set; }

    private static DungeonType Content => Dungeon.instance.BattleDungeonType;

    public override IEnumerator OnCreateUI(object? param)
    {
        effectTag = GlintManager.eEffectTag.BattleDefeat;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        ActiveEffect();
        StartTask(UpdateDefeatScene());
    }

    public override void OnHideUI()
    {
        // Without this, UpdateDefeatScene could wake after its delay and switch on the board or
        // run ContinuousCheck for a window already hidden.
        StopAllTasks();
        base.OnHideUI();
    }

    public void OnRevival() => BattleGame.Instance!.OnRevivalGame();

    /// <summary>
    /// Reads the cost at the click, and turns a player with too few gems away before any question
    /// is asked.
    /// </summary>
    public void OnClick_Revival()
    {
        int cost = Dungeon.instance.GetRevivalCost(Content);
        if (!ItemHelper.CheckEnoughResource(ItemCode.Dia, cost))
        {
            ContentHelper.NeedMoreResources(eResrouceType.Dia);
            return;
        }
        Dialog.AskPrice(ReviveQuestion, eResrouceType.Dia, cost, () =>
        {
            // Checked again on consent, because the loss may have been reported while the question
            // was open; then nothing is sent.
            if (!uBattleEnd.IsReported) ClientCoroutine.Start(ProtocolLobby.GameRevival, (Action?)OnRevival);
        }, Texts.Notice);
    }

    public void OnClick_GoToContent() => uBattleEnd.AfterLossReport(static () =>
    {
        Dungeon.instance.SetDungeonReady(Stage, Dungeon.instance.IsScenario);
        Qel.Flags.RequestOpenContent.On(ContentHelper.ConvertToContentType(LoseContents.Equipment), null);
        uBattleEnd.OnGotoLobbyTown();
    });

    public void OnHerodetails() => LeaveFor(eMainViewType.HeroInfoView);

    public void OnInventory() => LeaveFor(eMainViewType.InventoryView);

    /// <param name="isShoutCut">False for the general advice that stands in where nothing fitting is open to the player.</param>
    public static List<TownContentsTable> GetTownContentsTableRandomGuide(DungeonTable dungeonTable, int count, out bool isShoutCut)
    {
        // Both ends of the grade range count: a row from 3 to 5 fits grades 3, 4 and 5. Where rows
        // overlap, the first one wins.
        var guide = FailGuideTable.table_.Values.FirstOrDefault(row => row.eDungeonType == dungeonTable.eDungeonType
            && row.Guide_DungeonGrade_Min <= dungeonTable.DungeonGrade && dungeonTable.DungeonGrade <= row.Guide_DungeonGrade_Max);
        // Without a fitting row the list is empty, which leads to the default advice. Negative
        // keys drop out before IsOpenContents is asked about them.
        int[] open = [.. (guide?.Guide_Contentsindex ?? []).Where(static key => key >= 0 && ContentHelper.IsOpenContents(key, false))];
        isShoutCut = open.Length > 0;
        // The random numbers are positions in open, so Min keeps the request within its length:
        // with three wanted and two open, two are drawn. The default row is cut to count before
        // negative keys are dropped, so it can yield fewer than count.
        var keys = isShoutCut
            ? Utill.RandomRange(Math.Min(count, open.Length), 0, open.Length).Select(place => open[place])
            : FailGuideTable.table_.DefaultRow.Guide_Contentsindex.Take(count).Where(static key => key >= 0);
        return [.. keys.Select(static key => TownContentsTable.GetData(key))];
    }

    // A way out may report the loss and then lead nowhere, as a retry without energy does.
    protected override void OnFrame()
    {
        // ShowButtons doesn't look at IsReported, so an offer that it shows after the report is
        // withdrawn here on the next frame.
        if (revivalInfo.ActiveSelf && uBattleEnd.IsReported) revivalInfo.SetActive(false);
    }

    /// <summary>
    /// Fills everything in before the first wait, so the board appears complete. The buttons follow
    /// separately, and the automatic steps come last, when the window is fully shown.
    /// </summary>
    private IEnumerator UpdateDefeatScene()
    {
        BGMClipPlayer.Play(DesignConfig.AudioConfig.Config.BattleDefeat_.soundName_);
        SetFailText(uBattleEnd.Reason);
        SetDungeonInfo();
        PartyField.Show(field_, Content, hasWon: false);
        bool hasEggs = ItemRow.Owned(ItemCode.SpriteEgg) > 0;
        // The two notes share one card, and exactly one is active: the egg advice for a player who
        // owns at least one egg, otherwise the gear advice.
        gearAdvice.SetActive(!hasEggs);
        eggAdvice.SetActive(hasEggs);
        ObjectResultBoard.SetActive(false);
        buttons.SetActive(false);
        yield return new WaitSeconds(BoardDelay);
        ObjectResultBoard.SetActive(true);
        yield return new WaitSeconds(ButtonDelay);
        ShowButtons();
        GoOnInTestPlay();
        (var goOn, ContinuousCheck) = (ContinuousCheck, null);
        // The property was emptied before this call, so the action can't run twice and may store a
        // new one without losing it.
        goOn?.Invoke();
    }

    private void SetFailText(LoseReason reason)
    {
        // The numbers are positions in the reasons array; a reason without its own label, such as
        // GiveUp, falls to 0.
        int shown = reason switch { LoseReason.AllDead => 1, LoseReason.TimeOver => 2, _ => 0 };
        foreach (var (index, text) in objectFailText.Index()) text.SetActive(index == shown);
    }

    private void SetDungeonInfo()
    {
        var stage = Stage;
        var guides = GetTownContentsTableRandomGuide(stage, guideSlots.Length, out bool lead);
        // Past the end of the list ElementAtOrDefault gives null, and Init hides a slot that gets
        // null. With two guides, the third slot disappears.
        foreach (var (index, slot) in guideSlots.Index()) slot.Init(guides.ElementAtOrDefault(index), lead);
        string name = stage.DungeonName.zorLevelString();
        // Normal stages carry number, grade and name. Weekly, Maze and Infinity have titles of
        // their own without a grade, and the rest show grade and name.
        textDungeonName.text = stage.eDungeonType switch
        {
            DungeonType.Normal => $"{ResultTexts.StageNumber(stage.Index)} {Grade()} {name}",
            DungeonType.Weekly => ResultTexts.Format(InBrackets, WeeklyText.zorSystemString()) + ResultTexts.WeeklyTitle,
            DungeonType.Maze => ResultTexts.MazeSpot,
            DungeonType.Infinity => name,
            _ => $"{Grade()} {name}",
        };

        string Grade() => ResultTexts.Format(Texts.InParentheses, (GradeTexts + stage.DungeonGrade).zorSystemString());
    }

    /// <summary>
    /// Decides by dungeon type which ways on are offered. Revival also depends on the reason: a
    /// Normal stage lost with AllDead offers it, the same stage lost with TimeOver doesn't.
    /// </summary>
    private void ShowButtons()
    {
        buttons.SetActive(true);
        buttonRetry.SetActive(Content is not (DungeonType.BreakInTime or DungeonType.Raid or DungeonType.Maze or DungeonType.Guild_Raid));
        revivalInfo.SetActive(Content is DungeonType.Normal or DungeonType.Weekly or DungeonType.Subjugation or DungeonType.BreakInTime
            && uBattleEnd.Reason is not (LoseReason.TimeOver or LoseReason.GiveUp));
        // Cost and count are looked up just for an offer that is visible.
        if (revivalInfo.ActiveSelf) ShowRevivalInfos();
    }

    private void ShowRevivalInfos()
    {
        var dungeon = Dungeon.instance;
        // With at most 3 revivals and 1 used, left is 2 and the label reads 2/3.
        int cost = dungeon.GetRevivalCost(Content), most = dungeon.GetMaxRevivalCount(Content), left = most - dungeon.RevivalCount;
        // With none left the button stays visible but can't be pressed, and the count and the
        // price disappear.
        buttonRevival.Interactable = left > 0;
        revivalCount.SceneObject.SetActive(left > 0);
        revivalCost.Transform.Parent!.SceneObject.SetActive(left > 0);
        if (left <= 0) return;
        revivalCost.text = Utill.GetNumericString(cost);
        var gem = ItemTable.GetData(ItemCode.Dia);
        Icon?.At(gem.IconFolder).Get(gem.Icon, revivalIcon);
        revivalCount.text = $"{Texts.Revivals.zorSystemString()} {left}/{most}";
        // Too few gems change the colour but don't disable the button; OnClick_Revival answers
        // that case with NeedMoreResources.
        revivalCount.Color = ItemHelper.CheckEnoughResource(ItemCode.Dia, cost) ? Color.White : QelColor.notEnoughTextColor;
    }

    /// <summary>
    /// The scene change is handed over as an action, so that AfterLossReport can place it after the
    /// report.
    /// </summary>
    private static void LeaveFor(eMainViewType view) =>
        uBattleEnd.AfterLossReport(() => SceneManager.instance!.ChangeScene(eScene.lobby, view));
}
