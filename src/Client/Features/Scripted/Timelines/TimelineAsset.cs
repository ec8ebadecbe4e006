using System.Numerics;
using Host;

namespace QelTimeline;

/// <summary>A scene of the story with its own camera, the start of a battle, the coming of a boss, or anything else.</summary>
public enum eEventType { None, CutScene, BattleStart, BossSpawn, Basic, Max }

public sealed class TimelineAsset
{
    public eEventType eventType_;
    public float duration;

    /// <summary>Actors and camera, as the lines of an object text.</summary>
    public List<string> objects = [];
    public List<TimelineClip> clips = [];

    public static TimelineAsset? Load(string name) => ScriptFiles.Load<TimelineAsset>("timeline/" + name);
}

/// <summary>Works on one of the timeline's objects.</summary>
public abstract class ObjectClip : TimelineClip
{
    public string name = "eye";

    protected Transform Target(Timeline timeline)
    {
        var found = Find(timeline);
        return found != null ? found : throw new FormatException($"'{timeline.Name}' has no '{name}'.");
    }

    /// <summary>The clip's object; none when the game is left in the middle of a scene, whose objects may go before it ends.</summary>
    protected Transform? Find(Timeline timeline) =>
        Array.Find(timeline.GetComponentsInChildren<Transform>(includeInactive: true), node => node.Name == name);
}

/// <summary>A camera glides from one place to another while its aim does the same; a virtual one aims at the object "aim" below
/// it.</summary>
public sealed class CameraShot : ObjectClip
{
    public Vector3 from, to, aim;
    public Vector3? aimTo;
    public EaseType ease = EaseType.InOutSin;

    protected override void Update(Timeline timeline, float time)
    {
        var (eye, share) = (Target(timeline), Ease.Evaluate(ease, time / length));
        eye.Position = timeline.Transform.Point(Vector3.Lerp(from, to, share));
        eye.LookAt(timeline.Transform.Point(Vector3.Lerp(aim, aimTo ?? aim, share)));
    }
}

/// <summary>A model plays a movement, and goes somewhere or turns meanwhile if it is told to.</summary>
public sealed class Motion : ObjectClip
{
    private const float Blend = 0.15f;

    public string movement = "", then = "";
    public Vector3? to;
    public float? turn;

    private Vector3 from;
    private float turned;

    protected override void Begin(Timeline timeline)
    {
        var model = Target(timeline);
        (from, turned) = (model.LocalPosition, model.LocalAngles.Y);
        Play(model, movement);
    }

    protected override void Update(Timeline timeline, float time)
    {
        var model = Target(timeline);
        model.LocalPosition = Vector3.Lerp(from, to ?? from, time / length);
        model.LocalAngles = new(0, float.Lerp(turned, turn ?? turned, MathF.Min(time / Blend, 1)), 0);
    }

    protected override void End(Timeline timeline)
    {
        if (Find(timeline) is { } model) Play(model, then);
    }

    private static void Play(Transform model, string state)
    {
        if (state.Length > 0 && model.GetComponent<Animator>() is { } animator) animator.CrossFade(state, Blend);
    }
}

/// <summary>An object is there only as long as this lasts.</summary>
public sealed class Activation : ObjectClip
{
    protected override void Create(Timeline timeline) => End(timeline);
    protected override void Begin(Timeline timeline) => Target(timeline).SceneObject.SetActive(true);

    protected override void End(Timeline timeline)
    {
        if (Find(timeline) is { } target) target.SceneObject.SetActive(false);
    }
}
