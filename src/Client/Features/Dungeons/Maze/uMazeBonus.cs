using System.Collections;
using Host;
using Qel.Logics;
using Qel.Scene;
using static Kit;

/// <summary>The best box of a run that has ended shakes for a moment; then the run's rewards are handed out.</summary>
[Template("uis/kor/lobby/mazebonusbox")]
public partial class uMazeBonus : UIBase, ILook
{
    private const float playTime = 1.8f;

    /// <summary>By the kind of box.</summary>
    public static readonly string[] BoxIcons = ["gift", "bag", "chest"];

    [Ui] private Image box;

    public Action? closeCallback;
    private StepTask? shaking;

    public uMazeBonus() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Narrow, Title("title"), null, Row(Picture(out box, "chest", 220)).Center(), Note("hint").Center());

    public override IEnumerator OnOpenUI(object? param)
    {
        box.Sprite = Theme.Icon(BoxIcons[param as int? ?? 0]);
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
