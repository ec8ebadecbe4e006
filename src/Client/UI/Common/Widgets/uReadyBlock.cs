using System.Numerics;
using Host;
using static Kit;

/// <summary>Covers the screen while an answer or other players are awaited.</summary>
[Template("uis/kor/lobby/readyblock")]
public partial class uReadyBlock : UIBase, ILook
{
    /// <summary>Degrees in a second.</summary>
    public const float RotationFactor = -540;

    /// <summary>The sign that turns stays in the middle of the screen, below the picture and above the words.</summary>
    private const float SheetShift = 46;

    private const int OthersText = 60130003, NotReadyText = 60130004;

    [Ui] private UIRect rectTrans_;
    [Ui] private SceneObject others_, notReady_;
    [Ui] private QelText words_;
    private Action? takeBack;

    public uReadyBlock() => layer_ = eUILayer.layer_popup;

    public override void OnShowUI()
    {
        base.OnShowUI();
        Hush();
    }

    /// <param name="notReady">Takes the player back to his preparations; nothing where he can't go back.</param>
    public void WaitForOthers(Action? notReady)
    {
        Tell(OthersText.zorSystemString());
        takeBack = notReady;
        notReady_.SetActive(notReady is not null);
    }

    /// <summary>From now on there is no way back.</summary>
    public void Tell(string words)
    {
        Hush();
        words_.text = words;
        others_.SetActive(true);
    }

    private void Hush()
    {
        takeBack = null;
        notReady_.SetActive(false);
        others_.SetActive(false);
    }

    public void OnNotReady() => takeBack?.Invoke();

    protected override void OnFrame() => rectTrans_.Rotate(new Vector3(0, 0, RotationFactor * Clock.Delta));

    public override eUIBackProcess OnProcessBackButton()
    {
        OnNotReady();
        return eUIBackProcess.done;
    }

    Box ILook.Look()
    {
        var look = Place(
                // Whoever is ready has tea until all are there.
                Place(
                        Place().On("popup").At(Alignment.MiddleCenter, 0, SheetShift, 640, 444),
                        Place().Before(out var tea, name: "tea").At(Alignment.MiddleCenter, 0, 144, 592, 204),
                        Column(
                                Heading(out words_).Center(),
                                Row(Button(OnNotReady, NotReadyText).Neutral().Width(240).As(out notReady_)).Center()
                            )
                            .Loose()
                            .At(Alignment.MiddleCenter, 0, -112, 400, 120)
                    )
                    .As(out others_)
                    .Inside(),
                Picture("loading").As(out rectTrans_).At(Alignment.MiddleCenter, 0, 0, 76, 76)
            )
            .Shaded(0.4f);
        Looks.ShowPeople(tea, "meadow_tea/m_bard_wood_404+m_mage_fire_305");
        return look;
    }
}
