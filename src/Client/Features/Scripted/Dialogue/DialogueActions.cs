/*
 * Steps of a dialogue, from figures and speech to a shaking camera. The caller gets a task from
 * Start, and the step lasts as long as that task. InstantDialogueAction wraps work that takes no
 * time; other steps yield frame by frame or pass on the task of the dialogue box. They share
 * figures through the window: CreateSpriteAction prepares them hidden, ShowSpriteAction brings
 * them in, and ShowDialogueUIAction works on those in UsedImage.
 */
using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Shared;

/// <summary>A step of a dialogue; it is over when its task is.</summary>
public abstract class BaseDialogueAction
{
    public List<BaseDialogueAction> childs = [];

    public abstract IEnumerator Start(uDialogue window);

    /// <summary>Moves something by two curves and puts it back, also when that is cut short.</summary>
    protected static IEnumerator Shake(Transform target, float time, Curve xCurve, Curve yCurve)
    {
        var start = target.LocalPosition;
        try
        {
            // The curves are read by seconds passed, not by a share of time, so their keys must be
            // in seconds. Each offset is added to start, so the offsets don't pile up.
            for (float passed = 0; passed < time && target != null; passed += QelTime.DeltaTime)
            {
                target.LocalPosition = start + new Vector3(xCurve.Evaluate(passed), yCurve.Evaluate(passed), 0);
                yield return null;
            }
        }
        finally
        {
            // Runs on a cut only if the task is disposed, as C# runs an iterator's finally block
            // then. The target may be gone by that time.
            if (target != null) target.LocalPosition = start;
        }
    }
}

public abstract class InstantDialogueAction : BaseDialogueAction
{
    /// <summary>
    /// An iterator, so Do runs when the task takes its first step, not when Start is called.
    /// </summary>
    public sealed override IEnumerator Start(uDialogue window)
    {
        Do(window);
        yield break;
    }

    protected abstract void Do(uDialogue window);
}

public sealed class WaitAction : BaseDialogueAction
{
    public float time;

    public override IEnumerator Start(uDialogue window)
    {
        for (float left = time; left > 0; left -= Clock.Delta) yield return null;
    }
}

public sealed class CreateSpriteAction : InstantDialogueAction
{
    public List<int> unitSkinTableIDList_ = [];

    /// <summary>The moods in which they will be seen.</summary>
    public List<(int Skin, eDialogueImageType Mood)> moods = [];

    protected override void Do(uDialogue window)
    {
        // The pictures are asked for ahead of their first use, and the results aren't needed here.
        foreach (var (skin, mood) in moods) uDialogue.PictureOf(skin, mood);
        unitSkinTableIDList_.ForEach(skin => window.GetImage(skin).SceneObject.SetActive(false));
    }
}

public sealed class HideSpriteAction : InstantDialogueAction
{
    public List<int> hideSpriteList_ = [];

    protected override void Do(uDialogue window)
    {
        // Looks only among the images in use, so a skin that has none is passed over and gets none
        // made.
        foreach (int skin in hideSpriteList_)
            if (window.UsedImage.TryGetValue(skin, out var image)) image.SceneObject.SetActive(false);
    }
}

/// <summary>A figure slides in, a little too far, and back. In what mood it comes can be heard.</summary>
public sealed class ShowSpriteAction : BaseDialogueAction
{
    public int skinTableID_;
    public Vector3 startPos_, endPos_, pointPos_;
    public float scale_ = 1, fadeInTime_ = 0.5f, positionTime_ = 0.5f, pointTime_ = 0.05f;
    public bool reverse_, fadeIn_;
    public eDialogueImageType imageType_;

