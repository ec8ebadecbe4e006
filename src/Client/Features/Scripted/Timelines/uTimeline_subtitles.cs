using System.Numerics;
using Host;
using static Kit;

/// <summary>What a cut-scene writes over its picture. Its events set how much of each is seen.</summary>
[Template("uis/kor/common/timeline_subtitles"), Window(eUIType.Timeline_Subtitles)]
public partial class uTimeline_subtitles : UIBase, ILook
{
    private const float BeyondEdge = 100;
    private const int Left = 1, Right = 2;

    [Ui] private SceneObject black, endingBG, textBG;
    [Ui] private QelText text, chapterText;

    // One that is switched off is free for the next text.
    private readonly List<QelText> cloneList = [];

    public uTimeline_subtitles() => layer_ = eUILayer.layer_popup;

    public void SetText(string line) => text.text = line;
    public void UpdateSubtitles(float alpha) => Show(textBG, alpha);
    public void UpdateBlack(float alpha) => Show(black, alpha);
    public void UpdateEndingCreditBG(float alpha) => Show(endingBG, alpha);

    /// <summary>A title or a block of credits, until it is switched off.</summary>
    public QelText AddCloneText(string words, Vector2 position, int fontSize)
    {
        var clone = cloneList.Find(static free => !free.SceneObject.ActiveSelf);
        if (clone == null) cloneList.Add(clone = chapterText.SceneObject.Copy(window_).GetComponent<QelText>()!);
        clone.SceneObject.SetActive(true);
        clone.text = words;
        clone.Rect.AnchoredPosition = position;
        clone.FontSize = fontSize > 0 ? fontSize : chapterText.FontSize;
        clone.Alpha = 1;
        return clone;
    }

    public void ShowEndingCredit(int layout, float width)
    {
        var (rect, side) = (endingBG.Rect, layout switch { Left => 0, Right => 1, _ => 0.5f });
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(side, 0.5f);
        rect.AnchoredPosition = Vector2.Zero;
        rect.SizeDelta = new(layout is Left or Right ? width : window_.Rect.Width, window_.Rect.Height);
    }

    /// <summary>From below the screen to above it.</summary>
    public void UpdateEndingCredit(QelText credits, float fraction)
    {
        float reach = (window_.Rect.Height + credits.PreferredHeight) / 2 + BeyondEdge;
        credits.Rect.AnchoredPosition = new(0, float.Lerp(-reach, reach, Math.Clamp(fraction, 0, 1)));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        foreach (
            var part in (SceneObject[])[black, endingBG, textBG, .. cloneList.Append(chapterText).Select(static words => words.SceneObject)]
        )
            part.SetActive(false);
    }

    Box ILook.Look()
    {
        var look = Place(
                Sheet(Color.Black).As(out black),
                Sheet(new(0, 0, 0, 0.6f)).As(out endingBG),
                Place(Label(out text).Sized(28f).Center().Edged().At(Alignment.LowerCenter, 0, 44, 1100, 72))
                    .As(out Image ground)
                    .As(out textBG)
                    .AtFoot(210, 0, 0),
                Title(out chapterText).Sized(52f).Tint(Theme.Cream).Edged().At(Alignment.MiddleCenter, 0, 0, 1100, 120)
            )
            .As(out CanvasGroup all);
        all.BlocksInput = false;
        // The ground comes up softly from the screen's edge.
        (ground.Color, ground.LowerColor) = (Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.94f });
        return look;
    }

    private static Box Sheet(Color color) => Place().As(out Image _).Tint(color);

    private static void Show(SceneObject part, float alpha)
    {
        part.SetActive(alpha > 0);
        part.GetOrAddComponent<CanvasGroup>().Alpha = alpha;
    }
}
