using System.Collections;
using Host;

/// <summary>Who speaks, and his words letter by letter. A first click completes them, and a second goes on.</summary>
[Template("uis/kor/common/dialoguebox", Frame.Bare)]
public class uDialogueBox : Component, IDesigned
{
    public enum DialogueCloseAni { None, FadeOut }

    private const float waitTime = 10, LetterTime = 0.03f, FadeTime = 0.2f;

    [Ui] private Image unitIcon_, icon_;
    [Ui] private QelText nameText_, dialogueText_;

    private string text_ = "";
    private int shown;
    private bool isRead;

    private CanvasGroup Group => SceneObject.GetOrAddComponent<CanvasGroup>();

    /// <returns>A task that lasts until the speech is over.</returns>
    public IEnumerator Show(string name, string text, int unitSkinID)
    {
        SceneObject.SetActive(true);
        (Group.Alpha, nameText_.text, unitIcon_.Sprite, text_, isRead) = (1, name, IconAtlases.Face($"{unitSkinID}"), text, false);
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

    void IDesigned.Design()
    {
        Looks.Panel(SceneObject, "tooltip").RaycastTarget = false;
        unitIcon_.Put(SceneObject, Alignment.MiddleLeft, 18, 0, 128, 128);
        Looks.Write(nameText_, TextRole.Heading, 24, Alignment.MiddleLeft, Theme.Gold).Band(SceneObject, 16, 32, 166, 30);
        Looks.Write(dialogueText_, TextRole.Label, 24, Alignment.UpperLeft).Fill(SceneObject, 166, 56, 60, 12);
        icon_.Put(SceneObject, Alignment.LowerRight, -20, 16, 28, 28);
        (dialogueText_.Wraps, icon_.Sprite, icon_.Color, icon_.RaycastTarget, unitIcon_.RaycastTarget) = (true, Theme.Icon("down"), Theme.Gold, false, false);
    }

    private IEnumerator Speak()
    {
        for (float due = 0; shown < text_.Length; due += QelTime.DeltaTime)
        {
            // Spaces take no time.
            for (; shown < text_.Length && (due >= 0 || text_[shown] == ' '); ShowLetters(shown + 1)) due -= text_[shown] == ' ' ? 0 : LetterTime;
            yield return null;
        }
        for (float left = waitTime; left > 0 && !isRead; left -= QelTime.DeltaTime) yield return null;
    }

    private void ShowLetters(int count)
    {
        dialogueText_.text = text_[..(shown = count)];
        icon_.SceneObject.SetActive(shown == text_.Length);
    }
}
