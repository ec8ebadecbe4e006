using Host;

/// <summary>The hall behind the lobby's windows, with its effects. A view that shows a place of its own takes its turn.</summary>
public class LobbyBackgroundView : QelScenelet, Qel.View.IView
{
    public class EffectInfo
    {
        [Set] public string effectPath_ = "";
        [Set] public Transform? effectPos_;
        [Set] public float effectScale_ = 1;
    }

    [Set] public List<EffectInfo> effectInfo_ = [];
    [Set] public Camera camera_ = null!;

    public Camera? Camera => camera_;

    protected override void OnCreated() => ShowEffects();

    protected override void OnLateFrame() => camera_.Enabled = !OthersLook();

    private bool OthersLook()
    {
        var cameras = Host.Camera.All;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] != camera_ && cameras[i].SceneObject.Tag == "MainCamera" && cameras[i].Target is null) return true;
        return false;
    }

    public void ShowEffects()
    {
        if (effectInfo_.Count == 0) return;
        var effects = GlintManager.instance;
        if (effects == null)
        {
            QelDebug.LogError("GlintManager instance is null!");
            return;
        }
        foreach (var info in effectInfo_)
            if (info.effectPos_ != null && info.effectPath_.Length > 0)
                effects.SpawnEffectToTransform(
                    info.effectPath_,
                    info.effectPos_,
                    -1,
                    info.effectScale_,
                    true,
                    static effect => effect.SetLayerRecursively((int)eLayer.Map)
                );
    }
}
