using Host;
using Qel.Shared;

[Pending("skills in a hero's details")]
public class uHeroInfos_Skills : QelUIScenelet
{
    /// <summary>The skill that is chosen to be raised.</summary>
    public class SkillUpSkillInfo
    {
        public Skill? skill_;
        public int skillPos_;
        public Action? callback_;

        public void SetInfo(Skill? skill, int skillPos, Action? callback)
        {
            skill_ = skill;
            skillPos_ = skillPos;
            callback_ = callback;
        }
    }
}
