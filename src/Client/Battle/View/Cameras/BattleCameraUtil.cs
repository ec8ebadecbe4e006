using System.Numerics;
using BattleSystem.Tags.Actor;
using Host;
using Qel.Shared;

namespace BattleSystem.Util;

/// <summary>The points that the battle's camera follows, and whether everybody is in its picture. The centre of nobody is
/// nothing.</summary>
public static class BattleCameraUtil
{
    public enum eBattleObjectScreenPos { OutSide = -1, Center, InSide }

    // A monster that has just come draws the camera like ten others.
    private const int newMonsterWeight_ = 10;
    private const float newMonsterTime = 1.5f;

    // Parts of the picture, as left, bottom, right and top: nobody may leave the first; while all are in the second, the camera comes
    // closer.
    private static readonly Vector4 zoomOutArea_ = new(0.07f, 0.2f, 0.93f, 0.84f), zoomInArea_ = new(0.1f, 0.22f, 0.9f, 0.8f);

    // Heads stay below the panels at the top, of which duels have a larger one.
    private const float highestHead_ = 0.84f, largerPanel_ = 0.05f;

    // How far the camera leaves its usual place to have everybody in the middle.
    private static readonly Vector2 farthestFrame_ = new(1.5f, 2.2f);

    private static readonly List<ZORBattleObject> counted = [], opponents = [];

