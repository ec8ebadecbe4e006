using System.Numerics;
using BattleSystem;

namespace SkillSystem;

/// <summary>The areas that are running in a battle.</summary>
public sealed class AreaSkillSystem
{
    private readonly List<BaseAreaSkill> areaSkills = [];

    public int Count => areaSkills.Count;

    public T CreateAreaSkill<T>() where T : BaseAreaSkill, new()
    {
        var area = new T();
        areaSkills.Add(area);
        return area;
    }

    public void Update(float deltaTime)
    {
        for (int i = 0; i < areaSkills.Count; i++) areaSkills[i].Update(deltaTime);
        for (int i = 0; i < areaSkills.Count; i++)
        {
            if (!areaSkills[i].IsComplete) continue;
            areaSkills[i].Clear();
            areaSkills.RemoveAt(i--);
        }
    }

    public void Clear()
    {
        foreach (var area in areaSkills) area.Clear();
        areaSkills.Clear();
    }
}

/// <summary>A patch of ground that acts on its caster's opponents for a while. When he has left the battle, it does nothing.</summary>
public abstract class BaseAreaSkill
{
    protected const float EffectFade = 0.3f;

    protected Vector3 position;
    protected Quaternion rotation = Quaternion.Identity;
    protected float durationTime, leftTime;
    protected SkillHitTable skillHitTable = null!;

    protected int skillIndex;
    private int caster;

    public Qel.Shared.SkillType skillType => skillHitTable.eSkillType;

    /// <summary>One with a duration below 0 never is.</summary>
    public bool IsComplete => durationTime == 0 || durationTime > 0 && leftTime <= 0;

    protected BattleActor? Caster => BattleActorAgent.FindActor(caster);

    public virtual void Init(int caster, int skillIndex, int skillHitIndex, Vector3 position, Quaternion rotation)
    {
        this.caster = caster;
        this.skillIndex = skillIndex;
        this.position = position;
        this.rotation = rotation;
        skillHitTable = SkillHitTable.GetData(skillHitIndex);
        durationTime = leftTime = skillHitTable.SkillDurationTime;
    }

    public abstract void Update(float deltaTime);

    /// <summary>Gives back what it shows.</summary>
    public abstract void Clear();

    protected void Affect(ZORBattleObject target, BattleActor by, SkillHitTable hit) =>
        target.BattleActor.Sequence_BattleActorSkillAffect(by, SkillTable.GetData(skillIndex), hit, false, true, false);
}
