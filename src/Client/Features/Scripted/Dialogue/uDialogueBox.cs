using System.Collections;
using Host;
using static Kit;

/// <summary>Who speaks, and his words letter by letter. A first click completes them, and a second goes on.</summary>
[Template("uis/kor/common/dialoguebox")]
public class uDialogueBox : Component, ILook
{
    public enum DialogueCloseAni { None, FadeOut }

    private const float waitTime = 10, LetterTime = 0.03f, FadeTime = 0.2f, PlateHeight = 46, PlateInset = 40;

    [Ui] private Image unitIcon_, icon_;
    [Ui] private QelText nameText_, dialogueText_;
    [Ui] private Image plate_;
    [Ui] private SceneObject leftOfName_, rightOfName_;

    private bool isRead;

    public bool IsSeen => SceneObject.ActiveSelf && Group.Alpha > 0;

    private int Shown
    {
        get => dialogueText_.ShownLetters;
        set
        {
            dialogueText_.ShownLetters = value;
            icon_.SceneObject.SetActive(IsComplete);
        }
    }

    private bool IsComplete => Shown == dialogueText_.text.Length;

    private CanvasGroup Group => SceneObject.GetOrAddComponent<CanvasGroup>();

    /// <returns>A task that lasts until the speech is over.</returns>
    public IEnumerator Show(string name, string text, int unitSkinID)
    {
        SceneObject.SetActive(true);
        (Group.Alpha, nameText_.text, dialogueText_.text, Shown, isRead) = (1, name, text, 0, false);
        unitIcon_.Sprite = IconAtlases.Face($"{unitSkinID}");
        var stage = GetComponentInParent<uDialogue>();
        // Whoever stands on the stage needs no second picture.
        unitIcon_.SceneObject.SetActive(stage == null || !stage.Shows(unitSkinID));
        ShowPlate(name, unitSkinID, atRight: stage != null && stage.IsAtRight(unitSkinID));
        return Speak(text);
    }

    public void OnTouch()
    {
        isRead = IsComplete;
        Shown = dialogueText_.text.Length;
    }

    public IEnumerator Hide(DialogueCloseAni closeAni)
    {
        for (float t = 0; closeAni == DialogueCloseAni.FadeOut && t < FadeTime; t += Clock.Delta)
        {
            Group.Alpha = 1 - t / FadeTime;
            yield return null;
        }
        Group.Alpha = 0;
    }

    Box ILook.Look()
    {
        var speech = Row(
                Picture(out unitIcon_, size: 112),
                Label(out dialogueText_).Sized(Letters.Title).Top().Grow(),
                Column(Space(), Picture(out icon_, "down", 28).Tint(Theme.Gold)).Width(28)
            )
            .OnTip()
            .Pad(28, 26);
        dialogueText_.BestFit = true;
        // On the edge of the box, below whoever speaks.
        var name = Row(
            Space().As(out leftOfName_),
            Row(Heading(out nameText_).Tint(Color.White).Edged().Hug()).On("dyed").Pad(26, 4).Hug().As(out plate_),
            Space().As(out rightOfName_)
        );
        return Place(speech.Inside(), name.Across(-PlateHeight / 2, PlateHeight, PlateInset, PlateInset));
    }

    private void ShowPlate(string name, int skin, bool atRight)
    {
        plate_.SceneObject.SetActive(name.Length > 0);
        plate_.Color = UnitSkinTable.table_.FindData(skin) is { } row ? LineFigure.ColourOf(row) : Theme.Gold;
        leftOfName_.SetActive(atRight);
        rightOfName_.SetActive(!atRight);
    }

    private IEnumerator Speak(string text)
    {
        for (float due = 0; !IsComplete; due += QelTime.DeltaTime)
        {
            // Spaces take no time.
            for (; !IsComplete && (due >= 0 || text[Shown] == ' '); Shown++) due -= text[Shown] == ' ' ? 0 : LetterTime;
            yield return null;
        }
        for (float left = waitTime; left > 0 && !isRead; left -= QelTime.DeltaTime) yield return null;
    }
}
