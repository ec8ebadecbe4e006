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
    private const float PauseBeforeHero = 0.5f, LateCardDelay = 1.783f;

    public enum ActionState { None, CardFlipHalf, CardFlipFull, CompleteAllCard, HeroTitleShow, CardModelShow, CardResultShow, End }

    private bool isResultClickPossible_ = true;

    public ActionState CurrentAction { get; private set; }

    /// <summary>The heroes that are still to be presented.</summary>
    public List<long> ShowModelHeroList { get; } = [];

    public override bool IsIdle => CurrentAction == ActionState.None;

    private bool AreAllFaceUp => CardSlots.TrueForAll(static card => card.IsFaceUp);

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
        if (AreAllFaceUp) SetActionState(ActionState.CompleteAllCard);
    }

    /// <summary>Works between two turns too, but not for a hero who is still to be presented, nor while the card moves.</summary>
    public void ShowResultCardHeroInfo(uHeroRewards_CardSlot card)
    {
        if (!isResultClickPossible_ || !IsDirectComplete && AreAllFaceUp) return;
        if (ShowModelHeroList.Contains(card.SlotId) || CardSlots.Exists(static other => other.IsMoving)) return;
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
                if (!AreAllFaceUp)
                {
                    ShowCards(true);
                    isResultClickPossible_ = true;
                    yield break;
                }
                CardSlots.ForEach(card => card.LieFaceUp(CardSlots.Count == 1));
                yield return Finish(waits: isResultClickPossible_);
                break;
            case ActionState.CardFlipFull:
                yield return Flip(
                    uHeroRewards_CardSlot.FlipState.FullFlip,
                    () => SetActionState(ActionState.CompleteAllCard)
                );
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
        if (IsProgressOpenAllCards)
        {
            IsProgressOpenAllCards = false;
            FocusCard!.FlipCard(uHeroRewards_CardSlot.FlipState.FullFlip, true);
        }
        if (ShowModelHeroList is not [var id, ..] || !AreAllFaceUp)
        {
            SetActionState(ActionState.End);
            yield break;
        }
        if (FocusCard != null) FocusCard.LieFaceUp(false);
        ShowCards(true);
        yield return new WaitForSecondsQelTime(PauseBeforeHero);
        Focus(CardOf(id));
        while (IsGliding) yield return null;
        Introduce();
    }

    private void Introduce() =>
        SetActionState(ContentHelper.IsGachaMaxTier(FocusCard!.Tier) ? ActionState.HeroTitleShow : ActionState.CardModelShow);

    /// <summary>A mythic hero comes without a touch: first the light, then his card, then he himself.</summary>
    protected override IEnumerator LayCards() => Kind == TreasureType.MythicHero ? CoLastCardAppear() : base.LayCards();

    protected override void OnDealt()
    {
        IsProgressOpenAllCards = false;
        if (Kind == TreasureType.MythicHero) LastCardAppear(false);
    }

    private void LastCardAppear(bool isShow) => CardSlots[0].SetShowSlot(isShow);

    private IEnumerator CoLastCardAppear()
    {
        Table!.IsAwaited = true;
        StartTask(base.LayCards());
        yield return new WaitSeconds(LateCardDelay);
        Table.IsAwaited = false;
        LastCardAppear(true);
        FocusCard = CardSlots[0];
        yield return Flip(uHeroRewards_CardSlot.FlipState.HalfFlip, PlayMythicHeroDirection);
    }

    private void PlayMythicHeroDirection()
    {
        IsProgressOpenAllCards = true;
        Introduce();
    }
}
