/*
 * Builds the hero's speech bubble from a panel and an inset text, under one CanvasGroup that lets
 * touches through and through which Show fades both together.
 */
using Host;
using static Kit;

[Template("uis/kor/lobby/town_words")]
public partial class uTownWords : ILook
{
    Box ILook.Look()
    {
        Looks.Panel(SceneObject, "bubble");
        group_ = SceneObject.AddComponent<CanvasGroup>();
        group_.BlocksInput = false;
        text_ = new SceneObject("text", SceneObject, ui: true).AddComponent<QelText>();
        text_.Fill(SceneObject, 18, 8, 18, 12);
        Looks.Write(text_, TextRole.Label, 20, color: Theme.Ink);
        return PlaceOf(SceneObject).Width(264).Height(84);
    }
}
