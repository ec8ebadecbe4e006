using System.Numerics;
using BattleSystem;
using Host;
using Qel.Helpers;
using Qel.Shared;
using SkillType = Qel.Shared.SkillType;

/// <summary>What an ultimate would do now: the colour of the words that say so.</summary>
internal enum AdviceKind { Strike, Help, Threat }

/// <param name="Reason">Why it would help just now.</param>
internal readonly record struct UltimateAdvice(int Worth, string Reason, AdviceKind Kind = AdviceKind.Strike);

/// <summary>Whose ultimate would help most now, so that his button alone calls for a click.</summary>
internal sealed class UltimateCall
{
    private const float Every = 0.25f;

    // A heal is worth it for whoever has no more than this left, and comes before all else for whoever is in danger. What meets many is
    // for so many who stand that close together.
    private const float IsLow = 0.5f, IsInDanger = 0.3f, Close = 4.5f;
    private const int Many = 3;

    // For a last enemy who falls anyway an ultimate would be wasted.
    private const float WorthIt = 0.3f;

    // What is called out beside the button: why just now.
    private const int HealText = 60199890, HitAllText = 60199891, HitBossText = 60199892, BeforeSilenceText = 60199893;
    private const int StopText = 60200060, ShieldText = 60200061;

    // A boss's greatest skill comes soon. If it is a silence it takes all that was charged, so until then every ultimate is worth more.
    private const float ThreatComes = 4;
    private const int InDanger = 50, Stops = 40, Shields = 30, BeforeSilence = 20, Heals = 10;

    private readonly List<ZORBattleObject> party = [], foes = [];
    private float left;

    /// <param name="panels">Those of the party.</param>
    public void Choose(List<uBattleHero> panels)
    {
        if ((left -= QelTime.DeltaTime) > 0) return;
        left = Every;
        party.Clear();
        foes.Clear();
        if (BattleGame.Instance is { } game)
            foreach (var actor in game.BattleActorAgent.Actors.Values)
                if (actor.Agent is { IsDead: false } unit && unit != null && unit.SceneObject.ActiveInHierarchy)
                    (unit.IsTeam(BattleActor.Team.Enemy) ? foes : party).Add(unit);
        uBattleHero? best = null;
        UltimateAdvice most = new(0, "");
        foreach (var panel in panels)
        {
            var call = panel is { IsActiveAndEnabled: true, IsReadyUltimate: true } ? WorthOf(panel.HeroId) : default;
            if (call.Worth > most.Worth) (best, most) = (panel, call);
        }
        foreach (var panel in panels) panel.Call(panel == best ? most : null);
    }

    private UltimateAdvice WorthOf(long heroId)
    {
        if (BattleHeroManager.instance is not { } heroes) return default;
        if (heroes.GetHero(heroId) is not { IsDead: false, SkillManager: var skills }) return default;
        if (skills.GetChangedUltimateSkill() is not { Enabled: true, SkillTable: { } skill }) return default;
        if (SkillHelper.GetSkillHitTable(skill.SkillHit01) is not { } hit) return default;
        var boss = foes.Find(static foe => foe is BattleMonster { IsBoss: true } && foe.HP > foe.MaxHP * WorthIt);
        var threat = boss != null ? ThreatOf(boss) : null;
        if (hit.eSkillTarget != SkillTarget.Enemy)
        {
            if (threat != null && Has(skill, static type => type == SkillType.Protect))
                return new(Shields, ShieldText.zorSystemString(), AdviceKind.Threat);
            var low = party.FindAll(static hero => hero is BattleHero { IsMyMainHero: true } && hero.HP < hero.MaxHP * IsLow);
            if (low.Count == 0 || hit.eSkillType != SkillType.Heal) return default;
            var weakest = low.MinBy(static hero => hero.HP / (float)hero.MaxHP)!;
            int worth = weakest.HP < weakest.MaxHP * IsInDanger ? InDanger : Heals;
            return new(worth + low.Count, Say(HealText, weakest.GetName().zorLevelString()), AdviceKind.Help);
        }
        int together = hit.TargetCount >= Many ? Math.Min(MostTogether(), hit.TargetCount) : 0;
        bool canStop = threat != null && Begins(boss!, threat) && SkillTypeAffecter.CanReact(boss!.BattleActor);
        if (canStop && Has(skill, SkillTypeAffecter.IsReactionType))
            return new(Stops, StopText.zorSystemString(), AdviceKind.Threat);
        if (threat != null && Has(threat, static type => type == SkillType.Silence))
            return new(BeforeSilence + together, BeforeSilenceText.zorSystemString(), AdviceKind.Threat);
        if (together >= Many) return new(together, Say(HitAllText, together));
        return boss != null ? new(1, HitBossText.zorSystemString()) : default;
    }

    private static string Say(int text, object what) => string.Format(text.zorSystemString(), what);

    // His greatest skill, if it comes soon or hasn't struck yet.
    private static SkillTable? ThreatOf(ZORBattleObject boss) =>
        boss.UnitTable is { ActSkill: > 0 and var index }
        && boss.SkillManager.GetSkillData(index) is { Enabled: true, SkillTable: { } skill } greatest
        && (greatest.LeftTime < ThreatComes || Begins(boss, skill))
            ? skill
            : null;

    private static bool Begins(ZORBattleObject boss, SkillTable skill) =>
        boss.Performs && !boss.HasStruck && boss.SkillManager.ExecuteSkill.SkillIndex == skill.Index;

    private static bool Has(SkillTable skill, Predicate<SkillType> kind)
    {
        for (var hit = SkillHelper.GetSkillHitTable(skill.SkillHit01); hit != null; hit = SkillHelper.GetSkillHitTable(hit.AddSkillHit))
            if (kind(hit.eSkillType)) return true;
        return false;
    }

    private int MostTogether()
    {
        int most = 0;
        foreach (var middle in foes)
        {
            int count = 0;
            foreach (var foe in foes)
                if (Vector3.Distance(foe.Transform.Position, middle.Transform.Position) < Close) count++;
            most = Math.Max(most, count);
        }
        return most;
    }
}
