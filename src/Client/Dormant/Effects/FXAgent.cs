using System.Numerics;
using Host;

namespace Rendering;

/// <summary>Something far away that moves with the camera, and only a little against it along the battle's line.</summary>
public class MapBG : QelScenelet
{
    /// <summary>How far it falls behind over the whole line, as a share of that line.</summary>
    [Set] private float MoveFactor = 0.4f;
    [Set] protected Transform? cameraTransform_;

    private Vector3 home;
    private float mapStartPositionX_;

    public void SetBattlePositionInfo(float startPositionX) => mapStartPositionX_ = startPositionX;

    protected override void OnCreated()
    {
        home = transform.Position;
        Listen<QelNotify.Battle.LoadedMapPositionMaker>(line => SetBattlePositionInfo(line.startPositionX));
    }

    protected override void OnLateFrame()
    {
        var eye = cameraTransform_ != null ? cameraTransform_ : Camera.Main is { } camera ? camera.Transform : null;
        if (eye != null) transform.Position = home + new Vector3((eye.Position.X - mapStartPositionX_) * (1 - MoveFactor), 0, 0);
    }
}

/// <summary>A far background that moves with the camera that it is given; without one it stays where it is.</summary>
public sealed class MapBGLobby : MapBG
{
    protected override void OnLateFrame()
    {
        if (cameraTransform_ != null) base.OnLateFrame();
    }
}
