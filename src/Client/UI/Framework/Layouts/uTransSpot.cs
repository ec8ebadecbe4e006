using Host;
using Qel.Scene;

/// <summary>Keeps an element over an object of the current view.</summary>
public partial class uTransSpot : QelUIScenelet
{
    /// <summary>The picture that the elements are made for.</summary>
    private const float DesignedHeight = 720;

    [Set] protected Transform? spotObjectTransform;

    public virtual void Init(Transform objTrans)
    {
        spotObjectTransform = objTrans;
        RefreshPosition();
    }

    public virtual void RefreshPosition()
    {
        var scenes = SceneManager.instance;
        var scene = scenes == null ? null : scenes.currentScene;
        // A window that is opened by itself, as for its picture, belongs to no view.
        var camera = scenes == null ? Camera.Main : scene != null ? scene.viewSystem?.currentViewAction?.viewCamera : null;
        if (camera != null) Follow(camera);
    }

    /// <summary>Puts the element where the camera sees the object.</summary>
    protected void Follow(Camera camera)
    {
        if (spotObjectTransform == null || camera == null || transform.Parent is not UIRect around) return;
        var seen = camera.WorldToScreen(spotObjectTransform.Position);
        transform.LocalPosition = new(around.FromScreen(new(seen.X, seen.Y)), 0);
        transform.LocalScale = spotObjectTransform.LocalScale * (UIManager.ScreenHeight / DesignedHeight);
    }
}
