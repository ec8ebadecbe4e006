using Host;

[Template("uis/kor/lobby/town_words", Frame.Bare, Width = 264, Height = 84)]
public partial class uTownWords : IDesigned
{
    void IDesigned.Design()
    {
        Looks.Panel(SceneObject, "bubble");
        group_ = SceneObject.AddComponent<CanvasGroup>();
        group_.BlocksInput = false;
        text_ = new SceneObject("text", SceneObject, ui: true).AddComponent<QelText>();
        text_.Fill(SceneObject, 18, 8, 18, 12);
        Looks.Write(text_, TextRole.Label, 20, color: Theme.Ink);
    }
}
