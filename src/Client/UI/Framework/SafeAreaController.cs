/*
 * Holds the safe area as anchors and a scale, which start out covering the whole screen.
 */
using System.Numerics;
using Host;

[Pending("fitting the interface into the safe area")]
public class SafeAreaController : QelScenelet
{
    public Vector2 safeAreaAnchorMin_ = Vector2.Zero;
    public Vector2 safeAreaAnchorMax_ = Vector2.One;
    public Vector3 safeAreaScale_ = Vector3.One;
    public Action? callBack_;
}
