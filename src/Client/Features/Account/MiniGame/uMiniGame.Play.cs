/*
 * Plays the card game: a round deals pairs of heroes, shows them for a moment, then lets the
 * player turn two cards at a time. Retry and a cleared round both go through Begin, which locks
 * the cards and replaces the running round task. CoStart leads into CoStartRound, whose last step
 * frees clock and cards together. OnSlotSelect then compares cards and goes on to the next round
 * or, after the last, to the result window. Deal and round notice both read roundNumber, so it has
 * to be set before Begin.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Logics;
using static Kit;

public partial class uMiniGame
{
    private const int RunningTime = 5006, BeginText = 5009;
    private const int maxRound = 4, repeatCount = 2;

    // Seconds
    private const float notMatchShowTime = 0.5f, startLogoShowTime = 2.5f, startNextSlotsTime = 0.05f, startSlotsShowTime = 1;

    private int roundNumber = 1;
    private float playTime;
    /// <summary>
    /// isPlay runs the clock, isLock refuses cards. They part while a wrong pair lies open: time
    /// goes on, but no card can be turned.
    /// </summary>
    private bool isPlay, isLock;
    /// <summary>
    /// The first card of an open pair, or null when the next press begins a new pair.
    /// </summary>
    private uMiniGame_Slot? select;
    private StepTask? round;

    /// <summary>Under this name and the player's id lies his best time.</summary>
    internal static string BestKey => $"miniGameBest_{User.MyId}";

    /// <summary>
    /// Unused slots count as done; otherwise a round that leaves slots free could not end.
    /// </summary>
    public bool IsClear() => slotList.TrueForAll(static card => card.IsUnusable || card.IsMatched);

    public bool IsAllRoundClear() => roundNumber >= maxRound && IsClear();

    public bool IsUseIndex(int index) => MiniGameRules.IsUsed(index, roundNumber);

    public void OnClickRetry() => Retry();

    public void Retry()
    {
        (playTime, roundNumber) = (0, 1);
        nowTime.text = MiniGameRules.TimeText(RunningTime, 0);
        Begin(CoStart());
    }

    protected override void OnFrame()
    {
        if (!isPlay) return;
        playTime += Clock.Delta;
        nowTime.text = MiniGameRules.TimeText(RunningTime, playTime);
    }

    // Only the cards wait for a round to begin; the player may leave or start again at any time.
    private void Begin(IEnumerator task)
    {
        // Stopped first, as two round tasks would deal and flip the same cards against each other.
        round?.Stop();
        (isLock, select) = (true, null);
        round = StartTask(task);
    }

    private IEnumerator CoStart()
    {
        bestTime.text = MiniGameRules.TimeText(LoginTexts.FullTime, QelPlayerPrefs.GetFloat(BestKey, 0));
        isPlay = false;
        RefreshSlots();
        playNotice.SetActive(false);
        yield return new WaitSeconds(startLogoShowTime * 0.1f);
        descript.SetActive(true);
        yield return new WaitSeconds(startLogoShowTime);
        descript.SetActive(false);
        yield return CoStartRound();
    }

    private IEnumerator CoStartRound()
    {
        playNoticeText.text = $"Round {roundNumber}";
        playNotice.SetActive(true);
        yield return new WaitSeconds(startLogoShowTime);
        playNotice.SetActive(false);
        RefreshSlots();
        // After round one isPlay is still true on arrival here; from now on the clock stands while
        // the new cards are shown.
        isPlay = false;

        yield return CoTurnAll();
        yield return new WaitSeconds(startSlotsShowTime);
        // Flip toggles, so this second pass undoes the first.
        yield return CoTurnAll();

        playNoticeText.SetLoginString(BeginText);
        playNotice.SetActive(true);
        yield return new WaitSeconds(startLogoShowTime * 0.5f);
        playNotice.SetActive(false);
        (isPlay, isLock) = (true, false);
    }

    private IEnumerator CoTurnAll()
    {
        foreach (var card in slotList)
        {
            if (card.IsUnusable) continue;
            card.Flip();
            yield return new WaitSeconds(startNextSlotsTime);
        }
    }

    /// <summary>Deals each hero of the round twice.</summary>
    public void RefreshSlots()
    {
        int[] heroes = [.. Enumerable.Range(0, heroIconList.Count)];
        Shuffle(heroes);
        // With three pairs and heroes shuffled to 4, 0, 2 and so on, the deck is 4, 4, 0, 0, 2, 2
        // before its own shuffle.
        int[] deck = [.. heroes.Take(MiniGameRules.PairsOf(roundNumber)).SelectMany(static hero => Enumerable.Repeat(hero, repeatCount))];
        Shuffle(deck);
        // Counts dealt cards, not slots. The deck needs a card for each slot that IsUseIndex
        // allows, or the index runs past its end. Both reads in the Initialize call see the same
        // entry, since arguments are evaluated left to right.
        int next = 0;
        for (int i = 0; i < slotList.Count; i++)
        {
            slotList[i].IsUnusable = !IsUseIndex(i);
            if (slotList[i].IsUnusable) slotList[i].IsMatched = false; // no name of the last game stays on its back
            else slotList[i].Initialize(deck[next], heroIconList[deck[next++]]);
            slotList[i].FlipToBackSide();
        }
    }

    private static void Shuffle(int[] values)
    {
        for (int i = values.Length - 1; i > 0; i--)
        {
            // With i + 1 a value may stay in its place. Range has to leave out its upper bound, or
            // the index could pass the end of the array.
            int other = Dice.Range(0, i + 1);
            (values[i], values[other]) = (values[other], values[i]);
        }
    }

    /// <summary>The player turns a card.</summary>
    public void OnSlotSelect(uMiniGame_Slot slot)
    {
        if (isLock || slot == select) return;
        slot.Flip();
        var first = select;
        select = first == null ? slot : null;
        if (first == null) return;
        if (first.HeroIndex != slot.HeroIndex)
        {
            StartTask(CoNotMatch(first, slot));
            return;
        }
        // Marked before IsClear is asked, because IsClear reads these marks.
        foreach (var card in (ReadOnlySpan<uMiniGame_Slot>)[first, slot])
        {
            CreateMatchEffect(card.Transform.Position);
            card.IsMatched = true;
        }
        if (!IsClear())
        {
            PlaySound(eMinigameSound.fair);
            return;
        }
        PlaySound(eMinigameSound.clear);
        if (!IsAllRoundClear())
        {
            roundNumber++;
            Begin(CoStartRound());
            return;
        }
        // Stops the clock before the window opens, since the callback reads playTime only when it
        // runs.
        isPlay = false;
        PlayLog.Event("Mini_game_stap4_Complete");
        UIManager.OpenUI<uMiniGame_Result>(eUIType.login_MiniGame_Result, window =>
        {
            if (window != null) window.SetStatus(OnClickSkip, Retry, playTime, skipButton.Interactable);
        });
    }

    private IEnumerator CoNotMatch(uMiniGame_Slot slotA, uMiniGame_Slot slotB)
    {
        isLock = true;
        int of = roundNumber;
        yield return new WaitSeconds(notMatchShowTime);
        // A retry during the 0.5 seconds either changes roundNumber or, in round one, has isPlay
        // false for longer than this wait. The lock then belongs to the new game and must stay.
        if (of != roundNumber || !isPlay) yield break;
        slotA.FlipToBackSide();
        slotB.FlipToBackSide();
        isLock = false;
    }

    private static void CreateMatchEffect(Vector3 pos)
    {
        const int OverWindows = 32000;
        var windows = UIManager.instance;
        if (windows == null) return;
        GlintManager.GetGlintOnSortingOrderFromResources(
            true,
            GlintManager.eEffectTag.MiniGameSlotMatch,
            OverWindows,
            windows.UIPoolParent,
            out var effect,
            true
        );
        if (effect != null) effect.transform.Position = pos;
    }
}
