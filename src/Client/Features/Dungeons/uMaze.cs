/*
 * Each method calls Pending.Note and leaves its numbers unread.
 */
using Host;

[Pending("the maze screen")]
public class uMaze : UIBase
{
    public float totalActionTime_;

    [Pending("the maze screen")]
    public void SetRatePosition(float rate, float time) => Pending.Note();

    [Pending("the maze screen")]
    public void SetPosition(float x) => Pending.Note();

    [Pending("the maze screen")]
    public void ShowAction(float time, Action? callback)
    {
        Pending.Note();
        // Called at once, whatever the time says, so that a caller who waits for the action can go
        // on.
        callback?.Invoke();
    }

    [Pending("the maze screen")]
    public void CheckContinuous() => Pending.Note();
}
