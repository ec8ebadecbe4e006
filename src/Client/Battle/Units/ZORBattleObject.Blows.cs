using System.Numerics;
using BattleSystem;
using Host;

// What a blow leaves on a body is seen for as long as its number can be read: at the side from which it came, in the colour of whoever
// has struck. A body shows as many at a time as it has numbers.
public partial class ZORBattleObject
{
    // What a shot scatters and the flash of its hit belong together.
    private const float OneBlow = 0.1f, BlowFade = 0.06f, FaintBlow = 0.25f;

    // From body to body.
    private const float AtArmsLength = 2.4f;

    private const string OfWeapon = "effect/hit_";
    private static readonly string[] weapons = ["cut", "blow", "pierce"];

    private readonly List<(Glint Effect, int Blow)> traces = [];
    private ZORBattleObject? striker;
    private float struckAt;
    private int blow;

    /// <summary>How strongly its blows and shots are seen now.</summary>
    internal float Loudness => Aims ? Leads ? 1 : Older : DamagePlotter.instance is { ShowsSkill: true } ? FaintBlow : 1;

    /// <summary>To be called before the effect appears. What the first of too many blows has left on this body goes.</summary>
    public void ShowBlow(Glint effect, ZORBattleObject? by)
    {
        if (by != striker || Clock.Time - struckAt > OneBlow) (striker, struckAt, blow) = (by, (float)Clock.Time, blow + 1);
        int most = uDamage.MostOn(this);
        foreach (var (old, number) in traces)
            if (number <= blow - most && old != null && old.Struck == this) old.StopSmoothly(BlowFade);
        traces.RemoveAll(trace => trace.Blow <= blow - most || trace.Effect == null || trace.Effect.Struck != this);
        effect.Struck = this;
        traces.Add((effect, blow));
        if (by != null) effect.Strength = by.Loudness;
        if (by != null && effect.GetComponentInChildren<Effect>(includeInactive: true) is { } look) Place(effect, look.Path, by);
    }

    private void Place(Glint effect, string look, ZORBattleObject by)
    {
        bool isShot = look.StartsWith(ProjectileTemplates.Shots, StringComparison.Ordinal);
        bool isOfWeapon = Array.Exists(weapons, one => look == OfWeapon + one);
        string colour = by.IsTeam(BattleActor.Team.Enemy) ? StrokeEffects.Enemy : by.ModelData.element_;
        if (isOfWeapon) effect.Dye = Color.Hex(ProjectileTemplates.TintOf(colour));
        if (!isShot && !isOfWeapon || ElbowRoom.Contact(this, by) is not { } contact) return;
        effect.Transform.Position = contact.Place;
        if (isShot) effect.Transform.Forward = contact.Way;
        else if (contact.Way.Length() > AtArmsLength) Tie(contact.Place, by, colour);
    }

    // Who has struck without having come near is seen by a thin streak, like whoever has shot.
    private void Tie(Vector3 wound, ZORBattleObject by, string colour)
    {
        string look = StrokeEffects.Named(StrokeEffects.Thread, colour);
        var streak = GlintManager.SpawnEffectWithOption(ModelData, 1, look, true, eModelBone.Dummy_Root, default, default, 1, null);
        if (streak == null) return;
        (streak.Struck, streak.Strength, streak.Transform.Position) = (this, by.Loudness, wound);
        streak.SetGravityTarget(by.ModelData[eModelBone.Bip001_Spine1]);
        traces.Add((streak, blow));
    }
}
