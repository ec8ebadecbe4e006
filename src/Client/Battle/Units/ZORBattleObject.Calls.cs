using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Helpers;
using Qel.Shared;

// Who heals, protects or dares others strikes nobody, so a picture of its own tells of it for as long as he leads: his call runs out from
// him, and whoever is helped bears a sign of what he gets. Whoever dares others stands upright, and they bear a sign of anger that runs
// over to him.
public partial class ZORBattleObject
{
    private const float CallsEvery = 0.42f;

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
        string gift = StrokeEffects.Named(call + StrokeEffects.Gift, side);
        foreach (var target in aimedAt)
            if (target is { IsLive: true, ModelData: not null } && target != this && target.Helps(this) != dares)
            {
                Show(target, gift, atHead: dares);
                if (dares) Provoke(target);
            }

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

    private void Provoke(ZORBattleObject target) =>
        GlintManager.SpawnEffectWithOption(
            target.ModelData,
            1,
            StrokeEffects.Named(StrokeEffects.Provoke, StrokeEffects.Enemy),
            isStuckOnCharacter: false,
            eModelBone.Bip001_Spine1,
            default,
            default,
            1,
            thread =>
            {
                thread.Glint.SetGravityTarget(ModelData[eModelBone.Bip001_Spine1]);
                lines.Add((thread.Glint, (float)Clock.Time));
            }
        );
}
