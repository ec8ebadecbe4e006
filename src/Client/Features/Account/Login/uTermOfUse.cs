using System.Collections;
using System.Numerics;
using Host;

/// <summary>A text of any length that scrolls. It is cut into pieces, since letters of a very long one take too much at once.</summary>
[Template("UI/kor/popup_termsofuse", Frame.Panel, Width = 760, Height = 380)]
public class uTermOfUse : QelScenelet, IDesigned, ISample
{
    [Set] private int maxlenght = 2000;
    [Ui] private QelText termString;

    public void SetDescription(string text)
    {
        termString.text = text[..Math.Min(text.Length, maxlenght)];
        if (text.Length > maxlenght) StartTask(CoAddRest(text[maxlenght..]));
    }

    private IEnumerator CoAddRest(string rest)
    {
        while (rest.Length > 0)
        {
            yield return null;
            var next = termString.SceneObject.Copy(termString.Transform.Parent!.SceneObject).GetComponent<QelText>()!;
            next.text = rest[..Math.Min(rest.Length, maxlenght)];
            rest = rest[next.text.Length..];
        }
    }

    void IDesigned.Design()
    {
        Looks.Panel(SceneObject, "inset");
        var view = new SceneObject("view", SceneObject, ui: true);
        view.Rect.Fill(14);
        view.AddComponent<RectMask>();
        var content = new SceneObject("content", view, ui: true);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot, content.Rect.SizeDelta) = (new(0, 1), Vector2.One, new(0.5f, 1), default);
        content.AddComponent<ColumnLayout>().ExpandsHeight = false;
        content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var scroll = SceneObject.AddComponent<ScrollView>();
        (scroll.Content, scroll.Viewport) = (content.Rect, view.Rect);
        termString.Transform.SetParent(content.Transform, keepWorldPlace: false);
        Looks.Write(termString, TextRole.Label, 17, Alignment.UpperLeft);
        (termString.BestFit, termString.Wraps) = (false, true);
    }

    void ISample.Fill() => SetDescription(string.Concat(Enumerable.Repeat(5020.zorLoginString() + "\n\n", 40)));
}
