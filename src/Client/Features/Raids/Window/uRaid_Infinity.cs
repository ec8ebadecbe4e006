/*
 * Draws the chosen tower zone with its texts, button and top-floor rewards, and lets the player
 * set off into it. The choice is held in Dungeon.instance.SelectInfinityZone, so nothing here
 * keeps its own copy. Init draws that zone and passes it to InfinityEvent.OnSelectInfinity; when
 * an InfinityEvent arrives, the handler checks and stores its zone, readies the dungeon if it is
 * the next one, and draws again.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The chosen zone of the tower, with what its top floor pays. Only the zone with the next floor can be entered.</summary>
public class uRaid_Infinity : QelUIScenelet, ILook
{
    private const int ClearedText = 1674, NotYetText = 1675, DoneText = 1676, RulesText = 60060002;
    /// <summary>
    /// Only the last two digits of the zone index count: an index ending in 03 gives 900_010 + 3 *
    /// 100 = 900_310.
    /// </summary>
    private const int FirstTopFloor = 900_010, FloorsApart = 100;

    [Ui] private QelText textDungeonMainTitle_, textDungeonSubTitle_, textReadyBtn_;
    [Ui] private Button toggleReadyBtn_;
    [Ui] private DropCards rewardScroll_;

    /// <summary>
    /// Filtered anew at each read, in table order. Refresh picks by position, so the rows must
    /// stand in the order of their last two digits.
    /// </summary>
    public static List<ChapterTable> Zones => [.. ChapterTable.table_.Values.Where(static row => row.IconFolder == "infinity")];

    /// <summary>The top floor of the chosen zone.</summary>
    internal static DungeonTable TopFloor => DungeonTable.GetData(FirstTopFloor + Zone % FloorsApart * FloorsApart);

    private static int Zone => Dungeon.instance.SelectInfinityZone;

    /// <summary>Of a finished tower all zones lie behind the player.</summary>
    private static int NextZone => Dungeon.GetNextInfinityZoneIndex() is >= 0 and var next ? next : int.MaxValue;

    Box ILook.Look() => RaidPanel.Sheet(
        Row(Heading(out textDungeonMainTitle_).Tint(Theme.Gold).Grow(), IconButton("help", OnHelpEnterCondition)).Height(64),
        Paragraph(out textDungeonSubTitle_).Top(),
        Paragraph("about").Tint(Theme.Muted).Top(),
        Divider(),
        Column(Note("rewards"), Widget(out rewardScroll_)).Tight(),
        Button(OnSubjugation, out textReadyBtn_, Texts.SetOff).Main().Height(62).As(out toggleReadyBtn_));

    public void Init()
    {
        Refresh();
        InfinityEvent.OnSelectInfinity(Zone);
    }

    public void Refresh()
    {
        // Zones count from 1 and the list from 0; digits 00 ask for place -1, which yields null
        // and leaves the old texts standing.
        if (Zones.ElementAtOrDefault(Zone % FloorsApart - 1) is not { } chapter) return;
        textReadyBtn_.text = (Zone < NextZone ? ClearedText : Texts.SetOff).zorSystemString();
        Theme.Dress(toggleReadyBtn_, Zone == NextZone ? ButtonTone.Main : ButtonTone.Neutral);
        textDungeonMainTitle_.text = chapter.ChapterName.zorLevelString();
        textDungeonSubTitle_.text = chapter.ChapterDesc.zorLevelString();
        SetRewardSlots(TopFloor);
    }

    public void SetRewardSlots(DungeonTable floor) => rewardScroll_.Show(floor, marksFirst: false);

    public void OnHelpEnterCondition() => StagePanel.ExplainRules(RulesText);

    public void OnSubjugation()
    {
        // A finished tower has int.MaxValue as NextZone, so each zone then lands on DoneText.
        if (Zone == NextZone) Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
        else Dialog.Note(NextZone < Zone ? NotYetText : DoneText);
    }

    protected override void OnEnabled() => Listen<InfinityEvent>(OnInfinityEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnInfinityEvent(InfinityEvent chosen)
    {
        if (ChapterTable.table_.FindData(chosen.ChapterIndex) is null)
        {
            QelDebug.LogError($"Cannot find ChapterTable (Index: {chosen.ChapterIndex})");
            return;
        }
        // Stored first, because Zone, TopFloor and Refresh all read it from there.
        Dungeon.instance.SelectInfinityZone = chosen.ChapterIndex;
        if (Zone == NextZone) Dungeon.instance.SetDungeonReady(Dungeon.GetNextInfinity(), false);
        Refresh();
    }
}
