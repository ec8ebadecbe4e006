using System.Numerics;
using Host;

namespace BattleSystem;

/// <summary>Moves an actor over the ground. Where there is no ground it has no walker; the actor then stays where he is, and has always
/// arrived.</summary>
public class Vehicle
{
    /// <summary>Every area of a level but the two that units don't enter.</summary>
    public const int AreaMask = -7;

    private const float FarthestGround = 500, SmoothTime = 0.2f, SmoothSpeed = 3, SmoothTolerance = 0.05f;

    private BattleActor? owner;
    private bool pause, isDesirePosition;
    private Vector3 desirePosition;

    public Walker? NavAgent { get; private set; }

    public bool IsEndPosition =>
        NavAgent == null
        || (
            NavAgent.OnGround
            && NavAgent.RemainingDistance <= NavAgent.StoppingDistance
            && (!NavAgent.HasPath || NavAgent.Velocity == Vector3.Zero)
        );

    public Vector3 Position { get => owner!.Transform.Position; set => owner!.Transform.Position = value; }
    public Quaternion Rotation => owner!.Transform.Rotation;

    /// <summary>Either way the actor stands still at first.</summary>
    public bool Enable
    {
        get => NavAgent != null && NavAgent.Enabled;
        set
        {
            if (NavAgent == null) return;
            NavAgent.Speed = 0;
            NavAgent.ResetPath();
            NavAgent.Enabled = value;
            if (value) Position = OnGround(Position);
        }
    }

    /// <summary>A point beyond the ground stands for the nearest one on it.</summary>
    public Vector3 Destination
    {
        get => NavAgent != null ? NavAgent.Destination : Position;
        set
        {
            if (NavAgent != null && NavAgent.OnGround) NavAgent.SetDestination(value);
            isDesirePosition = false;
        }
    }

    public float Speed
    {
        get => NavAgent != null ? NavAgent.Speed : 0;
        set
        {
            if (NavAgent != null) NavAgent.Speed = value;
        }
    }

    public bool Pause
    {
        get => pause;
        set
        {
            pause = value;
            if (NavAgent != null) NavAgent.Stopped = value;
        }
    }

    /// <summary>The nearest point of the ground, if one is near; else the point itself.</summary>
    public static Vector3 OnGround(Vector3 point) =>
        WalkGround.Nearest(point, out var found, BattleActor.SnapRadius, AreaMask) ? found : point;

    public void Create(BattleActor actor)
    {
        owner = actor;
        if (actor == null) return;
        pause = false;
        if (!WalkGround.Nearest(Position, out var start, FarthestGround, AreaMask))
        {
            QelDebug.LogError("---------------- NavMesh Error -----------------");
            return;
        }
        var walker = NavAgent = actor.GetOrAddComponent<Walker>();
        walker.Enabled = true;
        walker.Mask = AreaMask;
        walker.Radius = actor.Agent.Radius;
        walker.Speed = 0;
        (walker.Acceleration, walker.AngularSpeed, walker.StoppingDistance) = (100, 360, 0.1f);
        walker.Warp(start);
    }

    public void Destroy() => (NavAgent, owner) = (null, null);

    /// <summary>Moves the actor to a place at once.</summary>
    public void Warp(Vector3 position)
    {
        isDesirePosition = false;
        if (NavAgent == null || !NavAgent.Warp(position)) Position = position;
    }

    public void LookAt(Vector3 position) => owner!.Transform.LookAt(position);
    public void SetRotation(Quaternion rotation) => owner!.Transform.Rotation = rotation;

    /// <summary>Glides to a point, whatever lies between.</summary>
    public void DesirePosition(Vector3 position) => (desirePosition, isDesirePosition) = (position, true);

    public void Update()
    {
        if (pause || !isDesirePosition) return;
        var velocity = Vector3.Zero;
        Position = Vectors.SmoothDamp(Position, desirePosition, ref velocity, SmoothTime, SmoothSpeed, QelTime.DeltaTime);
        isDesirePosition = Vector3.Distance(Position, desirePosition) >= SmoothTolerance;
    }
}
