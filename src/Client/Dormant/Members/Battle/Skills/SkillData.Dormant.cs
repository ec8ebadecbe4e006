/*
 * Drives the skill's cooldown timer; a cancelled skill has half of the full time left.
 */
namespace SkillSystem;

public partial class SkillData
{
    public void OnCancelSkill() => timer_.LeftTime = timer_.Time / 2;
    public void StartCoolTime() => timer_.Enabled = true;
    public void StopCoolTime() => timer_.Enabled = false;
}
