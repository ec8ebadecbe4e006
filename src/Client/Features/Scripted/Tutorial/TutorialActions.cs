/*
 * Lets a scripted lesson speak, hint, wait for the player, change single controls and save its
 * progress. What is drawn on the overlay goes through WithOverlay, which opens it first if need
 * be, so the work may run later than DoAction. What concerns one control goes through
 * ElementAction, which finds it by name and calls Act, or Fail if there is none. Actions that must
 * wait give a coroutine to Await or pass the callback from Hold to whoever knows the end.
 */
using System.Collections;
using Host;
using Qel.Shared;

namespace Qel.GameTrigger.Tutorial;

/// <summary>A guide speaks. The words stay until another action takes them away.</summary>
public sealed class TutorialStringAction : TutorialAction
{
    /// <summary>
    /// The value is an index: it is added to FirstName and picks from skins, so the three must keep
    /// the same order. Thyren is 1, which gives name 2002 and face "101".
    /// </summary>
    public enum UnitType { Tia, Thyren }

    private const int FirstName = 2001;

    private static readonly string[] skins = ["52", "101"];

    public bool show = true, showBg = true, enableTouchSkip = true, playVoice = true;
    public UnitType unitName;

    /// <summary>The text of the words, and of their voice.</summary>
    public int stringTableIndex;

    /// <summary>Where on the screen, from 0 at its foot to 1.</summary>
    public float anchor = 0.2f;

    /// <summary>Seconds after which it finishes by itself.</summary>
    public float skipTime;

    protected override void DoAction() => WithOverlay(overlay =>
    {
        // Hiding goes through WithOverlay too, and the overlay then closes itself if nothing else
        // is left on it.
        if (!show)
        {
            overlay.HideTutorialDialogue();
            return;
        }
        if (playVoice) QelDialogueSound.PlayVoice($"{stringTableIndex}", isStop: true);
        // The overlay calls the held callback when the time is over or the player clicks,
        // whichever is first. With a skipTime of 0 its wait ends as soon as it runs, so the words
        // stay up while the scene goes on without a click.
        overlay.ShowTutorialDialogue((FirstName + (int)unitName).zorLevelString(), IconAtlases.Face(skins[(int)unitName]),
            StringTable.GetData(eZorStringType.Mission, stringTableIndex), anchor, showBg, enableTouchSkip, skipTime, Hold());
    });

    protected override void OnFinish()
    {
        // Without a skipTime the action is over almost as soon as the voice starts, and stopping
        // it here would cut it off.
        if (skipTime > 0) CantorHelper.StopBus(QelDialogueSound.DialogueVoiceBus);
    }
}

/// <summary>
/// Doesn't wait for the popup to fade in or out; the overlay goes on with that by itself.
/// </summary>
public sealed class SimplePopupAction : TutorialAction
{
    public int stringTableIndex;
    public bool show = true, top = true;

    protected override void DoAction() => WithOverlay(overlay => overlay.ShowSimplePopup(show, stringTableIndex, top));
}

/// <summary>Shows how to steer, until the player does.</summary>
public sealed class DPadAction : TutorialAction
{
    private const float Patience = 15;

    protected override void DoAction() => WithOverlay(overlay =>
    {
        overlay.ShowDpad(true);
        // Limits the wait, so that a player who never steers doesn't hold up the scene.
        CheckTimer(Patience);
        Await(Steer());
    });

    protected override void OnFinish()
    {
        if (UIManager.GetUI<uTutorial>(eUIType.Tutorial) is { IsShow: true } overlay) overlay.ShowDpad(false);
    }

    /// <summary>
    /// Looks at IsFinish as well, so that the loop doesn't outlive an action that ended in another
    /// way.
    /// </summary>
    private IEnumerator Steer()
    {
        while (!IsFinish && QelTouchComponent.GetDpadAxises() == default) yield return null;
    }
}

public sealed class TouchWaitAction : GameAction
{
    protected override void DoAction() => Await(Touch());

    private static IEnumerator Touch()
    {
        // Lets a frame pass before the first look, so that the touch that led here, say the one
        // that closed the words before, isn't taken for the new one.
        do yield return null;
        while (!Controls.Pointers.Any(static pointer => pointer.Phase == PointerPhase.Began));
    }
}

/// <summary>Does something to one element; the scene goes on without it.</summary>
public abstract class ElementAction(bool alsoHidden) : TutorialAction
{
    protected override void DoAction()
    {
        // A missing element is logged and reported as a failed action; nothing here waits for it
        // to appear.
        if (Find(alsoHidden) is { } element) Act(element.SceneObject);
        else Fail();
    }

    protected abstract void Act(SceneObject element);
}

/// <summary>Calls what a control would call, in whatever state it is.</summary>
public sealed class ButtonClickAction() : ElementAction(alsoHidden: false)
{
    protected override void Act(SceneObject element)
    {
        if (element.GetComponent<Button>() is { } button) button.OnClick.Invoke();
        // Listeners hear the opposite of the present state, as they would after a real tap.
        if (element.GetComponent<Toggle>() is { } toggle) toggle.OnValueChanged.Invoke(!toggle.IsOn);
    }
}

public sealed class ButtonSetAction() : ElementAction(alsoHidden: false)
{
    public enum eSetType { None, ObjectDisable, ClickDisable, ClickNotify }

    private const string NotInThisEdition = "지스타 버전에서는 이용할 수 없습니다.";

    public eSetType setName;

    protected override void Act(SceneObject element)
    {
        if (setName == eSetType.ClickDisable && element.GetComponent<Selectable>() is { } control) control.Enabled = false;
        // For ClickNotify the control stays enabled, because the note is brought up by its own
        // click.
        if (setName != eSetType.ClickNotify) return;
        if (element.GetComponent<Button>() is { } button) button.OnClick.Add(static () => Dialog.Note(NotInThisEdition));
        if (element.GetComponent<Toggle>() is { } toggle)
            toggle.OnValueChanged.Add(static _ => Dialog.Note(NotInThisEdition));
    }
}

/// <summary>
/// Searches hidden elements too, since one that is to be switched on is hidden at that time.
/// </summary>
public sealed class UIActiveAction() : ElementAction(alsoHidden: true)
{
    public bool isActive = true;

    protected override void Act(SceneObject element) => element.SetActive(isActive);
}

public sealed class UIBlockAction : TutorialAction
{
    public bool IsLock;

    /// <summary>
    /// Lifting the block also closes the overlay if nothing else is shown on it.
    /// </summary>
    protected override void DoAction() => WithOverlay(overlay => overlay.ShowUIBlock(IsLock));
}

/// <summary>Saves how far the player has come; the scene goes on also when the server is silent.</summary>
public sealed class TutorialStepAction : GameAction
{
    private const float Patience = 5;

    public TutorialType tutorialType;
    public int step;

    protected override void DoAction()
    {
        CheckTimer(Patience);
        // The held callback goes along as the one to call at the end of the request. Both numbers
        // travel as short, so they must lie within -32768 to 32767.
        CheckConnectionCoroutine.Start<List<TutorialStep>, Action?>(
            ProtocolLobby.RequestTutorialStep,
            [new() { TutorialType = (short)tutorialType, Step = (short)step }],
            Hold()
        );
    }
}
