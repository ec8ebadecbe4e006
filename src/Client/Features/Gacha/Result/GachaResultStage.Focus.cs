using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

/// <remarks>What both ways to reveal the cards do with the one card that matters now.</remarks>
public abstract partial class GachaResultStage
{
    private const float GlideSpeed = 5, Arrived = 1, LeastModelTime = 0.6f;

    private StepTask? coCurrentAction_, coFocusCard_;

    public uHeroRewards_CardSlot? FocusCard { get; protected set; }
    public bool IsProgressOpenAllCards { get; protected set; }

    protected bool IsGliding => coFocusCard_ is not null;

    /// <summary>One step of the reveal runs at a time. Each begins with the next frame, so that it may name its successor at
    /// once.</summary>
    protected void Run(IEnumerator step)
    {
        StopTask(coCurrentAction_);
        coCurrentAction_ = StartTask(NextFrame());

        IEnumerator NextFrame()
        {
            yield return null;
            yield return step;
        }
    }

    protected void ShowCards(bool isShow) => CardSlots.ForEach(card => card.SetShowSlot(isShow));
    protected uHeroRewards_CardSlot? CardOf(long id) => CardSlots.Find(card => card.SlotId == id);

    /// <summary>The others fade, and this one goes to the middle.</summary>
    protected void Focus(uHeroRewards_CardSlot? card, bool atOnce = false)
    {
        StopTask(coFocusCard_);
        (FocusCard, coFocusCard_) = (card, null);
        if (card == null) return;
        CardSlots.ForEach(other => other.SetShowSlot(other == card));
        card.CarryLight();
        if (atOnce) card.PosTrans.Position = Table!.Transform.Position;
        else coFocusCard_ = StartTask(Glide(card.PosTrans));
    }

    private IEnumerator Glide(Transform card)
    {
        do
        {
            card.Position = Vector3.Lerp(card.Position, Table!.Transform.Position, MathF.Min(1, Clock.Delta * GlideSpeed));
            yield return null;
        }
        while (Vector3.Distance(card.Position, Table.Transform.Position) > Arrived);
        coFocusCard_ = null;
    }

    protected IEnumerator ShowModel()
    {
        GachaNotify.BroadCast(Step.ShowHero, FocusCard!.SlotId);
        yield return new WaitForSecondsQelTime(LeastModelTime);
        while (IsLoadingHeroModel) yield return null;
    }

    protected IEnumerator Flip(uHeroRewards_CardSlot.FlipState state, Action then)
    {
        if (FocusCard == null)
        {
            if (state == uHeroRewards_CardSlot.FlipState.FullFlip) QelDebug.Log("CoActionState_CardFlipFull FocusCard is null!!");
            yield break;
        }
        FocusCard.FlipCard(state, true);
        while (!FocusCard.IsFlipComplete(state)) yield return null;
        then();
    }

    /// <summary>Lets the last turn and its lightning pass before the buttons return.</summary>
    protected IEnumerator Finish(bool waits)
    {
        if (waits)
            yield return new WaitForSecondsQelTime(
                ContentHelper.GetCardFlipWaitTime(bestGachaDirecting_.IsSelectEffect) + GlobalDataConfig.Config.gachaCardFlipTime
            );
        IsDirectComplete = true;
        GachaNotify.BroadCast(Step.End);
    }

    protected void OpenCardResult() => UIManager.OpenUI(eUIType.lobby_GachaHeroCardResult, FocusCard!.SlotId);
}