    public override IEnumerator Start(uDialogue window)
    {
        var image = window.GetImage(skinTableID_, imageType_);
        image.SceneObject.SetActive(true);
        // A negative x scale mirrors the figure.
        image.Transform.LocalScale = new(reverse_ ? -scale_ : scale_, scale_, 1);
        QelDialogueSound.PlayEmotionVoice(skinTableID_, imageType_);
        // Runs until both fade and slide are done: 0.55 seconds with the defaults. A positionTime_
        // of 0 skips the fade too and puts the figure straight at endPos_, which also avoids a
        // division by zero.
        for (float t = 0; positionTime_ > 0 && t < MathF.Max(fadeInTime_, positionTime_ + pointTime_); t += Clock.Delta)
        {
            // With the defaults the figure is halfway to endPos_ + pointPos_ at 0.25 seconds,
            // reaches it at 0.5 and is back at endPos_ by 0.55.
            var at = t < positionTime_ ? Vector3.Lerp(startPos_, endPos_ + pointPos_, t / positionTime_)
                : Vector3.Lerp(endPos_ + pointPos_, endPos_, MathF.Min((t - positionTime_) / pointTime_, 1));
            image.Rect.AnchoredPosition = at.AsVector2();
            image.Color = Color.White with { A = fadeIn_ ? MathF.Min(t / fadeInTime_, 1) : 1 };
            yield return null;
        }
        (image.Rect.AnchoredPosition, image.Color) = (endPos_.AsVector2(), Color.White);
    }
}

/// <summary>Somebody speaks, until the player goes on or has had ten seconds to read.</summary>
public sealed class ShowDialogueUIAction : BaseDialogueAction
{
    public int nameID_, dialogueStringID_, unitSkinID;

    /// <summary>Without these he murmurs in his mood.</summary>
    public string voiceIDs_ = "";
    public eDialogueImageType imageType_;

    /// <summary>Whether the speaker has just come in, and was heard then.</summary>
    public bool wasHeard;

    /// <summary>The speaker hops, and the others are dimmed.</summary>
    public bool unitFocus_ = true;
    public List<int> unfocusList = [];
    public float brightnessValue_ = 0.7f, animationTime = 0.2f;
    /// <summary>
    /// The default hop has its peak of 12 at 0.1 seconds and is back at 0 after 0.2, just as
    /// animationTime ends.
    /// </summary>
    public Curve curveX = Curve.Constant(0), curveY = new() { Keys = [new(0, 0), new(0.1f, 12), new(0.2f, 0)] };

    public override IEnumerator Start(uDialogue window)
    {
        QelDialogueSound.PlayVoice(voiceIDs_, isStop: true);
        if (voiceIDs_.Length == 0 && !wasHeard) QelDialogueSound.PlayEmotionVoice(unitSkinID, imageType_);
        // Called to give the speaker the picture of this mood; one without an image, as when only
        // a model or a voice speaks, doesn't get one.
        if (window.UsedImage.ContainsKey(unitSkinID)) window.GetImage(unitSkinID, imageType_);
        if (unitFocus_) Focus(window);
        DialogueManager.Blur(true);
        // Start isn't an iterator here, so voice, focus and blur take effect as soon as it is
        // called; only the task of the box is left to run.
        return window.DialogueBox.Show(
            nameID_ > 0 ? nameID_.zorLevelString() : "",
            StringTable.GetData(eZorStringType.Mission, dialogueStringID_),
            unitSkinID
        );
    }

    private void Focus(uDialogue window)
    {
        foreach (var (skin, image) in window.UsedImage)
            uDialogue.StandBy(image, speaks: skin == unitSkinID, brightnessValue_);
        // The hop is a task of its own, so the text doesn't wait for it.
        if (window.UsedImage.TryGetValue(unitSkinID, out var speaker))
            window.StartTask(Shake(speaker.Transform, animationTime, curveX, curveY));
        window.Models.SetFocus([unitSkinID], unfocusList, brightnessValue_);
    }
}

public sealed class HideDialogueUIAction : BaseDialogueAction
{
    public uDialogueBox.DialogueCloseAni closeAni_;

    public override IEnumerator Start(uDialogue window)
    {
        DialogueManager.Blur(false);
        return window.DialogueBox.Hide(closeAni_);
    }
}

public sealed class CameraShakeAction : BaseDialogueAction
{
    public float time;
    public Curve xCurve = Curve.Constant(0), yCurve = Curve.Constant(0);

    public override IEnumerator Start(uDialogue window)
    {
        // Without a main camera the step ends at once.
        if (Camera.Main is { } camera) yield return Shake(camera.Transform, time, xCurve, yCurve);
    }
}
