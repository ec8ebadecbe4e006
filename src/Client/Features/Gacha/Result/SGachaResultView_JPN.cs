using System.Collections;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>The player turns all cards himself. Then the new and the rare heroes among them are presented, one after the other.</summary>
public class SGachaResultView_JPN : GachaResultStage
{
    private const float PauseBeforeHero = 0.5f;

    public enum ActionState { None, CardFlipHalf, CardFlipFull, CompleteAllCard, HeroTitleShow, CardModelShow, CardResultShow, End }

    private bool isResultClickPossible_ = true;

    public ActionState CurrentAction { get; private set; }

    /// <summary>The heroes that are still to be presented.</summary>
    public List<long> ShowModelHeroList { get; } = [];

    public override bool IsIdle => CurrentAction == ActionState.None;

    private static GlobalDataConfig Config => GlobalDataConfig.Config;

    public static bool IsHighTier(int unit) => UnitTable.table_.FindData(unit)?.Tier >= Config.gachaEffectHighTier;

    public static bool IsEquipHighTier(long serial) =>
        Qel.Logics.Item.instance.GetEquipItem(serial) is { } piece
        && piece.ItemTier >= Config.gachaEffectHighTier
        && piece.Evolve >= Qel.Consts.ItemConst.MaxEvolve;

    public override bool IsNewHero(int unit) =>
        IsHighTier(unit) || IsUnknown(unit) && UnitTable.table_.FindData(unit)?.Tier >= Config.gachaCardGold_HeroTier;

    /// <summary>Lets a card spin that deserves it.</summary>
    public bool StartDirection(uHeroRewards_CardSlot card)
    {
        bool isNew = card.UnitIndex > 0 && IsNewHero(card.UnitIndex);
        if (!isNew && !(card.UnitIndex == 0 && IsEquipHighTier(card.SlotId))) return false;
        if (isNew) ShowModelHeroList.Add(card.SlotId);
        card.OnNewHeroCardDirection(isNew);
        return true;
    }

    public void CheckComplete()
    {
        if (CardSlots.TrueForAll(static card => card.IsFaceUp)) SetActionState(ActionState.CompleteAllCard);
    }

    public void ShowResultCardHeroInfo(uHeroRewards_CardSlot card)
    {
        if (!IsDirectComplete || !isResultClickPossible_) return;
        (isResultClickPossible_, FocusCard) = (false, card);
        GachaNotify.BroadCast(Step.ShowHero, card.SlotId);
        OpenCardResult();
    }

    public override void SkipCardFlipAction() => SetActionState(CurrentAction switch
    {
        ActionState.HeroTitleShow => ActionState.CardModelShow,
        ActionState.CardModelShow => ActionState.CardResultShow,
        ActionState.CardResultShow => ActionState.CompleteAllCard,
        _ => CurrentAction,
    });

    protected override void OnGachaNotify(GachaNotify message)
    {
        base.OnGachaNotify(message);
        switch (message.Notify)
        {
            case Step.OpenCard when CardOf(message.HeroId) is { IsFaceUp: false, IsPlayRotate: false } card && !StartDirection(card):
                FocusCard = card;
                SetActionState(ActionState.CardFlipFull);
                break;
            case Step.ShowHeroTitle: ShowCards(false); break;
            case Step.HideHeroTitle: SetActionState(ActionState.CardModelShow); break;
            case Step.HideCardResult:
                if (FocusCard != null) FocusCard.ShowContents(true);
                SetActionState(ActionState.CompleteAllCard);
                break;
            case Step.End: isResultClickPossible_ = true; break;
        }
    }

    private void SetActionState(ActionState state)
    {
        if (state == CurrentAction) return;
        if (CurrentAction == ActionState.CardResultShow) UIManager.CloseUI(eUIType.lobby_GachaHeroCardResult);
        Run(Act(CurrentAction = state));
    }

    private IEnumerator Act(ActionState state)
    {
        switch (state)
        {
            case ActionState.None:
                Focus(null);
                if (!CardSlots.TrueForAll(static card => card.IsFaceUp)) yield break;
                CardSlots.ForEach(card => card.LieFaceUp(CardSlots.Count == 1));
                yield return Finish(waits: isResultClickPossible_);
                break;
            case ActionState.CardFlipFull:
                yield return Flip(uHeroRewards_CardSlot.FlipState.FullFlip);
                SetActionState(ActionState.CompleteAllCard);
                break;
            case ActionState.CompleteAllCard: yield return NextHero(); break;
            case ActionState.HeroTitleShow: GachaNotify.BroadCast(Step.ShowHeroTitle, FocusCard!.SlotId); break;
            case ActionState.CardModelShow:
                yield return ShowModel();
                SetActionState(ActionState.CardResultShow);
                break;
            case ActionState.CardResultShow:
                ShowModelHeroList.Remove(FocusCard!.SlotId);
                OpenCardResult();
                break;
            case ActionState.End: SetActionState(ActionState.None); break;
        }
    }

    private IEnumerator NextHero()
    {
        GachaNotify.BroadCast(Step.HideHero);
        if (ShowModelHeroList is not [var id, ..] || !CardSlots.TrueForAll(static card => card.IsFaceUp))
        {
            SetActionState(ActionState.End);
            yield break;
        }
        if (FocusCard != null) FocusCard.LieFaceUp(false);
        ShowCards(true);
        yield return new WaitForSecondsQelTime(PauseBeforeHero);
        Focus(CardOf(id));
        while (IsGliding) yield return null;
        SetActionState(ContentHelper.IsGachaMaxTier(FocusCard!.Tier) ? ActionState.HeroTitleShow : ActionState.CardModelShow);
    }
}
