using System.Collections;
using Host;
using Qel.Logics;
using Qel.Scene;
using static Kit;

/// <summary>The best box of a run that has ended shakes for a moment, above all that were found; then the run's rewards are handed
/// out.</summary>
[Template("uis/kor/lobby/mazebonusbox")]
public partial class uMazeBonus : UIBase, ILook
{
    private const float playTime = 1.8f;

    /// <summary>By the kind of box.</summary>
    public static readonly string[] BoxIcons = ["gift", "bag", "chest"];

    private const float BoxSize = 210;

    [Ui] private Image box;
    [Ui] private QelText[] counts_;

    public Action? closeCallback;
    private StepTask? shaking;

    public uMazeBonus() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        counts_ = new QelText[BoxIcons.Length];
        return Popup(
            PopupSize.Narrow,
            Title("title"),
            null,
            Place(Radiance.At(0, 0, 290), Picture(out box, "chest", BoxSize).At(Alignment.MiddleCenter, 0, 0, BoxSize, BoxSize))
                .Height(250)
                .Before("meadow_maze", Looks.Undimmed, Looks.FairView),
            Row([
                    .. BoxIcons.Select(
                        (icon, kind) => Row(Picture(icon, 46), Heading(out counts_[kind], "count")).On("inset").Pad(16, 8).Center().Grow()
                    ),
                ]),
            Label("hint").Center()
        );
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        box.Sprite = Theme.Icon(BoxIcons[param as int? ?? 0]);
        ShowFinds(Maze.instance.RewardBoxCountList);
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        shaking = StartTask(CoAni());
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        shaking?.Stop();
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        Maze.instance.TakeRewards(static () => SceneManager.instance!.ChangeView(eMainViewType.TownView));
        closeCallback?.Invoke();
        UIManager.CloseUI(this);
    }

    private void ShowFinds(List<int> counts)
    {
        foreach (var (label, count) in counts_.Zip(counts)) label.text = $"x {count}";
    }

    private IEnumerator CoAni()
    {
        for (float time = 0; time < playTime; time += QelTime.DeltaTime)
        {
            float squash = 0.07f * time / playTime * MathF.Sin(time * 22);
            box.Transform.LocalScale = new(1 + squash, 1 - squash, 1);
            yield return null;
        }
        OnClose();
    }
}

/// <summary>The question before a run is given up.</summary>
[Template("uis/kor/lobby/mazegiveup")]
public class uMazeGiveUpPopup : Component, ILook
{
    Box ILook.Look() => Row(Picture("flag", 72), Paragraph("question").Grow()).Loose().Width(540).Height(100);
}
