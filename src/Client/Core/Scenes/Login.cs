using System.Collections;
using DesignConfig;
using Device;
using Host;
using Qel.View;
using Rendering;

namespace Qel.Scene;

/// <summary>The title, behind which the game is brought up to date and the player is logged in.</summary>
public class Login : BaseScene
{
    [Set] public SceneObject? timelineObj;

    protected override void OnCreated()
    {
        if (timelineObj == null) timelineObj = TitleBackground.Take();
        if (timelineObj != null) timelineObj.SetActive(false);
        var system = new ViewSystem(this, eMainViewType.CleanUpView);
        system.RegistViewAction(new View.Action.CleanUp(system));
        system.RegistViewAction(new View.Action.ScriptPatch(system));
        system.RegistViewAction(new View.Action.Login(system));
        system.RegistViewAction(new View.Action.BundlePatch(system));
        system.RegistViewAction(new View.Action.PatchEnd(system));
        RegistScene(eScene.login, system);
    }

    public override IEnumerator OnEnter(eMainViewType viewType, object? data)
    {
        DeviceManager.SetFrameRate(GraphicLevel.Low);
        yield return viewSystem!.CoChangeView(viewType, false, false, data, null);
        if (timelineObj != null) timelineObj.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (Controls.Pressed(Key.Escape)) PublisherKit.OnBackKey();
    }

    public override void OnExit()
    {
        bool isSlow = GameOptionManager.instance!.GameOption.fixedFrameRate_ == GameOption.eGameOptionQulity.Low;
        DeviceManager.SetFrameRate(isSlow ? GraphicLevel.Low : GraphicLevel.High);
        Pool.PoolAgent.Clear();
        PoolSystem.DestroyAll();
    }
}
