/*
 * Shows one episode as a page with its scene, cost, recommended power, first reward and a gauge of
 * progress. Init fills it and may run again on the same slot. A click just hands SlotIndex to the
 * callback, and the owner decides whether to call SetSelected or GoToEpisode. For an episode just
 * finished, BreakInTime_EpisodeProgressDirection starts Progress, which fills the gauge, switches
 * BreakInTimeEpisodeComplete off and broadcasts BreakInTimeMenu_Refresh, upon which the menu runs
 * Init again.
 */
using System.Collections;
using Host;
using Qel.Flags;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>An episode with how far it has been read. The gauge of one that has just been finished fills up before the next
/// opens.</summary>
[Template("uis/kor/lobby/breakintime_episodeslot")]
public partial class uBreakInTime_EpisodeSlot : QelUIScenelet, ILook
{
    private const int ExploredText = 3661, AfterText = 60200000;
    private const float FillTime = 1.5f, Width = 186, Height = 284, PictureWidth = 170;

    [Ui] private Image episodeImage_, sceneImage_, gauge_;
    [Ui] private QelText episodeName_, dungeonCost_, dungeonRecommendBP_, gaugeText_, after_;
    [Ui] private SceneObject selectedCover_, disableCover_, firstRewardSlotActive_, rewardCompleted_;
    [Ui] private Transform firstRewardSlotTrans_;

    private static readonly Color explored = Color.Hex("D08A28");

    private uBattleEntry_RewardSlot? firstRewardSlot_;
    private Action<int>? onClickEvent_;

    /// <summary>
    /// The index of the episode's row in the table, whereas SlotIndex is the position in the menu's
    /// list.
    /// </summary>
    public int EpisodeIndex { get; private set; }
    public int SlotIndex { get; private set; }

    /// <summary>
    /// Looked up at each use, so it follows EpisodeIndex; Init therefore sets the index before it
    /// reads the row.
    /// </summary>
    private BreakInTimeTable Episode => BreakInTimeTable.GetData(EpisodeIndex);

    /// <summary>The one that opens it.</summary>
    private BreakInTimeTable? Before => EntryRules.OpenEpisodes.LastOrDefault(row => row.EpisodeNum < Episode.EpisodeNum);

    Box ILook.Look() =>
        Plate(
                Scene(out sceneImage_, PictureWidth)
                    .Over(Picture(out episodeImage_, "book", 56), Alignment.LowerRight, inset: 4)
                    .Over(Picture("lock", 34).As(out disableCover_), Alignment.UpperRight, inset: 8),
                Value(out episodeName_).Tint(Theme.Gold).Height(44),
                Filling(out gauge_, explored).Height(28).Over(Label(out gaugeText_).Edged().Center()),
                Note(out after_).Tint(Theme.Cream).Center().Height(36),
                Space(),
                Row(
                    Column(
                            Row(Picture("sword", 22), Label(out dungeonRecommendBP_)).Tight(),
                            Row(Picture("bolt", 22), Label(out dungeonCost_)).Tight()
                        )
                        .Tight()
                        .Left()
                        .Grow(),
                    Row(Card(out firstRewardSlotTrans_, 62))
                        .Hug()
                        .Over(Picture("check", 40).As(out rewardCompleted_), Alignment.UpperCenter)
                        .As(out firstRewardSlotActive_)
                )
            )
            .Center()
            .Width(Width)
            .Height(Height)
            .OnClick(OnClick)
            .Over(new Box("ring").On("selected").Width(Width).Height(Height).As(out selectedCover_));

