using System.Collections;
using Host;
using Rendering;

/// <summary>One light of a way through the maze. It shines for a moment when its turn comes.</summary>
public class MazeFloorDecal : QelScenelet
{
    private const float ShineTime = 0.6f;

    [Set] private TextureChangeEffect changeEffect_ = null!;
    [Set] private int rest_ = 1; // the picture between two turns

    public void Show(int index)
    {
        changeEffect_.Change(index);
        StopAllTasks();
        StartTask(Fade());
    }

    private IEnumerator Fade()
    {
        yield return new WaitSeconds(ShineTime);
        changeEffect_.Change(rest_);
    }
}
