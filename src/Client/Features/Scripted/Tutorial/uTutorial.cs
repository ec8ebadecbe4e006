using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>The overlay of all tutorials: a dimmed screen with a hole over one control, a guide who speaks, and small hints.</summary>
[Template("uis/kor/common/tutorial"), Window(eUIType.Tutorial)]
public partial class uTutorial : UIBase
{
    private const float FocusTime = 0.25f, FocusFrom = 20, rectangleGra = 8, circleGra = 18, Margin = 30, FingerGap = 58;
    private const float FingerBob = 12, FingerSize = 92;
    private const float PopupFade = 0.3f, PopupWidth = 720, PopupPadding = 80;

    [Ui] private Image circle;
    [Ui] private UIRect clickBtn, touchImage, dialogueTransform;
    [Ui] private SceneObject dPad, uiBlock, bgBlack, dialogueSkipBtn, simplePopup, squareRing, roundRing;
    [Ui] private QelText simpleText, unitNameText, dialogueText;
    [Ui] private Image unitIcon;

    /// <summary>A touch goes on.</summary>
    [Ui] private Image goesOn;

    private Hole? hole;
    private Vector2 fingerSide;
    private float holeAge;
    private bool stoodAside;
    private Action<Vector2>? onClickCallback;
    private Action? onDialogueEnd;
    private StepTask? popupAni, dialogueWait;

    public uTutorial() => layer_ = eUILayer.layer_block;

    /// <summary>What the light falls on, once it has closed in.</summary>
    public UIRect? LitElement => IsShow && hole is { Target: { Destroyed: false } target } && holeAge > FocusTime ? target : null;

    /// <summary>Where the screen isn't dimmed: over an element, wherever that moves, or at a spot.</summary>
    /// <param name="Size">Left at zero, that of the element.</param>
    /// <param name="Pulses">Whether the edge pulses; otherwise it closes in from afar.</param>
    public sealed record Hole(
        UIRect? Target,
        eTransformAnchor Anchor,
        Vector2 Offset,
        Vector2 Size,
        bool IsCircle,
        bool Pulses,
        bool ShowsFinger,
        bool FingerBelow
    );

    /// <summary>While it dims the screen or blocks it, Esc does nothing.</summary>
    public bool HoldsPlayer => circle.SceneObject.ActiveInHierarchy || uiBlock.ActiveInHierarchy;

    /// <summary>Lets only the hole take a click; the callback hears where on the screen it is.</summary>
    public void ShowFocusButton(Hole over, Action<Vector2> callback)
    {
        ShowHighlight(over);
        uiBlock.SetActive(false);
        LetSkip(false);
        clickBtn.SceneObject.SetActive(true);
        onClickCallback = callback;
    }

    /// <summary>A hole that takes no click; none ends it.</summary>
    public void ShowHighlight(Hole? over)
    {
        (hole, holeAge, fingerSide) = (over, 0, over is { ShowsFinger: true } ? FreeSide(over) : default);
        circle.SceneObject.SetActive(over != null);
        touchImage.SceneObject.SetActive(over is { ShowsFinger: true });
        clickBtn.SceneObject.SetActive(false);
        if (over == null) CheckClose();
        else
        {
            bgBlack.SetActive(false);
            circle.Type = over.IsCircle ? ImageType.Simple : ImageType.Sliced;
            squareRing.SetActive(!over.IsCircle);
            roundRing.SetActive(over.IsCircle);
            PlaceHole(over);
        }
    }

    /// <summary>The words stay after their time, or the click that ends it sooner, until they are hidden.</summary>
    /// <param name="height">Of the screen, from 0 at its foot to 1.</param>
    public void ShowTutorialDialogue(
        string name,
        Sprite portrait,
        string text,
        float height,
        bool isShowBg,
        bool isTouchskip,
        float skipTime,
        Action onFinish
    )
    {
        (unitNameText.text, unitIcon.Sprite, dialogueText.text, onDialogueEnd) = (name, portrait, text, onFinish);
        dialogueTransform.AnchorMin = dialogueTransform.AnchorMax = new(0.5f, height);
        foreach (var part in (SceneObject[])[dialogueTransform.SceneObject, uiBlock]) part.SetActive(true);
        bgBlack.SetActive(isShowBg && hole == null);
        LetSkip(isTouchskip);
        dialogueWait?.Stop();
        dialogueWait = StartTask(WaitOut(skipTime));
    }

    public void HideTutorialDialogue()
    {
        foreach (var part in (SceneObject[])[dialogueTransform.SceneObject, uiBlock, bgBlack, dialogueSkipBtn]) part.SetActive(false);
        CheckClose();
    }

    /// <summary>Lets the player close what lies over the element that it waits for. The words come back with that.</summary>
    public void StandAside()
    {
        stoodAside |= dialogueTransform.SceneObject.ActiveSelf;
        foreach (var part in (SceneObject[])[dialogueTransform.SceneObject, uiBlock, bgBlack]) part.SetActive(false);
    }

    public void ComeBack()
    {
        if (stoodAside) dialogueTransform.SceneObject.SetActive(true);
        stoodAside = false;
    }

    public void ShowSimplePopup(bool show, int stringIndex, bool top)
    {
        if (show)
        {
            simpleText.text = StringTable.GetData(eZorStringType.Mission, stringIndex);
            // In a battle others have something to say beside it.
            simplePopup.Rect.Width = MathF.Min(simpleText.PreferredWidth + PopupPadding, PopupWidth);
            simplePopup.Rect.AnchorMin = simplePopup.Rect.AnchorMax = new(0.5f, top ? 0.8f : 0.3f);
        }
        popupAni?.Stop();
        popupAni = StartTask(FadePopup(show));
    }

