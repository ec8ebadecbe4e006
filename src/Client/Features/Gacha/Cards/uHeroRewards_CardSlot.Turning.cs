/*
 * Turns a summon card from its back to its face, by a plain flip or by the rise and spin of a rare
 * card. FlipCard and FlipCardDrag go through Turn, which records the goal in IsFlip and starts
 * Flip; OnNewHeroCardDirection runs Spin, which finishes in EndRotateAnim. IsFlip therefore tells
 * where a flip is heading, while coFlip_ and IsPlayRotate tell whether the card still moves.
 * OnOpenCard and OnClick act only while the current stage is idle.
 */
using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using QelNotify;
using static GlintManager;
using Step = QelNotify.GachaNotify.eNotify;

public partial class uHeroRewards_CardSlot
{
    private const float SpinTime = 1.3f, SpinTurns = 3, SpinGrowth = 0.25f;
    private static readonly Vector3 raised = new(0, 30, 0);
    private const float GoodCardSize = 1.04f, LegendSize = 1.08f;

    private StepTask? coFlip_;

    public FlipState IsFlip { get; private set; }
    public bool IsFaceUp => IsFlip == FlipState.FullFlip;
    public bool IsPlayRotate { get; private set; }
    public bool IsMoving => IsPlayRotate || coFlip_ is not null;
    public bool IsClicked { get; private set; }

    public bool IsFlipComplete(FlipState state) => IsFlip == state && coFlip_ is null;

    /// <summary>
    /// GetAngle reads IsFlip before Turn replaces it, so the turn starts from the resting angle of
    /// the old state.
    /// </summary>
    public void FlipCard(FlipState state, bool isSound) => Turn(state, isSound, GetAngle(IsFlip));
    public void FlipCardDrag(FlipState state, bool isSound) => Turn(state, isSound, cardDragEvent_.Angle);

    /// <summary>Face up at its own place, whatever the reveal has done with it.</summary>
    public void LieFaceUp(bool isOneCard)
    {
        posTrans_.LocalPosition = Vector3.Zero;
        // A running Flip sets the angle and the contents itself, so it is left to finish.
        if (coFlip_ is null)
        {
            ShowContents(true);
            SetAngle(GetAngle(FlipState.FullFlip));
        }
        SetShowSlot(true);
        if (!isOneCard) StandOut();
    }

    /// <summary>Called after a swipe over the card's back, or a tap on it.</summary>
    public void OnOpenCard()
    {
        if (IsFaceUp || IsClicked || GachaResultStage.Current is not { IsIdle: true } stage) return;
        // Stays set until the next Deal, so a second swipe or tap doesn't open the card again.
        IsClicked = true;
        if (stage is not SGachaResultView_JPN reveal) GachaNotify.BroadCast(Step.OpenCard, SlotId);
        else if (!reveal.StartDirection(this))
        {
            FlipCardDrag(FlipState.FullFlip, true);
            reveal.CheckComplete();
        }
    }

