using BattleSystem.Conditions.Actor;
using Host;

// The shield of a raid's boss cracks while it is worn down, and bursts like glass.
public partial class ElbowRoom
{
    private const float BurstPush = 1.6f, CracksGo = 0.05f;

    // Without it the boss topples: so far in degrees, and in seconds until he falls, lies and stands again.
    private const float Topples = 48, FallsOver = 0.22f, GetsUpAt = 1.7f, StandsAgain = 2.3f;

    // So long it is seen alone.
    private const float SeesBreak = 0.7f;

    private static readonly float[] cracksAt = [2 / 3f, 1 / 3f];

    private readonly List<(ZORBattleObject Bearer, Glint Crack)> cracks = [];

    /// <param name="left">The share of the shield that is left.</param>
    public static void WearShell(ZORBattleObject bearer, float left)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        int seen = room.cracks.Count(one => one.Bearer == bearer), wanted = cracksAt.Count(share => left <= share);
        for (; seen < wanted; seen++)
            if (ShowAround(bearer, StrokeEffects.Cracks + (seen + 1)) is { } crack) room.cracks.Add((bearer, crack));
    }

    // It bursts when the blow that broke it has been dealt: only then is known whose it was. While an ultimate is cast it waits for that
    // one, or he would seem to fall from the announcement.
    private ZORBattleObject? broken;

    public static void BreakShell(ZORBattleObject bearer)
    {
        EndShell(bearer);
        if (CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room) room.broken = bearer;
    }

    private void BurstShell()
    {
        if (broken is not { } bearer || DamagePlotter.instance is { GathersClimax: true }) return;
        broken = null;
        if (bearer.IsDead) return;
        if (ShowAround(bearer, StrokeEffects.Glass) != null) PushPicture(BurstPush);
        uBossRaid_SimplePopup.Exclaim(LevelTexts.ShieldBroken, bearer);
        if (DamagePlotter.instance is { } numbers) numbers.Break(bearer, SeesBreak);
        if (Find(bearer) is { } boss) (boss.ToppledAt, boss.KnockSide) = ((float)Clock.Time, front);
    }

    // In radians.
    private static float ToppleOf(Fighter boss)
    {
        float time = (float)Clock.Time - boss.ToppledAt;
        if (time >= StandsAgain || boss.DeadFor > 0) return 0;
        float share = time < GetsUpAt ? MathF.Min(1, time / FallsOver) : (StandsAgain - time) / (StandsAgain - GetsUpAt);
        return Topples * Angles.Degree * share * share * (3 - 2 * share);
    }

    public static void EndShell(ZORBattleObject bearer)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        foreach (var (owner, crack) in room.cracks)
            if (owner == bearer && crack != null) crack.StopSmoothly(CracksGo);
        room.cracks.RemoveAll(one => one.Bearer == bearer);
    }

    private static Glint? ShowAround(ZORBattleObject bearer, string look)
    {
        if (CameraManager.instance == null || bearer.ModelData == null) return null;
        string effect = StrokeEffects.Named(look, "white");
        var shown = GlintManager.SpawnAtFeet(bearer.ModelData, effect);
        if (shown != null) FootEffects.PlaceAround(shown, bearer);
        return shown;
    }
}
