/*
 * Tests the living heroes each frame against a box centred on the object, and hands the first one
 * inside to the subclass's Fire. While isChange is true the test is skipped, so setting it back to
 * false arms the trigger again.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>Fires once, when a hero walks into its box.</summary>
public abstract class MapEventTrigger : QelScenelet
{
    [Set] private Vector3 size_ = new(2, 6, 20);

    public bool isChange { get; set; }

    protected abstract void Fire(Transform hero);

    protected override void OnFrame()
    {
        if (isChange || BattleHeroManager.instance == null) return;
        foreach (var hero in BattleHeroManager.instance.AliveObjects)
        {
            if (!new Bounds(transform.Position, size_).Contains(hero.transform.Position)) continue;
            isChange = true;
            Fire(hero.transform);
            return;
        }
    }
}

/// <summary>Raises something out of the ground.</summary>
public sealed class MoveTrigger : MapEventTrigger
{
    private const float Speed = 3;

    [Set] private SceneObject obj_ = null!;
    [Set] private float targetPosY_, delayTime_;

    protected override void Fire(Transform hero) => StartTask(UpEvent(obj_.Transform));

    private IEnumerator UpEvent(Transform raised)
    {
        yield return new WaitSeconds(delayTime_);
        do
        {
            // The minimum keeps the last step from overshooting: a rise of 6 takes about 2
            // seconds. A start above the target drops to it in the first step.
            raised.Position = raised.Position with { Y = MathF.Min(raised.Position.Y + Speed * Clock.Delta, targetPosY_) };
            // The object may be destroyed during this wait, hence the null test before its
            // position is read again.
            yield return null;
        }
        while (raised != null && raised.Position.Y < targetPosY_);
    }
}
