/*
 * Turns swipes and taps into the opening of cards. The panel receives the drag, compares the
 * pointer with the Reach of each card that is still closed, and passes the movement on, so that
 * one swipe can cross several cards. A card tilts the transform given to Init, reports a crossing
 * or a tap through InvokeDragEvent, and turns back if the swipe ends early. The panel reacts
 * between the notices CardAnimEnd and CutSceneEnd.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>Tilts a card under a swipe, and tells when the swipe has crossed it or the card was tapped.</summary>
public class uCardDragEvent : UIDragEvent, IPointerClick
{
    private const float MostTilt = -80, TurnBackTime = 0.3f;

    private Transform? transform_;
    /// <summary>
    /// Where the pointer came onto the card, in screen pixels; the tilt is measured from here.
    /// </summary>
    private float vStart_;
    private bool isDragCompleted_;
    private StepTask? turnBack;

    /// <summary>The card's middle and half its size, in the screen's pixels.</summary>
    public (Vector2 Center, Vector2 Half) Reach
    {
        get
        {
            var rect = SceneObject.Rect;
            // Both points go through ToScreen, so the half size includes the card's scale, and Abs
            // keeps it positive whichever way the axes run.
            return (rect.ScreenCenter, Vector2.Abs(rect.ToScreen(rect.Size / 2) - rect.ToScreen(Vector2.Zero)));
        }
    }

    public void Init(Transform turning) => (transform_, isDragCompleted_) = (turning, false);

    /// <summary>A card that is out of play keeps the angle that it has.</summary>
    public void SetImageRaycast(bool takesHits)
    {
        // The turning back is stopped as well, or it would go on changing the angle.
        GetComponent<Image>()!.RaycastTarget = Enabled = takesHits;
        StopTask(turnBack);
    }

    public void OnPointerClick(PointerEvent e) => OnClick();

    public void OnClick()
    {
        // Set before the event is raised, so that the end of the drag doesn't turn an opened card
        // back.
        isDragCompleted_ = true;
        InvokeDragEvent();
    }

    public void OnReset()
    {
        StopTask(turnBack);
        isDragCompleted_ = false;
        Tilt(0);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        vStart_ = e.Position.X;
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        vStart_ = e.Position.X;
    }

    public void OnDrag(PointerEvent e)
    {
        // The way left to the right edge stands for the full tilt. For a card from 400 to 600
        // entered at 450 the span is 150, so a pointer at 525 gives half, -40 degrees. Entering at
        // or beyond the edge leaves no span and no tilt, which also avoids a division by zero.
        float span = Reach.Center.X + Reach.Half.X - vStart_;
        Tilt(span > 0 ? MostTilt * Math.Clamp((e.Position.X - vStart_) / span, 0, 1) : 0);
    }

    public void OnEndDrag(PointerEvent e)
    {
        OnPointerUp(e);
        if (isDragCompleted_) return;
        StopTask(turnBack);
        turnBack = StartTask(TurnBack(Angle));
    }

    public float Angle { get; private set; }

    private IEnumerator TurnBack(float from)
    {
        for (float time = 0; time < TurnBackTime; time += QelTime.DeltaTime)
        {
            // Starts slowly and ends fast: halfway through the time, an angle of -40 is still
            // -37.5. The last call after the loop sets exactly 0.
            Tilt(from * (1 - MathF.Pow(time / TurnBackTime, 4)));
            yield return null;
        }
        Tilt(0);
    }

    private void Tilt(float angle)
    {
        Angle = angle;
        if (transform_ != null) transform_.LocalAngles = new(0, angle, 0);
    }
}

/// <summary>Lies under the cards, and hands a swipe to each card that it passes, however fast it is.</summary>
public class uCardDragPanel : Component, IPotentialDrag, IDrag, IEndDrag
{
    private readonly HashSet<uCardDragEvent> listOnEntered_ = [];
    private bool isReady;
    private float dragStartPos;

    /// <summary>
    /// Evaluated anew at each use, so a card drops out as soon as it is clicked, turning or face
    /// up.
    /// </summary>
    private IEnumerable<uCardDragEvent> OpenCards => !isReady ? [] : GetComponentsInChildren<uHeroRewards_CardSlot>()
        .Where(static card => !card.IsClicked && !card.IsPlayRotate && !card.IsFaceUp).Select(static card => card.CardDragEvent);

    protected override void OnEnabled() => Listen<GachaNotify>(message =>
    {
        if (message.Notify is Step.CardAnimEnd or Step.CutSceneEnd) isReady = message.Notify == Step.CardAnimEnd;
    });

    protected override void OnDisabled() => ListenNoMore();

    public void OnPotentialDrag(PointerEvent e) => dragStartPos = e.Position.X;

    public void OnDrag(PointerEvent e)
    {
        // The stage gets the drag even while no card may be opened.
        if (GachaResultStage.Current is { } stage) stage.OnDrag(e);
        foreach (var card in OpenCards)
        {
            var (center, half) = card.Reach;
            var off = e.Position - center;
            // A card that was entered counts as crossed once the pointer is past its right edge,
            // at any height. One that was skipped between two events counts if the pointer is
            // level with it and its middle isn't left of the start: starting at 100, a jump to 400
            // opens a card at 300 with half width 50.
            bool inBand = MathF.Abs(off.Y) <= half.Y;
            if (inBand && MathF.Abs(off.X) <= half.X)
            {
                if (listOnEntered_.Add(card)) card.OnPointerEnter(e);
                card.OnDrag(e);
            }
            else if (off.X >= half.X && (listOnEntered_.Remove(card) || inBand && center.X >= dragStartPos)) card.InvokeDragEvent();
        }
    }

    public void OnEndDrag(PointerEvent e)
    {
        // Forgets the entered cards, so that the next swipe starts afresh; the cards still closed
        // then turn back.
        listOnEntered_.Clear();
        foreach (var card in OpenCards) card.OnEndDrag(e);
    }
}
