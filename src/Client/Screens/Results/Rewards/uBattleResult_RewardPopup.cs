/*
 * Opens with a ResultRewardInfo and adds its rewards to a strip of cards, one at a time, while a
 * hint text pulses below. OnOpenUI starts both tasks through Init, and OnShowUI then either closes
 * the window at once or sizes the cheering heroes to the cards to come. The confirm button, the
 * back button and the early close all go through OnClose, which stops the tasks and hands control
 * to the callback of the rewards.
 */
using System.Collections;
using Host;
using static Kit;

/// <summary>Turns up the rewards of a battle one after the other.</summary>
[Template("uis/kor/battle/battlereward_acquisition"), Window(eUIType.battle_ResultRewardPopup)]
public partial class uBattleResult_RewardPopup : UIBase, ILook
{
    private const float LeastSeen = 0.6f, StripWidth = 820, StripHeight = 246, CardWidth = 150;

    [Ui] private CheeringHeroes friends_;
    [Ui] private RewardStrip rewards_;
    [Ui] private QelText blinkText_;

    private ResultRewardInfo? rewardInfo_;

    Box ILook.Look() => Place(
        RewardBand.Look(),
        Place(
            Widget(out friends_).Inside(),
            RewardBand.Ribbon(Title("title")),
            Widget(out rewards_).At(Alignment.MiddleCenter, 0, RewardBand.Middle, StripWidth, StripHeight),
            Label(out blinkText_).Says("hint").Edged().Center().At(Alignment.MiddleCenter, 0, -180, 600, 26),
            Button(OnClose, "Kit.Confirm").Main().Large().At(Alignment.MiddleCenter, 0, -236, 200, 60)).As(out PopIn _)).Shaded(0.6f);

    public override IEnumerator OnOpenUI(object? param)
    {
        rewardInfo_ = null;
        if (param is ResultRewardInfo info) Init(info);
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Without info the count is null, which also fails the pattern and closes the window.
        // Otherwise the width follows the cards, up to the strip: 3 give 450, while 6 would give
        // 900 and are held to 820.
        if (uBattleEnd.IsRepeating || rewardInfo_?.GetRewardKindCount() is not > 0) OnClose();
        else friends_.Show(MathF.Min(rewards_.Expected * CardWidth, StripWidth));
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        // The callback is taken out and rewardInfo_ emptied before the window closes, so a second
        // call finds no callback to invoke.
        StopAllTasks();
        (var callback, rewardInfo_) = (rewardInfo_?.callback_, null);
        UIManager.CloseUI(this);
        callback?.Invoke();
    }

    private void Init(ResultRewardInfo info)
    {
        rewardInfo_ = info;
        rewards_.Clear(info);
        StartTask(CoUpdateReward(info));
        StartTask(CoBlink());
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }

    private IEnumerator CoUpdateReward(ResultRewardInfo info)
    {
        while (!GetActive()) yield return null;
        if (info.firstReward_.ItemTable is not null)
        {
            rewards_.AddFirstReward(info, SortingOrder, rewardPopup: true);
            yield return Reveal();
        }
        foreach (var fill in RewardStrip.Entries(info))
        {
            var slot = rewards_.Add(rewardPopup: true);
            fill(slot);
            slot.ShowName();
            slot.SetShowEffect(SortingOrder);
            yield return Reveal();
        }
        // With isComplete the strip is set to its start in the first step, without a glide.
        yield return rewards_.ScrollItemGrid(isComplete: true);
    }

    private IEnumerator Reveal()
    {
        // ScrollItemGrid compares the widths of content and viewport as it starts, so a frame
        // passes first for the layout to take in the new card.
        yield return null;
        yield return rewards_.ScrollItemGrid();
    }

    private IEnumerator CoBlink()
    {
        for (float time = 0; ; time += Clock.Delta)
        {
            // The absolute value falls from 1 to 0 and rises again every two seconds: alpha is 1
            // at 0 s, 0.8 at 0.5 s, 0.6 at 1 s and 1 again at 2 s.
            blinkText_.Alpha = LeastSeen + (1 - LeastSeen) * MathF.Abs(time % 2 - 1);
            yield return null;
        }
    }
}
