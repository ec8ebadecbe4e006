using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Helpers;
using Qel.Shared;

// Who heals, protects or dares others strikes nobody, so a picture of its own tells of it for as long as he leads: his call runs out from
// him, and whoever is helped bears a sign of what he gets. Whoever dares others stands upright and points at them; then his shield flashes
// over each, and makes him angry.
public partial class ZORBattleObject
{
    private const float CallsEvery = 0.42f, ShieldFlashes = 0.3f;

    /// <summary>He leads by daring others: he stands upright and strikes nobody.</summary>
    internal bool Dares => call == StrokeEffects.Dare && DamagePlotter.instance is { } numbers && numbers.Leading == this;

    private string call = "";
    private float nextCall;

    // By the first thing that the skill does; to dare somebody counts more than the blow that goes with it.
    private static string CallOf(SkillTable skill)
    {
        string first = "";
        foreach (int key in skill.SkillHit)
        {
            if (SkillHelper.GetSkillHitTable(key) is not { } hit) continue;
            for (int i = 0; i < 2 && hit != null; i++, hit = SkillHelper.GetSkillHitTable(hit.AddSkillHit))
            {
                if (hit.eSkillType == SkillType.Focus) return StrokeEffects.Dare;
                if (first.Length == 0) first = Means(hit.eSkillType);
            }
        }
        return first is StrokeEffects.Mend or StrokeEffects.Ward ? first : "";

        static string Means(SkillType type) => type switch
        {
            SkillType.Heal or SkillType.HealOverTime or SkillType.Revival => StrokeEffects.Mend,
            SkillType.Protect or SkillType.Immune or SkillType.DMGTransfer => StrokeEffects.Ward,
            _ => "none",
        };
    }

    private void Call()
    {
        if (call.Length == 0 || Clock.Time < nextCall || DamagePlotter.instance is not { } numbers || numbers.Leading != this) return;
        nextCall = (float)Clock.Time + CallsEvery;
        string side =
            IsTeam(BattleActor.Team.Enemy) ? StrokeEffects.Enemy
            : call == StrokeEffects.Dare ? StrokeEffects.Own
            : StrokeEffects.Friend;
        bool dares = call == StrokeEffects.Dare;
        Show(this, StrokeEffects.Named(call, side));
        if (dares && !hasStruck) return;
        bool isNew = dares && Clock.Time < readUntil - EffectTime + ShieldFlashes;
        if (isNew) nextCall = (float)Clock.Time + ShieldFlashes;
        // What the skill is named after may be a shield already.
        if (isNew && showsMarvel) return;
        string gift = StrokeEffects.Named(call + (isNew ? StrokeEffects.Sign : StrokeEffects.Gift), side);
        foreach (var target in aimedAt)
            if (target is { IsLive: true, ModelData: not null } && target != this && target.Helps(this) != dares)
                Show(target, gift, atHead: dares);

        void Show(ZORBattleObject on, string effect, bool atHead = false) =>
            GlintManager.SpawnEffectWithOption(
                on.ModelData,
                1,
                effect,
                isStuckOnCharacter: true,
                atHead ? eModelBone.Bip001_Head : eModelBone.Dummy_Root,
                default,
                default,
                1,
                shown =>
                {
                    if (atHead && FootEffects.Suit(on)) on.PlaceAtHat(shown);
                    lines.Add((shown.Glint, (float)Clock.Time));
                }
            );
    }
}
