/*
 * Moves, turns, shakes and switches the battle camera as steps of a trigger pack. CameraAction
 * fetches the DungeonCameraManager and hands it to each subclass's Act. Actions that change the
 * view go through ChangeView, which keeps the earlier view in the pack's trigger data, and a later
 * action gives it back with ReturnView. The saved view thus belongs to the pack and not to one
 * action, so changing and returning must happen within the same pack.
 */
using System.Collections;
using System.Numerics;

namespace Qel.GameTrigger.Battle;

/// <summary>The first of a pack's actions that changes the view keeps the player's own, for the one that gives the camera back.</summary>
public abstract class CameraAction : GameAction
{
    protected const float spawnCameraZoom = -10, spawnCameraOut = -15;

    private const string SavedView = "PrevCameraViewType";

    protected override void DoAction()
    {
        // Without a camera manager, the action does nothing and no view is saved.
        if (DungeonCameraManager.instance is { } camera) Act(camera);
    }

    protected abstract void Act(DungeonCameraManager camera);

    protected void ChangeView(DungeonCameraManager camera, eCameraViewType view)
    {
        // Only the first change saves. Going from BattleView to SideView and then to another view
        // still keeps BattleView, which is what ReturnView must restore.
        if (Pack.GetTriggerData(SavedView) == null) Pack.SetTriggerData(SavedView, camera.CurrentViewType);
        camera.SetView(view);
    }

    protected void ReturnView(DungeonCameraManager camera)
    {
        // If nothing was saved, the view stays as it is. Clearing the entry afterwards lets the
        // next ChangeView save afresh.
        if (Pack.GetTriggerData(SavedView) is eCameraViewType view) camera.SetView(view);
        Pack.SetTriggerData(SavedView, null);
    }
}

/// <summary>Swings onto a unit; without one, back to the fight.</summary>
public sealed class CameraFocusAction : CameraAction
{
    public string tag = "";
    public float time = 10;
    public eCameraViewType viewType = eCameraViewType.SideView;
    public bool useViewType;

    protected override void Act(DungeonCameraManager camera)
    {
        // When several units share the tag, the last one is taken. When there are none, the action
        // works as the way back.
        if (UnitTags.InSlot(tag) is [.., var unit])
        {
            if (useViewType) ChangeView(camera, viewType);
            camera.BossCameraWork(unit.Transform, Vector3.Zero, time, spawnCameraZoom, spawnCameraOut, 0);
            return;
        }
        if (useViewType) ReturnView(camera);
        camera.CheckTargetInBattle();
    }
}

public sealed class CameraPointFocusAction : CameraAction
{
    public sealed record ToPosition(Vector3 position, float time);

    public Vector3 toPoint;
    public float time = 10;
    public ToPosition? battleViewPosition, sideViewPosition, quaterViewPosition;
    public eCameraViewType viewType = eCameraViewType.SideView;
    public bool useViewType;

    protected override void Act(DungeonCameraManager camera)
    {
        // Must come before the switch, which chooses the target by the view that is current by
        // then.
        if (useViewType) ChangeView(camera, viewType);
        var to = camera.CurrentViewType switch
        {
            eCameraViewType.SideView => sideViewPosition,
            eCameraViewType.BattleView => battleViewPosition,
            _ => quaterViewPosition,
        };
        // A view without a position of its own falls back to toPoint and time.
        camera.PointMoveCamera(to?.position ?? toPoint, to?.time ?? time, spawnCameraZoom, spawnCameraOut, 0);
    }
}

/// <summary>Holds the camera at an angle of its own for a time.</summary>
public sealed class CameraCustomViewType : CameraAction
{
    public Vector3 eulerAngles, position;
    public float zoom, time;

    protected override void Act(DungeonCameraManager camera)
    {
        // Sets the view it already has, for the sake of saving it: this action then alters the
        // angles, and a later ReturnView needs something to go back to.
        ChangeView(camera, camera.CurrentViewType);
        Await(ViewUpdate(camera));
        Await(GameSeconds(time));
        // Act is no coroutine, so this move is ordered at once and doesn't wait for the turn or
        // the holding time above.
        camera.PointMoveCamera(position, time, zoom, spawnCameraOut, 0);
    }

    private IEnumerator ViewUpdate(DungeonCameraManager camera)
    {
        // The turn takes half the camera's focus time: with a FocusTime of 2 it lasts 1 second and
        // is a quarter done after 0.25. With 0 the loop is skipped and the angle is set directly.
        var (startAngles, blend) = (camera.Transform.LocalAngles, camera.FocusTime / 2);
        for (float currentTime = 0; currentTime < blend; currentTime += QelTime.DeltaTime)
        {
            camera.Transform.LocalAngles = Vector3.Lerp(startAngles, eulerAngles, currentTime / blend);
            yield return null;
        }
        // The last step of the loop falls short of the full blend, so the exact angle is set here.
        camera.Transform.LocalAngles = eulerAngles;
    }
}

public sealed class CameraViewTypeAction : CameraAction
{
    public eCameraViewType viewType = eCameraViewType.SideView;
    public bool viewReturn;

    protected override void Act(DungeonCameraManager camera)
    {
        // With viewReturn the view ends as the saved one. If none was saved before, ChangeView
        // saves the present view and ReturnView restores that.
        ChangeView(camera, viewType);
        if (!viewReturn) return;
        ReturnView(camera);
        camera.CheckTargetInBattle();
    }
}

public sealed class CameraOnAction : CameraAction
{
    protected override void Act(DungeonCameraManager camera) => camera.MainCamera.SceneObject.SetActive(true);
}

/// <summary>Shakes even for a player who has switched shaking off.</summary>
public sealed class CameraShakeAction : CameraAction
{
    public float amount = 2, speed, time;

    protected override void Act(DungeonCameraManager camera)
    {
        camera.SetOrvaneWorking(false);
        camera.ShakeCamera(eCameraShakeType.XYZ, amount, speed, time, ignoreOption: true);
    }
}
