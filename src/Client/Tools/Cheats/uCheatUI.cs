/*
 * Opens the cheat popups and holds two switches, one for the memory viewer and one for showing
 * touch areas. The browse buttons open a window each, and the two that lead to stages first ask
 * HasParty. Each time the panel is shown, OnShowUI subscribes to result messages, which appear as
 * notes, and to CheatBattlePrepareMove, which closes the panel when a stage slot moves on to
 * battle entry; it also sets the switches to the current state. The command buttons and the input
 * line end in empty handlers. The popups for auto play and for days of the week are defined here
 * as well.
 */
using DesignConfig;
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The developers' panel: it browses the tables and jumps to stages. What would give or send something does nothing.</summary>
[Template("uis/kor/lobby/cheatui"), Window(eUIType.lobby_Cheat)]
public partial class uCheatUI : CheatPopup, ILook
{
    [Ui] private InputField input;
    [Ui] private Toggle touchareaToggle, memoryToggle;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        Heading("browse"),
        Grid(4, Button(OnHeroClick), Button(OnItemClick), Button(OnGoodsClick), Button(OnAchievementClick),
            Button(OnChapterClick), Button(OnBreakInTimeClick), Button(OnAutoPlayClick), Button(OnOpenRequstDayOfWeekDungeons)),
        Row(
            Tick(out memoryToggle, "memory").OnChange(OnMemoryCheck),
            Tick(out touchareaToggle, "touchArea").OnChange(OnToggleShowtouchArea)
        ),
        Divider(),
        Note("commands"),
        Grid(3, Button(OnContentCheckDisable).Neutral(), Button(OnDavoravReset).Neutral(), Button(OnRedirectLog).Neutral()),
        Row(Input(out input, "hint", ended: OnEnterSend).Grow(), Button(OnSend).Neutral()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<CheatResultInfo>(OnMessage);
        Listen<CheatBattlePrepareMove>(OnBattlePrepareMove);
        input.Value = "";
        // Both switches are set silently, so that matching them to the current state doesn't run
        // their handlers, which would write the setting or open the viewer.
        touchareaToggle.SetSilently(UIConfig.IsShowTouchArea);
        // The pattern is false both for a viewer that doesn't exist and for one that is closed.
        memoryToggle.SetSilently(UIManager.GetUI(eUIType.MemoryViewer) is { IsOpen: true });
    }

    public void OnHeroClick() => UIManager.OpenUI(eUIType.lobby_CheatHeroPopup);
    public void OnItemClick() => UIManager.OpenUI(eUIType.lobby_CheatItemSelectPopup);
    public void OnGoodsClick() => UIManager.OpenUI(eUIType.lobby_CheatSelectPopup);
    public void OnAchievementClick() => UIManager.OpenUI(eUIType.lobby_CheatAchievementPopup);
    public void OnAutoPlayClick() => UIManager.OpenUI(eUIType.lobby_CheatAutoPlayPopup);
    public void OnOpenRequstDayOfWeekDungeons() => UIManager.OpenUI(eUIType.lobby_CheatSelectdayofWeekdungeonsPopup);

    public void OnChapterClick()
    {
        if (HasParty()) UIManager.OpenUI(eUIType.lobby_CheatChapterDiffPopup);
    }

    public void OnBreakInTimeClick()
    {
        // InitBreakInTime needs the finished popup, so it runs in the callback; if that receives
        // null, nothing is set up.
        if (HasParty()) UIManager.OpenUI<uCheatChapterPopup>(eUIType.lobby_CheatChapterPopup, static popup =>
        {
            if (popup != null) popup.InitBreakInTime();
        });
    }

    public void OnMemoryCheck(bool isCheck)
    {
        // Unticking closes the viewer only if it exists and is open, so it does nothing when the
        // viewer was already closed elsewhere.
        if (isCheck) UIManager.OpenUI(eUIType.MemoryViewer);
        else if (UIManager.GetUI(eUIType.MemoryViewer) is { IsOpen: true } viewer) UIManager.CloseUI(viewer);
    }

    public void OnToggleShowtouchArea(bool isShow) => UIConfig.IsShowTouchArea = isShow;

    // The servers take commands from nobody.
    public void OnSend() { }
    public void OnEnterSend() => OnSend();
    public void OnContentCheckDisable() { }
    public void OnDavoravReset() { }
    public void OnRedirectLog() { }

    public void ShowSimplePopup(string msg) => Dialog.Note(msg);

    /// <summary>
    /// A result without a message still brings up a note, with empty text.
    /// </summary>
    private void OnMessage(CheatResultInfo result) => ShowSimplePopup(result.message ?? "");

    private void OnBattlePrepareMove(CheatBattlePrepareMove _) => OnClose();

    /// <summary>
    /// Shows the note itself, so callers only have to skip their work on false. The party for
    /// DungeonType.Normal is what counts, also for the break-in-time button.
    /// </summary>
    private static bool HasParty()
    {
        bool isEmpty = Qel.Logics.Party.instance.GetPartyIsEmpty(DungeonType.Normal);
        if (isEmpty) Dialog.Note(CheatTexts.NeedsParty);
        return !isEmpty;
    }
}

[Template("uis/kor/lobby/cheat_autoplaypopup"), Window(eUIType.lobby_CheatAutoPlayPopup)]
public class uCheatAutoPlayPopup : CheatPopup, ILook
{
    Box ILook.Look() => Popup(PopupSize.Narrow, Title("title"), OnClose, Button(OnAdventure), Button(OnBreakInTime), Button(OnHeroDungeon));

    public void OnAdventure() { }
    public void OnBreakInTime() { }
    public void OnHeroDungeon() => Dialog.Note(CheatTexts.NotYet);
}

[Template("uis/kor/lobby/cheat_openrequstdayofweekdungeons"), Window(eUIType.lobby_CheatSelectdayofWeekdungeonsPopup)]
public class uCheat_SelectdayofWeekdungeonsPopup : CheatPopup, ILook
{
    [Ui] private List<Toggle> days;

    /// <summary>
    /// DayOfWeek starts with Sunday as 0, and the shift by one makes the list start with Monday: i
    /// = 0 gives 1, Monday, and i = 6 gives 7 % 7 = 0, Sunday. The names day0 to day6 follow the
    /// place in the list, not the enum.
    /// </summary>
    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Grid(3, Several(out days, 7, static (out day, i) => Tick(out day, $"{(DayOfWeek)((i + 1) % 7)}", $"day{i}"))),
        Buttons(Button(OnApply).Main()));

    public override void OnShowUI()
    {
        // Clears the ticks of the last visit, so each showing starts with no day chosen.
        foreach (var day in days) day.IsOn = false;
        base.OnShowUI();
    }

    public void OnApply() { }
}
