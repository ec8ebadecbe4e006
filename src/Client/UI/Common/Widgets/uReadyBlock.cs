using System.Numerics;
using Host;
using static Kit;

/// <summary>Covers the screen while an answer or other players are awaited.</summary>
[Template("uis/kor/lobby/readyblock")]
public class uReadyBlock : UIBase, ILook
{
    /// <summary>Degrees in a second.</summary>
    public const float RotationFactor = -540;

    private const int OthersText = 60130003, NotReadyText = 60130004;

    [Ui] private UIRect rectTrans_;
    [Ui] private SceneObject others_, notReady_;
    [Ui] private QelText start_;
    private Action? takeBack;

    public uReadyBlock() => layer_ = eUILayer.layer_popup;

    public override void OnShowUI()
    {
        base.OnShowUI();
        WaitNoMore();
    }

    /// <param name="notReady">Takes the player back to his preparations; nothing where he can't go back.</param>
    public void WaitForOthers(Action? notReady)
    {
        takeBack = notReady;
        others_.SetActive(true);
        notReady_.SetActive(notReady is not null);
    }

    /// <summary>All are ready: what is left to wait for.</summary>
    public void TellStart(string text) => start_.text = text;

    public void WaitNoMore()
    {
        takeBack = null;
        start_.text = "";
        others_.SetActive(false);
    }

    public void OnNotReady() => takeBack?.Invoke();

    protected override void OnFrame() => rectTrans_.Rotate(new Vector3(0, 0, RotationFactor * Clock.Delta));

    public override eUIBackProcess OnProcessBackButton()
    {
        OnNotReady();
        return eUIBackProcess.done;
    }

    Box ILook.Look() =>
        Place(
                Picture("loading").As(out rectTrans_).At(Alignment.MiddleCenter, 0, 0, 96, 96),
                Title(out start_).Edged().At(Alignment.MiddleCenter, 0, -96, 600, 48),
                Column(Heading(OthersText).Center(), Row(Button(OnNotReady, NotReadyText).Neutral().Width(240).As(out notReady_)).Center())
                    .Loose()
                    .As(out others_)
                    .At(Alignment.MiddleCenter, 0, -130, 600, 120)
            )
            .Shaded(0.4f);
}
