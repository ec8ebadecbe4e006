using System.Numerics;

namespace Host;

/// <summary>Moves its object over the ground towards a destination. The grounds are convex, so the path is a straight line.</summary>
public sealed class Walker : Component
{
    private const float GroundReach = 5;

    [Set] private float speed = 3.5f, acceleration = 8, angularSpeed = 720, stoppingDistance, radius = 0.5f;
    [Set] private int mask = -1;
    private Vector3 destination, walked;
    private bool hasPath;

    public float Speed { get => speed; set => speed = value; }
    public float Acceleration { get => acceleration; set => acceleration = value; }
    public float AngularSpeed { get => angularSpeed; set => angularSpeed = value; }
    public float StoppingDistance { get => stoppingDistance; set => stoppingDistance = value; }
    public float Radius { get => radius; set => radius = value; }
    public int Mask { get => mask; set => mask = value; }
    public bool Stopped { get; set; }
    public bool TurnsByItself { get; set; } = true;
    public Vector3 Velocity { get; set; }
    public bool HasPath => hasPath;

    /// <summary>The walker runs, and has ground below it or close by.</summary>
    public bool OnGround => IsActiveAndEnabled && WalkGround.Nearest(Transform.Position, out _, GroundReach, mask);

    public Vector3 Destination { get => destination; set => SetDestination(value); }
    public float RemainingDistance => hasPath ? Flat(destination - Transform.Position).Length() : 0;

    public bool SetDestination(Vector3 target)
    {
        if (!WalkGround.Nearest(target, out destination, mask: mask)) return false;
        return hasPath = true;
    }

    public void ResetPath()
    {
        hasPath = false;
        Velocity = default;
    }

    /// <summary>Puts the object onto the ground near a point, without walking.</summary>
    public bool Warp(Vector3 target)
    {
        if (!WalkGround.Nearest(target, out var on, mask: mask)) return false;
        Transform.Position = on;
        ResetPath();
        return true;
    }

    /// <summary>Moves by a step of its own, stopped by the edges.</summary>
    public void Move(Vector3 by)
    {
        WalkGround.Blocked(Transform.Position, Transform.Position + by, out var to, mask);
        Transform.Position = to;
    }

    protected override void OnFrame()
    {
        if (!hasPath || Stopped || Clock.Delta <= 0) return;
        var way = Flat(destination - Transform.Position);
        float left = way.Length() - stoppingDistance;
        if (left <= 0.001f) { ResetPath(); return; }
        float pace = MathF.Min(speed, Velocity.Length() + acceleration * Clock.Delta);
        var direction = way / way.Length();
        // Somebody has bent the way since the last step; that holds for this one.
        if (Velocity != walked && Velocity != default && left > pace * Clock.Delta) direction = Flat(Velocity).Normalized();
        Velocity = walked = direction * pace;
        Transform.Position += direction * MathF.Min(left, pace * Clock.Delta);
        if (TurnsByItself) Transform.Rotation = Vectors.RotateTowards(Transform.Rotation, Angles.LookRotation(direction), angularSpeed * Clock.Delta);
    }

    private static Vector3 Flat(Vector3 v) => new(v.X, 0, v.Z);
}