    /// <summary>A tap on its face.</summary>
    public void OnClick()
    {
        if (!IsFaceUp || GachaResultStage.Current is not { IsIdle: true } stage) return;
        if (UnitIndex == 0)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.EquipItemInfo, SlotId), false);
        else if (stage is SGachaResultView_JPN reveal)
            reveal.ShowResultCardHeroInfo(this);
    }

    /// <summary>A rare card rises, spins and lies down again. That of a new hero keeps its secret until he has been presented.</summary>
    public void OnNewHeroCardDirection(bool isNew)
    {
        if (IsFaceUp || IsPlayRotate) return;
        IsPlayRotate = true;
        cardDragEvent_.SetImageRaycast(false);
        GachaNotify.BroadCast(Step.OneCardFlip);
        fx_pos_.Shine(ref rotateEffect_, eEffectTag.HerocardslotSpin, above: AboveWindow);
        ShowAncientSelectEffect();
        Transform.SetAsLastSibling();
        StartTask(Spin(isNew));
    }

    private IEnumerator Spin(bool isNew)
    {
        for (float time = 0; time < SpinTime; time += Clock.Delta)
        {
            float share = Ease.Evaluate(EaseType.InOutSin, time / SpinTime);
            // Three turns make 1080 degrees and end at the starting angle; a hero who isn't new
            // gets 180 more, which ends at the angle of a full flip.
            SetAngle(-share * (360 * SpinTurns + (isNew ? 0 : 180)));
            // The sine is 0 at both ends and 1 half way, where the card is 30 up and 1.25 times
            // its size.
            posTrans_.LocalPosition = raised * MathF.Sin(MathF.PI * share);
            posTrans_.LocalScale = new(1 + SpinGrowth * MathF.Sin(MathF.PI * share));
            yield return null;
        }
        EndRotateAnim(isNew);
    }

    /// <summary>
    /// IsFlip is set before the effects because ShowGoodCardEffect picks its glint by IsFaceUp. For
    /// a new hero IsFaceUp is then true while IsShowContents is still false.
    /// </summary>
    private void EndRotateAnim(bool isNew)
    {
        (IsPlayRotate, IsFlip) = (false, FlipState.FullFlip);
        (posTrans_.LocalPosition, posTrans_.LocalScale) = (Vector3.Zero, Vector3.One);
        ClearGlint(ref rotateEffect_);
        ShowContents(!isNew);
        SetAngle(GetAngle(FlipState.FullFlip));
        ShowGoodCardEffect();
        ShowOpenEffect(true);
        if (GachaResultStage.Current is SGachaResultView_JPN reveal) reveal.CheckComplete();
    }

    private void Turn(FlipState goal, bool isSound, float from)
    {
        if (SlotId == 0 || IsFaceUp) return;
        bool wasClosed = IsFlip == FlipState.NoneFlip;
        IsFlip = goal;
        // During a spin only the goal is recorded; EndRotateAnim sets the final angle.
        if (IsPlayRotate) return;
        if (!SceneObject.ActiveSelf) SetShowSlot(true);
        // A piece flashes when it turns fully, a hero when he first leaves the closed state, so
        // going on from a half flip doesn't flash again.
        if (UnitIndex == 0 ? IsFaceUp : wasClosed) ShowAncientSelectEffect();
        StopTask(coFlip_);
        coFlip_ = StartTask(Flip(from, GetAngle(goal)));
        if (!IsFaceUp) return;
        cardDragEvent_.SetImageRaycast(false);
        ShowGoodCardEffect();
        ShowOpenEffect(isSound);
        GachaNotify.BroadCast(Step.OneCardFlip);
    }

    private IEnumerator Flip(float from, float to)
    {
        var config = GlobalDataConfig.Config;
        for (float time = 0; time < config.gachaCardFlipTime;)
        {
            yield return null;
            float angle = float.Lerp(from, to, MathF.Min(1, (time += Clock.Delta) / config.gachaCardFlipTime));
            SetAngle(angle);
            // Past the edge at -90 the contents replace the back. A half flip stops at exactly -90
            // and keeps the back.
            if (angle < GetAngle(FlipState.HalfFlip)) ShowContents(true);
        }
        // A piece still counts as moving during this pause, since coFlip_ is cleared after it.
        if (UnitIndex == 0) yield return new WaitSeconds(config.gachaEquipCardAfterFlip);
        coFlip_ = null;
    }

    /// <summary>Among others a good card is larger, with light behind it that falls on none of them.</summary>
    private void StandOut()
    {
        SetLight(IsGoodCard);
        if (!IsGoodCard) return;
        posTrans_.LocalScale = new(Tier >= TableExtended.LegendaryTier ? LegendSize : GoodCardSize);
        ShowLightBelow();
    }

    /// <summary>
    /// The states 0, 1 and 2 give 0, -90 and -180 degrees.
    /// </summary>
    private static float GetAngle(FlipState state) => -90 * (int)state;
    private void SetAngle(float angle) => rotTrans_.LocalAngles = new(0, angle, 0);
}
