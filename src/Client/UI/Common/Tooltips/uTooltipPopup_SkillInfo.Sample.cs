public partial class uTooltipPopup_SkillInfo : ISample
{
    void ISample.Fill() => ShowSkillTooltip(UnitTable.GetData(207), 20702, 1, false);
}
