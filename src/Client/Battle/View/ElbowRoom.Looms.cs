using System.Numerics;
using BattleSystem;
using Host;
using Rendering;

// When a boss is about to use his greatest skill he raises himself in one movement until it strikes, like a raid's boss. Steadily the place
// grows dark meanwhile, he towers over everybody, and what he strikes with blazes up around him.
public partial class ElbowRoom
{
    // So many seconds before it begins, and for how long at most if something keeps him from it.
    private const float LoomsBefore = 1.5f, LoomsAtMost = 3;
    private const float LoomsIn = 2.6f, LoomsOut = 2.2f, Towers = 0.32f, Dusk = 0.55f, GreatPush = 1.6f, WaveSeen = 0.7f;

    // Meanwhile he comes so many metres nearer.
    private const float ComesForward = 1.8f;

    private const float Smallest = 0.84f;

    // How large what he gathers is at first, and when he strikes.
    private const float Kindles = 0.55f, Blazes = 1.1f;

    private SceneObject? dusk;
    private BattleMonster? looming;
    private float looms, loomsFor;
    private float dreadedAt = float.NegativeInfinity;
    private bool hasDreaded;

    private void Loom(CameraManager rig)
    {
        BattleMonster? comes = null;
        foreach (var (unit, fighter) in known)
        {
            if (IsRaid || !fighters.Contains(fighter)) continue;
            if (unit is BattleMonster { IsBoss: true, IsDead: false } boss && IsAboutTo(boss)) comes = boss;
        }
        loomsFor = comes == null || IsGreatest(comes) ? 0 : loomsFor + QelTime.DeltaTime;
        if (comes != null && loomsFor < LoomsAtMost && !IsSpent())
        {
            if (looming != comes) LetGoOf(looming);
            (looming, looms) = (comes, Math.Clamp(Begins(comes) ? ThreatOf(comes) : 0, looms, looms + LoomsIn * QelTime.DeltaTime));
            Threaten(comes);
        }
        else looms = MathF.Max(0, looms - LoomsOut * QelTime.DeltaTime);
        if (looming == null) return;
        bool strikes = looming.HasStruck && IsGreatest(looming);
        if (strikes && !hasDreaded)
        {
            dreadedAt = (float)Clock.Time;
            Dread(looming);
        }
        hasDreaded = strikes;
        // A hero's skill makes a darkness of its own.
        bool isOwn = looms > 0 && !rig.isDarkScene;
        Darken(rig, isOwn ? looms : 0);
        if (isOwn) LiftOut(true);
        if (looms == 0) LetGoOf(looming);
    }

    private void Darken(CameraManager rig, float share)
    {
        if (dusk == null) dusk = RenderManager.CreateCameraFilter(rig.MainCamera, FilterType.Dark);
        dusk.SetActive(share > 0 && GameOptionManager.instance is null or { GameOption.showSkillDarkEffect_: true });
        var shade = dusk.GetComponent<ScreenPass>()!;
        shade.Colour = shade.Colour with { A = Dusk * share };
    }

    // A giant's head stays below the panels at the top, however large he becomes.
    private static float MostGrown(ZORBattleObject giant) =>
        RoomOf(giant) is var (tall, room) ? Math.Clamp(room / tall, Smallest, 1 + Towers) : 1;

    // From the first moment of the threat to the blow.
    private static float ThreatOf(BattleMonster boss) => Math.Clamp(1 - (boss.GreatestStrikesIn ?? 0) / LoomsBefore, 0, 1);

    private static float BlazeOf(Fighter boss) => boss.Looms == 0 ? 1 : float.Lerp(Kindles, Blazes, boss.Looms / ComesForward);

    // It has struck, and its wave has been seen.
    private bool IsSpent() => (float)Clock.Time - dreadedAt is > WaveSeen and < LoomsAtMost;

    // He leads until it has been seen, like whoever has marked ground.
    private static void Threaten(BattleMonster boss)
    {
        if (DamagePlotter.instance is not { } numbers || boss.GreatestStrikesIn is not { } seconds) return;
        numbers.MarkGround(boss, seconds);
        if (boss.Threatens && SkillTable.table_.FindData(boss.UnitTable!.ActSkill) is { } greatest && !boss.Shows(greatest))
            boss.Announce(greatest);
    }

    // While another one leads, he who does nothing isn't to be seen first.
    private bool Begins(ZORBattleObject boss) =>
        IsGreatest(boss) || DamagePlotter.instance is { } numbers && numbers.Told == boss;

    // The heroes stay in the light, and so does whoever acts or is struck.
    private void LiftOut(bool isLit)
    {
        foreach (var (unit, fighter) in known)
            if (unit != null && unit.ModelData != null)
                foreach (var body in unit.ModelData.usedMeshRenderer_)
                    body.Lifted = isLit && (!fighter.IsFoe || unit == looming || onStage.Contains(fighter));
    }

    private void LetGoOf(BattleMonster? boss)
    {
        if (boss == null) return;
        if (DamagePlotter.instance is { } numbers) numbers.LeaveGround(boss);
        if (dusk != null) dusk.SetActive(false);
        if (CameraManager.instance is not { isDarkScene: true }) LiftOut(false);
        (looming, looms) = (null, 0);
    }

    // One wave goes from him over everybody.
    private static void Dread(ZORBattleObject boss)
    {
        PushPicture(GreatPush);
        string wave = StrokeEffects.Named(StrokeEffects.Dread, "white");
        GlintManager.SpawnAtFeet(boss.ModelData, wave);
    }

    private static bool IsGreatest(ZORBattleObject boss) =>
        boss.UnitTable is { ActSkill: > 0 and var greatest } && boss.SkillManager.ExecuteSkill.SkillIndex == greatest;

    private static bool IsAboutTo(BattleMonster boss) => boss.GreatestStrikesIn < LoomsBefore || IsGreatest(boss);
}
