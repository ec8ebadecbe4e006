using Host;

/// <summary>Where in a place the hero stands for the shot of a victory.</summary>
public sealed class BattleResultSpot : Component
{
    /// <summary>Raids look the other way than stages do, so the landmark is behind another spot.</summary>
    [Set] private bool isForRaids_;

    protected override void OnStart()
    {
        if (BattleResultCameraController.instance is not { } shot || isForRaids_ != CameraManager.instance is RaidCameraManager) return;
        shot.ResultSpot = Transform;
    }
}
