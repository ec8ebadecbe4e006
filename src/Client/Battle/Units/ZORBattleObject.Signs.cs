using BattleSystem;
using Host;
using QelNotify.Battle;

// From the first moment of a skill, be it the casting, its icon is seen over the unit and the screen names it.
public partial class ZORBattleObject
{
    private uSkillSign? sign;

    /// <summary>Whether its icon is over the unit: the skill has begun and its effect hasn't been seen yet.</summary>
    public bool Shows(SkillTable skill) => sign != null && sign.Shows(this, skill.Index);

    internal bool Bears(uSkillSign one) => sign == one;

    /// <summary>It is drawn larger and in more light meanwhile.</summary>
    internal bool Casts => BearsSign && !IsDead;

    private bool BearsSign => sign != null && sign.Shows(this);

    /// <summary>A skill of his is cast, or its effect is still seen.</summary>
    internal bool Performs => Aims && !IsDead;

    /// <summary>Of all who act at once he is the one who is drawn in full.</summary>
    internal bool Leads => DamagePlotter.instance is not { } numbers || numbers.Told == this;

    /// <summary>What has been announced with its casting isn't once more when the skill itself begins.</summary>
    public void Announce(SkillTable? row)
    {
        if (row is not { SkillName: > 0 } skill || !HasActor || BattleActor.IsGuest || IsDead || SkinTable is not { } skin) return;
        if (sign != null && sign.Shows(this, skill.Index))
        {
            // Much may have happened while he cast it.
            Aim();
            return;
        }
        EndSign();
        if (BearsSign) sign!.Lasts(false);
        sign = BattleOverlays.Take<uSkillSign>();
        if (sign != null)
        {
            sign.Begin(this, skill);
            unseen = skill;
            late = null;
            (call, nextCall) = (CallOf(skill), 0);
            EndLines();
            EndMarvel();
            Aim();
            Flare();
        }
        var begun = SkillBegun.TempInstance;
        (begun.icon, begun.skill, begun.caster) = (skin.Icon, skill, this);
        begun.BroadCast();
    }

    private void EndSign()
    {
        if (!BearsSign) return;
        sign!.End();
        HoldAims();
        if (IsTeam(BattleActor.Team.My) && DamagePlotter.instance is { } numbers) numbers.ShowSkill();
    }

    private void Flare()
    {
        if (DamagePlotter.instance is { } numbers) numbers.Begin(this);
        if (this is not BattleHero) return;
        string kind =
            SendsSpells && call.Length == 0 ? ModelData.element_
            : IsTeam(BattleActor.Team.Enemy) ? StrokeEffects.Enemy
            : StrokeEffects.Own;
        const eModelBone weapon = eModelBone.Bip001_Prop1;
        GlintManager.SpawnEffectWithOption(
            ModelData,
            1,
            StrokeEffects.Named(StrokeEffects.Flare, kind),
            true,
            weapon,
            default,
            default,
            1,
            null
        );
    }
}
