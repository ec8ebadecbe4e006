using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using Rendering;

// Bodies tell how hard a blow is: whoever strikes throws himself into it, and whoever is struck reels from it amid dust and splinters.
public partial class ElbowRoom
{
    // In degrees away from the blow, and for how long before he stands up again.
    private const float ReelOfGreat = 44, ReelOfBlow = 36, ReelOfShot = 27, ReelOfQuiet = 4, ReelsFor = 0.32f;

    // So much of it stays for as long as the blow leads.
    private const float StillReels = 0.72f;

    // Towards the target, while he leaps, while he strikes, and while he keeps the end of his blow; he draws back a little on his way home.
    private const float InLeap = 27, InBlow = 16, AfterBlow = 10, OnWayHome = -9, ThrustsFor = 0.22f;
    private const float BeforeBlow = -13, StrikesFor = 0.5f;

    // What leaves a weapon kicks whoever holds it; whoever has leapt goes on past his target for a moment.
    private const float InKick = -15, Kick = 0.36f, Overshoot = 0.1f;

    // Away from the blow that is coming.
    private const float BeforeHit = 5;

    // So far in metres, unless he leaps. What doesn't lead shows this share of it.
    private const float Thrust = 0.42f, QuietThrust = 0.7f;

    // A body tips over at once and takes its time to come back.
    private const float TipsIn = 34, TipsBack = 8, ThrustIn = 26, ThrustBack = 7;

    // A hail of blows is one burst. Its size follows the struck one's.
    private const float BetweenClashes = 0.14f, ClashSize = 0.6f, SmallestClash = 0.85f, LargestClash = 1.4f, Heavier = 1.25f;
    private const float LargestOnBoss = 1.5f;

    // A giant's body would hide what bursts in it; and what hits him from afar is seen where it arrives.
    private const float OutOfGiant = 0.6f, Recent = 0.3f, Follows = 0.08f;

    // What flies from a creature, beside what breaks off a giant.
    private const float Bits = 0.5f;

    private const float ClashGoes = 0.08f;

    private const string Cut = "cut", Pierces = "shot", Stone = "stone_plain";

    private static readonly Color flash = Color.Hex("FFDF9A");
    private static readonly HitMethodType bossFlash = new() { cycleTime_ = 0.22f, graph_ = new() { Keys = [new(0, 0.34f), new(1, 0)] } };

    private float clashedAt = float.NegativeInfinity;
    private Glint? clash;
    private ZORBattleObject? clashedBy, clashedOn, engulfedBy;

