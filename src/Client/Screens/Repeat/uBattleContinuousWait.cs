/*
 * Shows the countdown between two battles of a run. ShowTime opens the window and FadeIn writes
 * the first text; after that each BattleContinuousWaitTime message rewrites the seconds, so the
 * window keeps no countdown of its own. HideTime acts only on an open window, and Leave closes it
 * once the fade is over. Both fades drive the same canvas group, so each stops the running tasks
 * before it starts.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Counts the seconds to the next battle of a run, and lets the player stop it.</summary>
[Template("uis/kor/common/common_continuouswait"), Window(eUIType.common_ContinuousWait)]
public partial class uBattleContinuousWait : UIBase, ILook
{
    private const int NextDuelText = 5330, NextFloorText = 1683, NextBattleText = 1300012;
    private const float FadeInTime = 0.3f, FadeOutTime = 0.6f;

    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private QelText text_;

    private bool isLobby_;

    public uBattleContinuousWait() => layer_ = eUILayer.layer_popup;

    public static void ShowTime(int seconds, bool isLobby) =>
        UIManager.OpenUI<uBattleContinuousWait>(
            eUIType.common_ContinuousWait,
            window =>
            {
                if (window != null)
                    window.FadeIn(seconds, isLobby);
            }
        );

    public static void HideTime()
    {
        if (UIManager.GetUI<uBattleContinuousWait>(eUIType.common_ContinuousWait) is { IsOpen: true } window) window.FadeOut();
    }

    public void FadeIn(int seconds, bool isLobby)
    {
        // Must be set before GetFormat, which reads it to choose the text.
        isLobby_ = isLobby;
        text_.SetSystemString(GetFormat(), seconds);
        // Also ends a Leave in progress, which would otherwise close the window that is being
        // shown again.
        StopAllTasks();
        StartTask(Fade(0, 1, FadeInTime));
    }

    public void FadeOut()
    {
        StopAllTasks();
        StartTask(Leave());
    }

    public int GetFormat() =>
        isLobby_ && BattleContents.IsRankedDuel ? NextDuelText
        : BattleContents.Current == DungeonType.Infinity ? NextFloorText
        : NextBattleText;

    public void OnCancelContinuousBattle()
    {
        // Cancels only while both flags are on and no cancel has been made yet, so a second press
        // does nothing.
        if (Flag.IsOn(eFlag.continuousBattle) && Flag.IsOn(eFlag.battle_retry) && !ContinuousBattle.instance.CancelAutoContinuous)
            ContinuousBattle.instance.CancelAutoContinuousBattle(isShowSimplePopup: BattleContents.Current != DungeonType.Competition);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Paired with Lower in OnHideUI; the two must stay balanced.
        PopupCount.Raise();
        Listen<QelNotify.BattleContinuousWaitTime>(wait =>
        {
            // A competition that closes during the wait stops the run without a press of the
            // button.
            if (BattleContents.Current == DungeonType.Competition && !Content.instance.IsOpenTimeContent(TownContents.Competition))
                OnCancelContinuousBattle();
            text_.SetSystemString(GetFormat(), wait.seconds);
        });
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        StopAllTasks();
        PopupCount.Lower();
        base.OnHideUI();
    }

    // In the upper left corner, where it leaves the result readable.
    Box ILook.Look() => Column(Row(
        Row(Picture("hourglass", 30), Value(out text_).Width(230), Button(OnCancelContinuousBattle).Danger())
            .OnNote()
            .Padded()
            .Width(450)
            .As(out canvasGroup_),
        Space()), Space()).Width(1256).Height(700);

    private IEnumerator Leave()
    {
        yield return Fade(1, 0, FadeOutTime);
        UIManager.CloseUI(this);
    }

    private IEnumerator Fade(float from, float to, float seconds)
    {
        // At 0.125 seconds a frame, a fade-in of 0.3 sets 0, 0.42 and 0.83, then leaves the loop;
        // the last line sets exactly 1.
        for (float elapsed = 0; elapsed < seconds; elapsed += Clock.Delta)
        {
            canvasGroup_.Alpha = float.Lerp(from, to, elapsed / seconds);
            yield return null;
        }
        canvasGroup_.Alpha = to;
    }
}
