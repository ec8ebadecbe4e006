/*
 * Opens the stage with EnterType.None before setting the scaled model on it, and lets other code
 * read or replace the transform for the Y angle.
 */
using Host;

public partial class HeroGrowthManager
{
    public Transform? TransformForAngleY { get => transformForAngleY_; set => transformForAngleY_ = value; }

    public void ShowSpineModel(int unitIndex, string modelName, float scale, Action? callback)
    {
        Open(EnterType.None, callback);
        SetModel(unitIndex, modelName, scale);
    }
}
