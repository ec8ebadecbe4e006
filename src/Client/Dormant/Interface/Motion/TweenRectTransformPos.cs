/*
 * Moves an element from where it stands to the place that the target has when Play is called.
 * CoroutineStop and disabling leave it where it is, while StopForce puts it at the target. Both
 * ways of moving write through Put, which obeys the type of the last Play.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>Moves an element to the place of another one, slowly at first.</summary>
public class TweenRectTransformPos : QelScenelet
{
    public enum Type { All, MoveX, MoveY }

    [Set] public UIRect? targetTrans_;
    [Set] public UIRect? myTrans_;

    private StepTask? coroutine_;
    private Type eType_;

    public void Play(Type type, float playTime)
    {
        eType_ = type;
        if (myTrans_ == null) myTrans_ = SceneObject.Rect;
        CoroutineStop();
        // An undefined type only stops the move that was running.
        if (Enum.IsDefined(type)) coroutine_ = StartTask(Move(myTrans_, targetTrans_!, playTime));
    }

    public void StopForce()
    {
        CoroutineStop();
        if (myTrans_ != null && targetTrans_ != null) Put(myTrans_, targetTrans_.AnchoredPosition);
    }

    public void CoroutineStop()
    {
        StopTask(coroutine_);
        coroutine_ = null;
    }

    protected override void OnDisabled() => CoroutineStop();

    private IEnumerator Move(UIRect moved, UIRect target, float playTime)
    {
        Vector2 start = moved.AnchoredPosition, end = target.AnchoredPosition;
        float time = 0;
        do
        {
            // Waiting first makes sure that Play has stored the task before its end clears the
            // field.
            yield return null;
            time += QelTime.DeltaTime;
            // The last pass runs with time beyond playTime, and the cap makes it land on the end.
            Put(moved, Vector2.Lerp(start, end, MathF.Min(1, Ease.Evaluate(EaseType.InQuart, time / playTime))));
        }
        while (time <= playTime);
        // The target may have moved on.
        if (eType_ == Type.All) Put(moved, target.AnchoredPosition);
        coroutine_ = null;
    }

    private void Put(UIRect moved, Vector2 to)
    {
        var at = moved.AnchoredPosition;
        // The axis that takes no part keeps its present value, so something else may move it
        // meanwhile.
        moved.AnchoredPosition = new(eType_ == Type.MoveY ? at.X : to.X, eType_ == Type.MoveX ? at.Y : to.Y);
    }
}