    public void ShowDpad(bool show) => Switch(dPad, show);
    public void ShowUIBlock(bool show) => Switch(uiBlock, show);

    public override void OnShowUI()
    {
        base.OnShowUI();
        (hole, stoodAside) = (null, false);
        foreach (var part in (Component[])[circle, touchImage, dialogueTransform]) part.SceneObject.SetActive(false);
        foreach (var part in (SceneObject[])[dPad, uiBlock, bgBlack, dialogueSkipBtn, simplePopup]) part.SetActive(false);
    }

    public void OnClickCallback()
    {
        // A wide hole may lie over several controls.
        var (callback, place) = (onClickCallback, Controls.Pointers is [var finger, ..] ? finger.Position : clickBtn.ScreenCenter);
        onClickCallback = null;
        dialogueTransform.SceneObject.SetActive(false);
        ShowHighlight(null);
        callback?.Invoke(place);
    }

    public void OnClickDialogueSkip()
    {
        var ended = onDialogueEnd;
        onDialogueEnd = null;
        dialogueWait?.Stop();
        LetSkip(false);
        ended?.Invoke();
    }

    protected override void OnLateFrame()
    {
        if (hole == null || !IsShow) return;
        holeAge += QelTime.UnscaledDeltaTime;
        PlaceHole(hole);
    }

    private void PlaceHole(Hole over)
    {
        var (screen, rect) = (window_.Rect, circle.Rect);
        var size = over.Size;
        float room = float.MaxValue;
        if (over.Target != null)
        {
            var area = over.Target.AreaIn(screen);
            room = fingerSide.X < 0 ? area.X - screen.Rect.X
                : fingerSide.X > 0 ? screen.Rect.Right - area.Right
                : fingerSide.Y < 0 ? area.Y - screen.Rect.Y
                : screen.Rect.Top - area.Top;
            rect.AnchorMin = rect.AnchorMax = new(0.5f);
            rect.AnchoredPosition = area.Center - screen.Rect.Center + over.Offset;
            if (size == Vector2.Zero) size = new(area.Width, area.Height);
        }
        else rect.SetAnchor(over.Anchor, (int)over.Offset.X, (int)over.Offset.Y);
        if (over.IsCircle) size = new(MathF.Max(size.X, size.Y));
        clickBtn.SizeDelta = size;
        float beat = 1 - MathF.Abs(holeAge % 1 * 2 - 1);
        rect.SizeDelta = over.Pulses ? size + new Vector2(Margin + (over.IsCircle ? circleGra : rectangleGra) * beat)
            : (size + new Vector2(Margin)) * float.Lerp(FocusFrom, 1, MathF.Min(holeAge / FocusTime, 1));
        // At the edge of the window it comes closer, so that it stays whole.
        float gap = MathF.Min(FingerGap + FingerBob * beat, room - FingerSize / 2);
        touchImage.AnchoredPosition = fingerSide * (size / 2 + new Vector2(gap));
        touchImage.LocalAngles = new(0, 0, fingerSide.X > 0 ? 180 : -90 * fingerSide.Y);
    }

    /// <summary>The hand points from above, or from beside the element if it would hide something there and nothing here. From below
    /// only where it doesn't lie on the element itself.</summary>
    private static Vector2 FreeSide(Hole over)
    {
        if (over.FingerBelow && (over.Target == null || over.Target.CanvasArea.Y > FingerSize)) return -Vector2.UnitY;
        if (over.Target is not { CanvasArea: var lit } target || FindParentUI(target) is not { } window) return Vector2.UnitY;
        return Array.Find([Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX], IsFree) is var side && side == default ? Vector2.UnitY : side;

        bool IsFree(Vector2 side)
        {
            var middle = lit.Center + side * (lit.Size / 2 + new Vector2(FingerGap));
            var finger = new Area(middle.X, middle.Y, 0, 0).Inset(-FingerSize / 4);
            var screen = new Area(0, 0, Canvas.PictureSize.X, Canvas.PictureSize.Y);
            return screen.Contains(finger.Position) && screen.Contains(finger.Position + finger.Size) && FreePlace.IsFree(window, finger);
        }
    }

    private void LetSkip(bool isOn)
    {
        dialogueSkipBtn.SetActive(isOn);
        goesOn.SceneObject.SetActive(isOn);
    }

    private void Switch(SceneObject part, bool show)
    {
        part.SetActive(show);
        CheckClose();
    }

    private void CheckClose()
    {
        if (!HoldsPlayer && !simplePopup.ActiveSelf && !dPad.ActiveSelf) UIManager.CloseUI(this);
    }

    private IEnumerator WaitOut(float seconds)
    {
        for (; seconds > 0; seconds -= QelTime.UnscaledDeltaTime) yield return null;
        OnClickDialogueSkip();
    }

    private IEnumerator FadePopup(bool show)
    {
        if (show) simplePopup.SetActive(true);
        for (float passed = 0; passed < PopupFade; passed += Clock.Delta)
        {
            simplePopup.GetOrAddComponent<CanvasGroup>().Alpha = show ? passed / PopupFade : 1 - passed / PopupFade;
            yield return null;
        }
        simplePopup.GetOrAddComponent<CanvasGroup>().Alpha = 1;
        Switch(simplePopup, show);
    }
}
