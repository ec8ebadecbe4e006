/*
 * Lets other code read or replace the transform for the Y angle, which may be null.
 */
using Host;

public partial class HeroPoseRotation
{
    public Transform? TransformForAngleY { get => transformForAngleY_; set => transformForAngleY_ = value; }
}
