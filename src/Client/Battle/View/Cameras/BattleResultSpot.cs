using Host;

/// <summary>Where in a place the hero stands for the shot of a victory.</summary>
public sealed class BattleResultSpot : Component
{
    protected override void OnStart()
    {
        if (BattleResultCameraController.instance != null) BattleResultCameraController.instance.ResultSpot = Transform;
    }
}
