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

    // In duels the strip that names what is done hangs this much lower.
    private const float lowerStrip_ = 0.02f;

    // What the panels leave free of a fight, with room over the heads for the bars and for the strip that names what is done; and of a
    // raid, where the stick is on the left.
    private static readonly Vector4 free_ = new(0.04f, 0.21f, 0.96f, 0.72f), raidsFree_ = new(0.17f, 0.27f, 0.94f, 0.83f);

    // Where the damage counts, a panel on the left is further down.
    private const float lowerPanel_ = 0.07f;

    // How far the camera leaves its usual place to have everybody in the middle, and how near and how far that takes it.
    private static readonly Vector2 farthestFrame_ = new(4, 3);
    private const float nearest_ = -11.8f, farthest_ = -21;

    private static readonly List<ZORBattleObject> counted = [], opponents = [];

    /// <summary>Where the camera stands so that all who fight fill the middle of what the panels leave free, from their feet to their
    /// heads. It comes closer as they become fewer.</summary>
    /// <param name="view">Where it stands while nobody is there.</param>
    public static Vector3 Frame(CameraManager rig, Vector3 offset, Vector3 view)
    {
        var fit = new CameraFit(rig, Beside(free_) with { W = free_.W - (BattleMode.IsDuel ? lowerStrip_ : 0) });
        // After the last of them there is nobody to wait for.
        bool hasMet = BattleGame.Instance is { IsBattleResultAction: true };
        foreach (var unit in Gather(IsSeen, spirits: true, enemies: true))
        {
            hasMet |= unit.IsTeam(BattleActor.Team.Enemy);
            // A leap is over before the camera could follow.
            fit.Add(unit, unit.Transform.Position);
        }
        if (fit.IsEmpty) return view;
        // The camera waits for the enemies from further back.
        float now = offset.Z + rig.ZoomTrans.LocalPosition.Z;
        var way = fit.Solve(new(farthest_ - now, (hasMet ? nearest_ : view.Z) - now));
        var aside = Vector2.Clamp(new(offset.X + way.X - view.X, offset.Y + way.Y - view.Y), -farthestFrame_, farthestFrame_);
        return new(view.X + aside.X, view.Y + aside.Y, offset.Z + way.Z);
    }

    /// <summary>How far a raid's camera must go, to its right, up and forward, to show the player's party and the boss from as near as it
    /// can, also while he falls. Nothing while there is none. Other parties count when the player's has fallen.</summary>
    /// <param name="forward">The least and the most that it may go.</param>
    public static Vector3? FitRaid(CameraManager rig, Vector2 forward)
    {
        if (BattleMonster.BoosMonster is not { } boss || boss == null || !boss.SceneObject.ActiveInHierarchy) return null;
        var fit = new CameraFit(rig, Beside(raidsFree_) with { W = raidsFree_.W - (BattleMode.HasEndlessBoss ? lowerPanel_ : 0) });
        fit.Add(boss, boss.Transform.Position);
        bool stands = Gather(static hero => hero.IsMyMainHero).Count > 0;
        foreach (var unit in Gather(hero => !stands || hero.IsMyMainHero, enemies: true))
            fit.Add(unit, unit.Transform.Position);
        return fit.Solve(forward);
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

    private static Vector4 Beside(Vector4 free) => free with { X = MathF.Max(free.X, uBattleChain.Covers) + uBattleBuffInfo.Covers };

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
