using System.Numerics;
using Host;
using static Kit;

/// <summary>Covers the screen while an answer is awaited. There is no way back from it.</summary>
[Template("uis/kor/lobby/readyblock")]
public class uReadyBlock : UIBase, ILook
{
    /// <summary>Degrees in a second.</summary>
    public const float RotationFactor = -540;

    [Ui] private UIRect rectTrans_;

    public uReadyBlock() => layer_ = eUILayer.layer_popup;

    protected override void OnFrame() => rectTrans_.Rotate(new Vector3(0, 0, RotationFactor * Clock.Delta));

    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    Box ILook.Look() => Place(Picture("loading").As(out rectTrans_).At(Alignment.MiddleCenter, 0, 0, 96, 96)).Shaded(0.4f);
}
