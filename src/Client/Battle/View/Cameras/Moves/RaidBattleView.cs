using System.Numerics;
using BattleSystem.Util;
using Host;

namespace BattleSystem.Actions.CameraActor;

/// <summary>Circles a raid's boss in steps as the heroes move to his left or right, and pulls back when they keep away. It gives way to
/// nothing.</summary>
public sealed class RaidBattleView() : CameraMove<BattleMainCamera.Events.RaidBattleView>(PositionEventIDs.RaidBattleView)
{
    // How far behind its aim the camera may be, and how fast it comes closer and goes back.
    private const float Farthest = -16, Nearest = -7, CloserPace = 1.2f, BackPace = 2.4f;

    // The band in which the heroes are: 0 before the boss, others to his sides.
    private int nowState_;
    private Vector3 bossPos_;
    private float nowAngle_, originalDistance_, nowDistance_;
    private bool enableUpdate_, isAimed_;

    private static RaidCameraManager Settings => RaidCameraManager.instance!;

    public override bool OnTransaction(int id, bool force) => false;

    public override void OnUpdate(float deltaTime)
    {
        if (!enableUpdate_) CheckBossSpwan();
        if (!enableUpdate_ || BattleCameraUtil.GetCenterPosByOnlyBattleHeros() is not { } centre) return;
        var heroes = centre with { Y = 0 };
        nowAngle_ = float.Lerp(
            nowAngle_,
            -Settings.RaidBaseAngle * CheckState(heroes),
            MathF.Min(deltaTime * Settings.RaidRotationSpeed, 1)
        );
        float share = MathF.Min(deltaTime * Settings.RaidOutSpeed, 1), far = Settings.RaidBaseDistance;
        if (Vector3.Distance(bossPos_, heroes) >= Settings.RaidTargetBaseDistance && Vector3.Distance(Position, heroes) < far)
            nowDistance_ = float.Lerp(nowDistance_, MathF.Min(far, nowDistance_ + 1), share);
        else if (nowDistance_ > originalDistance_)
            nowDistance_ -= share;
        Position = GetCameraPosByDeg(nowAngle_, nowDistance_);
        Actor.transform.LookAt(bossPos_);
        KeepEverybody(deltaTime);
    }

    // Goes as near as it can with all of them in the picture.
    private void KeepEverybody(float deltaTime)
    {
        var offset = Settings.OffsetTrans;
        var now = offset.LocalPosition;
        var forward = new Vector2(Farthest - now.Z, Nearest - now.Z);
        if (BattleCameraUtil.FitRaid(Settings, forward) is not { } way) return;
        offset.LocalPosition = now + way * (isAimed_ ? MathF.Min(deltaTime * (way.Z < 0 ? BackPace : CloserPace), 1) : 1);
        isAimed_ = true;
    }

    /// <summary>Goes one band towards the heroes.</summary>
    public int CheckState(Vector3 heroPos)
    {
        float width = Settings.RaidBaseWidth, aside = heroPos.X - bossPos_.X - nowState_ * width;
        return nowState_ += aside > width / 2 ? 1 : aside < -width / 2 ? -1 : 0;
    }

    /// <summary>At an angle of 0 the camera stands towards +z of the boss.</summary>
    public Vector3 GetCameraPosByDeg(float angle, float distance)
    {
        var (sin, cos) = MathF.SinCos((angle + 90) * Angles.Degree);
        return new(bossPos_.X + cos * distance, Position.Y, bossPos_.Z + sin * distance);
    }

    protected override void Begin() => (nowAngle_, enableUpdate_, isAimed_) = (0, false, false);

    private void CheckBossSpwan()
    {
        if (BattleMonster.BoosMonster == null) return;
        bossPos_ = BattleMonster.BoosMonster.transform.Position;
        originalDistance_ = nowDistance_ = Vector3.Distance(Position with { Y = bossPos_.Y }, bossPos_);
        QelDebug.Log($"baseDist : {Settings.RaidBaseDistance} originalDist : {originalDistance_}");
        enableUpdate_ = true;
    }
}