    public void Init(int episodeIndex, int slotIndex, Action<int>? onClickEvent)
    {
        EpisodeIndex = episodeIndex;
        SlotIndex = slotIndex;
        onClickEvent_ = onClickEvent;
        SceneObject.Name = $"slot{episodeIndex}";
        // Episodes open in the order of their indices: if 103 is the furthest that may be entered,
        // 101 to 103 are open and 104 is locked.
        bool isEnterPossible = Dungeon.instance.BreakInTimeEnterEpisodeIndex >= episodeIndex;
        // Dungeon05 speaks for the whole episode: its cost, power, scene, first reward and cleared
        // state are the ones shown.
        var last = DungeonTable.GetData(Episode.Dungeon05);
        QelIcon?.GetIcon("dungeon/time", Episode.EpisodeResources, episodeImage_);
        sceneImage_.Sprite = PictureKinds.Scene.At(last.DungeonResources, UnitTable.GetData(Episode.RepresentHero01).Skin);
        sceneImage_.ShowClosed(!isEnterPossible);
        episodeImage_.ShowClosed(!isEnterPossible);
        disableCover_.SetActive(!isEnterPossible);
        // A locked page names the episode before it. Before takes the last open row with a smaller
        // EpisodeNum, so for number 3 among 1, 2 and 3 it finds 2, provided that OpenEpisodes is
        // in ascending order. The first episode has none and gets an empty text.
        after_.text =
            !isEnterPossible && Before is { } before ? string.Format(AfterText.zorSystemString(), before.EpisodeName.zorLevelString()) : "";
        after_.SceneObject.SetActive(after_.text.Length > 0);
        episodeName_.text = Episode.EpisodeName.zorLevelString();
        dungeonCost_.text = $"{last.NeedEnergy}";
        dungeonRecommendBP_.text = Utill.GetNumericString(last.StandardBattlePower);
        var complete = BreakInTimeEpisodeComplete.Instance;
        // While this episode is flagged as complete, the gauge is asked for with true, just as
        // OnProgressDirection asks for its start, so it does not jump when the filling begins. A
        // locked episode gets 0, which hides the gauge.
        SetGauge(
            isEnterPossible
                ? Dungeon.instance.GetBreakInTimeClearGauge(Episode, complete.IsOn() && complete.episodeIndex == episodeIndex)
                : 0
        );

        var drops = DungeonDropTable.GetData(last.Droplink);
        // Without a first reward the card is hidden, though the slot within it is still made and
        // filled.
        firstRewardSlotActive_.SetActive(drops.FirstWinItemIndex > 0);
        // Kept from the first Init on, so that a refresh fills the same slot again instead of
        // adding one.
        if (firstRewardSlot_ == null) firstRewardSlot_ = EntryCard.Make<uBattleEntry_RewardSlot>(firstRewardSlotTrans_);
        firstRewardSlot_.Init(drops.FirstWinItemIndex, drops.FirstWinItemCount);
        // The reward counts as received once Dungeon05 is cleared. The check then appears and the
        // mark of a first reward goes.
        bool isPaid = Dungeon.instance.IsCleared(last.Index);
        firstRewardSlot_.SetReceived(isPaid);
        firstRewardSlot_.SetFirstReward(!isPaid);
        rewardCompleted_.SetActive(isPaid);
    }

    public void SetSelected(bool selected) => selectedCover_.SetActive(selected);

    public void OnClick() => onClickEvent_?.Invoke(SlotIndex);

    /// <summary>A locked episode may be looked at; its start button checks.</summary>
    public void GoToEpisode()
    {
        Dungeon.instance.SetBreakInTimeSelectEpisode(EpisodeIndex);
        // Picks the stage after the last one cleared and keeps it within this episode. With stages
        // 11 to 15, a last clear of 13 gives 14, one of 15 gives 15, and one of 5 from an earlier
        // episode gives 11. Math.Clamp throws if Dungeon01 lies above the highest stage.
        Dungeon.instance.SetBreakInTimeDungeonIndex(
            Math.Clamp(Dungeon.instance.ClearBreakInTimeDungeonIndex + 1, Episode.Dungeon01, EntryRules.Stages(Episode).Max()),
            false
        );
        // Entering ends a completion that is still flagged, so the menu does not start the filling
        // when it is shown next.
        if (BreakInTimeEpisodeComplete.Instance.IsOn()) BreakInTimeEpisodeComplete.Instance.Off();
        SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
    }

    protected override void OnCreated() => Listen<BreakInTime_EpisodeProgressDirection>(OnProgressDirection);

    private void OnProgressDirection(BreakInTime_EpisodeProgressDirection message)
    {
        // The message reaches the other slots as well, so each one compares the index and just the
        // finished episode fills up.
        if (message.episodeIndex == EpisodeIndex) StartTask(Progress(Dungeon.instance.GetBreakInTimeClearGauge(Episode, true), 100));
    }

    private IEnumerator Progress(int start, int end)
    {
        // Starting from 80, the gauge stands at 90 after 0.75 of the 1.5 seconds. The loop ends
        // just short of the end value; the refresh below then runs Init, which sets the gauge
        // anew.
        for (float time = 0; time < FillTime; time += QelTime.DeltaTime)
        {
            SetGauge(float.Lerp(start, end, time / FillTime));
            yield return null;
        }
        // The flag goes off before the refresh because Init reads it to choose the gauge's value.
        // SetEnterPossibleBreakInTime also comes first, so that the refreshed slots and the
        // selection work with the state it leaves.
        BreakInTimeEpisodeComplete.Instance.Off();
        Dungeon.instance.SetEnterPossibleBreakInTime();
        BreakInTimeMenu_Refresh.TempInstance.BroadCast();
    }

    /// <summary>
    /// Takes 0 to 100, while Fill wants a share of 1: 45.7 gives a Fill of 0.457 and the text 45%,
    /// as the cast cuts off the fraction.
    /// </summary>
    private void SetGauge(float percent)
    {
        // Switches the parent, so that the whole bar goes and not just its filling. Below 1
        // percent the bar is hidden and its text empty.
        gauge_.Transform.Parent!.SceneObject.SetActive(percent >= 1);
        (gauge_.Fill, gaugeText_.text) = (percent * 0.01f, percent >= 1 ? $"{ExploredText.zorSystemString()} {(int)percent}%" : "");
    }
}
