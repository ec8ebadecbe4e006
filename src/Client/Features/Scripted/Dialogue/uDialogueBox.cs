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

    private string text_ = "";
    private int shown;
    private bool isRead;

    public bool IsSeen => SceneObject.ActiveSelf && Group.Alpha > 0;

    private CanvasGroup Group => SceneObject.GetOrAddComponent<CanvasGroup>();

    /// <returns>A task that lasts until the speech is over.</returns>
    public IEnumerator Show(string name, string text, int unitSkinID)
    {
        SceneObject.SetActive(true);
        (Group.Alpha, nameText_.text, unitIcon_.Sprite, isRead) = (1, name, IconAtlases.Face($"{unitSkinID}"), false);
        dialogueText_.text = text_ = text;
        var stage = GetComponentInParent<uDialogue>();
        // Whoever stands on the stage needs no second picture.
        unitIcon_.SceneObject.SetActive(stage == null || !stage.Shows(unitSkinID));
        ShowPlate(name, unitSkinID, atRight: stage != null && stage.IsAtRight(unitSkinID));
        FitLetters();
        ShowLetters(0);
        return Speak();
    }

    public void OnTouch()
    {
        isRead = shown == text_.Length;
        ShowLetters(text_.Length);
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
                Label(out dialogueText_).Sized(Letters.Heading).Top().Grow(),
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

    private void FitLetters()
    {
        dialogueText_.FontSize = (float)Letters.Title;
        Layouts.Rebuild(SceneObject.Rect);
        if (dialogueText_.PreferredHeight > dialogueText_.Rect.Height) dialogueText_.FontSize = (float)Letters.Heading;
    }

    private IEnumerator Speak()
    {
        for (float due = 0; shown < text_.Length; due += QelTime.DeltaTime)
        {
            // Spaces take no time.
            for (; shown < text_.Length && (due >= 0 || text_[shown] == ' '); ShowLetters(shown + 1))
                due -= text_[shown] == ' ' ? 0 : LetterTime;
            yield return null;
        }
        for (float left = waitTime; left > 0 && !isRead; left -= QelTime.DeltaTime) yield return null;
    }

    private void ShowLetters(int count)
    {
        dialogueText_.ShownLetters = shown = count;
        icon_.SceneObject.SetActive(shown == text_.Length);
    }
}
