public partial class uUnlockSkillTooltip : ISample
{
    void ISample.Fill() => Init(null, 20701);
}
