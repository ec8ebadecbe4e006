using System.Collections;
using System.Numerics;
using Host;
using QelNotify;

namespace Qel.GameTrigger.Tutorial;

/// <summary>Works on the overlay, or on an element of a window that it finds by name.</summary>
public abstract class TutorialAction : GameAction
{
    public eUIType uiName = eUIType.max;

    /// <summary>Without the name of a parent, any will do.</summary>
    public string gameObjectName = "", parentName = "";

    protected static uTutorial? Overlay => UIManager.GetUI<uTutorial>(eUIType.Tutorial) is { IsShow: true } open ? open : null;

    protected Transform? Find(bool alsoHidden = false) =>
        UIManager.GetUI(uiName) is { } window
            ? window
                .GetComponentsInChildren<Transform>(alsoHidden)
                .FirstOrDefault(node => node.Name == gameObjectName && (parentName.Length == 0 || node.Parent!.Name == parentName))
            : null;

    /// <summary>Whether an element hasn't faded away, lies inside the screen, and has no other window over it.</summary>
    public static bool IsOpen(UIRect element)
    {
        if (Canvas.SeenPart(element) is not { Width: > 0, Height: > 0 }) return false;
        List<Graphic> under = [];
        Pointers.FindAll(element.ScreenCenter, under);
        var top = under.Find(static graphic => graphic.GetComponentInParent<uTutorial>() == null);
        return top == null || UIBase.FindParentUI(top.Transform) == UIBase.FindParentUI(element);
    }

    protected void Fail()
    {
        QelDebug.LogError($"{GetType().Name}.DoAction() - Not found ({uiName}->{parentName}->{gameObjectName})");
        TutorialEventNotify.OnActionFailed();
    }

    protected void WithOverlay(Action<uTutorial> use)
    {
        if (Overlay is { } open)
        {
            use(open);
            return;
        }
        var opened = Hold();
        UIManager.OpenUI<uTutorial>(eUIType.Tutorial, overlay =>
        {
            if (overlay != null && ParentTrigger != null) use(overlay);
            opened();
        });
    }
}

/// <summary>A hole over an element, or, where no window is named, at a spot of the screen.</summary>
public abstract class HoleAction : TutorialAction
{
    /// <summary>Seconds in which a window that is just opening must show its element.</summary>
    private const float Patience = 3;

    public eTransformAnchor anchor;

    /// <summary>From the element or the anchor.</summary>
    public Vector3 position;
    public float width, height;
    public bool isCircle;

    protected abstract bool Pulses { get; }

    /// <summary>The player looks at something else in the lobby, and is shown the way when he comes back.</summary>
    private bool IsElsewhere => Scene.SceneManager.instance is { current: eScene.lobby }
        && (UIManager.GetUI(uiName) is not { IsShow: true } || Find(alsoHidden: true) != null);

    private UIRect? FindShown() => Find() is UIRect found && IsOpen(found) ? found : null;

    protected IEnumerator Place(bool showsFinger, bool fingerBelow, Action<uTutorial.Hole> show)
    {
        bool isSpot = uiName == eUIType.max;
        for (float left = Patience; !isSpot && FindShown() == null && (left > 0 || IsElsewhere); left -= Clock.UnscaledDelta)
        {
            if (left <= 0 && Overlay is { } waiting) waiting.StandAside();
            yield return null;
        }
        if (Overlay is { } back) back.ComeBack();
        var find = FindShown();
        if (find == null && !isSpot) Fail();
        else show(new(find, anchor, position.AsVector2(), new(width, height), isCircle, Pulses, showsFinger, fingerBelow));
    }
}

public class TutorialHighlightAction : HoleAction
{
    public bool isShow = true;

    protected override bool Pulses => false;

    protected override void DoAction()
    {
        if (isShow) Await(Place(false, false, hole => WithOverlay(overlay => overlay.ShowHighlight(hole))));
        else WithOverlay(static overlay => overlay.ShowHighlight(null));
    }
}

public sealed class UIHighlightAction : TutorialHighlightAction
{
    protected override bool Pulses => true;
}

/// <summary>Waits for a click into the hole and hands it to the control below, which acts as if there were no overlay.</summary>
public class TutorialFocusAction : HoleAction
{
    public bool touchEffect = true, touchEffectReverse;
    public float eventDelay;

    protected override bool Pulses => false;

    protected override void DoAction() => Await(Place(touchEffect, touchEffectReverse, hole => WithOverlay(overlay =>
    {
        var passed = Hold();
        overlay.ShowFocusButton(hole, place => Run(Then(PassOn(hole.Target, place), passed)));
    })));

    private IEnumerator PassOn(UIRect? target, Vector2 place)
    {
        // The overlay is out of the picture by the next frame.
        yield return null;
        yield return Seconds(eventDelay, static () => Clock.Delta);
        var control = target != null ? Pointers.Handler<IPointerClick>(target.SceneObject) : null;
        if (control == null) control = Pointers.Handler<IPointerClick>(Pointers.Find(place));
        bool Islock = Flag.IsOn(eFlag.battle_HeroUI_Lock);
        Flag.Off(eFlag.battle_HeroUI_Lock);
        try
        {
            if (control == null) TutorialEventNotify.OnActionFailed();
            else Pointers.Click(control, place);
        }
        finally
        {
            if (Islock) Flag.On(eFlag.battle_HeroUI_Lock);
        }
    }
}

public class UIFocusAction : TutorialFocusAction
{
    protected override bool Pulses => true;
}

public sealed class FocusAction : UIFocusAction;
