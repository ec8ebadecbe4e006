/*
 * Plays a dice game on a ring of cells, where the server decides and the window only acts the
 * result out. OnDice notes the cell and lap, sends the roll, then asks for the new progress and
 * starts CoPlayDirection from the old cell to the new one. That coroutine runs through timed
 * phases made by During, which isSkip_ cuts short, and ends in the reward popup or straight in
 * RefreshUI. Init draws the resting state from the record and clears isSkip_, so it has to run
 * between two plays.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>A way around a square with a prize on each cell. The server rolls; the token then walks to where the record says.</summary>
[Template("event/kor/event_dice01/event_dice01_popup"), Window(eUIType.lobby_EventPopup_BlueMarble)]
public class uEventPopup_BlueMarble : EventWindow, ILook
{
    /// <summary>
    /// The prize window uses this text as well, to put the lap into the note of each lap's gift.
    /// </summary>
    internal const int LapText = Texts.Lap;

    private const EventData Kind = EventData.BlueMarbleEvent;
    private const int LapsText = 50020002, LapOfText = 60197900, DiceText = 11000970, FrontText = 11000971,
        BackText = 11000972, ShortText = 11000974, NoWayBackText = 11000975,
        RulesTitle = 11000979, RulesText = 11000980, LapTitle = 11000981;
    /// <summary>
    /// In seconds. StepTime is for one cell, so a walk of six cells takes 1.5. RestTime serves
    /// twice when a lap ends: after the arrival, and for the token's fading.
    /// </summary>
    private const float RollTime = 1.7f, FaceTime = 1, StepTime = 0.25f, RestTime = 0.5f;

    [Ui] private DiceBoard board_;
    [Ui] private uItemCard roundRewardSlot_, diceSlot_;
    [Ui] private QelText diceCountText_, rewardButtonText_, playModeText_;
    [Ui] private PriceTag diceCost_;
    [Ui] private SceneObject skipBtn_, nextLap_;

    private PlayMode ePlayMode_;
    /// <summary>
    /// The item that pays for a roll. It is 0 until Init has read the event's row, and the
    /// ItemEvent listener relies on that.
    /// </summary>
    private int diceItemIndex_;
    private bool isSkip_;

    public enum PlayMode { Front, Back }

    private bool IsBack => ePlayMode_ == PlayMode.Back;

    protected override EventData Topic => Kind;
    protected override string Crest => "dice";

    /// <summary>
    /// The cover for skipping is the last layer, so while it is on it lies over the buttons and a
    /// press goes to OnSkip.
    /// </summary>
    Box ILook.Look() => EventPopup(PopupSize.Full, Title(RulesTitle), Layers(
        Column(
                Widget(out board_).Width(DiceBoard.Width).Height(DiceBoard.Height),
                Row(
                    Row(
                            Widget(out diceSlot_).Size(48),
                            Value(out diceCountText_).Hug(),
                            Row(Widget(out roundRewardSlot_).Size(48), Label(out rewardButtonText_).Hug()).Hug().As(out nextLap_)
                        )
                        .On("glass")
                        .Pad(12, 4)
                        .Hug(),
                    Space(),
                    IconButton("question", OnEventRules),
                    Button(OnRewardInfo, "Events.prizes").Neutral(),
                    Button(OnChangePlayMode, out playModeText_, FrontText),
                    CostButton(out diceCost_, OnDice).Large().Width(230).Height(60)
                )
            )
            .Center(),
        Cover(OnSkip).As(out skipBtn_).Hidden()));

    /// <summary>
    /// Hiding does not stop the coroutine, which runs on UIManager. Setting the flag lets the
    /// phases that are left end without waiting, so that the reward comes up at once.
    /// </summary>
    public override void OnHideUI()
    {
        OnSkip();
        base.OnHideUI();
    }

    /// <summary>
    /// Only sets a flag, which During looks at before each frame's step.
    /// </summary>
    public void OnSkip() => isSkip_ = true;
    public void OnRewardInfo() => UIManager.OpenUI(eUIType.lobby_EventPopup_BlueMarbleRewardInfo);
    public void OnEventRules() =>
        uPopupCommon.OpenUI<uDescriptionTextContents>(PopupType.ContentsTitle, RulesTitle, static text => text.Init(RulesText));

    /// <summary>
    /// The mode changes the board, the label and the price of a roll, so everything is drawn anew.
    /// No request is sent; the mode goes to the server with the next roll.
    /// </summary>
    public void OnChangePlayMode()
    {
        ePlayMode_ = IsBack ? PlayMode.Front : PlayMode.Back;
        Init();
    }

    public void OnDice()
    {
        // Copies the cell and the lap count before the request, as they are needed later for
        // comparison with the new record. Without a record there is nothing to roll for.
        if (Event.instance.GetEventProgress(Kind) is not { Progress: var from, TurnCount: var laps }) return;
        if (diceCost_.IsShort)
            Dialog.Note(ShortText);
        else if (IsBack && from < DiceBoardRules.FirstCellToGoBack)
            Dialog.Note(NoWayBackText);
        else
            Event.instance.RequestEventReward(
                Kind,
                (int)ePlayMode_,
                (EventRewardResp answer) =>
                    Event.instance.RequestEventProgress(
                        (short)Kind,
                        () =>
                        {
                            // A changed lap count means that the token passed the end, so it walks
                            // to End and not to the new record's Progress, which belongs to the
                            // next lap. From cell 5 to cell 9 in the same lap it simply walks 4.
                            if (this == null || !IsShow || !answer.Result || Event.instance.GetEventProgress(Kind) is not { } record)
                                Redraw();
                            else // the prize is shown even if the window closes meanwhile
                                UIManager.instance!.StartTask(
                                    CoPlayDirection(from, record.TurnCount != laps ? DiceBoardRules.End : record.Progress, answer.Rewards)
                                );
                        }
                    )
            );
    }

    protected override void RegistEvent()
    {
        ePlayMode_ = PlayMode.Front;
        Listen<ItemEvent>(_ =>
        {
            // Items can change before Init has found out which item is the dice; there is nothing
            // to show until then.
            if (diceItemIndex_ > 0) SetDiceInfo();
        });
    }

    protected override void Init()
    {
        // Clears the flag and hides the cover in one go. If the flag stayed set, the next roll
        // would rush through its phases.
        skipBtn_.SetActive(isSkip_ = false);
        // Without a running event or a record, the rest of the window keeps what it showed before.
        if (Event.instance.GetEventInfo(Kind, true) is not { } info || Event.instance.GetEventProgress(Kind) is not { } record) return;
        board_.Show(Event.instance.GetDrawingBoardList(record), record.Progress, IsBack);
        var laps = Event.instance.GetEventDataTableList(info.EventIndex);
        // The gift to come belongs to the lap after those completed: with 2 laps done, the row
        // whose CountTimes is 3.
        var next = laps.Find(row => row.CountTimes == record.TurnCount + 1);
        // After the last lap its gift stays, as one that is taken.
        var lap = next ?? laps.LastOrDefault();
        nextLap_.SetActive(lap is not null);
        if (lap is not null)
        {
            roundRewardSlot_.ShowReward(lap.RewardItem01, lap.RewardItemNum01, next is null);
            rewardButtonText_.text =
                next is null ? EventLooks.Say(LapsText, record.TurnCount) : EventLooks.Say(LapOfText, lap.CountTimes, laps.Count);
        }
        playModeText_.text = (IsBack ? BackText : FrontText).zorSystemString();
        diceItemIndex_ = EventAdminTable.GetData(info.EventIndex).EventDataValue02;
        SetDiceInfo();
    }

    /// <summary>
    /// Reads the owned amount afresh and takes the price from the current mode, so it has to run
    /// after either changes.
    /// </summary>
    private void SetDiceInfo()
    {
        diceSlot_.ShowReward(diceItemIndex_, 0);
        diceCountText_.text = EventLooks.Say(DiceText, Utill.GetNumericString(ItemRow.Owned(diceItemIndex_)));
        diceCost_.Show(diceItemIndex_, DiceBoardRules.CostOf(IsBack));
    }

    private IEnumerator CoPlayDirection(int from, int to, Rewards? rewards)
    {
        // The distance in either direction, as walking back makes the difference negative. It sets
        // both the die's face and the length of the walk.
        int moves = Math.Abs(to - from);
        bool isEndLine = to == DiceBoardRules.End;
        skipBtn_.SetActive(true);
        SetDiceInfo();
        QelUISoundPlayer.PlaySound(eUISound.Event_Dice_Rolling, false);
        board_.ShowRollingEffect(true);
        yield return During(RollTime, board_.ShowRoll);
        board_.ShowRollingEffect(false);
        board_.ShowFace(moves);
        board_.ShowCheer(true);
        yield return During(FaceTime, board_.Cheer);
        board_.ShowWalking(true);
        // With no moves the time is 0. During then skips its loop, never divides by that 0, and
        // just sets the token on its cell.
        yield return During(StepTime * moves, share => board_.SetPlayerPos(float.Lerp(from, to, share)));
        board_.ShowWalking(false);
        board_.ShowArriveEffect(true);
        yield return During(RestTime, null);
        board_.ShowArriveEffect(false);
        // Doubling the share makes the token vanish in half of the time: 0.5 is left at a quarter,
        // 0 from the middle on.
        if (isEndLine) yield return During(RestTime, share => board_.PlayerAlpha = Math.Max(0, 1 - 2 * share));
        // The sound plays on its own and would outlast a roll that was cut short.
        if (isSkip_) QelUISoundPlayer.StopSound(eUISound.Event_Dice_Rolling);
        // With nothing to show the window is refreshed directly. Otherwise the refresh is handed
        // to the popup, so that a new lap isn't drawn beneath the reward first.
        if (ItemHelper.ConvertToItemInfos(rewards).Count == 0 && rewards?.RemainingRewards is null) RefreshUI(isEndLine);
        else uRewardPopup.Open(isEndLine ? LapTitle : EventLooks.RewardTitle, rewards, () => RefreshUI(isEndLine), isAllowEmpty: true);
    }

    private void RefreshUI(bool isNewLap)
    {
        Redraw();
        // The window may have been closed or destroyed during the play, and the effect needs its
        // board.
        if (!isNewLap || this == null || !IsShow) return;
        board_.ShowResetEffect();
        QelUISoundPlayer.PlaySound(eUISound.Event_Dice_Reset, false);
    }

    /// <summary>Tells how much of the time has passed, and at last 1, also when it is skipped.</summary>
    private IEnumerator During(float seconds, Action<float>? show)
    {
        // The share starts at 0 and stays below 1 here, since the loop ends once time reaches
        // seconds.
        for (float time = 0; time < seconds && !isSkip_; time += QelTime.DeltaTime)
        {
            show?.Invoke(time / seconds);
            yield return null;
        }
        // Frames rarely meet the end exactly, and a skip stops anywhere. This last call puts each
        // phase into its final state, so the token stands right on its cell.
        show?.Invoke(1);
    }
}
