using System.Numerics;
using Host;

/// <summary>Covers the screen while an answer is awaited. There is no way back from it.</summary>
[Template("uis/kor/lobby/readyblock", Frame.Bare)]
public class uReadyBlock : UIBase, IDesigned
{
    /// <summary>Degrees in a second.</summary>
    public const float RotationFactor = -540;

    [Ui] private UIRect rectTrans_;

    protected override void OnFrame() => rectTrans_.Rotate(new Vector3(0, 0, RotationFactor * Clock.Delta));

    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Looks.Shade(window_, 0.4f);
        rectTrans_.SceneObject.Clear().Put(window_, Alignment.MiddleCenter, 0, 0, 96, 96);
        Looks.Show(rectTrans_.SceneObject.AddComponent<Image>(), Theme.Icon("loading"));
    }
}
