using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>Presents each card as it is turned. A scene may carry this in place of <see cref="SGachaResultView_JPN"/>.</summary>
public class SGachaResultView : GachaResultStage
{
    private const float MostTurn = 30;

    public enum ActionState { None, CardFlipHalf, CardModelShow, CardFlipFull, CardResultShow, End }

    [Set] private float rotationSpeed_ = 2, rotationSmooth_ = 5, maxDelta_ = 30;

    private Queue<uHeroRewards_CardSlot> highTierCardSlots = [];
    private float curYAngle_;

    public ActionState CurrentAction { get; private set; }
    public override bool IsIdle => CurrentAction == ActionState.None;
    protected override bool DealsBestFirst => true;

    public override bool IsNewHero(int unit) => IsUnknown(unit);

    public override void SkipCardFlipAction()
    {
        if (CurrentAction is not (ActionState.None or ActionState.End)) SetActionState(CurrentAction + 1);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!IsIdle) return;
        QelUISoundPlayer.PlaySound(eUISound.Gacha_DragCards, false);
        curYAngle_ = Math.Clamp(curYAngle_ - Math.Clamp(e.Delta.X * rotationSpeed_, -maxDelta_, maxDelta_), -MostTurn, MostTurn);
    }

    protected override void OnDealt() => curYAngle_ = 0;

    protected override void OnLateFrame()
    {
        if (CardSlots is [{ Transform.Parent: { } cards }, ..])
            cards.LocalRotation = Quaternion.Slerp(
                cards.LocalRotation,
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(curYAngle_)),
                MathF.Min(1, Clock.Delta * rotationSmooth_)
            );
    }

    protected override void OnGachaNotify(GachaNotify message)
    {
        base.OnGachaNotify(message);
        switch (message.Notify)
        {
            case Step.OpenCard when CardOf(message.HeroId) is { } card: Open(card, atOnce: false); break;
            case Step.AllCardFlip:
                highTierCardSlots = new(
                    CardSlots.Where(card => !card.IsFaceUp && IsNeedHeroModelShow(card)).OrderByDescending(static card => card.Tier)
                );
                IsProgressOpenAllCards = true;
                if (highTierCardSlots.TryDequeue(out var first) || (first = CardSlots is [var only] ? only : null) != null)
                    Open(first, atOnce: false);
                else
                    SetActionState(ActionState.End);
                break;
            case Step.HideCardResult: SetActionState(ActionState.End); break;
        }
    }

    private bool IsNeedHeroModelShow(uHeroRewards_CardSlot card) =>
        card.UnitIndex > 0
        && (ContentHelper.IsGachaHighTier(card.Tier) || card.Tier >= GlobalDataConfig.Config.gachaHeroShowMin && IsNewHero(card.UnitIndex));

    private void Open(uHeroRewards_CardSlot card, bool atOnce)
    {
        Focus(card, atOnce);
        SetActionState(IsNeedHeroModelShow(card) ? ActionState.CardFlipHalf : ActionState.CardFlipFull);
    }

    private void SetActionState(ActionState state)
    {
        if (state == CurrentAction) return;
        if (CurrentAction == ActionState.CardResultShow) UIManager.CloseUI(eUIType.lobby_GachaHeroCardResult);
        if (CurrentAction == ActionState.CardModelShow) GachaNotify.BroadCast(Step.HideHero);
        Run(Act(CurrentAction = state));
    }

    private IEnumerator Act(ActionState state)
    {
        switch (state)
        {
            case ActionState.None:
                Focus(null);
                CardSlots.ForEach(static card => card.PosTrans.LocalPosition = Vector3.Zero);
                ShowCards(true);
                yield return Finish(waits: true);
                break;
            case ActionState.CardFlipHalf or ActionState.CardFlipFull:
                yield return Flip(
                    state == ActionState.CardFlipHalf ? uHeroRewards_CardSlot.FlipState.HalfFlip : uHeroRewards_CardSlot.FlipState.FullFlip,
                    () => SetActionState(state + 1)
                );
                break;
            case ActionState.CardModelShow: yield return ShowModel(); break;
            case ActionState.CardResultShow when Kind.GivesHeroes(): OpenCardResult(); break;
            case ActionState.CardResultShow: GachaNotify.BroadCast(Step.HideCardResult); break;
            case ActionState.End when IsProgressOpenAllCards && highTierCardSlots.TryDequeue(out var next): Open(next, atOnce: true); break;
            case ActionState.End:
                if (IsProgressOpenAllCards)
                    foreach (var (i, card) in CardSlots.FindAll(static card => !card.IsFaceUp).Index())
                        card.FlipCard(uHeroRewards_CardSlot.FlipState.FullFlip, i == 0);
                IsProgressOpenAllCards = false;
                SetActionState(ActionState.None);
                break;
        }
    }
}
