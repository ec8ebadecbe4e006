using System.Numerics;
using BattleSystem;
using Host;
using Qel.Helpers;
using Qel.Shared;
using SkillType = Qel.Shared.SkillType;

/// <summary>Whose ultimate would help most now, so that his button alone calls for a click.</summary>
internal sealed class UltimateCall
{
    private const float Every = 0.25f;

    // A heal is worth it for whoever has no more than this left, and what meets many for so many who stand that close together.
    private const float IsLow = 0.5f, Close = 4.5f;
    private const int Many = 3;

    // For a last enemy who falls anyway an ultimate would be wasted.
    private const float WorthIt = 0.3f;

    // What is called out beside the button: why just now.
    private const int HealText = 60199890, HitAllText = 60199891, HitBossText = 60199892, BeforeSilenceText = 60199893;

    // The silence takes all that was charged, so until then every ultimate is worth more.
    private const float SilenceComes = 4;
    private const int BeforeSilence = 20;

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
        (int Worth, string Reason) most = (0, "");
        foreach (var panel in panels)
        {
            var call = panel is { IsActiveAndEnabled: true, IsReadyUltimate: true } ? WorthOf(panel.HeroId) : default;
            if (call.Worth > most.Worth) (best, most) = (panel, call);
        }
        foreach (var panel in panels) panel.Call(panel == best ? most.Reason : null);
    }

    private (int Worth, string Reason) WorthOf(long heroId)
    {
        if (BattleHeroManager.instance is not { } heroes) return default;
        if (heroes.GetHero(heroId) is not { IsDead: false, SkillManager: var skills }) return default;
        if (skills.GetChangedUltimateSkill() is not { Enabled: true, SkillTable: { } skill }) return default;
        if (SkillHelper.GetSkillHitTable(skill.SkillHit01) is not { } hit) return default;
        if (hit.eSkillTarget != SkillTarget.Enemy)
        {
            var low = party.FindAll(static hero => hero is BattleHero { IsMyMainHero: true } && hero.HP < hero.MaxHP * IsLow);
            if (low.Count == 0 || hit.eSkillType != SkillType.Heal) return default;
            return (10 + low.Count, Say(HealText, low.MinBy(static hero => hero.HP / (float)hero.MaxHP)!.GetName().zorLevelString()));
        }
        int together = hit.TargetCount >= Many ? Math.Min(MostTogether(), hit.TargetCount) : 0;
        var boss = foes.Find(static foe => foe is BattleMonster { IsBoss: true } && foe.HP > foe.MaxHP * WorthIt);
        if (boss != null && Silences(boss)) return (BeforeSilence + together, BeforeSilenceText.zorSystemString());
        if (together >= Many) return (together, Say(HitAllText, together));
        return boss != null ? (1, HitBossText.zorSystemString()) : default;
    }

    private static string Say(int text, object what) => string.Format(text.zorSystemString(), what);

    // What he uses next keeps everybody from using skills.
    private static bool Silences(ZORBattleObject boss)
    {
        if (boss.UnitTable is not { ActSkill: > 0 and var index }) return false;
        if (boss.SkillManager.GetSkillData(index) is not { Enabled: true, LeftTime: < SilenceComes, SkillTable: { } skill }) return false;
        for (var hit = SkillHelper.GetSkillHitTable(skill.SkillHit01); hit != null; hit = SkillHelper.GetSkillHitTable(hit.AddSkillHit))
            if (hit.eSkillType == SkillType.Silence) return true;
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