    /// <summary>To be called when somebody's blow lands or his shot leaves.</summary>
    public static void ThrowIn(ZORBattleObject attacker, ZORBattleObject target)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        if (room.Find(attacker) is not { IsGiant: false, Guest: null } by || room.Find(target) is not { } prey || by == prey) return;
        // Nor does whoever is struck himself: he would run into the one who strikes him.
        if (by.IsFoe == prey.IsFoe || attacker.Loudness < 1 && room.victims.Contains(by)) return;
        by.Shoots = !by.Leaps;
        (by.ThrustAt, by.ThrustSide) = ((float)Clock.Time, room.SideOf(by, prey) * (attacker.Loudness == 1 ? 1 : QuietThrust));
    }

    // Healers strike with light, whatever their element; weapons in a form of their own; and creatures with what their skills consist of.
    // Who strikes many leaves little on each, so that they are seen.
    private static string ColourOf(ZORBattleObject attacker) =>
        attacker.StrikesMany ? StrokeEffects.Enemy
        : attacker.SpellMatter is { Length: > 0 } matter && attacker.IsTeam(BattleActor.Team.Enemy)
            ? $"{matter}_{StrokeEffects.Enemy}"
        : attacker.IsTeam(BattleActor.Team.Enemy) && attacker.ModelData.blow_.Length > 0
            ? $"{attacker.ModelData.blow_}_{StrokeEffects.Enemy}"
        : attacker.FormOfMarvel is { } own ? own
        : attacker.ModelData.blow_.Length > 0 ? attacker.ModelData.blow_
        : attacker.BattleType == BattleType.Support ? "light"
        : attacker.BattleType == BattleType.Magic ? attacker.ModelData.element_
        : StrokeEffects.OfWeapon(attacker.BattleType == BattleType.Shooter, attacker.ModelData.element_);

    // What somebody does again looks different from the last time.
    private static string FormOf(ZORBattleObject attacker, Fighter by)
    {
        string usual = ColourOf(attacker);
        int turn = by.Clashes++ % 3;
        // What isn't a skill stays small, and leaves the large forms to those. Whoever has a shield strikes once, and hard.
        string colour = usual.Split('_')[^1];
        if (attacker is not BattleMonster && !LeadsWithSkill(attacker))
            return !by.Leaps ? $"{StrokeEffects.Dab}{turn}_{colour}"
                : attacker.BattleType == BattleType.Defence ? $"{StrokeEffects.Hew}_{colour}"
                : $"{StrokeEffects.Snip}_{colour}";
        return (usual, turn) switch
        {
            ("light", 1) => "star_light",
            ("water", 1) => "geyser_water",
            ("water", 2) => "bubble_water",
            (_, 1) when usual.StartsWith(Pierces, StringComparison.Ordinal) => "pierce" + usual[Pierces.Length..],
            (_, 1) when usual.StartsWith(Cut, StringComparison.Ordinal) => "cross" + usual[Cut.Length..],
            (_, 2) when usual.StartsWith(Cut, StringComparison.Ordinal) => "whirl" + usual[Cut.Length..],
            _ => usual,
        };
    }

    private static void Reel(Fighter struck, float side, float degrees)
    {
        float now = (float)Clock.Time;
        // What is less doesn't end what is more.
        if (now - struck.ReelsSince < ReelsFor && MathF.Abs(struck.ReelsBy) > degrees) return;
        (struck.ReelsSince, struck.ReelsBy) = (now, side * degrees);
    }

    private void Tip(Fighter fighter)
    {
        float now = (float)Clock.Time, tilt = 0, thrust = 0;
        if (fighter is { IsGiant: false, DeadFor: 0, Guest: null })
        {
            var leap = LeapBy(fighter);
            if (now - fighter.ReelsSince < ReelsFor) tilt = fighter.ReelsBy;
            else if (fighter.Suffers > 0) tilt = fighter.ReelsBy * StillReels * fighter.Suffers;
            else if (fighter.Dares > 0) tilt = 0;
            else if (leap is { Stays: false, IsBack: true }) tilt = leap.Looks * OnWayHome * leap.Share;
            else if (leap is { Stays: false } && leap.Time < LeapIn) tilt = leap.Looks * InLeap;
            else if (leap != null && now >= leap.StrikesAt) tilt = leap.Looks * (now < leap.StrikesAt + StrikesFor ? InBlow : AfterBlow);
            else if (leap != null) tilt = leap.Looks * BeforeBlow;
            else if (now - fighter.ThrustAt < ThrustsFor) tilt = fighter.ThrustSide * (fighter.Shoots ? InKick : InBlow);
            else if (fighter.Braces > 0) tilt = (fighter.IsFoe ? front : -front) * BeforeHit * fighter.Braces;
            else if (fighter.Follow > 0) tilt = MathF.Sign(fighter.ThrustSide) * AfterBlow * fighter.Follow;
            if (now - fighter.ThrustAt < ThrustsFor)
                thrust = fighter.ThrustSide * (leap is { Stays: false } ? Overshoot : fighter.Shoots ? -Kick : Thrust);
        }
        fighter.Tilt = Approach(fighter.Tilt, tilt, TipsIn, TipsBack);
        fighter.Thrust = Approach(fighter.Thrust, thrust, ThrustIn, ThrustBack);

        static float Approach(float from, float to, float outwards, float back) =>
            float.Lerp(from, to, MathF.Min(1, (MathF.Abs(to) > MathF.Abs(from) || to * from < 0 ? outwards : back) * QelTime.DeltaTime));
    }

    // Whoever takes the lead with a blow that has landed already shows it too.
    private void ShowClash()
    {
        if (IsRaid || victims.Count is 0 or > MostTouched || DamagePlotter.instance is not { Met: var (by, prey, at) }) return;
        bool hasBurst = Bursts(prey, by) || clashedBy == by && clashedOn == prey && clashedAt > at - BetweenClashes;
        if (hasBurst || Clock.Time < at || by.IsTeam(BattleActor.Team.Enemy) == prey.IsTeam(BattleActor.Team.Enemy)) return;
        if (Find(prey) is { Guest: null, DeadFor: 0 } struck && Find(by) is not null) Clash(prey, by, struck, isHeavy: false);
    }

    /// <summary>Whether his last blow on the other still bursts.</summary>
    public static bool ShowsBlow(ZORBattleObject attacker, ZORBattleObject target) =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && room.Bursts(target, attacker);

    private bool Bursts(ZORBattleObject target, ZORBattleObject attacker) =>
        clash != null && clash.IsActiveAndEnabled && clash.Struck == target && clash.Striker == attacker;

    // Only the blow that leads bursts, at the edge of the struck body, so that its face stays free, and at its feet.
    private void Clash(ZORBattleObject target, ZORBattleObject attacker, Fighter struck, bool isHeavy)
    {
        float now = (float)Clock.Time;
        bool isOfHail = clashedBy == attacker && clashedOn == target && now - clashedAt < BetweenClashes;
        if (isOfHail || CameraManager.instance is not { } rig) return;
        (clashedAt, clashedBy, clashedOn) = (now, attacker, target);
        var last = target.LastBlow;
        var met = last.By == attacker && now - last.At < Recent ? last.Place : target.ModelData.GetHitPoint();
        var contact = Contact(target, attacker) ?? (met, default);
        if (struck.IsGiant) contact.Place += Vector3.Normalize(rig.MainCamera.Transform.Position - contact.Place) * OutOfGiant;
        float largest = struck.Holds ? LargestOnBoss : LargestClash;
        float size = Math.Clamp(struck.Top * ClashSize, SmallestClash, largest) * (isHeavy ? Heavier : 1);
        // Of an ultimate he is in the midst of it.
        if (!struck.IsGiant && DamagePlotter.instance is { Climax: { } hero } && hero == attacker)
            contact.Place = struck.Stands + new Vector3(0, struck.Hover + struck.Top * Half, 0);
        ClearOfOthers(target, attacker);
        // He leans away from where he is struck, and what bursts stays close to him.
        if (!struck.IsGiant && contact.Way != default) contact.Place += Vector3.Normalize(contact.Way) * Follows;
        if (Bursts(target, attacker)) clash!.StopSmoothly(ClashGoes);
        string form = Find(attacker) is { } by ? FormOf(attacker, by) : ColourOf(attacker);
        clash = Show(target, attacker, size, StrokeEffects.Named(StrokeEffects.Clash, form), contact.Place, contact.Way);
        bool isPlainCut = form.Split('_')[0] is StrokeEffects.Hew or StrokeEffects.Snip;
        if (isPlainCut && clash != null) clash.Lasts = false;
        if (struck.IsGiant) BreakOff(target, attacker, contact);
        if (struck.IsGiant || form.StartsWith(StrokeEffects.Dab, StringComparison.Ordinal) || attacker.StrikesMany) return;
        // What he consists of flies from him, or what he stands on.
        bool isCreature = target.ModelData.matter_.Length > 0;
        if (struck.Hover > 0 && !isCreature) return;
        string bits = isCreature
            ? StrokeEffects.Named(StrokeEffects.Chips, target.ModelData.matter_)
            : StrokeEffects.Named(StrokeEffects.Skid, "white");
        var flies = Show(target, attacker, isCreature ? size * Bits : size, bits, isCreature ? contact.Place : struck.Stands, contact.Way);
        if (flies != null) flies.Lasts = false;
    }

    // A giant lights up, and what he consists of flies from him.
    private static void BreakOff(ZORBattleObject target, ZORBattleObject attacker, (Vector3 Place, Vector3 Way) contact)
    {
        string matter = target.ModelData.matter_.Length > 0 ? target.ModelData.matter_ : Stone;
        var chips = Show(target, attacker, 1, StrokeEffects.Named(StrokeEffects.Chips, matter), contact.Place, -contact.Way);
        if (chips != null) chips.Lasts = false;
        HitElement.DirectlyRun(
            target.ModelData,
            new() { color_ = flash, targetPosition_ = attacker.Transform.Position },
            bossFlash
        );
    }

    // What another one has burst on him just before would lie over it.
    private static void ClearOfOthers(ZORBattleObject target, ZORBattleObject attacker)
    {
        foreach (var effect in Effect.Visible)
            if (effect.Path.StartsWith(OfClash, StringComparison.Ordinal)
                && effect.GetComponentInParent<Glint>() is { } last
                && last.Struck == target
                && last.Striker != attacker)
                last.StopSmoothly(ClashGoes);
    }

    // Of a creature's skill that meets several each is in the midst of it.
    private void Engulf()
    {
        var by = DamagePlotter.instance is { Leading: { HasStruck: true } leader } && !IsRaid ? leader : null;
        if (by == engulfedBy) return;
        engulfedBy = by;
        if (by == null || victims.Count < 2 || by.SpellMatter is not { Length: > 0 } matter) return;
        string cloud = StrokeEffects.Named(StrokeEffects.Clash, $"{matter}_{StrokeEffects.Enemy}");
        foreach (var target in by.MeantFor)
            if (!Bursts(target, by)) Show(target, by, SmallestClash, cloud, target.ModelData.GetHitPoint(), default);
    }

    private static Glint? Show(ZORBattleObject target, ZORBattleObject attacker, float size, string effect, Vector3 at, Vector3 way)
    {
        var shown = GlintManager.SpawnAtFeet(target.ModelData, effect, size);
        if (shown == null) return null;
        (shown.Struck, shown.Striker, shown.Lasts) = (target, attacker, !attacker.StrikesMany);
        shown.Transform.Position = at;
        if (way != default) shown.Transform.Forward = way;
        return shown;
    }
}