    /// <summary>Where the camera stands so that the fighters, from their feet to their heads, are in the middle of what the panels
    /// leave free; as near the view's own offset as that allows.</summary>
    public static Vector3 Frame(Camera cam, Vector3 offset, Vector3 view)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var unit in Gather(IsSeen, spirits: true, enemies: true))
        {
            var (from, to) = (cam.WorldToViewport(unit.transform.Position), cam.WorldToViewport(HeadOf(unit)));
            (low, high) = (Vector3.Min(low, Vector3.Min(from, to)), Vector3.Max(high, Vector3.Max(from, to)));
        }
        if (low.X > high.X) return view;
        float tall = (low.Z + high.Z) * MathF.Tan(cam.FieldOfView / 2 * Angles.Degree);
        var way = new Vector2((low.X + high.X - 1) * cam.Aspect, low.Y + high.Y - zoomOutArea_.Y - HighestHead) * (tall / 2);
        var framed = Vector2.Clamp(new(offset.X + way.X - view.X, offset.Y + way.Y - view.Y), -farthestFrame_, farthestFrame_);
        return view + new Vector3(framed, 0);
    }

    /// <summary>How far a camera must go, to its right, up and forward, so that everybody fills a part of its picture as he is drawn.
    /// Nothing while there is no enemy.</summary>
    /// <param name="area">Left, bottom, right and top.</param>
    /// <param name="forward">The least and the most that it may go.</param>
    public static Vector3? Fit(Camera cam, Transform eye, Vector4 area, Vector2 forward)
    {
        float tall = MathF.Tan(cam.FieldOfView / 2 * Angles.Degree);
        var wide = new Vector2(tall * cam.Aspect, tall);
        Vector2 from = (new Vector2(area.X, area.Y) * 2 - Vector2.One) * wide, to = (new Vector2(area.Z, area.W) * 2 - Vector2.One) * wide;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        bool hasEnemy = false;
        foreach (var unit in Gather(static _ => true, enemies: true))
        {
            hasEnemy |= unit is BattleMonster;
            float size = unit.transform.WorldScale.Y;
            var way = ElbowRoom.Shown(unit.transform.Position, unit) - eye.Position;
            var feet = new Vector3(Vector3.Dot(way, eye.Right), Vector3.Dot(way, eye.Up), Vector3.Dot(way, eye.Forward));
            var head = feet + unit.Height * size * new Vector3(0, eye.Up.Y, eye.Forward.Y);
            low = Vector2.Min(low, new(head.X - unit.Radius - from.X * head.Z, feet.Y - from.Y * feet.Z));
            high = Vector2.Max(high, new(head.X + unit.Radius - to.X * head.Z, head.Y - to.Y * head.Z));
        }
        if (!hasEnemy) return null;
        var closer = (low - high) / (to - from);
        float near = Math.Clamp(MathF.Min(closer.X, closer.Y), forward.X, forward.Y);
        return new((low + high + (from + to) * near) / 2, near);
    }

    public static float GetZoomValueByLevel(int zoomLevel) =>
        zoomLevel switch
        {
            -2 => -8,
            -1 => -10,
            1 => -14.5f,
            2 => -16,
            3 => -18,
            _ => -13,
        };

    public static Vector3 ZoomPosition(float zoomValue, Vector3 zoomPosition, float between) =>
        zoomPosition with { Z = float.Lerp(zoomPosition.Z, zoomValue, Math.Clamp(between, 0, 1)) };

    public static eBattleObjectScreenPos CheckCameraView(Camera cam)
    {
        if (BattleHeroManager.instance == null) return eBattleObjectScreenPos.Center;
        var found = eBattleObjectScreenPos.InSide;
        foreach (var unit in Gather(IsSeen, spirits: true, enemies: true))
        {
            var seen = cam.WorldToViewport(unit.transform.Position);
            float above = cam.WorldToViewport(HeadOf(unit)).Y - HighestHead;
            if (!Within(zoomOutArea_, seen) || above > 0) return eBattleObjectScreenPos.OutSide;
            if (!Within(zoomInArea_, seen) || above > zoomOutArea_.Y - zoomInArea_.Y) found = eBattleObjectScreenPos.Center;
        }
        return found;
    }

    public static Vector3? GetCenterPosByOnlyBattleHeros() => Centre(Gather(static hero => hero.IsMyMainHero), Vector3.Zero);

    public static Vector3? GetCenterPositionByBattleHeros() =>
        Centre(Gather(static hero => hero.IsMyMainHero, spirits: true), Vector3.UnitZ);

    /// <summary>Those in reserve count too.</summary>
    public static Vector3? GetCenterOfSurvivors() => Centre(Gather(static hero => hero.IsMyHero), Vector3.UnitZ);

    /// <param name="zoomLevel">How far back the tallest fighter wants the camera.</param>
    public static Vector3? GetCenterPositionByBattleObjectsWeight(out int zoomLevel)
    {
        var (sum, weights, height) = (Vector3.UnitZ, 0, 0f);
        foreach (var unit in Gather(IsWatched, spirits: true, enemies: true))
        {
            int weight = WeightOf(unit);
            (sum, weights, height) = (sum + unit.transform.Position * weight, weights + weight, MathF.Max(height, unit.Height));
        }
        zoomLevel = height <= 3 ? 0 : height <= 4 ? 1 : 2;
        return weights > 0 ? sum / weights : null;
    }

    // In the first round of a duel between several players, the camera keeps to the one whom the player watches.
    private static bool IsWatched(ZORBattleObject hero)
    {
        if (Qel.Logics.Dungeon.instance.BattleDungeonType is not (DungeonType.DeathMatch or DungeonType.Competition))
            return hero.IsMyMainHero;
        var info = BattleGame.Instance!.BattleInfo;
        return info.roundIdx != 0 || hero.BattleActor.Param.UserID == info.FocusPlayerID;
    }

    private static bool WatchesOthers =>
        BattleMode.Type == DungeonType.DeathMatch
        && BattleGame.Instance is { BattleInfo: { roundIdx: 0 } info }
        && info.FocusPlayerID != Qel.Logics.User.MyId;

    private static bool IsSeen(ZORBattleObject hero) => WatchesOthers ? IsWatched(hero) : hero.IsMyMainHero;

    private static int WeightOf(ZORBattleObject unit) => unit switch
    {
        BattleMonster when Clock.Time - unit.CreateTime < newMonsterTime => newMonsterWeight_,
        BattleMonster { IsBoss: true } => BattleHeroManager.instance!.AliveObjects.Count,
        _ => 1,
    };

    private static List<ZORBattleObject> Gather(Func<ZORBattleObject, bool> heroCounts, bool spirits = false, bool enemies = false)
    {
        counted.Clear();
        if (BattleHeroManager.instance == null) return counted;
        foreach (var hero in BattleHeroManager.instance.AliveObjects)
            if (hero is BattleHero && heroCounts(hero)) counted.Add(hero);
        if (spirits && !WatchesOthers && BattleSpiritManager.instance != null)
        {
            foreach (var spirit in BattleSpiritManager.instance.AliveObjects)
                if (spirit is BattleSpirit { IsMySpirit: true }) counted.Add(spirit);
        }
        if (!enemies) return counted;
        foreach (var enemy in BattleIdentify.FillEnemyListByHero(opponents))
            if (enemy.BattleActor.Machine.Tag.IsOn(IDs.Battle)) counted.Add(enemy);
        return counted;
    }

    private static float HighestHead => highestHead_ - (BattleMode.IsDuel ? largerPanel_ : 0);

    private static Vector3 HeadOf(ZORBattleObject unit) =>
        unit.transform.Position + new Vector3(0, unit.Height * unit.transform.WorldScale.Y, 0);

    private static Vector3? Centre(List<ZORBattleObject> units, Vector3 sum)
    {
        foreach (var unit in units) sum += unit.transform.Position;
        return units.Count > 0 ? sum / units.Count : null;
    }

    private static bool Within(Vector4 area, Vector3 point) =>
        point.X >= area.X && point.Y >= area.Y && point.X <= area.Z && point.Y <= area.W;
}
