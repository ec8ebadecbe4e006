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
        int most = 0;
        foreach (var panel in panels)
        {
            int worth = panel is { IsActiveAndEnabled: true, IsReadyUltimate: true } ? WorthOf(panel.HeroId) : 0;
            if (worth > most) (best, most) = (panel, worth);
        }
        foreach (var panel in panels) panel.IsCalled = panel == best;
    }

    private int WorthOf(long heroId)
    {
        if (BattleHeroManager.instance is not { } heroes) return 0;
        if (heroes.GetHero(heroId) is not { IsDead: false, SkillManager: var skills }) return 0;
        if (skills.GetChangedUltimateSkill() is not { Enabled: true, SkillTable: { } skill }) return 0;
        if (SkillHelper.GetSkillHitTable(skill.SkillHit01) is not { } hit) return 0;
        if (hit.eSkillTarget != SkillTarget.Enemy)
        {
            int low = party.Count(static hero => hero is BattleHero { IsMyMainHero: true } && hero.HP < hero.MaxHP * IsLow);
            return low > 0 && hit.eSkillType == SkillType.Heal ? 10 + low : 0;
        }
        if (hit.TargetCount >= Many && MostTogether() is >= Many and var together) return Math.Min(together, hit.TargetCount);
        return foes.Exists(static foe => foe is BattleMonster { IsBoss: true } && foe.HP > foe.MaxHP * WorthIt) ? 1 : 0;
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
