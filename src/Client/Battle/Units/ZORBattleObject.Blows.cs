using BattleSystem;
using Host;

// What a blow leaves on a body is seen for as long as its number can be read: at the side from which it came, in the colour of whoever
// has struck. A body shows as many at a time as it has numbers.
public partial class ZORBattleObject
{
    // He strikes already: so much earlier his skill has been read.
    private const float ReadsShort = 0.25f;

    // What a shot scatters and the flash of its hit belong together.
    private const float OneBlow = 0.1f, BlowFade = 0.06f;

    /// <summary>How much is seen of a blow while another one leads.</summary>
    internal const float FaintBlow = 0.2f;

    private const string OfWeapon = "effect/hit_";
    private static readonly string[] weapons = ["cut", "blow", "pierce"];

    private readonly List<(Glint Effect, int Blow, ZORBattleObject? By)> traces = [];
    private ZORBattleObject? striker;
    private float struckAt;
    private int blow;

    // A plain blow has begun while his skill was still to be read.
    private bool strikesOn;

    /// <summary>How strongly its blows and shots are seen now.</summary>
    internal float Loudness => DamagePlotter.instance is not { } numbers || numbers.IsLoud(this) ? 1 : FaintBlow;

    /// <summary>How strongly that is seen of it which is meant for this other one, or has struck him.</summary>
    internal float LoudnessOn(ZORBattleObject? prey) =>
        prey == null || prey == this || DamagePlotter.instance is not { } numbers || numbers.Concerns(prey) && !StrikesLate
            ? Loudness
            : FaintBlow;

    /// <summary>The same of what flies. It is quiet beside what he has done before and what is still read.</summary>
    internal float LoudnessOf(QelProjectile shot) =>
        DamagePlotter.instance is not { } numbers || numbers.IsTold(this, shot) ? LoudnessOn(shot.TargetData.BattleObject) : FaintBlow;

    /// <summary>Where the last blow or shot has met this body.</summary>
    internal (ZORBattleObject? By, float At, System.Numerics.Vector3 Place) LastBlow { get; private set; }

    internal readonly record struct Stroke(ZORBattleObject By, int Damage, bool IsCritical, bool IsSkill, float At);

    /// <summary>The last blow that it has suffered.</summary>
    internal Stroke? StruckBy { get; set; }

    /// <summary>Whether the last blow that it has suffered in its life was this one's.</summary>
    internal bool IsFelledBy(ZORBattleObject other) => IsDead && StruckBy is { } last && last.By == other;

    /// <summary>A plain blow or a shot begins.</summary>
    /// <param name="isEarly">He only draws back: whoever has just led leaves that to others.</param>
    internal void BeginBlow(bool isEarly = false)
    {
        if (!MayLead || DamagePlotter.instance is not { } numbers) return;
        if (isEarly && numbers.Told == this)
        {
            numbers.DrawBack(this);
            return;
        }
        if (Aims || numbers.Leading == this)
        {
            strikesOn |= !isEarly && unseen == null;
            return;
        }
        numbers.BeginBlow(this, BattleActorAgent.FindActor(BattleActor.Param.TargetGuid) is { } prey ? prey.Agent : null);
    }

    // As soon as his skill has been read, what tells of it gives way to the next blow.
    private void StrikeOn()
    {
        if (!strikesOn || Clock.Time < readUntil - ReadsShort) return;
        if (DamagePlotter.instance is not { } numbers || !numbers.EndSkill(this)) return;
        strikesOn = false;
        aimsUntil = 0;
        EndLines();
        BeginBlow();
    }

    internal void LandBlow(bool isSkill, ZORBattleObject prey)
    {
        landedAt = (float)Clock.Time;
        if (!MayLead || DamagePlotter.instance is not { } numbers) return;
        if (!isSkill)
        {
            if (Aims) return;
            numbers.LandBlow(this, prey);
            numbers.Meet(this, prey, isSkill);
            EndLines(LineArrives);
            return;
        }
        if (StrikesLateAt(prey)) return;
        // What a skill has thrown at one may scatter and meet others.
        if (aimedAt.Count > 0 && !Helps(prey)) AimAt(prey);
        Arrive();
        // What a skill has sent may arrive long after it was cast.
        if (!Aims && numbers.Leading == null && numbers.IsFree(this))
        {
            aimsUntil = (float)Clock.Time + EffectTime;
            numbers.Begin(this);
        }
        numbers.LandSkill(this);
        numbers.Meet(this, prey, isSkill);
    }

    /// <summary>He has been thrown or stunned, so nothing that he began before is to be seen.</summary>
    internal bool IsThrown => HasActor && BattleActor.Has(BattleSystem.Tags.Actor.IDs.InReaction);

    /// <summary>A creature's skill falls on so many that one would see nothing but what it leaves.</summary>
    internal bool StrikesMany => this is BattleMonster && aimedAt.Count > MostLines;

    // Whoever is of another party in a raid never does.
    private bool MayLead => HasActor && !IsDead && !BattleActor.IsOfOtherParty;

    /// <summary>To be called before the effect appears. What the first of too many blows has left on this body goes.</summary>
    public void ShowBlow(Glint effect, ZORBattleObject? by)
    {
        if (by != striker || Clock.Time - struckAt > OneBlow) (striker, struckAt, blow) = (by, (float)Clock.Time, blow + 1);
        if (by != null) by.LandBlow(isSkill: false, this);
        int latest = blow - uDamage.MostOn(this);
        // What is quiet takes nothing away from the blow that leads.
        bool isQuiet = by is { Loudness: < 1 };
        foreach (var trace in traces)
            if (Goes(trace) && trace.Effect != null && trace.Effect.Struck == this) trace.Effect.StopSmoothly(BlowFade);
        traces.RemoveAll(trace => Goes(trace) || trace.Effect == null || trace.Effect.Struck != this);
        (effect.Struck, effect.Striker, effect.Lasts) = (this, by, by is not { StrikesMany: true });
        traces.Add((effect, blow, by));
        if (by != null && effect.GetComponentInChildren<Effect>(includeInactive: true) is { } look)
        {
            Place(effect, look.Path, by);
            LastBlow = (by, (float)Clock.Time, effect.Transform.Position);
        }
        effect.Hear();

        bool Goes((Glint Effect, int Blow, ZORBattleObject? By) trace) =>
            trace.Blow <= latest && !(isQuiet && trace.By is { Loudness: 1 });
    }

    private void Place(Glint effect, string look, ZORBattleObject by)
    {
        bool isShot = look.StartsWith(ProjectileTemplates.Shots, StringComparison.Ordinal);
        bool isOfWeapon = Array.Exists(weapons, one => look == OfWeapon + one);
        string colour = by.IsTeam(BattleActor.Team.Enemy) ? StrokeEffects.Enemy : by.ModelData.element_;
        // It is gone at once: then the struck body tells of it.
        if (isOfWeapon) (effect.Dye, effect.Lasts) = (Color.Hex(ProjectileTemplates.TintOf(colour)), false);
        if (isOfWeapon) ElbowRoom.Meet(by, this);
        if (!isShot && !isOfWeapon || ElbowRoom.Contact(this, by) is not { } contact) return;
        effect.Transform.Position = contact.Place;
        if (contact.Way != default) effect.Transform.Forward = contact.Way;
    }
}
